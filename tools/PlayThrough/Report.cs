/*
 * Prints a play-through as text tables, one for each world, with a row per room, a sum and the
 * boss fights. Columns holds a title and a function for each figure. The same functions fill both
 * kinds of row, because a room is passed as an array of one leg and a world as an array of all its
 * legs.
 */
using Grimhold.Debug;

namespace Grimhold.Tests;

/// <summary>The table of a play-through: a row for each room, and a sum for each world.</summary>
internal static class Report
{
    /// <summary>
    /// The functions need at least one leg. Amounts are added up, crowd and slowest frame take the
    /// maximum, and the bench is that of the last leg. The mean frame time is weighted by duration:
    /// 10 s at 2 ms and 30 s at 4 ms give 3.50.
    /// </summary>
    private static readonly (string Title, Func<Leg[], string> Cell)[] Columns =
    [
        ("minutes", legs => Clock(legs.Sum(leg => leg.Seconds))),
        ("walking", legs => Clock(legs.Sum(leg => leg.SecondsOf(Purpose.Travelling) + leg.SecondsOf(Purpose.Paying)))),
        ("shopping", legs => Clock(legs.Sum(leg => leg.SecondsOf(Purpose.Shopping)))),
        ("boss", legs => Clock(legs.Sum(leg => leg.BossSeconds))),
        ("deaths", legs => $"{legs.Sum(leg => leg.Deaths)}"),
        ("harm %", legs => $"{legs.Sum(leg => leg.Harm) * 100:0}"),
        ("kills", legs => $"{legs.Sum(leg => leg.Kills)}"),
        ("crowd", legs => $"{legs.Max(leg => leg.Crowd)}"),
        ("coins", legs => $"{legs.Sum(leg => leg.Coins)}"),
        ("material", legs => $"{legs.Sum(leg => leg.Materials)}"),
        ("bought", legs => $"{legs.Sum(leg => leg.Purchases)}"),
        ("bench", legs => $"{legs[^1].Bench}"),
        ("perks", legs => $"{legs.Sum(leg => leg.Perks)}"),
        ("for base", legs => $"{legs.Sum(leg => leg.Components)}"),
        ("frame ms", legs => $"{legs.Sum(leg => leg.MeanFrameInMs * leg.Seconds) / legs.Sum(leg => leg.Seconds):0.00}"),
        ("slowest", legs => $"{legs.Max(leg => leg.SlowestFrameInMs):0.0}"),
    ];

    public static void Print(PlayThrough run)
    {
        // Legs without any time are dropped, which also keeps the weighted frame time from
        // dividing by zero.
        foreach (var world in run.Legs.Where(leg => leg.Seconds > 0).GroupBy(leg => leg.World))
        {
            PrintRow($"World {world.Key}", Columns.Select(column => column.Title), "weapon");
            foreach (var leg in world) PrintSum($"  {leg.Room}", [leg]);
            PrintSum("  in all", [.. world]);
            foreach (var fight in run.Fights.Where(fight => fight.World == world.Key))
                Console.WriteLine($"  The boss of {fight.Room}: {fight.Seconds:0} s.");

            Console.WriteLine();
        }
    }

    /// <summary>
    /// The weapon is the one of the last leg, so the legs must be in the order of play.
    /// </summary>
    private static void PrintSum(string name, Leg[] legs) =>
        PrintRow(name, Columns.Select(column => column.Cell(legs)), $"{legs[^1].Weapon}");

    private static void PrintRow(string name, IEnumerable<string> cells, string weapon) =>
        Console.WriteLine($"{name,-16}{string.Concat(cells.Select(cell => $" {cell,8}"))}  {weapon}");

    /// <summary>
    /// Fractions are cut off and minutes run on past the hour: 125.9 s give 2:05, and 3700 s give
    /// 61:40.
    /// </summary>
    private static string Clock(double seconds) => $"{(int)seconds / 60}:{(int)seconds % 60:00}";
}
