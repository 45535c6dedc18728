/*
 * Displays the result of a won world, which arrives as a RogueliteWin in the screen's properties
 * and is read once, in OnOpening. It grants nothing itself.
 */
namespace Grimhold.Gameplay;

public interface IRogueliteWinPanel : IScreen;

public sealed class RogueliteWinPanelProperties(RogueliteWin win) : ScreenPropertiesBase
{
    public RogueliteWin Win => win;
}

/// <summary>Sums up a won world, whose reward the player owns already.</summary>
public sealed class RogueliteWinPanel : UIScreen<RogueliteWinPanelProperties>, IRogueliteWinPanel
{
    [Authored] public RogueliteResultView _result = null!;
    [Authored] public SceneObject RewardCoinsContainer = null!;
    [Authored] public SceneObject RewardGemsContainer = null!;
    [Authored] public Label RewardCoinsLabel = null!;
    [Authored] public Label RewardGemsLabel = null!;

    protected override void OnOpening()
    {
        var (run, coins, gems) = Properties.Win;
        _result.Show(run);
        // An amount of zero hides its container, though the label is still filled.
        RewardCoinsContainer.SetActive(coins > 0);
        RewardGemsContainer.SetActive(gems > 0);
        // Coins are shortened with a unit, while gems are written out in full.
        RewardCoinsLabel.Text = $"{TmpSpriteHelper.Coin} {coins.ReturnWithUnit()}";
        RewardGemsLabel.Text = $"{TmpSpriteHelper.Gem} {gems}";
    }
}
