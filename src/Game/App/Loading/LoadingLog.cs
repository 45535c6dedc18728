/*
 * Collects the steps in a static list through AppendStep, each with the time since the step
 * before, and PrintResults logs them with a running total. A new run clears both the list and the
 * clock.
 */
using System.Diagnostics;
using System.Text;

namespace HelperSystems.InitializationSystem;

/// <summary>A step of the start, and the seconds since the step before it.</summary>
public sealed record LoadingData(string StepId, double StepDuration);

/// <summary>Times the steps of the start by the machine's own clock.</summary>
public static class LoadingLog
{
    public static readonly List<LoadingData> Logs = [];

    private static readonly Stopwatch StopWatch = new();

    static LoadingLog() => Statics.OnNewRun(() =>
    {
        Logs.Clear();
        // Reset also stops the clock, so the first step of the next run measures zero.
        StopWatch.Reset();
    });

    public static void Initialize() => AppendStep("Splash screen load");

    public static void AppendStep(string stepName)
    {
        Logs.Add(new LoadingData(stepName, StopWatch.Elapsed.TotalSeconds));
        StopWatch.Restart();
        Log.Info($"[Loading] Loading step {stepName} registered!");
    }

    public static void PrintResults()
    {
        var text = new StringBuilder();
        var total = 0.0;
        // Starts at 1 because the first entry only starts the clock. Durations of 0, 1.2 and 0.8
        // print as steps 2 and 3, completed at 1.2 and 2.
        for (var i = 1; i < Logs.Count; i++)
        {
            var (step, duration) = Logs[i];
            total += duration;
            text.AppendLine($"{i + 1}) {step} completed at {total:0.###}! Step time: {duration:0.###}");
        }

        Log.Info($"{text}[Loading] Total loading time: {total:0.###} seconds!");
    }
}
