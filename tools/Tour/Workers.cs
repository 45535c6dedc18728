using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.Json;

namespace Grimhold.Tour;

/// <summary>
/// The game's services are static, so steps run side by side only in processes of their own. Each is handed the name of
/// a step on its input, and returns the outcome as one line of JSON.
/// </summary>
internal static class Workers
{
    /// <summary>A process takes seconds to warm up, which fewer steps would not repay.</summary>
    private const int FewestStepsEach = 4;

    /// <summary>Tells outcomes from whatever else a driver may print.</summary>
    private const string Mark = "outcome ";

    private static readonly Lock Reporting = new();

    /// <summary>Deals the steps out to a few processes.</summary>
    public static void Run(List<TourStep> steps, string[] arguments, Action<Outcome> report)
    {
        var waiting = new ConcurrentQueue<TourStep>(steps);
        var count = Math.Clamp(steps.Count / FewestStepsEach, 1, Math.Max(1, Environment.ProcessorCount / 2));
        Parallel.For(0, count, _ =>
        {
            while (!waiting.IsEmpty) Feed(waiting, arguments, report);
        });
    }

    /// <summary>
    /// Gives the steps of each subject a process of their own, in which nothing has been opened before. A step that
    /// opens something new is played once more.
    /// </summary>
    public static void RunApart(List<TourStep> steps, string[] arguments, Action<Outcome> report)
    {
        var subjects = new ConcurrentQueue<IEnumerable<TourStep>>(steps.GroupBy(step => step.Subject));
        Parallel.For(0, Math.Max(1, Environment.ProcessorCount / 4), _ =>
        {
            while (subjects.TryDequeue(out var subject))
            {
                var waiting = new ConcurrentQueue<TourStep>(subject);
                while (!waiting.IsEmpty) Feed(waiting, arguments, ReportAndRepeat);

                void ReportAndRepeat(Outcome outcome)
                {
                    report(outcome);
                    if (outcome.Openings.Any(opening => opening.IsFirst))
                        waiting.Enqueue(subject.First(step => step.Name == outcome.Step));
                }
            }
        });
    }

    public static void Serve(TourOptions options)
    {
        if (options.TakesTimes) GrimholdGame.WarmUpCode().Wait();
        while (Console.ReadLine() is { } name)
        {
            var outcome = TourStep.All.Single(step => step.Name == name).Run(options);
            Console.WriteLine(Mark + JsonSerializer.Serialize(outcome));
        }
    }

    /// <summary>Starts a process and keeps it busy until no step is left, or until it dies of one.</summary>
    private static void Feed(ConcurrentQueue<TourStep> waiting, string[] arguments, Action<Outcome> report)
    {
        string[] command = [typeof(Workers).Assembly.Location, TourOptions.WorkerFlag, .. arguments];
        using var worker = Process.Start(
            new ProcessStartInfo("dotnet", command) { RedirectStandardInput = true, RedirectStandardOutput = true })!;

        while (waiting.TryDequeue(out var step))
        {
            worker.StandardInput.WriteLine(step.Name);
            var outcome = ReadOutcome(worker);
            lock (Reporting) report(outcome ?? new Outcome(step.Name, "The process has died.", 0, [], [], []));
            if (outcome is null) return;
        }

        worker.StandardInput.Close();
        worker.WaitForExit();
    }

    private static Outcome? ReadOutcome(Process worker)
    {
        while (worker.StandardOutput.ReadLine() is { } line)
        {
            if (line.StartsWith(Mark)) return JsonSerializer.Deserialize<Outcome>(line[Mark.Length..]);

            Console.WriteLine(line);
        }

        return null;
    }
}
