namespace Grimhold.Tests;

public sealed class AnalyticsTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Purchase_events_carry_placement_and_level_and_ad_revenue_the_level_alone()
    {
        _stage.LoadSavedGame().Get<ProgressData>().SetLevel(GameMode.Story, 6);
        EventContextRegistry.RegisterIapContext(new AnalyticsPlacement(Placement.shop, "gems"));

        Assert.Equal("level=6 placement=shop subplacement=gems", ValuesOf("iap_started"));
        Assert.Equal("level=6", ValuesOf("ad_revenue"));
        Assert.Equal("", ValuesOf("RoomOpen"));

        static string ValuesOf(string eventName)
        {
            ZKAnalytics.TrackCustomEvent(eventName);
            var values = ZKAnalytics.Events.Last().Values;
            return string.Join(' ', values.Select(pair => $"{pair.Key}={pair.Value}").Order());
        }
    }

    [Fact]
    public void A_transaction_reports_capped_absolute_amounts_and_nothing_from_the_debug_panel()
    {
        var huge = -BigInteger.Pow(10, 50);
        foreach (var place in (Placement[])[Placement.debug, Placement.upgrade])
            ZKAnalytics.TrackItemTransactionEvent(Item.shard, TransactionType.Out, new(place), huge, huge, default);

        var values = Assert.Single(ZKAnalytics.Events).Values;
        Assert.Equal("upgrade", values["placement"]);
        Assert.Equal([int.MaxValue, float.MaxValue], [values["amount"], values["balance"]]);
    }

    [Fact]
    public void Only_the_last_thousand_events_are_kept()
    {
        for (var i = 0; i < 1005; i++) ZKAnalytics.TrackCustomEvent($"event {i}");

        Assert.Equal((1000, "event 5"), (ZKAnalytics.Events.Count, ZKAnalytics.Events.First().Name));
    }
}
