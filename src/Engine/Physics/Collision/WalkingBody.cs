namespace Grimhold.Engine.Collision;

/// <summary>
/// The player's body: an upright capsule that falls, climbs ramps and slides along walls. The game writes its velocity
/// each frame and leaves the vertical part to gravity.
/// </summary>
public sealed class WalkingBody : Driver
{
    /// <summary>Ground can be walked on up to about 53 degrees. This is the y of its normal there.</summary>
    private const float WalkableNormal = 0.6f;

    /// <summary>How far the floor may drop within a step without the body leaving it, in metres.</summary>
    private const float FloorDrop = 0.3f;

    /// <summary>The margin around the body in the search for obstacles, in metres.</summary>
    private const float Skin = 0.05f;

    private const int MaxParts = 16;
    private const int MaxPushes = 4;

    internal WalkingBody(CollisionWorld world, ColliderId capsule)
        : base(world, capsule)
    {
    }

    public bool IsGrounded { get; private set; }

    internal override void Step(float seconds)
    {
        var wasGrounded = IsGrounded;
        IsGrounded = false;
        if (!wasGrounded) Velocity -= new Vector3(0, Gravity * seconds, 0);
        else if (Velocity.Y < 0) StopVertically();

        var capsule = World[Collider].Shape;
        MoveInParts(ref capsule, Velocity * seconds);
        if (wasGrounded && !IsGrounded && Velocity.Y <= 0) StayOnFloor(ref capsule);

        World.Move(Collider, capsule.Pose);
    }

    /// <summary>Never goes further than half the radius at once, so no wall is too thin to be noticed.</summary>
    private void MoveInParts(ref PlacedShape capsule, Vector3 way)
    {
        var parts = Math.Clamp((int)MathF.Ceiling(way.Length() / (capsule.Radius / 2)), 1, MaxParts);
        for (var part = 0; part < parts; part++)
        {
            capsule.Position += way / parts;
            var obstacles = World.FindObstacles(World[Collider], capsule.Bounds.GrownBy(Skin));

            // Leaving one wall may lead into the next one, as in a corner.
            for (var push = 0; push < MaxPushes; push++)
            {
                if (!PushOut(ref capsule, obstacles)) break;
            }
        }
    }

    /// <summary>Returns whether anything was in the way.</summary>
    private bool PushOut(ref PlacedShape capsule, ReadOnlySpan<int> obstacles)
    {
        const float touching = 1e-6f;

        var isPushed = false;
        foreach (var slot in obstacles)
        {
            ref readonly var obstacle = ref World.ShapeAt(slot);
            var gap = obstacle.GapTo(capsule.LineStart, capsule.LineEnd);
            var reach = capsule.Radius + obstacle.Radius;
            if (gap.LengthSquared() >= reach * reach - touching) continue;

            var distance = gap.Length();
            var normal = distance > 1e-4f ? gap / distance : Vector3.UnitY;
            capsule.Position += GiveWay(normal, reach - distance);
            isPushed = true;
        }

        return isPushed;
    }

    /// <summary>
    /// Returns the offset out of an obstacle, and removes the part of the velocity that runs into it.
    /// </summary>
    private Vector3 GiveWay(Vector3 normal, float depth)
    {
        if (normal.Y > WalkableNormal)
        {
            // Straight up, not along the normal: otherwise a ramp would slow the body down and let it creep.
            IsGrounded = true;
            if (Velocity.Y < 0) StopVertically();
            return new Vector3(0, depth / normal.Y, 0);
        }

        if (normal.Y < -WalkableNormal)
        {
            if (Velocity.Y > 0) StopVertically();
            return normal * depth;
        }

        // Steep things push sideways only, so nobody climbs a wall by running into it.
        var sideways = new Vector3(normal.X, 0, normal.Z);
        var share = sideways.Length();
        var away = sideways / share;
        Velocity -= away * MathF.Min(0, Vector3.Dot(Velocity, away));
        return away * (depth / MathF.Max(share, 0.5f));
    }

    /// <summary>Keeps the feet on the ground over edges and down ramps.</summary>
    private void StayOnFloor(ref PlacedShape capsule)
    {
        // A slightly thinner sphere starts slightly higher, so that it touches neither walls nor the floor at its
        // start.
        const float thinner = 0.02f;
        const float higher = 0.1f;

        var start = capsule.LineStart + new Vector3(0, higher, 0);
        var fall = new Sweep(start, -Vector3.UnitY, capsule.Radius - thinner, higher + thinner + FloorDrop);
        var floorNormal = Vector3.Zero;
        foreach (var slot in World.FindObstacles(World[Collider], capsule.Bounds.GrownBy(FloorDrop)))
        {
            var distance = fall.DistanceTo(World.ShapeAt(slot), out var normal);
            if (distance >= fall.Length) continue;

            fall.Length = distance;
            floorNormal = normal;
        }

        if (floorNormal.Y <= WalkableNormal) return;

        capsule.Position.Y -= fall.Length - higher - thinner / floorNormal.Y;
        IsGrounded = true;
    }

    private void StopVertically() => Velocity = Velocity with { Y = 0 };
}
