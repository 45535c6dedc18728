/*
 * Plays the story by machine, prints the report and turns the result into an exit code: 0 for
 * success, 1 for a failure and 2 for arguments that are not understood. One world or a chain is
 * played in this process by Play. Several separate worlds go to PlaySideBySide, which starts this
 * program once for each and gathers the output.
 */
using System.Diagnostics;
using Grimhold.Content;
using Grimhold.Debug;
using Grimhold.Tests;

if (Options.Parse(args) is not { } options)
{
    Console.Error.WriteLine(Options.Usage);
    return 2;
}

return options.Alone.Length > 1 ? PlaySideBySide() : Play();

int Play()
{
    // Two seconds of game time, written in minutes.
    const double tracedMinutes = 2 / 60d;

    var watch = Stopwatch.StartNew();
    var minutes = options.Minutes ?? double.PositiveInfinity;
    using var run = new PlayThrough(
        options.Seed, options.Temperament, options.Profile, options.Alone.FirstOrDefault(1), options.Restarts,
        options.Chain);

    var chain = TestGame.Setting<LevelsLimitConfig>() is { hasLimit: true } limit
        ? limit.levelsAvailableCount
        : WorldPlan.Files.Length;
    // A world asked for by number is played once, while a run without one goes through the whole
    // chain.
    var worlds = options.Worlds ?? (options.Alone is [] ? chain : 1);

    string? failure = null;
    try
    {
        while (run.WorldsFinished < worlds && run.Seconds < minutes * 60)
        {
            // Tracing moves the limit to two seconds past the present, so the call returns often
            // enough to print a line. At 90 s the limit is 92 s.
            run.Play(options.Trace ? run.Seconds / 60 + tracedMinutes : minutes, worlds);
            if (options.Trace && !GameController.isOnLoading) Console.WriteLine($"{run.Seconds,6:0} {run.Situation}");
        }
    }
    catch (Exception trouble) when (trouble is TimeoutException or InvalidOperationException)
    {
        // The failure is kept rather than thrown on, so that the report still shows how far the
        // run came.
        failure = trouble.Message;
    }

    Report.Print(run);
    // The bands hold only for a story played from its start without restarts.
    var misses = options is { Alone: [], Restarts: false } ? Bands.Misses(run, options).ToList() : [];
    foreach (var miss in misses) Console.WriteLine($"Outside its band: {miss}");
    // An earlier failure keeps its message, since it may well be why the figures are off.
    if (misses.Count > 0) failure ??= "The tuning is outside its bands.";

    Console.WriteLine(
        $"Seed {options.Seed}: {run.WorldsFinished} worlds in {run.Seconds / 60:0.0} minutes, with {run.Restarts} "
        + $"restarts, {run.Seconds / watch.Elapsed.TotalSeconds:0} times faster than real time.");

    if (failure is not null) Console.WriteLine($"FAILED: {failure}");
    return failure is null ? 0 : 1;
}

// The game's state is static, so each world needs a process of its own. The first "--world" is the one that counts.
int PlaySideBySide()
{
    var results = options.Alone.AsParallel().AsOrdered()
        .WithDegreeOfParallelism(Math.Max(1, Environment.ProcessorCount / 2))
        .WithMergeOptions(ParallelMergeOptions.NotBuffered)
        .Select(world =>
        {
            // The parser handles the rest of the line before the pair in front of it, so the
            // leftmost option is applied last and wins. The child thus sees a single world and
            // takes the path through Play.
            string[] line = [typeof(Options).Assembly.Location, "--world", $"{world}", .. args];
            using var child = Process.Start(new ProcessStartInfo("dotnet", line) { RedirectStandardOutput = true })!;
            // Reading must come before waiting, or a child that fills the pipe would block and
            // never exit.
            var report = child.StandardOutput.ReadToEnd();
            child.WaitForExit();
            return (Report: report, child.ExitCode);
        });

    var failed = 0;
    foreach (var (report, exitCode) in results)
    {
        Console.WriteLine(report);
        if (exitCode != 0) failed++;
    }

    Console.WriteLine($"{options.Alone.Length - failed} of {options.Alone.Length} worlds finished.");
    return failed == 0 ? 0 : 1;
}
