using Grimhold.Engine.Collision;
using Grimhold.Engine.Wayfinding;

namespace Grimhold.Engine;

/// <summary>The top of a box as ground: one patch, or a strip for each row of cells where it lies askew.</summary>
internal sealed class FloorPart(BoxCollider box) : SurfacePart
{
    /// <summary>The y of the normal of the steepest ramp that agents climb, about 53 degrees.</summary>
    private const float WalkableNormal = 0.6f;

    private readonly List<FloorPatch> _patches = new(capacity: 1);

    /// <summary>The area that it covered when it was added to the surface.</summary>
    public Area Area { get; private set; }

    public override bool IsPresent => box.IsPresent && box.IsFloor;

    protected override Vector3 Position => box.Transform.Position;

    public override void AddTo(Surface surface)
    {
        foreach (var patch in _patches) surface.Add(patch);
    }

    protected override void RemoveFrom(Surface surface)
    {
        foreach (var patch in _patches) surface.Remove(patch);
    }

    protected override void Measure()
    {
        _patches.Clear();
        var top = Face.TopOf(box.Placed);
        Area = Area.Around(top.Center.ToGround(), (Vector3.Abs(top.Right) + Vector3.Abs(top.Ahead)).ToGround());
        if (top.Normal.Y < WalkableNormal) return;

        var outline = (Area.MaxX - Area.MinX) * (Area.MaxZ - Area.MinZ);
        var covered = 4 * MathF.Abs(Vector3.Cross(top.Right, top.Ahead).Y);
        if (!(covered > 1e-4f)) return;

        if (covered > outline * 0.999f) _patches.Add(top.Over(Area));
        else AddStrips(top);
    }

    private void AddStrips(in Face top)
    {
        const float size = CellGrid.CellSize;

        for (var z = (MathF.Ceiling(Area.MinZ / size - 0.5f) + 0.5f) * size; z <= Area.MaxZ; z += size)
        {
            var (minX, maxX) = top.CrossingAt(z);
            if (minX < maxX) _patches.Add(top.Over(new Area(minX, z - size / 4, maxX, z + size / 4)));
        }
    }

    /// <summary>A rectangle in space; its two arms lead from its middle to the middle of a side.</summary>
    private readonly record struct Face(Vector3 Center, Vector3 Normal, Vector3 Right, Vector3 Ahead)
    {
        public static Face TopOf(in PlacedShape box) => new(
            box.Position + box.AxisY * box.HalfCore.Y,
            box.AxisY,
            box.AxisX * box.HalfCore.X,
            box.AxisZ * box.HalfCore.Z);

        public FloorPatch Over(in Area area)
        {
            var (riseX, riseZ) = (-Normal.X / Normal.Y, -Normal.Z / Normal.Y);
            var height = Center.Y + riseX * (area.MinX - Center.X) + riseZ * (area.MinZ - Center.Z);
            return new FloorPatch(area, height, riseX, riseZ);
        }

        /// <summary>Where a line along x enters and leaves it, seen from above.</summary>
        public (float MinX, float MaxX) CrossingAt(float z)
        {
            var (min, max) = (float.MaxValue, float.MinValue);
            ReadOnlySpan<Vector3> corners = [Right + Ahead, Right - Ahead, -Right - Ahead, Ahead - Right];
            for (var i = 0; i < corners.Length; i++)
            {
                var (from, to) = (Center + corners[i], Center + corners[(i + 1) % corners.Length]);
                var share = (z - from.Z) / (to.Z - from.Z);
                if (share is not (>= 0 and <= 1)) continue;

                var x = float.Lerp(from.X, to.X, share);
                (min, max) = (MathF.Min(min, x), MathF.Max(max, x));
            }

            return (min, max);
        }
    }
}
