namespace Grimhold.Engine;

/// <summary>Something that keeps a copy of an object's world pose, such as a collider or a renderer.</summary>
public interface ITransformWatcher
{
    /// <summary>
    /// The world pose is out of date. Only take note here: the notice comes again once the pose has been read
    /// and has changed anew.
    /// </summary>
    void OnMoved();
}

/// <summary>Where an object stands within its parent. The world pose is computed on demand.</summary>
public sealed class Transform
{
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix4x4 _matrix;
    private Quaternion _rotation;
    private Vector3 _scale;
    private bool _isStale = true;
    private ITransformWatcher[] _watchers = [];

    internal Transform(SceneObject owner) => Object = owner;

    public SceneObject Object { get; }

    public Transform? Parent => Object.Parent?.Transform;

    public Vector3 LocalPosition
    {
        get => _localPosition;
        set => Change(ref _localPosition, value);
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set => Change(ref _localRotation, value);
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set => Change(ref _localScale, value);
    }

    public Vector3 LocalEuler
    {
        get => LocalRotation.ToEuler();
        set => LocalRotation = Quaternion.Euler(value);
    }

    public Vector3 Position
    {
        get => Fresh()._matrix.Translation;
        set => LocalPosition = Parent?.ToLocal(value) ?? value;
    }

    public Quaternion Rotation
    {
        get => Fresh()._rotation;
        set => LocalRotation = Parent is { } parent ? Quaternion.Conjugate(parent.Rotation) * value : value;
    }

    public Vector3 Euler
    {
        get => Rotation.ToEuler();
        set => Rotation = Quaternion.Euler(value);
    }

    /// <summary>All scales from the top multiplied; not exact below a parent that is stretched unevenly.</summary>
    public Vector3 WorldScale => Fresh()._scale;

    /// <summary>Takes points from the object's own space into the world.</summary>
    public ref readonly Matrix4x4 Matrix => ref Fresh()._matrix;

    public Vector3 Forward
    {
        get => Rotation.Rotate(Vector3.Forward);
        set => Rotation = Quaternion.LookAlong(value);
    }

    public Vector3 Right => Rotation.Rotate(Vector3.Right);

    public Vector3 Up => Rotation.Rotate(Vector3.Up);

    public Vector3 ToWorld(Vector3 localPoint) => Vector3.Transform(localPoint, Matrix);

    /// <summary>Under a parent with a scale of zero, every point lies at its origin.</summary>
    public Vector3 ToLocal(Vector3 worldPoint)
    {
        var inParent = Parent?.ToLocal(worldPoint) ?? worldPoint;
        var unturned = Quaternion.Conjugate(_localRotation).Rotate(inParent - _localPosition);
        return Divide(unturned, _localScale, Vector3.Zero);
    }

    public void SetPose(Vector3 position, Quaternion rotation)
    {
        Position = position;
        Rotation = rotation;
    }

    public void LookAt(Vector3 point) => Forward = point - Position;

    /// <summary>Turns about the object's own axes, by degrees.</summary>
    public void Rotate(Vector3 angles) =>
        LocalRotation = Quaternion.Normalize(_localRotation * Quaternion.Euler(angles));

    /// <summary>The watcher is told of every later change of the world pose, also one that a parent makes.</summary>
    public void Watch(ITransformWatcher watcher)
    {
        if (Array.IndexOf(_watchers, watcher) < 0) _watchers = [.. _watchers, watcher];
        Fresh();
    }

    public void Unwatch(ITransformWatcher watcher) => _watchers = Array.FindAll(_watchers, other => other != watcher);

    public override string ToString() => Object.Path;

    internal void SetWorldPose(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        SetPose(position, rotation);
        LocalScale = Divide(scale, Parent?.WorldScale ?? Vector3.One, _localScale);
    }

    internal void TakeLocalPose(Transform other) =>
        (_localPosition, _localRotation, _localScale) = (other._localPosition, other._localRotation, other._localScale);

    /// <summary>Below a stale pose all poses are stale, so the walk can end there.</summary>
    internal void Invalidate()
    {
        if (_isStale) return;

        _isStale = true;
        foreach (var child in Object.LiveChildren) child.Transform.Invalidate();
        foreach (var watcher in _watchers) watcher.OnMoved();
    }

    private void Change<T>(ref T part, T value) where T : IEquatable<T>
    {
        if (part.Equals(value) || Object.IsGone) return;

        part = value;
        Invalidate();
    }

    private Transform Fresh()
    {
        if (_isStale) Refresh();
        return this;
    }

    private void Refresh()
    {
        _isStale = false;
        _matrix = Matrix4x4.CreateScale(_localScale) * Matrix4x4.CreateFromQuaternion(_localRotation);
        _matrix.Translation = _localPosition;
        _rotation = _localRotation;
        _scale = _localScale;
        if (Parent?.Fresh() is not { } parent) return;

        _matrix *= parent._matrix;
        _rotation = parent._rotation * _rotation;
        _scale *= parent._scale;
    }

    private static Vector3 Divide(Vector3 value, Vector3 by, Vector3 whereZero) =>
        Vector3.ConditionalSelect(Vector3.Equals(by, Vector3.Zero), whereZero, value / by);
}
