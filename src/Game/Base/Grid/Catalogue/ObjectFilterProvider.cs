namespace Grimhold.Base;

/// <summary>Measures the footprints of objects. Parts on <see cref="Layers.Overhang"/> do not count.</summary>
public sealed class ObjectFilterProvider(IGridObjectPrefabProvider prefabs)
{
    private const uint Mask = ~(1u << Layers.Overhang);

    /// <summary>How far an object's pivot lies above its lowest point.</summary>
    public static float PivotHeightOf(SceneObject target)
    {
        var (bounds, transform) = (target.CalculateMeshBoundData(Mask), target.Transform);
        var lowest = transform.ToWorld(bounds.Center - Vector3.Up * bounds.Extents.Y);
        return transform.Position.Y - lowest.Y;
    }

    /// <summary>For an object of the catalogue that stands in the middle of the tile under a pose.</summary>
    public bool TryCalculateObjectFilter(
        IGrid grid, string objectId, TransformData tData, out GridSelectionFilter filter)
    {
        filter = GridSelectionFilter.Empty;
        if (!prefabs.TryGetPrefab(objectId, out var template)) return false;

        var centre = grid.GetWorldPosition(grid.GetCoordinateForPosition(tData.position));
        var pose = new TransformData(centre, tData.rotation, template.Transform.WorldScale);
        filter = grid.CalculateObjectMeshFilter(template, pose, Mask);
        return true;
    }
}
