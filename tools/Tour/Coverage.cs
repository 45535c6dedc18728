namespace Grimhold.Tour;

/// <summary>Compares the screens that the game has with those that a whole tour has seen open.</summary>
internal sealed class Coverage(List<Outcome> outcomes)
{
    /// <summary>The registered screens that nothing in the game opens, each with the reason.</summary>
    private static readonly Dictionary<string, string> NeverOpened = new()
    {
        ["BaseDefenceWarningScreen"] = "attacks are reported by the defence tab, gravestones and reminders instead",
        ["NoInternetPopupV2"] = "no installer binds its controller, since PlaneModeController has its own notice",
    };

    public SortedSet<string> Reached { get; } = [.. outcomes.SelectMany(outcome => outcome.Reached)];

    public SortedSet<string> Known { get; } =
        [.. outcomes.SelectMany(outcome => outcome.Known.Concat(outcome.Reached))];

    public IEnumerable<string> Exceptions => NeverOpened.Select(entry => $"Never opened: {entry.Key} ({entry.Value})");

    /// <summary>One line for each screen that lacks a step, and for each exception that no longer holds.</summary>
    public List<string> Faults =>
    [
        .. Known.Except(Reached).Except(NeverOpened.Keys).Select(screen => $"No step reaches {screen}."),
        .. NeverOpened.Keys.Where(screen => Reached.Contains(screen) || !Known.Contains(screen))
            .Select(screen => $"{screen} is listed as never opened, but it was opened or no longer exists."),
    ];
}
