namespace Grimhold.KillLoop;

/// <summary>One start of the game: the deed that it does, and how it ends.</summary>
/// <param name="Deed">An index into <see cref="Deeds.All"/>.</param>
/// <param name="ClosesAfter">
/// Seconds from the deed to the closing of its window. Without them the program is killed at a random moment.
/// </param>
internal sealed record Life(int Deed, double? ClosesAfter)
{
    /// <summary>Most shows are over after four seconds.</summary>
    private static readonly double?[] Endings = [0, 0.1, 0.25, 0.5, 0.8, 1.2, 1.7, 2.3, 3, 4.5, null, null, null, null];

    public string Name => Deeds.All[Deed].Method.Name;

    public string Moment => ClosesAfter is { } seconds ? $"closed {seconds} s after {Name}" : $"killed in {Name}";

    /// <summary>Every deed with every ending. Any share of them has as many different ones as it can.</summary>
    public static IEnumerable<Life> All()
    {
        var first = Random.Shared.Next(Endings.Length);
        return from round in Enumerable.Range(first, Endings.Length)
               from deed in Enumerable.Range(0, Deeds.All.Length)
               select new Life(deed, Endings[(round + deed) % Endings.Length]);
    }
}
