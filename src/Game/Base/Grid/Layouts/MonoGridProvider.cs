/*
 * Turns layout changes and the switching of single grids into one stream of enabled and disabled
 * events. Each registered grid is listened to through OnSwitched, and those currently on are also
 * kept in a second list. When the layout changes, the old grids are given up before the new ones
 * are registered, so followers drop their data for the old yard first.
 */
namespace Grimhold.Base;

/// <summary>Provides the active grids of the layout that is shown, and follows it when it is replaced.</summary>
public sealed class MonoGridProvider : IGridProvider, IInitializableAfter<IBaseDefenceLayoutProvider>, IDisposable
{
    private readonly List<GridMono> _allGrids = [];
    private readonly List<GridMono> _enabledGrids = [];
    private IBaseDefenceLayoutProvider? _layoutProvider;
    private BaseDefenceLayout? _layout;

    public event Action<IGrid>? OnGridEnabled;

    public event Action<IGrid>? OnGridDisabled;

    /// <summary>New grids were added, and every listener of <see cref="OnGridEnabled"/> knows them.</summary>
    public event Action? OnGridSetUpdated;

    public bool InitFinished { get; private set; }

    public IReadOnlyList<IGrid> ActiveGrids => ActiveMonoGrids;

    /// <summary>
    /// A fresh copy on each read, so a caller can loop over it while grids are switched.
    /// </summary>
    public IReadOnlyList<GridMono> ActiveMonoGrids => [.. _enabledGrids];

    public void OnInitFinishedFor(IBaseDefenceLayoutProvider source)
    {
        _layoutProvider = source;
        OnLayoutChanged(source.CurrentLayout);
        source.OnLayoutChanged += OnLayoutChanged;
        // Set last, once the current layout's grids are registered.
        InitFinished = true;
    }

    /// <summary>Only grids that are components can be registered.</summary>
    public void RegisterGrid(IGrid grid)
    {
        if (grid is not GridMono component || _allGrids.Contains(component)) return;

        _allGrids.Add(component);
        component.OnSwitched += OnSwitched;
        if (component.IsActiveAndEnabled) Enable(component);
    }

    public void Dispose()
    {
        _layoutProvider?.OnLayoutChanged -= OnLayoutChanged;
        ForgetGrids();
    }

    private void OnLayoutChanged(BaseDefenceLayout? layout)
    {
        // A layout can arrive twice, as the controller sets CurrentLayout a frame before raising
        // its event.
        if (layout == _layout) return;

        _layout = layout;
        ForgetGrids();
        foreach (var grid in layout?.Grids ?? []) RegisterGrid(grid);
        OnGridSetUpdated?.Invoke();
    }

    private void OnSwitched(GridMono grid, bool isOn)
    {
        if (!isOn) Disable(grid);
        else if (!_enabledGrids.Contains(grid))
        {
            Enable(grid);
            OnGridSetUpdated?.Invoke();
        }
    }

    private void ForgetGrids()
    {
        foreach (var grid in _allGrids)
        {
            grid.OnSwitched -= OnSwitched;
            Disable(grid);
        }

        _allGrids.Clear();
    }

    private void Enable(GridMono grid)
    {
        // Listed before the event, so a listener that reads ActiveGrids finds the grid there.
        _enabledGrids.Add(grid);
        OnGridEnabled?.Invoke(grid);
    }

    private void Disable(GridMono grid)
    {
        // Remove fails for a grid that is already off, so no grid is reported as disabled twice in
        // a row.
        if (_enabledGrids.Remove(grid)) OnGridDisabled?.Invoke(grid);
    }
}
