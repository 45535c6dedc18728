/*
 * Shows one deal, takes its payment by video, gems or nothing, and hands out the reward. Refresh
 * stores the deal and picks the parts to show; OnClicked reads that stored deal and goes to Watch
 * or straight to GiveReward. GiveReward marks the deal, adds the shards or the piece through
 * GearsManager, saves and redraws the card. Refresh must have run before a click or a late update,
 * as both read Deal.
 */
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

    [Authored] public GearPriceFace PriceFace = null!;
    [Authored] public Effect? PurchaseFX;

    private bool _isWatching;

    public DealParam Deal { get; private set; } = null!;

    /// <summary>
    /// A VIP skips the video and falls through to the gem price, so a video deal priced at 0 is
    /// free for him.
    /// </summary>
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

        // TryPay is reached only for a price of 1 or more, and a refusal leaves the deal open.
        if (NeedsVideo)
            Watch();
        else if (Deal.GemPrice < 1 || GearShopping.TryPay(Currency, Deal.GemPrice, new(Placement.shop, "daily_reward")))
            GiveReward(Deal, isOfToday: true);
    }

    protected override void OnLateUpdate() => PriceFace.Show(Currency, Deal.GemPrice);

    /// <summary>Over midnight the card may change its deal, but the video pays the one that it was for.</summary>
    private void Watch()
    {
        if (SecondTap.Refuse()) return;

        var (deal, day) = (Deal, LocalDay.Start);
        // Set before the ad is shown: if the callback ran inside that call, setting it afterwards
        // would block the card for good.
        _isWatching = true;
        ZKAdsManager.Instance.ShowRewarded(OnRVDone, AdsPlacementType.None, VideoPlacement);

        void OnRVDone(bool success)
        {
            _isWatching = false;
            if (success) GiveReward(deal, isOfToday: day == LocalDay.Start);
        }
    }

    /// <param name="isOfToday">Otherwise today's deal in its slot can still be taken.</param>
    private void GiveReward(DealParam deal, bool isOfToday)
    {
        if (isOfToday) deal.Purchased = true;
        if (deal.Type is { } kind) GearsManager.Instance.AddShards(kind, deal.Amount);
        else GearsManager.Instance.CollectGear(deal.Config!.ID, deal.Rarity, 1);
        DataManager.Instance.SaveNow();

        PurchaseFX?.Play();
        Sound.Play(SoundKeys.Reward);
        // Redraws the deal that the card holds now, which may differ from the one just paid.
        Refresh(Deal);
    }
}
