/*
 * Fills one sale card, for a weapon or for the helpers. Both update methods read the matching
 * controller, write the top line, then hand level and price to SetData and the sale state to
 * SetActiveButton. The card listens to nothing itself, so it changes only when an update method is
 * called again.
 */
namespace Grimhold.Progression;

/// <summary>The card of one weapon, or of the helpers' single upgrade, on the older screens.</summary>
public sealed class UpgradeButton : SceneComponent
{
    [Authored] public WeaponType weaponType;

    /// <summary>The first world that sells it. A game with fewer worlds does not show it.</summary>
    [Authored] public int availableOnLevel;

    [Authored] public Label levelText = null!, priceText = null!, topText = null!;
    [Authored] public Image icoImage = null!, buttonImage = null!;
    [Authored] public Sprite? buttonImageActiveSprite, buttonImageDActiveSprite;
    [Authored] public Button upgradeButton = null!;
    [Authored] public SceneObject upgradeArrowObj = null!, onNextStageObj = null!, maxedObj = null!;
    [Authored] public Effect upgradeEffect = null!;

    private int? _shownLevel;

    public void UpdateButtonForWeapon()
    {
        if (WeaponUpgradesController.instance.Find(weaponType) is not { Data: { } weapon } upgrade) return;

        // With nothing more to come in this round, it counts as finished, and shows what it has become.
        var isDone = upgrade.isLastUpgrade || (upgrade.isStageMaxLevel && !upgrade.IsSoldLater);
        var shown = isDone ? weapon.DataOf(upgrade.level) : upgrade.NextLevel;
        icoImage.Sprite = shown.weaponSprite;
        topText.Text = StringFormats.FormatBigInt(shown.GetDPS()) + TimeUnits.PerSecond;
        SetData(upgrade.level, TmpSpriteHelper.Coin, upgrade.currentPrice);

        // Capped for now with more sold later gives the next-stage marker, finished gives the
        // maxed one; excluding isDone keeps both from showing together.
        SetActiveButton(
            upgrade.canBuy && !upgrade.isStageMaxLevel, upgrade.isStageMaxLevel && !isDone, isDone,
            needsToBeUnlocked: weapon is { isOpen: false, IsPremium: true });
    }

    public void UpdateButtonForHelper()
    {
        var upgrade = HelpersUpgradeController.instance.allHelpUpgrades;
        // Only the last entry supplies the duration, so the array must not be empty.
        var helper = HelpersController.instance.helperDatas[^1];
        var gain = helper.plusDurationPerUpgrade;
        topText.Text = DurationText(helper.duration)
            + (gain > 0 ? $"<color=green>(+{DurationText(gain)})</color>" : "");
        SetData(upgrade.level, "<sprite=0>", upgrade.currentPrice);
        SetActiveButton(upgrade.canBuy, onNextStage: false, isLastUpgrade: false, needsToBeUnlocked: false);
    }

    public void BuyWeapon() => WeaponUpgradesController.instance.TryBuyWeaponUpgrade(weaponType);

    /// <summary>
    /// Forgetting the level keeps the next fill quiet, even if the level rose while the card was
    /// disabled.
    /// </summary>
    protected override void OnDisabled() => _shownLevel = null;

    /// <summary>
    /// Drops a part that is zero: 90 gives 1 minute and 30 seconds, 120 only 2 minutes, 0 an empty
    /// string.
    /// </summary>
    private static string DurationText(int seconds) => string.Join(
        ' ',
        new[] { (Count: seconds / 60, Key: "classic_minutes"), (Count: seconds % 60, Key: "classic_seconds") }
            .Where(part => part.Count > 0).Select(part => LocaHelper.GetText(part.Key, part.Count)));

    private void SetData(int level, string currency, BigInteger price)
    {
        // Comparing with null is false, so the first fill only records the level; afterwards a
        // rise such as 3 to 4 celebrates, a redraw does not.
        if (level > _shownLevel)
        {
            upgradeEffect.Play();
            Sound.Play(SoundKeys.Upgrade);
        }

        _shownLevel = level;
        levelText.Text = $"{level}";
        priceText.Text = currency + StringFormats.FormatBigInt(price);
    }

    /// <summary>
    /// A pending unlock overrides the rest and hides button, arrow and both markers. A price out of
    /// reach leaves the button visible, without the arrow and with the inactive sprite.
    /// </summary>
    private void SetActiveButton(bool canBuy, bool onNextStage, bool isLastUpgrade, bool needsToBeUnlocked)
    {
        var isActive = canBuy && !needsToBeUnlocked;
        buttonImage.Sprite = isActive ? buttonImageActiveSprite : buttonImageDActiveSprite;
        upgradeArrowObj.SetActive(isActive && !isLastUpgrade);
        upgradeButton.Object.SetActive(!needsToBeUnlocked && !onNextStage && !isLastUpgrade);
        onNextStageObj.SetActive(onNextStage && !needsToBeUnlocked);
        maxedObj.SetActive(isLastUpgrade && !needsToBeUnlocked);
    }
}
