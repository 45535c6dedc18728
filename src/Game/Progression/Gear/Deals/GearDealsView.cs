namespace Grimhold.Progression;

/// <summary>A card for each deal of the day. It follows the change of days, and of the player's VIP state.</summary>
public sealed class GearDealsView : SceneComponent
{
    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<GearDailyShopUI> DailyDeals = [];

    private (object? Deals, bool IsVip) _shown;

    private static (object? Deals, bool IsVip) Current =>
        (GearDailyDealsController.Instance?.Deals, ZKAdsManager.Instance.IsVip);

    public void Refresh()
    {
        _shown = Current;
        DailyDeals.Fill(GearDailyDealsController.Instance?.Deals ?? [], (card, deal) => card.Refresh(deal));
    }

    protected override void OnEnabled() => Refresh();

    protected override void OnUpdate()
    {
        if (_shown != Current) Refresh();
    }
}

/// <summary>Counts down to the next day's deals.</summary>
public sealed class DailyDealResetTimer : SceneComponent
{
    [Authored] public Label Text = null!;

    protected override void OnUpdate()
    {
        if (GearDailyDealsController.Instance?.NextReset - LocalDay.Now is { Ticks: >= 0 } wait)
            Text.SetWait("l_next_reset_i", wait);
    }
}
