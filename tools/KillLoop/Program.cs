using System.Collections.Concurrent;
using Grimhold.KillLoop;

// After this many kills a saved game makes way for a fresh one, before it runs out of things to buy and claim.
const int KillsPerGame = 10;

if (args is [Killer.VictimFlag, var userFolder, var life, .. var allowed])
{
    try
    {
        new Victim(userFolder, int.Parse(life), Random.Shared.Next()).PlayUntilKilled(allowed);
    }
    catch (Exception error)
    {
        Console.WriteLine($"{Victim.Failed} {error}");
    }

    return 1;
}

if (!int.TryParse(args.FirstOrDefault("200"), out var kills) || kills < 1 || args.Length > 1)
{
    Console.Error.WriteLine("The only argument is the number of kills.");
    return 2;
}

using var original = new ScratchFolder();
Deeds.Prepare(original.Path);

var (moments, failures) = (new ConcurrentBag<string>(), 0);
var sideBySide = new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) };
Parallel.ForEach(Enumerable.Range(0, kills).Chunk(KillsPerGame), sideBySide, share =>
{
    var folder = original.Copy();
    if (new Killer(folder.Path, moments.Add).Run(share.Length) is { } failure)
    {
        Console.WriteLine($"FAILED: {failure}\nIts files are in {folder.Path}.\n");
        Interlocked.Increment(ref failures);
    }
    else
    {
        folder.Dispose();
    }
});

foreach (var (moment, count) in moments.CountBy(moment => moment).OrderBy(entry => entry.Key))
    Console.WriteLine($"{count,4} {moment}");

if (failures == 0) Console.WriteLine($"{kills} kills: nothing was lost, and nothing doubled.");
return failures == 0 ? 0 : 1;
