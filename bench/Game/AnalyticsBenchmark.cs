using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>What reporting costs the main thread in a running world, while the file is written behind it.</summary>
public sealed class AnalyticsBenchmark : IBenchmark
{
    private const double BudgetMicroseconds = 20;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var stage = WorldPlay.Enter();
        ZentarKit.GetItemOrDefault<ChampionsLeagueConfig>().Enabled = true;
        ZentarKit.GetItemOrDefault<RogueliteConfig>().IsEnabled = true;
        Dictionary<LootType, int> price = new() { [LootType.Brick_1] = 40, [LootType.Tube_1] = 15 };
        return
        [
            Of("an analytics event with the player's context", ZKAnalytics.SendPlayerDied),
            Of("an item transaction", () => ZKAnalytics.TrackItemTransactionEvent(
                LootType.Gem_1, TransactionType.In, new(Placement.enemy_drop), 5, 900, ItemType.consumable)),
            Of("the largest event, an opened room", () => ZKAnalytics.SendRoomOpen(3, price, "Hall", false, false)),
        ];
    }

    private static Figure Of(string name, Action report)
    {
        // The warm-up outruns the disk, and a full queue would drop the very events that are measured.
        Meter.Measure(report);
        ZentarKit.FlushEvents();
        var times = Enumerable.Range(0, 600).Select(_ => Meter.MillisecondsOf(report));
        return new(name + ", on the main thread", Meter.Median(times) * 1000, "µs", BudgetMicroseconds);
    }
}
