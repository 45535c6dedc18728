using static Grimhold.Progression.GearDailyDealsController;

namespace Grimhold.Progression;

/// <summary>The card of one deal of the day.</summary>
public sealed class GearDailyShopUI : SceneComponent
{
    private const string VideoPlacement = "DailyDealGear";

    [Authored] public Label PriceText = null!, Amount = null!;
    [Authored] public GearShardItemView ShardItemView = null!;
    [Authored] public GearItemView GearItemView = null!;

    /// <summary>One is shown: the way to pay, or the sign that the deal is taken.</summary>
    [Authored] public SceneObject RVParent = null!, GemParent = null!, FreeParent = null!, PurchasedParent = null!;

    /// <summary>The face of the price's button, which is grey while the player is short.</summary>
    [Authored] public Image PriceFace = null!;

    [Authored] public Sprite? AffordableSprite, TooDearSprite;
    [Authored] public Effect? PurchaseFX;

    private bool _isWatching;

    public DealParam Deal { get; private set; } = null!;

    private bool NeedsVideo => Deal.IsRV && !ZKAdsManager.Instance.IsVip;

    public void Refresh(DealParam deal)
    {
        Deal = deal;
        Amount.Text = deal.Config?.GetLocalizedName() ?? $"X{deal.Amount}";
        PriceText.Text = StringFormats.FormatInt(deal.GemPrice);
        RVParent.SetActive(!deal.Purchased && NeedsVideo);
        GemParent.SetActive(!deal.Purchased && !NeedsVideo && deal.GemPrice > 0);
        FreeParent.SetActive(!deal.Purchased && !NeedsVideo && deal.GemPrice < 1);
        PurchasedParent.SetActive(deal.Purchased);

        ShardItemView.Object.SetActive(deal.IsShard);
        GearItemView.Object.SetActive(!deal.IsShard);
        if (deal.Type is { } kind) ShardItemView.Refresh(kind);
        else GearItemView.Refresh(deal.Config!, deal.Rarity);
    }

    public void OnClicked()
    {
        if (Deal.Purchased || _isWatching) return;

        if (NeedsVideo)
        {
            _isWatching = true;
            ZKAdsManager.Instance.ShowRewarded(OnRVDone, AdsPlacementType.None, VideoPlacement);
        }
        else if (Deal.GemPrice < 1 || GearShopping.TryPay(Currency, Deal.GemPrice, new(Placement.shop, "daily_reward")))
        {
            GiveReward();
        }
    }

    protected override void OnLateUpdate() =>
        PriceFace.Sprite = ChestsManager.GetCurrency(Currency) >= Deal.GemPrice ? AffordableSprite : TooDearSprite;

    private void OnRVDone(bool success)
    {
        _isWatching = false;
        if (success) GiveReward();
    }

    private void GiveReward()
    {
        Deal.Purchased = true;
        if (Deal.Type is { } kind) GearsManager.Instance.AddShards(kind, Deal.Amount);
        else GearsManager.Instance.CollectGear(Deal.Config!.ID, Deal.Rarity, 1);
        DataManager.Instance.SaveNow();

        PurchaseFX?.Play();
        Sound.Play(SoundKeys.Reward);
        Refresh(Deal);
    }
}
