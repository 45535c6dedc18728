using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>The whole game without drawing, while loot covers the floor and streams to the hero.</summary>
public sealed class LootBenchmark : IBenchmark
{
    private const int OnTheFloor = 500;
    private const int InTheAir = 60;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure() => [MeasureFrame(), MeasureGarbage()];

    private static Figure MeasureFrame()
    {
        using var yard = new LootYard();
        var airborne = 0;
        LootController.instance.onLootDropedCollected += (_, _) => airborne--;

        CoverFloor();
        var cost = Meter.Measure(() =>
        {
            // What has lain too long is replaced, and so is what has reached the hero.
            if (Time.Frame % 60 == 0) CoverFloor();
            for (; airborne < InTheAir; airborne++) LootYard.Drop(LootType.Coin_1, Vector3.Right * 2);
            yard.Stage.Step();
        });

        return new($"{OnTheFloor} pickups lying and {InTheAir} flying: a frame", cost.Milliseconds, "ms", 0.5);
    }

    /// <summary>The median, since the regular save falls into the flight of one pickup in ten.</summary>
    private static Figure MeasureGarbage()
    {
        using var yard = new LootYard();
        var bytes = Enumerable.Range(0, 41).Select(_ => (double)Meter.GarbageOf(() =>
        {
            LootYard.Drop(LootType.Brick_1, Vector3.Right * 2);
            yard.Stage.Run(1.6);
        }));

        return new("a pickup, from its drop to its bar: garbage", Meter.Median(bytes), "B", Figure.EventGarbage);
    }

    private static void CoverFloor()
    {
        for (var lying = LootYard.Lying.Count(loot => loot.lootType == LootType.Tube_1); lying < OnTheFloor; lying++)
        {
            var place = Rng.Shared.OnCircle() * Rng.Shared.Float(5, 10);
            LootYard.Drop(LootType.Tube_1, new Vector3(place.X, 0, place.Y));
        }
    }
}
