namespace Grimhold.Engine.Collision;

/// <summary>
/// A loose rock: a box that falls, tumbles and comes to rest. It takes whatever it touches for immovable and so pushes
/// nothing, which is fine for a handful of rocks and wrong for a pile.
/// </summary>
public sealed class LooseBody : Driver
{
    /// <summary>Longer steps are split into substeps, or the box would sink in before it is pushed out.</summary>
    private const float LongestPart = 1 / 120f;

    private const int MaxParts = 8;

    /// <summary>The corners are small spheres of this radius, in metres.</summary>
    private const float CornerRadius = 0.05f;

    private readonly Contact[] _contacts = new Contact[32];
    private int _contactCount;
    private float _stillFor;

    /// <summary>A hash of its surroundings when it came to rest, or null while it moves.</summary>
    private int? _restsAmong;

    internal LooseBody(CollisionWorld world, ColliderId box)
        : base(world, box)
    {
    }

    /// <summary>Points along the axis of the turn; its length is the speed in radians per second.</summary>
    public Vector3 Spin { get; set; }

    internal override void Step(float seconds)
    {
        if (IsLeftInPeace()) return;

        var parts = Math.Clamp((int)MathF.Ceiling(seconds / LongestPart - 0.01f), 1, MaxParts);
        for (var part = 0; part < parts; part++) StepPart(seconds / parts);
        RestWhenStill(seconds);
    }

    private void StepPart(float seconds)
    {
        // Each contact disturbs the others, so the solver iterates several times.
        const int rounds = 8;

        var box = World[Collider].Shape;
        var motion = new BoxMotion(box, Velocity - new Vector3(0, Gravity * seconds, 0), Spin);
        FindContacts(box, motion, seconds);
        for (var round = 0; round < rounds; round++)
        {
            foreach (ref var contact in _contacts.AsSpan(0, _contactCount))
            {
                contact.Push(ref motion);
                contact.Rub(ref motion);
            }
        }

        Velocity = motion.Velocity;
        Spin = motion.Spin;
        var rotation = box.Pose.Rotation;
        var turn = new Quaternion(Spin * (seconds / 2), 0) * rotation;
        World.Move(Collider, new Pose(box.Position + Velocity * seconds, Quaternion.Normalize(rotation + turn)));
    }

    private void FindContacts(in PlacedShape box, in BoxMotion motion, float seconds)
    {
        _contactCount = 0;
        var obstacles = World.FindObstacles(World[Collider], box.Bounds.GrownBy(CornerRadius));
        for (var corner = 0; corner < 8; corner++)
        {
            var arm = CornerArm(box, corner);
            foreach (var slot in obstacles)
            {
                if (_contactCount == _contacts.Length) return;

                ref readonly var obstacle = ref World.ShapeAt(slot);
                var normal = obstacle.WayOut(box.Position + arm, out var distance);
                var depth = obstacle.Radius + CornerRadius - distance;
                if (depth <= 0) continue;

                _contacts[_contactCount++] = new Contact(motion, arm - normal * CornerRadius, normal, depth, seconds);
            }
        }
    }

    /// <summary>From the middle of the box to the ball in one of its corners.</summary>
    private static Vector3 CornerArm(in PlacedShape box, int corner)
    {
        var inner = box.HalfCore - new Vector3(CornerRadius);
        return box.DirectionToWorld(new Vector3(
            (corner & 1) == 0 ? -inner.X : inner.X,
            (corner & 2) == 0 ? -inner.Y : inner.Y,
            (corner & 4) == 0 ? -inner.Z : inner.Z));
    }

    private bool IsLeftInPeace()
    {
        if (_restsAmong is null) return false;

        var isLeft = Velocity == Vector3.Zero && Spin == Vector3.Zero && _restsAmong == DescribeSurroundings();
        if (!isLeft) _restsAmong = null;
        return isLeft;
    }

    private void RestWhenStill(float seconds)
    {
        const float longEnough = 0.5f;

        var isStill = _contactCount > 2 && Velocity.Length() < 0.15f && Spin.Length() < 0.2f;
        _stillFor = isStill ? _stillFor + seconds : 0;
        if (_stillFor < longEnough) return;

        Velocity = Vector3.Zero;
        Spin = Vector3.Zero;
        _stillFor = 0;
        _restsAmong = DescribeSurroundings();
    }

    /// <summary>A number that changes when anything solid around the box comes, goes or moves.</summary>
    private int DescribeSurroundings()
    {
        var description = new HashCode();
        ref var box = ref World[Collider];
        foreach (var slot in World.FindObstacles(box, box.Shape.Bounds.GrownBy(CornerRadius)))
        {
            ref readonly var shape = ref World.ShapeAt(slot);
            description.Add(slot);
            description.Add(shape.Pose);
            description.Add(shape.HalfCore);
        }

        return description.ToHashCode();
    }
}
