namespace Grimhold.Engine.Collision;

public sealed partial class CollisionWorld
{
    /// <summary>A body collides with what it comes this near, in metres. It rests a hair above the ground.</summary>
    private const float Skin = 0.02f;

    private readonly List<ColliderId> _triggers = [];
    private readonly List<Driver> _bodies = [];
    private readonly TouchTracker _triggerTouches = new();
    private readonly TouchTracker _collisions = new();

    /// <summary>
    /// The trigger events of the last step: exits, then entries, then stays, each in order of creation.
    /// </summary>
    public ReadOnlySpan<Touch> TriggerTouches => _triggerTouches.Notices;

    /// <summary>The same for bodies and the solid things that they run into.</summary>
    public ReadOnlySpan<Touch> Collisions => _collisions.Notices;

    /// <summary>Makes a capsule walk. It stands upright and ends with its collider.</summary>
    public WalkingBody AddWalkingBody(ColliderId capsule) => AddBody(new WalkingBody(this, capsule), Mover.WalkingBody);

    /// <summary>Makes a box fall and tumble. It ends with its collider.</summary>
    public LooseBody AddLooseBody(ColliderId box) => AddBody(new LooseBody(this, box), Mover.LooseBody);

    /// <summary>Leaves the collider to the game again.</summary>
    public void RemoveBodyOf(ColliderId collider)
    {
        if (!Exists(collider)) return;

        this[collider].Mover = Mover.Game;
        for (var i = _bodies.Count - 1; i >= 0; i--)
        {
            if (_bodies[i].Collider == collider) _bodies.RemoveAt(i);
        }
    }

    /// <summary>Moves the bodies, then detects touches. A step of no time does neither.</summary>
    public void Step(float seconds)
    {
        if (seconds <= 0)
        {
            _triggerTouches.TellNothing();
            _collisions.TellNothing();
            return;
        }

        foreach (var body in _bodies)
        {
            if (IsActive(body.Collider) && !body.IsMovedByHand) body.Step(seconds);
        }

        foreach (var trigger in _triggers)
        {
            if (IsActive(trigger)) FindTriggerTouches(this[trigger]);
        }

        foreach (var body in _bodies)
        {
            if (IsActive(body.Collider)) FindCollisions(this[body.Collider]);
        }

        _triggerTouches.TellChanges();
        _collisions.TellChanges();
    }

    /// <summary>The solid colliders that may stand in a body's way. The list holds until the next query.</summary>
    internal ReadOnlySpan<int> FindObstacles(in ColliderData body, in Bounds bounds)
    {
        var near = FindNear(bounds, Layers.MayMeet(body));
        var count = 0;
        foreach (var slot in near)
        {
            ref var other = ref _colliders[slot];
            if (other.Stops(body) && other.Id != body.Id && Layers.Meet(body, other)) near[count++] = slot;
        }

        return near[..count];
    }

    internal ref readonly PlacedShape ShapeAt(int slot) => ref _colliders[slot].Shape;

    private T AddBody<T>(T body, Mover mover)
        where T : Driver
    {
        ref var collider = ref this[body.Collider];
        collider.Mover = mover;
        StartMoving(ref collider);
        _bodies.Add(body);
        return body;
    }

    private void FindTriggerTouches(in ColliderData trigger)
    {
        _near.Clear();
        var layers = Layers.MayMeet(trigger);
        _moving.Find(trigger.Shape.Bounds, layers, _near);
        if (trigger.Moves) _fixed.Find(trigger.Shape.Bounds, layers, _near);

        foreach (var slot in _near)
        {
            ref var other = ref _colliders[slot];
            // Two triggers find each other: only the older one reports. It also finds itself.
            if (other.IsTrigger && other.Id.CompareTo(trigger.Id) <= 0) continue;

            if (!Layers.Meet(trigger, other)) continue;
            if (Overlap.Test(trigger.Shape, other.Shape)) _triggerTouches.Add(trigger.Id, other.Id);
        }
    }

    private void FindCollisions(in ColliderData body)
    {
        var grown = body.Shape.GrownBy(Skin);
        foreach (var slot in FindObstacles(body, grown.Bounds))
        {
            ref var other = ref _colliders[slot];
            // Two loose bodies find each other: only the older one reports.
            if (other.Mover != Mover.Game && other.Id.CompareTo(body.Id) < 0) continue;

            if (Overlap.Test(grown, other.Shape)) _collisions.Add(body.Id, other.Id);
        }
    }
}
