/*
 * Shows the pallet given in the screen's properties and passes a completed payment back to it.
 * Opening pauses the game and fills in the loot, price and buttons; either button then ends in
 * Take, which has the pallet drop its loot and closes the screen. Closing lifts the pause under
 * the same owner, this screen, that set it.
 */
namespace Grimhold.Gameplay;

public interface ILootPalletScreen : IScreen;

/// <summary>The pallet that is on offer.</summary>
public sealed class LootPalletScreenProperties(Pallet pallet) : ScreenPropertiesBase
{
    public Pallet Pallet => pallet;
}

/// <summary>Offers a pallet for gems or for a video, while the game stands still.</summary>
public sealed class LootPalletScreen : UIScreen<LootPalletScreenProperties>, ILootPalletScreen
{
    [Authored] public Label lootAmountLabel = null!;
    [Authored] public Image lootIcon = null!, palletIcon = null!;
    [Authored] public LootPurchaseButton purchaseButton = null!;
    [Authored] public PurchaseButtonRewardedVideo rewardedButton = null!;

    public override ScreenType ScreenType => ScreenType.Popup;

    protected override void OnCreated()
    {
        // Properties is read when a purchase completes, not here, so the handlers serve the pallet
        // shown at that time.
        purchaseButton.OnPurchaseComplete += () => Take(pallet => pallet.DropLootWithGems());
        rewardedButton.OnPurchaseComplete += () =>
            Take(pallet => pallet.DropLootWithRewarded(rewardedButton.LastPurchaseType));
    }

    protected override void OnOpening()
    {
        TimeManager.Pause(this);
        var (pallet, config) = (Properties.Pallet, ConfigManager.Instance.Get<GemsRVConfig>());
        var loot = LootController.instance.GetLootDataByType(pallet.Kind);
        lootAmountLabel.Text = $"{pallet.GetLootAmount()}";
        (lootIcon.Sprite, palletIcon.Sprite) = (loot.LootSprite, loot.PalletSprite);

        purchaseButton.SetPrice(config.LootPaletteGemsPrice, LootType.Gem_1);
        purchaseButton.SetAnalyticsPlacement(new(Placement.loot_pallet));
        // A price below 1 hides the gem button, and so does VIP status.
        purchaseButton.Object.SetActive(config.LootPaletteGemsPrice >= 1 && !ZKAdsManager.Instance.IsVip);
        rewardedButton.SetAnalyticsPlacement(new(Placement.loot_pallet));
        rewardedButton.SetAdsPlacement(AdsPlacementType.LootPallet);
        rewardedButton.Object.SetActive(config.UseLootPaletteRV());
        purchaseButton.IsEnabled = rewardedButton.IsEnabled = true;
    }

    protected override void OnClosing()
    {
        purchaseButton.IsEnabled = rewardedButton.IsEnabled = false;
        TimeManager.Unpause(this);
    }

    private void Take(Action<Pallet> take)
    {
        // Dropping the loot ends the offer, so a second payment that completes afterwards drops
        // nothing; the screen closes in either case if it is still staying.
        if (Properties.Pallet.IfAlive() is { IsOffered: true } pallet) take(pallet);
        if (IsStaying) UI_Close();
    }
}
