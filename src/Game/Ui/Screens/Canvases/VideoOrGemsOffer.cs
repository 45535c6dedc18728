namespace UI.Legacy;

/// <summary>A panel with two ways to pay, of which the configuration decides which are shown.</summary>
public abstract class VideoOrGemsOffer : SceneComponent
{
    [Authored] public LootPurchaseButton lootPurchaseButton = null!;
    [Authored] public PurchaseButtonRewardedVideo rewardedPurchaseButton = null!;

    protected static GemsRVConfig Gems => ConfigManager.Instance.Get<GemsRVConfig>();

    /// <param name="onPaid">Called once for a payment in gems, however often the offer was made.</param>
    protected void Offer(bool withVideo, int gemsPrice, Action onPaid)
    {
        rewardedPurchaseButton.Object.SetActive(withVideo);
        if (gemsPrice >= 1)
        {
            lootPurchaseButton.SetPrice(gemsPrice, LootType.Gem_1);
            lootPurchaseButton.OnPurchaseComplete -= onPaid;
            lootPurchaseButton.OnPurchaseComplete += onPaid;
        }

        lootPurchaseButton.Object.SetActive(gemsPrice >= 1);
    }
}
