using System.Diagnostics.CodeAnalysis;

namespace Grimhold.Engine;

/// <summary>One behaviour of a scene object. Override the hooks that it needs: the others cost nothing.</summary>
public abstract partial class SceneComponent
{
    private CancellationTokenSource? _life;

    protected SceneComponent() => Kind = ComponentKind.Of(GetType());

    public SceneObject Object { get; private set; } = null!;

    public Transform Transform => Object.Transform;

    /// <summary>The component's own switch. Off, it has no frame hooks; its routines go on.</summary>
    public bool Enabled
    {
        get;
        set
        {
            if (field == value || IsGone) return;

            field = value;
            FollowSwitches();
        }
    } = true;

    /// <summary>Switched on, on an active object, and not destroyed.</summary>
    public bool IsActiveAndEnabled => Enabled && !IsGone && Object is { IsActive: true };

    /// <summary>True from the call that removes it or destroys its object.</summary>
    public bool IsGone { get; private set; }

    /// <summary>Its first-frame hook has had its turn. Nothing is drawn before that.</summary>
    public bool HasStarted { get; private set; }

    /// <summary>Cancelled on destruction: every task that touches the component carries it.</summary>
    public CancellationToken LifeToken => IsGone ? new CancellationToken(true) : (_life ??= new()).Token;

    public T? Get<T>() where T : class => Object.Get<T>();

    public bool TryGet<T>([NotNullWhen(true)] out T? found) where T : class => Object.TryGet(out found);

    public T Require<T>() where T : class => Object.Require<T>();

    public T? FindAbove<T>(bool includeInactive = false) where T : class => Object.FindAbove<T>(includeInactive);

    public T? FindBelow<T>(bool includeInactive = false) where T : class => Object.FindBelow<T>(includeInactive);

    public List<T> FindAllBelow<T>(bool includeInactive = false) where T : class =>
        Object.FindAllBelow<T>(includeInactive);

    /// <summary>Runs up to the first wait at once, then a step a frame, until the object is switched off.</summary>
    public Routine Run(IEnumerator<Wait> steps) => Routines.Start(this, steps);

    public void StopRoutines() => Routines.StopAllOf(this);

    /// <summary>Calls after a span of game time, hidden or not, unless the component is destroyed by then.</summary>
    public Delay After(float seconds, Action call) => Time.Game.Timers.Add(seconds, this, call);

    /// <summary>The same for a static lambda and the thing it works on: this form allocates nothing.</summary>
    public Delay After<T>(float seconds, T subject, Action<T> call) where T : class =>
        Time.Game.Timers.Add(seconds, this, subject, call);

    public override string ToString() => $"{Object?.Path} ({GetType().Name})";

    /// <summary>Once, when the object is first active; before any <see cref="OnEnabled"/> of that activation.</summary>
    protected virtual void OnWake() { }

    protected virtual void OnEnabled() { }

    /// <summary>Once, before the first frame hook.</summary>
    protected virtual void OnStarted() { }

    protected virtual void OnFixedStep() { }

    protected virtual void OnUpdate() { }

    protected virtual void OnLateUpdate() { }

    protected virtual void OnDisabled() { }

    /// <summary>At the end of the frame of its destruction, if it ever woke.</summary>
    protected virtual void OnGone() { }

    /// <summary>The program is ending; nothing has been destroyed yet.</summary>
    protected virtual void OnQuit() { }

    // Notices for the engine's own components. They come at once, in templates too, and must leave the tree alone.

    /// <summary>Destruction was asked for: from now on nothing may hit, lay out or draw this component.</summary>
    internal virtual void OnDoomed() { }

    /// <summary>The object or one above it has a new parent or a new place among its siblings.</summary>
    internal virtual void OnMovedInTree() { }

    internal virtual void OnChildrenChanged() { }

    internal virtual void OnLayerChanged() { }
}
