using Grimhold.Bench;

// An argument picks the benchmarks whose class name holds it.
var benchmarks = typeof(IBenchmark).Assembly.GetTypes()
    .Where(type => type.IsClass && type.IsAssignableTo(typeof(IBenchmark)))
    .Where(type => args.Length == 0 || type.Name.Contains(args[0], StringComparison.OrdinalIgnoreCase))
    .OrderBy(type => type.Name)
    .Select(type => (IBenchmark)Activator.CreateInstance(type)!);

var missed = 0;
Console.WriteLine($"{"name",-66} {"value",10}  {"unit",-6} {"budget",9}");
foreach (var figure in benchmarks.SelectMany(benchmark => benchmark.Measure()))
{
    var budget = $"{(figure.AtLeast ? "≥" : "≤")} {figure.Budget}";
    var verdict = figure.IsMet ? "" : "  MISSED";
    Console.WriteLine($"{figure.Name,-66} {figure.Value,10:0.###}  {figure.Unit,-6} {budget,9}{verdict}");
    if (!figure.IsMet) missed++;
}

if (missed > 0) Console.Error.WriteLine($"{missed} of the figures missed their budget.");
return missed == 0 ? 0 : 1;
