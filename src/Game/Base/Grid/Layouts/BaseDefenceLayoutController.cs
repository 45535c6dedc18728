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
        (CurrentLayout, _currentLayoutIndex) = (layout, layoutIndex);

        await Wait.NextFrame(layout.LifeToken);
        OnLayoutChanged?.Invoke(layout);
    }
}
