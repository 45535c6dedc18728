using Grimhold.Engine.Collision;

namespace Grimhold.Engine;

/// <summary>A box. On the layer Floor its top is also ground for agents.</summary>
public sealed class BoxCollider : Collider
{
    private FloorPart? _floor;

    /// <summary>In the object's own space, in metres.</summary>
    [Authored]
    public Vector3 Size { get; set => Change(ref field, value); } = Vector3.One;

    internal bool IsFloor => Object.Layer == Layers.Floor && !IsTrigger;

    internal override void Sync()
    {
        base.Sync();
        if (IsPresent && IsFloor) _floor ??= new FloorPart(this);
        _floor?.MarkChanged();
    }

    private protected override Shape ShapeAt(Vector3 scale) => Shape.Box(Vector3.Abs(Size) * scale);
}
