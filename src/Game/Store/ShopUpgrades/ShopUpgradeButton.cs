/*
 * Draws one ShopUpgrade and starts no purchase itself. It redraws when enabled, after a bought
 * level and when the gems change, reading the upgrade afresh each time, so it keeps no state to
 * fall out of step.
 */
namespace Grimhold.Store;

/// <summary>The card of a shop upgrade: what the next level adds, what all levels add, and the price.</summary>
public sealed class ShopUpgradeButton : Element
{
    [Authored] public ShopUpgrade shopUpgrade = null!;
    [Authored] public string descriptionLocalizedKey = "";
    [Authored] public Label bonusText = null!;
    [Authored] public Label priceText = null!;
    [Authored] public Button button = null!;

    /// <summary>Lit while the player can pay for the next level.</summary>
    [Authored] public UINotific uINotific = null!;

    [Authored] public Effect UpgradeFX = null!;

    protected override void OnEnabled()
    {
        shopUpgrade.onBonusUpdate += Celebrate;
        LootContainer.onLootChanged += OnLootChanged;
        UpdateButton();
    }

    protected override void OnDisabled()
    {
        shopUpgrade.onBonusUpdate -= Celebrate;
        LootContainer.onLootChanged -= OnLootChanged;
    }

    private void OnLootChanged(LootContainerData carried)
    {
        if (carried.lootType == LootType.Gem_1) UpdateButton();
    }

    private void Celebrate()
    {
        UpgradeFX.Play();
        Sound.Play(SoundKeys.Upgrade);
        UpdateButton();
    }

    private void UpdateButton()
    {
        var next = shopUpgrade.IsMaxed ? "" : $"+{shopUpgrade.plusPercPerUpgrade.Percent()}";
        // With 5 per cent a level and 3 levels bought, the next part shows 5 and the total 15.
        // Before the first level the total is left out, and at the maximum the next part is.
        var total = shopUpgrade.currPercValue < 1 ? "" : $"<color=green>({shopUpgrade.currPercValue.Percent()})</color>";
        bonusText.Text = $"{LocaHelper.GetText(descriptionLocalizedKey)}\n{next}{total}";

        priceText.Text = shopUpgrade.IsMaxed
            ? LocaHelper.GetText("shop_upgrade_max")
            : $"{TextHelper.GetSprite(LootType.Gem_1)}{shopUpgrade.currPrice.OnScreen("N0")}";
        // Too few gems do not disable the button, only the maximum does; uINotific alone shows
        // whether the price can be paid.
        button.Interactable = !shopUpgrade.IsMaxed;
        uINotific.SetActiveNotific(shopUpgrade.enoughLoot);
    }
}
