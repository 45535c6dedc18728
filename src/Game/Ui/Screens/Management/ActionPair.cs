namespace Grimhold.Ui;

/// <summary>What is held back while a queued flow runs.</summary>
[Flags]
public enum InteractionBlockType
{
    UiInteraction = 1,
}

/// <summary>Asks the <see cref="ActionQueue"/> to take a flow.</summary>
public sealed record EnqueueActionRequestSignal(ActionPair ActionPair);

/// <summary>A flow that waits its turn. The smallest priority runs first.</summary>
public sealed class ActionPair(
    Func<CancellationToken, Task>? asyncAction, int priority, InteractionBlockType blockType = 0)
    : IComparable<ActionPair>
{
    public readonly int Priority = priority;
    public readonly InteractionBlockType BlockType = blockType;

    public ActionPair(Action? action, int priority, InteractionBlockType blockType = 0)
        : this(_ => RunPlain(action), priority, blockType)
    {
    }

    public Task Run(CancellationToken cancellationToken) =>
        asyncAction?.Invoke(cancellationToken) ?? Task.CompletedTask;

    /// <summary>Sorts the most urgent to the end of a list.</summary>
    public int CompareTo(ActionPair? other) => other?.Priority.CompareTo(Priority) ?? 1;

    private static Task RunPlain(Action? action)
    {
        action?.Invoke();
        return Task.CompletedTask;
    }
}
