namespace Grimhold.Tests;

/// <summary>How long a world should take a newcomer who takes only free options, and how often he may die.</summary>
internal static class Bands
{
    private const double LongestRoom = 150;

    /// <summary>By world, from the first.</summary>
    private static readonly (int Shortest, int Longest, int Deaths)[] Worlds =
    [
        (9, 14, 1), (9, 14, 1), (9, 14, 1), (11, 16, 1), (11, 16, 1), (12, 17, 1), (12, 17, 1), (12, 17, 2),
        (12, 17, 2), (13, 18, 2), (14, 20, 2),
    ];

    /// <summary>A line for each finished world, and each room of one, that is outside its band.</summary>
    public static IEnumerable<string> Misses(IReadOnlyList<Leg> legs)
    {
        foreach (var world in legs.GroupBy(leg => leg.World).SkipLast(1).Where(world => world.Key <= Worlds.Length))
        {
            var (shortest, longest, mostDeaths) = Worlds[world.Key - 1];
            var (minutes, deaths) = (world.Sum(leg => leg.Seconds) / 60, world.Sum(leg => leg.Deaths));
            if (minutes < shortest || minutes > longest)
                yield return $"World {world.Key} took {minutes:0.0} minutes, not {shortest} to {longest}.";
            if (deaths > mostDeaths) yield return $"World {world.Key} cost {deaths} deaths, not {mostDeaths} at most.";

            foreach (var leg in world.Where(leg => leg.Seconds - leg.BossSeconds > LongestRoom))
                yield return $"World {world.Key}: {leg.Room} took over {LongestRoom} s, not counting its boss.";
        }
    }
}
