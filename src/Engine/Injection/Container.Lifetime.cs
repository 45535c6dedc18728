/*
 * Runs a container's life: Start creates services, registers the container in Running and calls
 * the hooks, TickAll drives what is registered, and Dispose takes it all down. Sub-containers are
 * started and disposed by the container that created them. Hooks go through Log.Guard.
 */
namespace Grimhold.Engine;

public sealed partial class Container
{
    private static readonly List<Container> Running = [];

    private readonly List<Container> _subContainers = [];
    private readonly List<ITickable> _tickables = [];

    public bool IsStarted { get; private set; }

    public bool IsDisposed { get; private set; }

    /// <summary>Creates the eager services, then runs the start hooks, both in binding order. Ticks begin.</summary>
    public void Start()
    {
        if (IsStarted || IsDisposed) return;

        CreateEagerServices();
        IsStarted = true;
        Running.Add(this);
        // Inner containers start first, so their start hooks have run before those of this
        // container.
        foreach (var inner in _subContainers.ToArray()) inner.Start();

        // Forwarded instances are left out, or their hooks would run here and in the sub-container
        // too. One object bound twice counts once, and bindings without an instance yet drop out
        // in OfType.
        var services = _bindings.Where(b => !b.IsForwarded).Select(b => b.Instance).Distinct(Identity).ToArray();
        _tickables.AddRange(services.OfType<ITickable>());
        foreach (var service in services.OfType<IInitializable>()) Log.Guard(service.Initialize, service);
    }

    /// <summary>Disposes the services in reverse binding order. They can still resolve each other meanwhile.</summary>
    public void Dispose()
    {
        if (IsDisposed) return;

        Running.Remove(this);
        EnterDescribed();
        // Gathered before the bindings are cleared. The lookup by contract stays filled, which is
        // what lets services resolve each other while they are disposed.
        var owned = _bindings
            .Where(b => !b.IsForwarded && (!b.IsBorrowed || b.Contracts.Contains(typeof(IDisposable))))
            .Select(b => b.Instance).Distinct(Identity).Reverse().ToArray();
        _bindings.Clear();
        _tickables.Clear();
        foreach (var service in owned.OfType<IDisposable>()) Log.Guard(service.Dispose, service);
        foreach (var inner in _subContainers) inner.Dispose();
        foreach (var own in _ownObjects) own.Destroy();
        // Set last, because resolving finds nothing once it is true.
        IsDisposed = true;
    }

    internal static void TickAll()
    {
        for (var i = 0; i < Running.Count; i++) Running[i].Tick();
    }

    /// <summary>Ends every container that still runs, the youngest first.</summary>
    internal static void DisposeAll()
    {
        while (Running.Count > 0) Running[^1].Dispose();
    }

    internal Container CreateSubContainer()
    {
        var inner = new Container(this);
        _subContainers.Add(inner);
        return inner;
    }

    private static IEqualityComparer<object?> Identity => ReferenceEqualityComparer.Instance;

    internal void CreateEagerServices()
    {
        EnterDescribed();
        // Goes by index because a constructor may bind more services meanwhile, which would break
        // a foreach; those are then reached as well.
        for (var i = 0; i < _bindings.Count; i++)
        {
            if (_bindings[i].StartsWithContainer) InstanceOf(_bindings[i]);
        }

        for (var i = 0; i < _subContainers.Count; i++) _subContainers[i].CreateEagerServices();
    }

    private void Tick()
    {
        for (var i = 0; i < _tickables.Count; i++) Log.Guard(static s => s.Tick(), _tickables[i], _tickables[i]);
    }
}
