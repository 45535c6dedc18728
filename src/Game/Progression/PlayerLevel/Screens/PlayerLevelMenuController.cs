/*
 * Draws the player level screen from PlayerLevelManager and the saved boosters. While open, it
 * listens to OnChanged and redraws everything through UpdateVisual, so a claim or a purchase needs
 * no refresh of its own. The premium button starts the purchase, and the manager's reaction to the
 * payment brings the new state back the same way.
 */
namespace Grimhold.Progression;

/// <summary>The screen of the player level.</summary>
public interface IPlayerLevelMenuController : IScreen;

/// <summary>The progress to the next level, the boosters earned so far, and a row of rewards for each level.</summary>
public sealed class PlayerLevelMenuController : PausingScreen, IPlayerLevelMenuController
{
    [Authored] public Label _levelText = null!, _xpLevelEndText = null!, _xpText = null!;
    [Authored] public Image _xpSlider = null!;
    [Authored] public Label _boosterDamageValue = null!, _boosterLifeValue = null!, _boosterResourceValue = null!;
    [Authored] public UIPlayerLevelIAPButton _iapPremiumButton = null!;

    /// <summary>Each of its rows is a <see cref="UIPlayerLevelRewardLine"/>.</summary>
    [Authored] public RowList _rewardLines = null!;

    /// <summary>
    /// Kept from opening to closing, so that the handler is removed from the very instance it was
    /// added to.
    /// </summary>
    private PlayerLevelManager _manager = null!;

    public void UpdateVisual()
    {
        UpdateExperienceBarVisual();
        _iapPremiumButton.UpdateVisual();
        // Rows count from 0 and levels from 1.
        _rewardLines.Show(
            _manager.GetRewardCount(), (row, index) => row.Require<UIPlayerLevelRewardLine>().Init(index + 1));
        _boosterDamageValue.Text = $"+{PlayerLevelSaveState.BoosterDamagePercent.Percent()}";
        _boosterLifeValue.Text = $"+{PlayerLevelSaveState.BoosterLifePercent.Percent()}";
        _boosterResourceValue.Text = $"+{PlayerLevelSaveState.BoosterResourcePercent.Percent()}";
    }

    /// <summary>
    /// The manager has to be set before UpdateVisual reads it, and the rows have to be filled
    /// before the list scrolls to one of them.
    /// </summary>
    protected override void OnOpening()
    {
        base.OnOpening();
        _manager = PlayerLevelManager.instance;
        _manager.OnChanged += UpdateVisual;
        UpdateVisual();
        // Goes to the first level with a waiting reward, or else to the current level. If level 4
        // has one, that is row 3.
        _rewardLines.ScrollTo((_manager.FirstUnclaimedLevel() ?? _manager.GetCurrentLevel()) - 1, place: 0.2f);
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        _manager.OnChanged -= UpdateVisual;
    }

    private void UpdateExperienceBarVisual()
    {
        _levelText.Text = LocaHelper.GetText("player_level_n", _manager.GetCurrentLevel());
        _xpLevelEndText.Text = $"{_manager.GetCurrentLevel() + 1}";
        _xpSlider.Fill = _manager.GetNextLevelAdvancement();
        _xpText.Text =
            $"{PlayerLevelSaveState.CurrentLevelExperience}/{_manager.GetTotalExperienceNeededForNextLevel()}";
    }
}

/// <summary>Sells the premium rewards, or says that they are owned.</summary>
public sealed class UIPlayerLevelIAPButton : SceneComponent
{
    [Authored] public Label _labelAvailable = null!;
    [Authored] public SceneObject _availableVisual = null!, _boughtVisual = null!;

    [Inject] private readonly IapPurchaseManager _purchases = null!;

    private static PlayerLevelManager Manager => PlayerLevelManager.instance;

    /// <summary>
    /// Both visuals are set on each call, so the button switches over when premium is bought while
    /// the screen is open.
    /// </summary>
    public void UpdateVisual()
    {
        _labelAvailable.Text =
            $"{LocaHelper.GetText("l_premium")}\n{_purchases.GetProductPriceText(Manager.PremiumProductId)}";
        _availableVisual.SetActive(!Manager.IsPremium);
        _boughtVisual.SetActive(Manager.IsPremium);
    }

    /// <summary>
    /// Nothing is unlocked here: the payout that the manager has registered for this product sets
    /// the premium flag.
    /// </summary>
    public void OnClick() => _purchases.Purchase(Manager.PremiumProductId);
}
