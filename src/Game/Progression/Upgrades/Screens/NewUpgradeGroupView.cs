namespace Grimhold.Progression;

/// <summary>The upgrades of a group, with the progress to its next main level.</summary>
public sealed class NewUpgradeGroupView : SceneComponent
{
    [Authored] public NewUpgradeElement? MainUpgradeElement;
    [Authored] public Label? UpgradeValue;
    [Authored] public Label? ProgressText;
    [Authored] public Label? CurrentLevel;
    [Authored] public Label? NextLevel;
    [Authored] public Image? ProgressSlider;

    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<NewUpgradeElement> UpgradeElements = [];

    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<SimpleCurrencyCounter> CurrencyCounters = [];

    private Action? _onRefresh;
    private bool _hasWalletChanged;

    public NewUpgradeGroupConfig? UpgradeGroupConfig { get; private set; }

    public void Init(NewUpgradeGroupConfig config, Action? onRefresh) =>
        (UpgradeGroupConfig, _onRefresh) = (config, onRefresh);

    public void Refresh()
    {
        _hasWalletChanged = false;
        if (UpgradeGroupConfig is not { } group) return;

        ShowMain(group);
        var subs = group.SubsAt(group.MainLevel);
        UpgradeElements.Fill(subs, (element, sub) =>
            element.Refresh(sub.Config, sub.MaxLevel, sub.IsLocked, group.SubUnlockLevel(sub.Config), Refresh));

        var costs = subs.Where(sub => !sub.IsLocked).SelectMany(sub => sub.Config.UpgradeCost());
        CreateNeededCurrencies([.. costs.Select(cost => cost.Currency).Distinct().Order()]);
        _onRefresh?.Invoke();
    }

    public void CreateNeededCurrencies(IReadOnlyList<LootType> currencyList) =>
        CurrencyCounters.Fill(currencyList, (counter, currency) => counter.Refresh(currency));

    // The hero goes on collecting behind the screen, and that may put a price within his reach.
    protected override void OnEnabled() => LootContainer.onLootChanged += OnLootChanged;

    protected override void OnDisabled() => LootContainer.onLootChanged -= OnLootChanged;

    protected override void OnUpdate()
    {
        if (_hasWalletChanged) Refresh();
    }

    private void OnLootChanged(LootContainerData loot) => _hasWalletChanged = true;

    private void ShowMain(NewUpgradeGroupConfig group)
    {
        if (group.MainConfig is not { } main) return;

        // Counted from 1, as the locks count them.
        var level = main.CurrentLevel;
        CurrentLevel?.Text = LocaHelper.GetText("bench_level", level + 1);
        NextLevel?.Text = LocaHelper.GetText("bench_level", level + 2);
        MainUpgradeElement?.Refresh(main, group.OfferedMainLevel, !group.AllSubMaxed(), unlockLevel: 0, Refresh);

        var gain = main.GetValueForLevel(level + 1) - main.CurrentValue;
        UpgradeValue?.Text =
            $"{LocaHelper.GetText(main.LocDesc)} {NewUpgradeElement.StatsFormat(gain, main.UpgradeType)}";

        var (done, total) = group.Progress();
        ProgressSlider?.Fill = total == 0 ? 1 : (float)done / total;
        ProgressText?.Text = total == 0 ? "" : $"{done}/{total}";
    }
}
