using Grimhold.Engine.Collision;

namespace Grimhold.Engine;

public static partial class Physics
{
    /// <summary>The length of the loop's steps, in seconds of game time.</summary>
    public const float StepTime = StepClock.StepTime;

    private static readonly List<Collider> Changed = new(capacity: 1024);
    private static readonly List<Body> Bodies = [];
    private static readonly List<SceneComponent> Listeners = [];
    private static StepClock _clock = new();
    private static Collider[] _collidersBySlot = new Collider[256];
    private static bool _isStepping;

    /// <summary>While off, the loop takes no steps and leaves them to <see cref="Step"/>.</summary>
    public static bool AutoStep { get; set; } = true;

    internal static CollisionWorld World { get; private set; } = NewWorld();

    /// <summary>Moves the bodies, then reports touches: exits, entries, stays.</summary>
    public static void Step(float seconds)
    {
        if (_isStepping) throw new InvalidOperationException("A physics step cannot be taken inside a notice.");
        if (seconds <= 0) return;

        Sync();
        foreach (var body in Bodies) body.BeforeStep();
        World.Step(seconds);
        foreach (var body in Bodies) body.AfterStep();

        _isStepping = true;
        foreach (var touch in World.TriggerTouches) TellBoth(touch, isTrigger: true);
        foreach (var touch in World.Collisions)
        {
            if (touch.Phase != TouchPhase.Stay) TellBoth(touch, isTrigger: false);
        }

        _isStepping = false;
    }

    /// <summary>Takes the steps that are due in this frame, each after the components' fixed hooks.</summary>
    internal static void Update()
    {
        for (var steps = _clock.StepsFor(Time.Delta); steps > 0; steps--)
        {
            FrameHooks.FixedStep();
            if (AutoStep) Step(StepTime);
        }
    }

    /// <summary>Brings the world up to date with the colliders that have changed. The others cost nothing.</summary>
    internal static void Sync()
    {
        if (Changed.Count == 0) return;

        foreach (var collider in Changed) collider.Sync();
        Changed.Clear();
    }

    internal static void Queue(Collider collider) => Changed.Add(collider);

    internal static ColliderId Add(Collider collider, in Shape shape, in Pose pose, bool moves)
    {
        var id = World.Add(shape, pose, collider.Object.Layer, collider.IsTrigger, moves);
        if (id.Slot == _collidersBySlot.Length) Array.Resize(ref _collidersBySlot, id.Slot * 2);
        _collidersBySlot[id.Slot] = collider;
        return id;
    }

    internal static void Remove(Collider collider)
    {
        if (!World.Exists(collider.Id)) return;

        World.Remove(collider.Id);
        _collidersBySlot[collider.Id.Slot] = null!;
    }

    internal static void Add(Body body) => Bodies.Add(body);

    internal static void Remove(Body body) => Bodies.Remove(body);

    internal static void Reset()
    {
        World = NewWorld();
        _clock = new StepClock();
        Changed.Clear();
        Bodies.Clear();
        Array.Clear(_collidersBySlot);
        AutoStep = true;
        _isStepping = false;
    }

    private static CollisionWorld NewWorld()
    {
        var world = new CollisionWorld();
        foreach (var (a, b) in Layers.Strangers) world.Layers[a, b] = false;
        return world;
    }

    private static Collider ColliderOf(ColliderId id) => _collidersBySlot[id.Slot];

    /// <summary>
    /// An earlier event may have disabled one of them. If this event does, the other side still receives it.
    /// </summary>
    private static void TellBoth(in Touch touch, bool isTrigger)
    {
        if (!World.IsActive(touch.First) || !World.IsActive(touch.Second)) return;

        var (first, second) = (ColliderOf(touch.First), ColliderOf(touch.Second));
        if (!first.IsPresent || !second.IsPresent) return;

        Tell(first, second, touch.Phase, isTrigger);
        Tell(second, first, touch.Phase, isTrigger);
    }

    private static void Tell(Collider own, Collider other, TouchPhase phase, bool isTrigger)
    {
        var bodyObject = own.Body?.Object;
        Tell(own.Object, other, phase, isTrigger);
        if (bodyObject is not null && bodyObject != own.Object) Tell(bodyObject, other, phase, isTrigger);
    }

    private static void Tell(SceneObject listener, Collider other, TouchPhase phase, bool isTrigger)
    {
        // A hook may add or remove components.
        Listeners.AddRange(listener.Components);
        foreach (var component in Listeners)
        {
            if (!component.IsGone) component.TellTouch(other, phase, isTrigger);
        }

        Listeners.Clear();
    }
}
