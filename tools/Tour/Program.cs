/*
 * Runs the steps whose names contain the given word. The process ends with 0 if nothing failed,
 * with 1 after a failed step or a coverage fault, and with 2 if the options are unreadable or
 * match no step. A worker serves through Workers and leaves early. Otherwise Workers gets Report
 * as its callback, which fills the list that coverage and totals are worked out from.
 */
using Grimhold.Tour;

if (TourOptions.Read(args) is not { } options)
{
    Console.Error.WriteLine("Options: a word that picks steps, --pictures DIR, --language CODE, --times");
    return 2;
}

var steps = TourStep.All.Where(step => step.Name.Contains(options.Word, StringComparison.OrdinalIgnoreCase)).ToList();
if (steps.Count == 0)
{
    Console.Error.WriteLine($"No step has \"{options.Word}\" in its name.");
    return 2;
}

if (options.IsWorker)
{
    Workers.Serve(options);
    return 0;
}

var outcomes = new List<Outcome>();
if (options.TakesTimes) Workers.RunApart(steps, args, Report);
else Workers.Run(steps, args, Report);

var coverage = new Coverage(outcomes);
var failed = outcomes.Count(outcome => outcome.Failure is not null);
var isWhole = options.Word == "";
// Faults count only in a run of all steps, since a chosen few cannot reach every screen.
var faults = isWhole ? coverage.Faults : [];

if (isWhole) coverage.Exceptions.ToList().ForEach(Console.WriteLine);
else Console.WriteLine($"Reached: {string.Join(", ", coverage.Reached)}");
faults.ForEach(fault => Console.WriteLine($"FAILED {fault}"));
if (options.TakesTimes) OpeningTimes.Print(outcomes);
Console.WriteLine($"{outcomes.Count - failed} steps passed, {failed} failed");
Console.WriteLine($"{coverage.Reached.Count} of {coverage.Known.Count} screens reached");
return failed + faults.Count == 0 ? 0 : 1;

void Report(Outcome outcome)
{
    outcomes.Add(outcome);
    Console.WriteLine($"{(outcome.Failure is null ? "ok    " : "FAILED")} {outcome.Step} ({outcome.Seconds:0.0} s)");
    if (outcome.Failure is not null) Console.WriteLine($"       {outcome.Failure.ReplaceLineEndings("\n       ")}");
}
