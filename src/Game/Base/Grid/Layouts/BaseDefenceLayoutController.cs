using R3;

namespace Grimhold.Base;

/// <summary>Shows the layout that belongs to the level of the player's base, and replaces it as that rises.</summary>
public sealed class BaseDefenceLayoutController(
    BaseDefenceLayoutProvider layouts,
    BaseDefenceLayoutAnchor anchor,
    IDefenceBaseSaveDataProvider saveData,
    Container container) : IBaseDefenceLayoutProvider, IInitializableAfterData, IDisposable
{
    private int _currentLayoutIndex = -1;
    private IDisposable? _levelSubscription;

    /// <summary>Raised a frame after the new layout has appeared.</summary>
    public event Action<BaseDefenceLayout>? OnLayoutChanged;

    public bool InitFinished { get; private set; }

    public BaseDefenceLayout? CurrentLayout { get; private set; }

    public void OnInitFinishedFor(DataManager source)
    {
        _levelSubscription = saveData.GetUpgradeLevel(BaseDefence.BaseStation).Subscribe(OnBaseLevelChanged);
        InitFinished = true;
    }

    public void Dispose()
    {
        _levelSubscription?.Dispose();
        CurrentLayout?.Object.Destroy();
    }

    private void OnBaseLevelChanged(uint newLevel)
    {
        var index = BaseDefence.GetLayoutIndex(newLevel);
        if (index != _currentLayoutIndex) InitializeLayout(index).Forget();
    }

    private async Task InitializeLayout(int layoutIndex)
    {
        if (layouts.Find(layoutIndex) is not { } template) return;

        CurrentLayout?.Object.Destroy();
        var layout = container.Copy(template, anchor.Object, active: false);
        layout.Transform.LocalPosition = -layout.connectionPoint.LocalPosition;
        layout.Object.SetActive(true);
        if (CurrentLayout is not null) LeadIn(layout);
        (CurrentLayout, _currentLayoutIndex) = (layout, layoutIndex);

        await Wait.NextFrame(layout.LifeToken);
        OnLayoutChanged?.Invoke(layout);
    }

    /// <summary>
    /// A larger yard would lift a hero who stands beside it onto its walls, or shut him in behind it. So he is put into
    /// its way in, unless he stands on a tile or before the yard.
    /// </summary>
    private static void LeadIn(BaseDefenceLayout layout)
    {
        if (PlayerController.instance.IfAlive()?.Transform is not { } hero) return;

        foreach (var grid in layout.Grids)
        {
            var tile = grid.GetCoordinateForPosition(hero.Position);
            var isAtYard = tile.x >= 0 && tile.x <= grid.RowCount && tile.y >= -1 && tile.y <= grid.ColumnCount;
            var isOnTile = grid.IsCoordinateInRange(tile) && !grid.DisabledCoordinates.Contains(tile);
            if (isAtYard && !isOnTile) hero.Position = layout.connectionPoint.Position + layout.Transform.Forward;
        }
    }
}
