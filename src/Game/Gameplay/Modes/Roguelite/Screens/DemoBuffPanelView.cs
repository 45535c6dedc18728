/*
 * Lets a developer raise a perk by hand: each row's button changes the level in RogueliteData, and
 * the row redraws its label when the resulting event comes back, not in the click itself.
 */
namespace Grimhold.Gameplay;

public interface IDemoBuffPanelView : IScreen;

/// <summary>For developers: all perks, each with a button that raises it.</summary>
public sealed class DemoBuffPanelView : UIScreen, IDemoBuffPanelView;

/// <summary>One row of that panel.</summary>
public sealed class DemoBuffView : Element
{
    [Authored] public RogueliteBuffType _buffType;
    [Authored] public Label _buffText = null!;
    [Authored] public Label _levelText = null!;
    [Authored] public Button _upgradeButton = null!;

    /// <summary>
    /// Added once per row, whereas the data events below are bound anew at each enabling.
    /// </summary>
    protected override void OnWake() =>
        _upgradeButton.OnClick.Add(() => RogueliteUtils.Data.IncreaseBuffLevel(_buffType, 1));

    /// <summary>
    /// The level is read here too, since changes made while the row was disabled raised no call to
    /// it.
    /// </summary>
    protected override void OnEnabled()
    {
        RogueliteData.OnBuffLevelChanged += OnBuffLevelChanged;
        RogueliteData.OnBuffsReset += ShowLevel;
        _buffText.Text = _buffType.ToString();
        ShowLevel();
    }

    protected override void OnDisabled()
    {
        RogueliteData.OnBuffLevelChanged -= OnBuffLevelChanged;
        RogueliteData.OnBuffsReset -= ShowLevel;
    }

    /// <summary>
    /// Rereads its own level whichever perk changed, so neither argument is needed.
    /// </summary>
    private void OnBuffLevelChanged(RogueliteBuffType perk, int increaseAmount) => ShowLevel();

    private void ShowLevel() => _levelText.SetNumber(RogueliteUtils.Data.GetBuffLevel(_buffType));
}
