namespace Grimhold.Base;

/// <summary>The ground of a base at one size, with its grids.</summary>
public sealed class BaseDefenceLayout : SceneComponent
{
    [Authored] public List<GridMono> grids = [];

    /// <summary>The child that is put on the anchor: the entrance, which stays where it is as the base grows.</summary>
    [Authored] public Transform connectionPoint = null!;

    public IReadOnlyList<GridMono> Grids => grids;

    /// <summary>Lists all grids below it, hidden ones included.</summary>
    public void InitReferences() => grids = FindAllBelow<GridMono>(includeInactive: true);
}

/// <summary>Marks the position and the parent of the player's layout in his world.</summary>
public sealed class BaseDefenceLayoutAnchor : SceneComponent;

/// <summary>The templates of the layouts, from the smallest on.</summary>
public sealed class BaseDefenceLayoutProvider : DataAsset
{
    public List<BaseDefenceLayout?> layouts = [];

    /// <summary>The template of an index, or the nearest below it.</summary>
    public BaseDefenceLayout? Find(int layoutIndex) =>
        layouts.Take(layoutIndex + 1).LastOrDefault(layout => layout is not null);
}

/// <summary>Knows the layout that is shown.</summary>
public interface IBaseDefenceLayoutProvider : IRequireInit
{
    event Action<BaseDefenceLayout>? OnLayoutChanged;

    BaseDefenceLayout? CurrentLayout { get; }
}
