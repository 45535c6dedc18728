/*
 * Lets an automatic player, driven by a seed and a temperament, play the whole game for minutes.
 * One test compares the saves of two equal runs, the other checks the pace of a newcomer and that
 * a restart frees the old world.
 */
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.RegularExpressions;
using Grimhold.Debug;

namespace Grimhold.Tests;

public sealed class PlayThroughTests
{
    [Fact]
    public void Ten_minutes_played_twice_with_one_seed_leave_equal_saves()
    {
        // The runs follow one another: the first has closed its stage before the second opens one.
        var (first, second) = (FilesAfterTenMinutes(), FilesAfterTenMinutes());

        Assert.Equal(first.Keys, second.Keys);
        Assert.All(first, file => Assert.Equal(file.Value, second[file.Key]));
    }

    [Fact]
    public void A_newcomer_soon_opens_the_first_rooms_and_shops_and_nothing_keeps_that_world_after_a_restart()
    {
        using var run = new PlayThrough(seed: 2, Temperament.Newcomer);
        run.Play(minutes: 2.5);

        Assert.All(run.Legs.Take(3), leg => Assert.InRange(leg.Seconds, 5, 60));
        Assert.Equal(0, run.Legs.Sum(leg => leg.Deaths));
        Assert.NotEqual(WeaponType.Gun, run.Legs[^1].Weapon);

        // Only a weak reference is kept, so the test itself does not hold the world whose release
        // it checks.
        var world = WatchWorld();
        run.Stage.RestartWorld();

        run.Play(minutes: 2.6);
        GC.Collect();

        Assert.False(world.IsAlive);
    }

    /// <summary>
    /// Without inlining, the strong reference lives only in this method's frame and is gone when it
    /// returns. Inlined, it could linger in the test and keep the world alive.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference WatchWorld() => new(Current);

    private static SortedDictionary<string, string> FilesAfterTenMinutes()
    {
        using var run = new PlayThrough(seed: 5, Temperament.Careless);
        run.Play(minutes: 10);
        // Two runs that got stuck at once would also leave equal saves, so a plausible number of
        // legs is demanded first.
        Assert.InRange(run.Legs.Count, 6, 20);
        run.Stage.CloseWindow();

        // The server's key and the session's token are random on purpose.
        return new(Directory.GetFiles(run.Stage.UserFolder, "*", SearchOption.AllDirectories)
            .Where(file => file.EndsWith(".data") || file.EndsWith("preferences.json"))
            .ToDictionary(file => Path.GetFileName(file), ReadWithoutDeviceId));
    }

    /// <summary>Each installation draws its id by itself, whatever the seed.</summary>
    private static string ReadWithoutDeviceId(string file)
    {
        var text = File.ReadAllText(file);
        // These files hold Base64 over UTF-8 text. The ids can only be found and removed once that
        // is undone.
        if (file.EndsWith(".data")) text = Encoding.UTF8.GetString(Convert.FromBase64String(text));
        return Regex.Replace(text, "[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}|[0-9a-f]{16,}", "");
    }
}
