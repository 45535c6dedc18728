using System.Reflection;

namespace Grimhold.Engine;

/// <summary>
/// An event of a component with two kinds of listeners: those that code adds, which a copy leaves behind, and
/// those that a template wires, which a copy keeps and points at its own parts.
/// </summary>
public abstract class WiredEventBase
{
    // Both arrays are replaced rather than changed, so a call under way keeps the listeners that it began with.
    private Listener[] _listeners = [];
    private Wiring[] _wires = [];
    private SceneComponent? _owner;
    private string _name = "An event";

    public bool HasListeners => _listeners.Length > 0 || Array.Exists(_wires, static wire => wire.Target.IsAlive());

    private protected Listener[] Listeners => _listeners;

    private protected Wiring[] Wires => _wires;

    /// <summary>Drops the listeners that code has added. The wiring stays.</summary>
    public void RemoveAll()
    {
        foreach (var listener in _listeners) listener.Handler = null;
        _listeners = [];
    }

    /// <summary>Takes out the wire that was made with this target and this very call, if there is one.</summary>
    public void Unwire(object target, Delegate call) =>
        _wires = Array.FindAll(_wires, wire => wire.Target != target || !wire.Written.Equals(call));

    public override string ToString() => _owner is null ? _name : $"{_name} of {_owner}";

    internal void BelongTo(SceneComponent owner, string name) => (_owner, _name) = (owner, name);

    internal WiredEventBase CopyWires()
    {
        var copy = (WiredEventBase)MemberwiseClone();
        copy._listeners = [];
        if (_owner is not null) copy._owner = (SceneComponent)ValueCopier.Counterpart(_owner);
        if (_wires.Length == 0) return copy;

        copy._wires = Array.ConvertAll(
            _wires, static wire => wire with { Target = ValueCopier.Counterpart(wire.Target) });
        return copy;
    }

    private protected IDisposable AddListener(Delegate handler)
    {
        var listener = new Listener(this) { Handler = handler };
        _listeners = [.. _listeners, listener];
        return listener;
    }

    private protected void RemoveListener(Delegate handler) =>
        Array.FindLast(_listeners, listener => handler.Equals(listener.Handler))?.Dispose();

    private protected void AddWire(object? target, string targetName, Delegate written, Delegate call)
    {
        if (target is null) throw Refusal("which is missing");

        const BindingFlags captured = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        if (written.Target?.GetType().GetFields(captured).Length > 0)
        {
            throw Refusal("by a call that captures something: copies would reach the template");
        }

        _wires = [.. _wires, new Wiring(target, call, written)];

        InvalidOperationException Refusal(string why) => new($"{this} is wired to '{targetName}', {why}.");
    }

    private protected readonly record struct Wiring(object Target, Delegate Call, Delegate Written);

    private protected sealed class Listener(WiredEventBase source) : IDisposable
    {
        /// <summary>Null once the listener has been removed.</summary>
        public Delegate? Handler { get; set; }

        public void Dispose()
        {
            Handler = null;
            source._listeners = Array.FindAll(source._listeners, static listener => listener.Handler is not null);
        }
    }
}
