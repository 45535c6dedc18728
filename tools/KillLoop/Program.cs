/*
 * Plays many lives of saved games, each ended by a kill or a closed window, and fails if a later
 * start finds the wrong holdings. The same program has two roles: the outer run shares the lives
 * out among parallel groups, and the Killer of each group starts it again with the victim flag,
 * once per life. The groups share only the bag of endings and the failure count, hence the
 * concurrent bag and the interlocked increment.
 */
using System.Collections.Concurrent;
using Grimhold.KillLoop;

// After this many lives a saved game makes way for a fresh one, before it meets a deed twice.
const int LivesPerGame = 10;

if (args is [Killer.VictimFlag, var userFolder, var start, var deed, var closesAfter, .. var allowed])
{
    try
    {
        var victim = new Victim(userFolder, int.Parse(start), Random.Shared.Next());
        victim.Check(allowed);
        // The deed is empty in the extra start after a group's last life, which only checks.
        if (deed != "") victim.Play(new(int.Parse(deed), closesAfter == "" ? null : double.Parse(closesAfter)));
        return 0;
    }
    catch (Exception error)
    {
        Console.WriteLine($"{Victim.Failed} {error}");
        return 1;
    }
}

var all = Life.All().ToArray();
// Without an argument the default text is the total, so a bare call plays every life.
if (!int.TryParse(args.FirstOrDefault($"{all.Length}"), out var count) || count < 1 || args.Length > 1)
{
    Console.Error.WriteLine("The only argument is the number of times that the game ends.");
    return 2;
}

using var original = new ScratchFolder();
Deeds.Prepare(original.Path);

var (endings, failures) = (new ConcurrentBag<string>(), 0);
var sideBySide = new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) };
Parallel.ForEach(all.Take(count).Chunk(LivesPerGame), sideBySide, lives =>
{
    var folder = original.Copy();
    if (new Killer(folder.Path, endings.Add).Run(lives) is { } failure)
    {
        Console.WriteLine($"FAILED: {failure}\nIts files are in {folder.Path}.\n");
        Interlocked.Increment(ref failures);
    }
    else
    {
        folder.Dispose();
    }
});

foreach (var (ending, times) in endings.CountBy(ending => ending).OrderBy(entry => entry.Key))
    Console.WriteLine($"{times,4} {ending}");

if (failures == 0) Console.WriteLine($"{Math.Min(count, all.Length)} endings: nothing was lost, and nothing doubled.");
return failures == 0 ? 0 : 1;
