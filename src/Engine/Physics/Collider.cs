using Grimhold.Engine.Collision;

namespace Grimhold.Engine;

/// <summary>
/// A shape that rays hit, bodies run into and triggers notice. It follows its object's place, scale and layer, and all
/// its values may be changed at any time.
/// </summary>
public abstract class Collider : SceneComponent, ITransformWatcher
{
    private bool _isOn;
    private bool _isQueued;
    private Shape _shape;

    private protected Collider()
    {
    }

    /// <summary>In the object's own space, in metres.</summary>
    [Authored]
    public Vector3 Center { get; set => Change(ref field, value); }

    /// <summary>A trigger stops nothing and tells who is inside. Make it at least 0.5 m thick.</summary>
    [Authored]
    public bool IsTrigger { get; set => Change(ref field, value); }

    /// <summary>The mask of the layers that it meets although the table says no.</summary>
    [Authored]
    public uint AlsoMeets { get; set => Change(ref field, value); }

    /// <summary>The mask of the layers that it never meets.</summary>
    [Authored]
    public uint NeverMeets { get; set => Change(ref field, value); }

    /// <summary>The nearest body on its object or above.</summary>
    public Body? Body => Object.FindAbove<Body>();

    /// <summary>Its bounds in the world. They can be read while it is switched off, and on a template.</summary>
    public Bounds Bounds => Placed.Bounds;

    internal ColliderId Id { get; private set; }

    /// <summary>Whether it takes part in physics at this moment.</summary>
    internal bool IsPresent => _isOn && !IsGone;

    internal PlacedShape Placed => new(ShapeAt(Vector3.Abs(Transform.WorldScale)), Pose);

    private Pose Pose => new(Transform.ToWorld(Center), Transform.Rotation);

    void ITransformWatcher.OnMoved() => MarkChanged();

    protected override void OnWake() => Transform.Watch(this);

    protected override void OnEnabled()
    {
        _isOn = true;
        MarkChanged();
    }

    protected override void OnDisabled()
    {
        MarkChanged();
        _isOn = false;
        Physics.World.SetActive(Id, false);
    }

    protected override void OnGone()
    {
        Transform.Unwatch(this);
        Physics.Remove(this);
    }

    internal override void OnDoomed() => MarkChanged();

    internal override void OnLayerChanged() => MarkChanged();

    /// <summary>Tells the collision world of all that has changed since the last time.</summary>
    internal virtual void Sync()
    {
        _isQueued = false;
        var world = Physics.World;
        if (!IsPresent)
        {
            world.SetActive(Id, false);
            return;
        }

        var (shape, pose) = (ShapeAt(Vector3.Abs(Transform.WorldScale)), Pose);
        if (!float.IsFinite(pose.Position.LengthSquared() + pose.Rotation.W + shape.HalfCore.X + shape.Radius))
        {
            // A single box with a NaN would hide its neighbours from every query.
            world.SetActive(Id, false);
            return;
        }

        if (Id == default) Id = Physics.Add(this, shape, pose, IsMadeToMove());
        else if (shape != _shape) world.SetShape(Id, shape);

        _shape = shape;
        world.Move(Id, pose);
        world.SetLayer(Id, Object.Layer);
        world.SetTrigger(Id, IsTrigger);
        world.SetExceptions(Id, AlsoMeets, NeverMeets);
        world.SetActive(Id, true);
    }

    private protected abstract Shape ShapeAt(Vector3 scale);

    private protected void Change<T>(ref T stored, T value)
    {
        stored = value;
        MarkChanged();
    }

    private void MarkChanged()
    {
        if (_isQueued || !_isOn) return;

        _isQueued = true;
        Physics.Queue(this);
    }

    /// <summary>Triggers notice these even if they stand still from birth.</summary>
    private bool IsMadeToMove() => Body is not null || Object.FindAbove<NavAgent>() is not null;
}
