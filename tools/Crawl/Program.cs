/*
 * Either writes a late save into a folder that is absent or empty, or soaks the game with random
 * play, and exits with 2 for a refused call, 1 for faults and 0 for success.
 */
using System.Diagnostics;
using Grimhold.Crawl;

if (Options.Parse(args) is not { } options)
{
    Console.Error.WriteLine(Options.Usage);
    return 2;
}

if (options.SaveFolder is { } folder)
{
    if (Directory.Exists(folder) && Directory.EnumerateFileSystemEntries(folder).Any())
    {
        Console.Error.WriteLine($"{folder} is not empty.");
        return 2;
    }

    LateSave.Write(folder, options.Profile, DateTimeOffset.UtcNow);
    return 0;
}

var watch = Stopwatch.StartNew();
using var soak = new Soak(options);
soak.Run();

foreach (var fault in soak.Faults) Console.WriteLine($"FAILED {fault}\n");
Console.WriteLine($"{options.Profile}, seed {options.Seed}, in {watch.Elapsed.TotalSeconds:0} s: {soak.Summary}");
return soak.Faults.Count == 0 ? 0 : 1;
