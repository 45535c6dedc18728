namespace Grimhold.Base;

/// <summary>Knows the grids of one base. Every service of the grid waits for it, and then follows its events.</summary>
public interface IGridProvider : IRequireInit
{
    event Action<IGrid>? OnGridEnabled;

    event Action<IGrid>? OnGridDisabled;

    IReadOnlyList<IGrid> ActiveGrids { get; }

    void RegisterGrid(IGrid grid);
}

/// <summary>A service that keeps something for each active grid.</summary>
public abstract class GridFollower : IInitializableAfter<IGridProvider>, IDisposable
{
    private IGridProvider? _provider;

    public virtual void OnInitFinishedFor(IGridProvider source)
    {
        _provider = source;
        source.OnGridEnabled += AddGrid;
        source.OnGridDisabled += RemoveGrid;
        foreach (var grid in source.ActiveGrids) AddGrid(grid);
    }

    public virtual void Dispose()
    {
        _provider?.OnGridEnabled -= AddGrid;
        _provider?.OnGridDisabled -= RemoveGrid;
    }

    protected abstract void AddGrid(IGrid grid);

    protected abstract void RemoveGrid(IGrid grid);
}
