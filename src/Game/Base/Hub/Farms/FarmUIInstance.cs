namespace Grimhold.Base;

/// <summary>A farm in the hub: its crop grows as it fills, and its pad opens its screen.</summary>
public sealed class FarmUIInstance : IndicatorBuilding
{
    /// <summary>Its place in the list of farms.</summary>
    [Authored] public int FarmIndex;

    /// <summary>The bar that shows how full it is.</summary>
    [Authored] public Renderer Fill = null!;

    /// <summary>Its children are the pieces that appear one by one.</summary>
    [Authored] public Transform ContainerRoot = null!;

    /// <summary>Seconds that the hero must stay, so that passing by opens nothing.</summary>
    [Authored] public float enableDelay;

    [Authored] public readonly WiredEvent onUIClose = new();

    [Inject] private readonly UIManager _uiManager = null!;

    private Delay _opening;
    private float _shownFill = -1;

    protected override string IndicatorId => Farm.FarmConfig.Name;

    protected override Sprite IndicatorIcon => Farm.ResultIcon;

    private FarmGroupConfig Farm => NewUpgradeController.Instance.FarmConfigs[FarmIndex];

    /// <param name="value">True when the hero arrives, false when he leaves.</param>
    public void SetActiveUI(bool value)
    {
        _opening.Cancel();
        if (value) _opening = After(enableDelay, this, static self => self.Open());
        else _uiManager.TryClose<IFarmNewUpgradePopup>();
    }

    protected override bool IsWaiting() => FarmController.IsFarmFull(Farm.FarmConfig);

    protected override void OnStarted()
    {
        FarmController.StartFarm(Farm.FarmConfig);
        base.OnStarted();
    }

    protected override void OnUpdate()
    {
        var fill = FarmController.GetFarmFill(Farm.FarmConfig);
        if (fill == _shownFill) return;

        Fill.Values.SetFloat(BarRenderer.FillAmount, _shownFill = fill);
        var pieces = ContainerRoot.Object.Children;
        var grown = (int)(fill * pieces.Count);
        foreach (var piece in pieces) piece.SetActive(grown-- > 0);
        UIIndicatorsController.instance?.AskForRefresh(instant: false);
    }

    private void Open() => _uiManager.TryOpen<IFarmNewUpgradePopup>()?.Show(Farm, onUIClose);
}
