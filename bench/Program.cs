/*
 * Runs the benchmarks whose subject or name contains the first argument, and exits with 0 if all
 * budgets are met. The parent process measures nothing itself: it starts this assembly again for
 * each chosen benchmark, with a flag and the name. The child prints the figures and returns its
 * verdict as an exit code, from which the parent gathers the failures.
 */
using System.Diagnostics;
using System.Globalization;
using Grimhold.Bench;

// Each benchmark has a process of its own: what happens for the first time must not find its code compiled already.
const string alone = "--alone";

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var benchmarks = typeof(IBenchmark).Assembly.GetTypes()
    .Where(type => type.IsClass && type.IsAssignableTo(typeof(IBenchmark)))
    .OrderBy(type => type.Name)
    .Select(type => (IBenchmark)Activator.CreateInstance(type)!)
    .ToList();

// The child's path. Single throws unless exactly one benchmark bears the name, which also ends the
// process with a failure.
if (args is [alone, var name]) return PrintFigures(benchmarks.Single(benchmark => NameOf(benchmark) == name)) ? 0 : 1;

// Without an argument the word is empty, which every text contains, so all benchmarks are chosen.
var word = args.FirstOrDefault("");
var chosen = benchmarks.FindAll(benchmark =>
    $"{benchmark.Subject} {NameOf(benchmark)}".Contains(word, StringComparison.OrdinalIgnoreCase));
if (chosen.Count == 0)
{
    Console.Error.WriteLine($"No benchmark has \"{word}\" in its name or subject.");
    return 1;
}

var failed = new List<string>();
foreach (var subject in chosen.GroupBy(benchmark => benchmark.Subject).OrderBy(group => group.Key))
{
    Console.WriteLine($"\n{Heading(subject.Key)}");
    // The children run one at a time, so they don't disturb each other's timing. Their output
    // isn't redirected and appears under the heading just printed.
    failed.AddRange(subject.Select(NameOf).Where(benchmark => !PassesAlone(benchmark)));
}

Console.WriteLine(failed.Count == 0 ? "\nEvery budget is met." : $"\nMissed or broken: {string.Join(", ", failed)}.");
return failed.Count == 0 ? 0 : 1;

static string NameOf(IBenchmark benchmark) => benchmark.GetType().Name.Replace("Benchmark", "");

static string Heading(Subject subject) => subject switch
{
    Subject.Window => "In a window of 540 x 960, drawing included",
    Subject.Game => "The game without a window",
    _ => "The engine alone",
};

static bool PassesAlone(string benchmark)
{
    using var process = Process.Start("dotnet", [typeof(IBenchmark).Assembly.Location, alone, benchmark]);
    process.WaitForExit();
    // A benchmark that throws ends with another code than 0, so it counts as failed like a missed
    // budget.
    return process.ExitCode == 0;
}

static bool PrintFigures(IBenchmark benchmark)
{
    // Figures of repeated runs are matched by name, so names must be unique within one run. Values
    // of 2.1, 2.9 and 2.4 become one figure of 2.4.
    var figures = Enumerable.Range(0, benchmark.Runs)
        .SelectMany(_ => benchmark.Measure())
        .GroupBy(figure => figure.Name)
        .Select(runs => runs.First() with { Value = Meter.Median(runs.Select(figure => figure.Value)) })
        .ToList();

    figures.ForEach(Console.WriteLine);
    return figures.TrueForAll(figure => figure.IsMet);
}
