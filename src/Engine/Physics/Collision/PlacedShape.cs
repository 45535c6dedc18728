namespace Grimhold.Engine.Collision;

/// <summary>A shape in its place in the world.</summary>
internal struct PlacedShape
{
    public readonly ShapeKind Kind;
    public float Radius;
    public Vector3 HalfCore;
    public Vector3 Position;
    public Vector3 AxisX = Vector3.UnitX;
    public Vector3 AxisY = Vector3.UnitY;
    public Vector3 AxisZ = Vector3.UnitZ;
    private Quaternion _rotation;

    public PlacedShape(in Shape shape, in Pose pose)
    {
        Kind = shape.Kind;
        Radius = shape.Radius;
        HalfCore = shape.HalfCore;
        Pose = pose;
    }

    public Pose Pose
    {
        readonly get => new(Position, _rotation);
        set
        {
            Position = value.Position;
            if (_rotation == value.Rotation) return;

            _rotation = value.Rotation;
            var axes = Matrix4x4.CreateFromQuaternion(_rotation);
            AxisX = axes.X.AsVector3();
            AxisY = axes.Y.AsVector3();
            AxisZ = axes.Z.AsVector3();
        }
    }

    public readonly Bounds Bounds
    {
        get
        {
            var reach =
                Vector3.Abs(AxisX) * HalfCore.X + Vector3.Abs(AxisY) * HalfCore.Y + Vector3.Abs(AxisZ) * HalfCore.Z;
            reach += new Vector3(Radius);
            return new Bounds(Position - reach, Position + reach);
        }
    }

    /// <summary>The lower end of a capsule's line.</summary>
    public readonly Vector3 LineStart => Position - AxisY * HalfCore.Y;

    /// <summary>The upper end of a capsule's line.</summary>
    public readonly Vector3 LineEnd => Position + AxisY * HalfCore.Y;

    public readonly PlacedShape GrownBy(float margin)
    {
        var grown = this;
        if (Kind == ShapeKind.Box) grown.HalfCore += new Vector3(margin);
        else grown.Radius += margin;
        return grown;
    }

    public readonly Vector3 PointToLocal(Vector3 point) => DirectionToLocal(point - Position);

    public readonly Vector3 DirectionToLocal(Vector3 direction) =>
        new(Vector3.Dot(direction, AxisX), Vector3.Dot(direction, AxisY), Vector3.Dot(direction, AxisZ));

    public readonly Vector3 DirectionToWorld(Vector3 direction) =>
        AxisX * direction.X + AxisY * direction.Y + AxisZ * direction.Z;

    /// <summary>The shortest vector from the core to a point.</summary>
    public readonly Vector3 GapTo(Vector3 point) => DirectionToWorld(LocalGapTo(PointToLocal(point)));

    /// <summary>The shortest vector from the core to a line.</summary>
    public readonly Vector3 GapTo(Vector3 lineStart, Vector3 lineEnd)
    {
        var start = PointToLocal(lineStart);
        var along = DirectionToLocal(lineEnd - lineStart);
        return DirectionToWorld(LocalGapTo(start + along * NearestOnLine(start, along)));
    }

    /// <summary>
    /// The direction in which a point leaves the core soonest, and its distance: negative inside a box.
    /// </summary>
    public readonly Vector3 WayOut(Vector3 point, out float distance)
    {
        var local = PointToLocal(point);
        var gap = LocalGapTo(local);
        distance = gap.Length();
        if (distance > 1e-4f) return DirectionToWorld(gap / distance);

        var depth = HalfCore - Vector3.Abs(local);
        distance = -MathF.Min(depth.X, MathF.Min(depth.Y, depth.Z));
        if (depth.Y == -distance) return AxisY * MathF.CopySign(1, local.Y);
        if (depth.X == -distance) return AxisX * MathF.CopySign(1, local.X);
        return AxisZ * MathF.CopySign(1, local.Z);
    }

    public readonly Vector3 LocalGapTo(Vector3 point) => point - Vector3.Clamp(point, -HalfCore, HalfCore);

    /// <summary>Where a line comes nearest to the core: 0 at its start, 1 at its end.</summary>
    private readonly float NearestOnLine(Vector3 start, Vector3 along)
    {
        // Along a line the distance to the core first falls, then rises. Bisection finds the minimum.
        const int halvings = 16;

        if (SlopeAt(start, along, 0) >= 0) return 0;
        if (SlopeAt(start, along, 1) <= 0) return 1;

        var falling = 0f;
        var rising = 1f;
        var middle = 0.5f;
        for (var i = 0; i < halvings; i++)
        {
            var slope = SlopeAt(start, along, middle);
            if (slope == 0) break;

            if (slope < 0) falling = middle;
            else rising = middle;
            middle = (falling + rising) / 2;
        }

        return middle;
    }

    private readonly float SlopeAt(Vector3 start, Vector3 along, float at) =>
        Vector3.Dot(along, LocalGapTo(start + along * at));
}
