namespace Grimhold.Engine.Collision;

/// <summary>
/// All colliders of a scene: where they are, what a ray meets, who touches whom. Every change counts at once. Calls
/// with the id of a collider that is gone do nothing.
/// </summary>
public sealed partial class CollisionWorld
{
    /// <summary>How far a moving collider may go before its tree has to be updated, in metres.</summary>
    private const float MovingMargin = 0.3f;

    private readonly BoxTree _fixed = new(margin: 0);
    private readonly BoxTree _moving = new(MovingMargin);
    private readonly Stack<int> _freeSlots = new();
    private ColliderData[] _colliders = new ColliderData[256];
    private int _usedSlots;
    private uint _births;

    public LayerTable Layers { get; } = new();

    /// <param name="moves">
    /// Set it for whatever will be moved. The rest counts as fixed until it is moved for the first time, and two fixed
    /// colliders never notice each other.
    /// </param>
    public ColliderId Add(in Shape shape, in Pose pose, int layer = 0, bool isTrigger = false, bool moves = false)
    {
        if (!_freeSlots.TryPop(out var slot)) slot = _usedSlots++;
        if (slot == _colliders.Length) Array.Resize(ref _colliders, slot * 2);

        var id = new ColliderId(++_births, slot);
        _colliders[slot] =
            new ColliderData { Id = id, Shape = new PlacedShape(shape, pose), Layer = layer, Moves = moves };
        SetTrigger(id, isTrigger);
        SetActive(id, true);
        return id;
    }

    public void Remove(ColliderId id)
    {
        if (!Exists(id)) return;

        SetActive(id, false);
        SetTrigger(id, false);
        RemoveBodyOf(id);
        this[id] = default;
        _freeSlots.Push(id.Slot);
    }

    public bool Exists(ColliderId id) => id != default && this[id].Id == id;

    public bool IsActive(ColliderId id) => Exists(id) && this[id].IsActive;

    public Pose PoseOf(ColliderId id) => Exists(id) ? this[id].Shape.Pose : default;

    /// <summary>Switching off causes no exit, and whoever is switched on again enters anew.</summary>
    public void SetActive(ColliderId id, bool isActive)
    {
        if (!Exists(id) || this[id].IsActive == isActive) return;

        ref var collider = ref this[id];
        collider.IsActive = isActive;
        if (isActive)
        {
            EnterTree(ref collider);
            return;
        }

        LeaveTree(collider);
        _triggerTouches.Forget(id);
        _collisions.Forget(id);
    }

    /// <summary>
    /// A body that is moved this way keeps its speed and its footing, so a parent can carry it along.
    /// </summary>
    public void Move(ColliderId id, in Pose pose)
    {
        if (!Exists(id) || PoseOf(id) == pose) return;

        ref var collider = ref this[id];
        StartMoving(ref collider);
        collider.Shape.Pose = pose;
        if (collider.IsActive) _moving.Move(collider.Leaf, collider.Shape.Bounds);
    }

    public void SetShape(ColliderId id, in Shape shape)
    {
        if (!Exists(id)) return;

        ref var collider = ref this[id];
        var isReinserted = collider.IsActive && !collider.Moves;
        if (isReinserted) LeaveTree(collider);
        collider.Shape = new PlacedShape(shape, collider.Shape.Pose);
        if (isReinserted) EnterTree(ref collider);
        else if (collider.IsActive) _moving.Move(collider.Leaf, collider.Shape.Bounds);
    }

    public void SetLayer(ColliderId id, int layer)
    {
        if (!Exists(id) || this[id].Layer == layer) return;

        ref var collider = ref this[id];
        if (collider.IsActive) LeaveTree(collider);
        collider.Layer = layer;
        Layers.Invite(collider);
        if (collider.IsActive) EnterTree(ref collider);
    }

    /// <summary>Lets a single collider differ from the table. When two colliders disagree, "never" wins.</summary>
    public void SetExceptions(ColliderId id, uint alsoMeets, uint neverMeets)
    {
        if (!Exists(id)) return;

        ref var collider = ref this[id];
        collider.AlsoMeets = alsoMeets;
        collider.NeverMeets = neverMeets;
        Layers.Invite(collider);
    }

    public void SetTrigger(ColliderId id, bool isTrigger)
    {
        if (!Exists(id) || this[id].IsTrigger == isTrigger) return;

        this[id].IsTrigger = isTrigger;
        if (isTrigger) _triggers.Add(id);
        else _triggers.Remove(id);
    }

    internal ref ColliderData this[ColliderId id] => ref _colliders[id.Slot];

    private BoxTree TreeOf(in ColliderData collider) => collider.Moves ? _moving : _fixed;

    private void EnterTree(ref ColliderData collider) =>
        collider.Leaf = TreeOf(collider).Add(collider.Id.Slot, collider.LayerMask, collider.Shape.Bounds);

    private void LeaveTree(in ColliderData collider) => TreeOf(collider).Remove(collider.Leaf);

    private void StartMoving(ref ColliderData collider)
    {
        if (collider.Moves) return;

        if (collider.IsActive) LeaveTree(collider);
        collider.Moves = true;
        if (collider.IsActive) EnterTree(ref collider);
    }
}
