namespace Grimhold.Gameplay;

/// <summary>The one upgrade of all helpers where there is no upgrade system: more time, for medals.</summary>
public sealed class HelperUpgrade : SceneComponent
{
    /// <summary>Medals for the first upgrade.</summary>
    [Authored] public int startPrice;

    /// <summary>Factor on the price from one level to the next.</summary>
    [Authored] public float priceMul = 1;

    /// <summary>From 1.</summary>
    [Authored] public int level = 1;

    static HelperUpgrade() => Statics.OnReset(() => OnHelperUpgrade = null);

    /// <summary>Raised with the new level after each purchase.</summary>
    public static event Action<int>? OnHelperUpgrade;

    /// <summary>Raised when its button needs a refresh.</summary>
    public event Action? OnUiUpdateRequested;

    public int currentPrice => (int)Math.Min(Math.Round(startPrice * Math.Pow(priceMul, level - 1)), int.MaxValue);

    public bool canBuy => NewUpgradeController.GetCurrency(LootType.HelperMedal_1) >= currentPrice;

    /// <summary>Loads the level, and raises it to match the time that the upgrade system has given.</summary>
    public void Init()
    {
        var first = HelpersController.instance.helperDatas[0];
        var bought = (int)HeroStats.Upgrade(NewUpgradeEnum.HelperTime) - first.startDuration;
        var matching = (int)MathF.Ceiling((float)bought / first.plusDurationPerUpgrade);
        SetLevel(Math.Max(HelpersController.SaveData.DurationUpgradeLevel, matching));
        OnUiUpdateRequested?.Invoke();
    }

    public void OnUIOpen() => OnUiUpdateRequested?.Invoke();

    public void BuyUpgrade()
    {
        if (!canBuy) return;

        var price = currentPrice;
        SetLevel(HelpersController.SaveData.DurationUpgradeLevel + 1);
        NewUpgradeController.SpendCurrency(LootType.HelperMedal_1, price, new(Placement.upgrade, "helper"));
        ZKAnalytics.SendHelpersUpgrade(level, price, $"{NewUpgradeController.GetCurrency(LootType.Gem_1)}");
        HelpersUpgradeController.instance.UpdateHelpArrows();
        OnUiUpdateRequested?.Invoke();
        Log.GuardEach(OnHelperUpgrade, level);
    }

    protected override void OnEnabled() => LootContainer.onLootChanged += OnLootChanged;

    protected override void OnDisabled() => LootContainer.onLootChanged -= OnLootChanged;

    private void OnLootChanged(LootContainerData loot)
    {
        if (loot.lootType != LootType.HelperMedal_1) return;

        HelpersUpgradeController.instance.UpdateHelpArrows();
        if (UpgradeUIController.instance.isActive) OnUiUpdateRequested?.Invoke();
    }

    private void SetLevel(int value)
    {
        level = value;
        var saved = HelpersController.SaveData;
        if (saved.DurationUpgradeLevel != value) saved.DurationUpgradeLevel = value;
        foreach (var data in HelpersController.instance.helperDatas)
            data.duration = data.startDuration + data.plusDurationPerUpgrade * (level - 1);
    }
}
