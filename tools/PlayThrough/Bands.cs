/*
 * Judges a finished play-through against fixed limits and returns a sentence for each figure
 * outside them, which the caller prints and counts as a failure. Misses picks the checks by
 * temperament and profile: boss fights are checked in every case, careless players also by deaths
 * per world, and newcomers by minutes, rooms and deaths. The sequences are lazy, so the checks run
 * when the caller enumerates them. All limits are inclusive.
 */
using Grimhold.Debug;

namespace Grimhold.Tests;

/// <summary>How long the story should take a player who takes only free options, and how often he may die.</summary>
internal static class Bands
{
    /// <summary>
    /// In seconds, with the time of the room's boss taken off first.
    /// </summary>
    private const int LongestRoom = 150;
    /// <summary>
    /// The limit for the whole story is tighter than the worlds' own limits, which add up to 15.
    /// Two deaths in each of the last four worlds pass there, but make 8 and miss here.
    /// </summary>
    private const int NewcomersDeathsInAll = 5, CarelessDeathsPerWorld = 3;

    /// <summary>Seconds of fighting a boss.</summary>
    private const int ShortestBoss = 15, LongestBoss = 120;

    /// <summary>For the newcomer, by world: minutes and deaths.</summary>
    private static readonly (int Shortest, int Longest, int Deaths)[] Worlds =
    [
        (9, 14, 1), (9, 14, 1), (9, 14, 1), (11, 16, 1), (11, 16, 1), (12, 17, 1), (12, 17, 1), (12, 17, 2),
        (12, 17, 2), (13, 18, 2), (14, 20, 2),
    ];

    /// <summary>A line for each figure outside its band, in the worlds finished from an empty save.</summary>
    public static IEnumerable<string> Misses(PlayThrough run, Options options)
    {
        // An unfinished world would look too short, and worlds beyond one round are not judged.
        // With a chain of 3 and 7 worlds finished, this is 3. Without a chain the table's length
        // is the cap, which keeps the lookup by world number inside it.
        var last = Math.Min(run.WorldsFinished, options.Chain ?? Worlds.Length);
        var worlds = run.Legs.Where(leg => leg.World <= last).ToLookup(leg => leg.World);
        var bosses = run.Fights.Where(fight => fight.World <= last).SelectMany(Boss);
        if (options.Temperament == Temperament.Careless)
        {
            return bosses
                .Concat(worlds.SelectMany(world => Deaths($"World {world.Key}", world, CarelessDeathsPerWorld)));
        }

        // The classic profile is not held to the table of minutes and deaths, but any time spent
        // waiting for a life is a miss.
        if (options.Profile == Profile.Classic)
            return run.SecondsWithoutLife > 0 ? bosses.Append(Wait(run)) : bosses;

        return bosses.Concat(worlds.SelectMany(NewcomersWorld))
            .Concat(Deaths("The story", worlds.SelectMany(world => world), NewcomersDeathsInAll));
    }

    private static string Wait(PlayThrough run) => $"He waited {run.SecondsWithoutLife:0} s for a life.";

    private static IEnumerable<string> NewcomersWorld(IGrouping<int, Leg> world)
    {
        // World numbers start at 1, the table at 0.
        var (shortest, longest, mostDeaths) = Worlds[world.Key - 1];
        var minutes = world.Sum(leg => leg.Seconds) / 60;
        if (minutes < shortest || minutes > longest)
            yield return $"World {world.Key} took {minutes:0.0} minutes, not {shortest} to {longest}.";

        foreach (var miss in Deaths($"World {world.Key}", world, mostDeaths)) yield return miss;

        foreach (var leg in world.Where(leg => leg.Seconds - leg.BossSeconds > LongestRoom))
            yield return $"World {world.Key}: {leg.Room} took over {LongestRoom} s, not counting its boss.";
    }

    private static IEnumerable<string> Boss(BossFight fight)
    {
        if (fight.Seconds is < ShortestBoss or > LongestBoss)
        {
            yield return $"World {fight.World}: the boss of {fight.Room} took {fight.Seconds:0} s, "
                + $"not {ShortestBoss} to {LongestBoss}.";
        }
    }

    private static IEnumerable<string> Deaths(string stretch, IEnumerable<Leg> legs, int most)
    {
        var deaths = legs.Sum(leg => leg.Deaths);
        if (deaths > most) yield return $"{stretch} cost {deaths} deaths, not {most} at most.";
    }
}
