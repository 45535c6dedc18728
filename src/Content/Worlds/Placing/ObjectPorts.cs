namespace Grimhold.Content;

/// <summary>An event of a placed object, as the wires of a world's file see it.</summary>
internal sealed class ObjectEvent
{
    private readonly List<Action<ObjectAction>> _sources = [];

    public bool IsRepeatedAtLoad { get; set; }

    public List<ObjectAction> Targets { get; } = [];

    public void Add<T>(WiredEvent<T> source) => _sources.Add(action => action.ListenTo(source));

    public void WireTo(ObjectAction action)
    {
        Targets.Add(action);
        foreach (var wire in _sources) wire(action);
    }
}

/// <summary>An action of a placed object, as the wires of a world's file see it.</summary>
internal abstract record ObjectAction(ObjectSite Owner, string Name)
{
    /// <summary>A second call does more than the first did.</summary>
    public bool IsCounted { get; init; }

    public abstract void ListenTo<TValue>(WiredEvent<TValue> source);
}

internal sealed record ObjectAction<T>(ObjectSite Owner, string Name, T Target, Action<T> Call)
    : ObjectAction(Owner, Name) where T : class
{
    public override void ListenTo<TValue>(WiredEvent<TValue> source) => source.Wire(Target, Call);
}
