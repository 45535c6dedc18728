/*
 * Keeps one array of copies per grid, below a parent of that grid's own. Add builds the set, Find
 * reads from it by coordinate, and Remove destroys one grid's parent where Dispose destroys the
 * common one.
 */
namespace Grimhold.Base;

/// <summary>A copy of a template on every tile of some grids, gathered below one object.</summary>
internal sealed class TileObjects<T>(string name, Container container) : IDisposable where T : SceneComponent
{
    private readonly Dictionary<IGrid, (SceneObject Parent, T[] Tiles)> _grids = [];
    private SceneObject? _mainParent;

    public IEnumerable<T> All => _grids.Values.SelectMany(grid => grid.Tiles);

    /// <summary>Returns the copies by flat index.</summary>
    public T[] Add(IGrid grid, T template)
    {
        // Made by the first Add, so an instance that is never filled puts nothing in the scene.
        _mainParent ??= new SceneObject(name, ObjectContext.ObjectOf(container));
        var parent = new SceneObject("Grid", _mainParent);
        var tiles = new T[grid.Length];
        for (var i = 0; i < tiles.Length; i++)
        {
            tiles[i] = container.Copy(template, parent);
            tiles[i].Transform.SetPose(grid.GetWorldPosition(i), grid.Rotation);
        }

        _grids[grid] = (parent, tiles);
        return tiles;
    }

    /// <summary>
    /// Null both for a grid that was not added and for a coordinate that the grid has no index for.
    /// </summary>
    public T? Find(IGrid grid, GridCoordinate coordinate) =>
        _grids.TryGetValue(grid, out var entry) && grid.TryGetIndex(coordinate, out var index)
            ? entry.Tiles[index]
            : null;

    public void Remove(IGrid grid)
    {
        if (_grids.Remove(grid, out var entry)) entry.Parent.Destroy();
    }

    public void Dispose()
    {
        _mainParent?.Destroy();
        _grids.Clear();
    }
}
