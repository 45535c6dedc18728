using Grimhold.Engine.Wayfinding;

namespace Grimhold.Engine;

/// <summary>The form of an obstacle from above: a rectangle or a circle.</summary>
public enum ObstacleShape
{
    Box,
    Capsule,
}

/// <summary>Something that agents walk around, at whatever height. It cuts the surface while it rests.</summary>
public sealed class NavObstacle : SceneComponent
{
    private readonly Cut _cut;
    private bool _isOn;

    public NavObstacle() => _cut = new Cut(this);

    [Authored]
    public ObstacleShape Shape { get; set => Change(ref field, value); }

    /// <summary>In the object's own space, in metres.</summary>
    [Authored]
    public Vector3 Center { get; set => Change(ref field, value); }

    /// <summary>Of a box, in metres before scaling.</summary>
    [Authored]
    public Vector3 Size { get; set => Change(ref field, value); } = Vector3.One;

    /// <summary>Of a capsule, in metres before scaling.</summary>
    [Authored]
    public float Radius { get; set => Change(ref field, value); } = 0.5f;

    protected override void OnWake() => Transform.Watch(_cut);

    protected override void OnEnabled()
    {
        _isOn = true;
        _cut.MarkChanged();
    }

    protected override void OnDisabled()
    {
        _isOn = false;
        _cut.MarkChanged();
    }

    protected override void OnGone() => Transform.Unwatch(_cut);

    private void Change<T>(ref T stored, T value)
    {
        stored = value;
        _cut.OnMoved();
    }

    /// <summary>Its outline from above, or null while its scale is zero.</summary>
    private Obstacle? Outline()
    {
        var center = Transform.ToWorld(Center);
        var scale = Vector3.Abs(Transform.WorldScale);
        if (scale.X + scale.Z < 1e-3f) return null;
        if (Shape == ObstacleShape.Capsule) return Obstacle.Capsule(center, Radius * MathF.Max(scale.X, scale.Z));

        // A box that is tilted or lies on its side is measured upright, around all of it.
        var yaw = Transform.Rotation.ToEuler().Y;
        var tilt = Matrix4x4.CreateFromQuaternion(Quaternion.Euler(0, -yaw, 0) * Transform.Rotation);
        return Obstacle.Box(center, Bounds.FromCenter(default, Vector3.Abs(Size) * scale).Transformed(tilt).Size, yaw);
    }

    private sealed class Cut(NavObstacle owner) : SurfacePart, ITransformWatcher
    {
        private Obstacle? _outline;

        public override bool IsPresent => owner._isOn && !owner.IsGone;

        protected override Vector3 Position => owner.Transform.Position;

        public void OnMoved()
        {
            if (owner._isOn) MarkChanged();
        }

        public override void AddTo(Surface surface)
        {
            if (_outline is { } outline) surface.Add(outline);
        }

        protected override void RemoveFrom(Surface surface)
        {
            if (_outline is { } outline) surface.Remove(outline);
        }

        protected override void Measure() => _outline = owner.Outline();
    }
}
