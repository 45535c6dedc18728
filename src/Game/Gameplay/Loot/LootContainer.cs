using Grimhold.Debug;

namespace Grimhold.Gameplay;

/// <summary>The balance of one kind. It is updated in place, so whoever holds it sees later balances.</summary>
public sealed class LootContainerData(LootType lootType)
{
    public LootType lootType { get; } = lootType;

    public BigInteger amount { get; internal set; }
}

/// <summary>What the player carries: a facade over the wallets, with cached balances that are cheap to read.</summary>
public sealed class LootContainer : SceneComponent
{
    private readonly Dictionary<LootType, LootContainerData> lootContainerDatas = [];

    static LootContainer() => Statics.OnReset(() => onLootChanged = null);

    public static event Action<LootContainerData>? onLootChanged;

    public event Action? onLootLoaded;

    public bool IsLootLoaded { get; private set; }

    /// <summary>The placement of loot that the world itself hands out.</summary>
    internal static AnalyticsPlacement WorldPlacement => new(Placement.world, ZKAnalytics.GetLevelForCurrentMode());

    private LootDataContainer Wallets => field ??= DataManager.Instance.Get<LootDataContainer>();

    public void AddLoot(
        LootType lootType, BigInteger amount, AnalyticsPlacement placement, EventContext? context = null)
    {
        var isQuestLoot = LootController.instance.IsQuestLoot(lootType);
        if (placement.PlacementType == Placement.enemy_drop && !isQuestLoot)
            amount *= SROptions.LootMultiplier;

        if (lootType == LootType.Gem_1)
        {
            GameEventController.instance.SendAmount(GameEvent.Collect_Gems1, amount);
            GameEventController.instance.SendEvent(GameEvent.Collect_Pack_Gems, 1);
        }

        Wallets.AddLoot(lootType, amount, placement, context);
        if (lootType == LootType.Gem_1 || isQuestLoot) DataManager.Instance.SaveNextFrame(localOnly: true);
    }

    public void WithdrawLoot(
        LootType lootType, BigInteger amount, AnalyticsPlacement placement, EventContext? context = null,
        GameMode? modeOverride = null) => Wallets.RemoveLoot(lootType, amount, placement, context, modeOverride);

    /// <summary>Withdraws the whole balance.</summary>
    public void RemoveLoot(LootType lootType, GameMode? gameMode = null) =>
        WithdrawLoot(lootType, Wallets.GetLoot(lootType), new(Placement.core_game_data_reset), null, gameMode);

    public void ReserveLoot(LootType lootType, BigInteger amount, GameMode? modeOverride = null) =>
        Wallets.ReserveLoot(lootType, amount, modeOverride);

    public void ReleaseReservedLoot(LootType lootType, BigInteger amount, GameMode? modeOverride = null) =>
        Wallets.ReleaseReservedLoot(lootType, amount, modeOverride);

    public BigInteger GetReservedAmount(LootType lootType, GameMode? modeOverride = null) =>
        Wallets.GetReservedAmount(lootType, modeOverride);

    public LootContainerData GetContainerLootData(LootType lootType) =>
        IsLootLoaded ? lootContainerDatas[lootType] : Load(lootType);

    public bool EnoughtLoot(LootType lootType, BigInteger amount) => GetContainerLootData(lootType).amount >= amount;

    /// <summary>Takes all that does not last from one round through the worlds to the next.</summary>
    public void ResetData()
    {
        foreach (var type in LootUtility.LootTypes)
        {
            if (type is not (LootType.Gem_1 or LootType.GearSilverKey or LootType.GearGoldKey)) RemoveLoot(type);
        }
    }

    protected override void OnStarted() => Run(LoadAllLoot());

    protected override void OnGone()
    {
        if (IsLootLoaded) Wallets.OnLootValueChanged -= OnLootValueChanged;
    }

    private IEnumerator<Wait> LoadAllLoot()
    {
        yield return Wait.Until(static () => LevelController.IsInitialized);

        foreach (var type in LootUtility.LootTypes) Load(type);
        Wallets.OnLootValueChanged += OnLootValueChanged;
        IsLootLoaded = true;
        Log.GuardEach(onLootLoaded, this);
    }

    private LootContainerData Load(LootType type)
    {
        if (!lootContainerDatas.TryGetValue(type, out var carried)) lootContainerDatas[type] = carried = new(type);

        carried.amount = Wallets.GetLoot(type);
        return carried;
    }

    private void OnLootValueChanged(string dataId, LootType lootType, BigInteger newValue)
    {
        if (IsGone || dataId != LootUtility.GetCurrentModeSaveId(lootType)) return;

        var carried = lootContainerDatas[lootType];
        carried.amount = newValue;
        onLootChanged?.Invoke(carried);
    }
}
