using System.Runtime.CompilerServices;

namespace Grimhold.Engine;

/// <summary>An event that carries a value. Code listeners hear it first, then the wired ones.</summary>
public class WiredEvent<T> : WiredEventBase
{
    public IDisposable Add(Action<T> handler) => AddListener(handler);

    public void Remove(Action<T> handler) => RemoveListener(handler);

    /// <summary>For templates: <c>health.OnHit.Wire(bar, (b, damage) => b.Show(damage))</c>.</summary>
    public void Wire<TTarget>(
        TTarget? target, Action<TTarget, T> call, [CallerArgumentExpression(nameof(target))] string name = "")
        where TTarget : class => AddWire(target, name, call, (object end, T value) => call((TTarget)end, value));

    /// <summary>For a target that does not care about the value.</summary>
    public void Wire<TTarget>(
        TTarget? target, Action<TTarget> call, [CallerArgumentExpression(nameof(target))] string name = "")
        where TTarget : class => AddWire(target, name, call, (object end, T _) => call((TTarget)end));

    public virtual void Invoke(T value)
    {
        var wires = Wires;
        foreach (var listener in Listeners) Tell(listener.Handler, null, value);
        foreach (var wire in wires)
        {
            var isStillWired = wires == Wires || Wires.Contains(wire);
            if (isStillWired && wire.Target.IsAlive()) Tell(wire.Call, wire.Target, value);
        }
    }

    private void Tell(Delegate? call, object? target, T value)
    {
        try
        {
            if (target is not null) ((Action<object, T>)call!)(target, value);
            else if (call is Action plain) plain();
            else ((Action<T>?)call)?.Invoke(value);
        }
        catch (Exception error)
        {
            Log.Exception(error, this);
        }
    }
}

/// <summary>An event that carries nothing: <c>zone.OnComplete.Wire(room, r => r.OpenRoom())</c>.</summary>
public sealed class WiredEvent : WiredEvent<ValueTuple>
{
    public IDisposable Add(Action handler) => AddListener(handler);

    public void Remove(Action handler) => RemoveListener(handler);

    public void Invoke() => Invoke(default);
}

/// <summary>An event whose listener calls back when it is done. Without a listener it is done at once.</summary>
public sealed class CallbackEvent : WiredEvent<Action>
{
    public override void Invoke(Action done)
    {
        if (HasListeners) base.Invoke(done);
        else done();
    }
}
