namespace Grimhold.Base;

/// <summary>Shows or hides the area that opens the grid's editor.</summary>
public sealed record T3ToggleGridAreaSignal(bool State);

/// <summary>The grid is ready to hear whether its area shows.</summary>
public sealed record T3InitializeGridSignal;

/// <summary>The player has done what the tutorial's hand pointed at.</summary>
public sealed record T3HandClickSignal;

/// <summary>Stand-in for the signals of the base's tutorial: it has those that the grid uses.</summary>
public static class BaseTutorialSignals
{
    public static void Declare(Container container)
    {
        container.DeclareSignal<T3ToggleGridAreaSignal>();
        container.DeclareSignal<T3InitializeGridSignal>();
        container.DeclareSignal<T3HandClickSignal>();
    }
}
