using System.Diagnostics;
using Grimhold.Debug;
using Grimhold.Tests;

var (seed, worlds, minutes, temperament) = (1, 3, (int?)null, Temperament.Newcomer);
for (var rest = args.AsSpan(); !rest.IsEmpty; rest = rest[2..])
{
    switch (rest)
    {
        case ["--seed", var text, ..] when int.TryParse(text, out seed):
        case ["--worlds", var count, ..] when int.TryParse(count, out worlds) && worlds > 0:
            break;
        case ["--minutes", var text, ..] when int.TryParse(text, out var limit) && limit > 0:
            minutes = limit;
            break;
        case ["--player", "newcomer" or "careless", ..]:
            temperament = rest[1] == "careless" ? Temperament.Careless : Temperament.Newcomer;
            break;
        default:
            Console.Error.WriteLine("Options: --seed N, --worlds N, --minutes N, --player newcomer|careless");
            return 2;
    }
}

var watch = Stopwatch.StartNew();
using var run = new PlayThrough(seed, temperament);
string? failure = null;
try
{
    run.Play(minutes ?? double.PositiveInfinity, worlds);
}
catch (Exception trouble) when (trouble is TimeoutException or InvalidOperationException)
{
    failure = trouble.Message;
}

Report.Print(run.Legs.Where(leg => leg.Seconds > 0));
Console.WriteLine(
    $"Seed {seed}: {run.WorldsFinished} worlds in {run.Seconds / 60:0.0} minutes, "
    + $"{run.Seconds / watch.Elapsed.TotalSeconds:0} times faster than real time.");

if (failure is not null) Console.Error.WriteLine(failure);
return failure is null ? 0 : 1;
