/*
 * Income is first counted and reported, then credited to the wallets, either directly or as a
 * reserved sum that a LootDelivery releases piece by piece. In the other direction, balances are
 * loaded into cached entries once the level is initialized, and from then on the wallets' change
 * event updates them and is passed on through onLootChanged. Only changes to the current mode's
 * wallet are taken over.
 */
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
    private readonly List<LootDelivery> _deliveries = [];

    /// <summary>
    /// The event is static and outlives any one container, so the reset callback drops all
    /// subscribers at once.
    /// </summary>
    static LootContainer() => Statics.OnReset(() => onLootChanged = null);

    public static event Action<LootContainerData>? onLootChanged;

    public event Action? onLootLoaded;

    public bool IsLootLoaded { get; private set; }

    /// <summary>The placement of loot that the world itself hands out.</summary>
    internal static AnalyticsPlacement WorldPlacement => new(Placement.world, ZKAnalytics.GetLevelForCurrentMode());

    private LootDataContainer Wallets => field ??= DataManager.Instance.Get<LootDataContainer>();

    public void AddLoot(
        LootType lootType, BigInteger amount, AnalyticsPlacement placement, EventContext? context = null) =>
        Wallets.AddLoot(lootType, CountIncome(lootType, amount, placement), placement, context);

    /// <summary>Pays at once what is only shown afterwards on its way to the player, in so many pieces.</summary>
    public LootDelivery SendLoot(LootType lootType, BigInteger amount, AnalyticsPlacement placement, int pieces = 1)
    {
        // Counted first because the amount may be multiplied here, and the wallet and the delivery
        // must hold the same sum.
        amount = CountIncome(lootType, amount, placement);
        var mode = LootUtility.GetGameModeForType(lootType);
        Wallets.AddReservedLootTo(LootUtility.GetSaveDataIDForGameMode(mode), lootType, amount, placement);

        // Finished deliveries are dropped when the next one starts; ReceiveAll is the only other
        // place that shortens the list.
        _deliveries.RemoveAll(static delivery => delivery.IsComplete);
        var sent = new LootDelivery(this, lootType, mode, amount, pieces);
        _deliveries.Add(sent);
        return sent;
    }

    /// <summary>Lets all loot arrive that is still on its way.</summary>
    public void ReceiveAll()
    {
        foreach (var delivery in _deliveries) delivery.DeliverAll();
        _deliveries.Clear();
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

    /// <summary>
    /// Until loading ends, each call reads the wallet afresh; afterwards the cached entry is
    /// enough, because the change event maintains it. The caller gets the same object either way.
    /// </summary>
    public LootContainerData GetContainerLootData(LootType lootType) =>
        IsLootLoaded ? lootContainerDatas[lootType] : Load(lootType);

    public bool EnoughtLoot(LootType lootType, BigInteger amount) => GetContainerLootData(lootType).amount >= amount;

    /// <summary>Takes all that does not outlast the round.</summary>
    public void ResetData()
    {
        foreach (var type in LootUtility.LootTypes)
        {
            if (LootUtility.LossesOf(type).HasFlag(SaveLoss.Prestige)) RemoveLoot(type);
        }
    }

    protected override void OnStarted() => Run(LoadAllLoot());

    protected override void OnGone()
    {
        ReceiveAll();
        if (IsLootLoaded) Wallets.OnLootValueChanged -= OnLootValueChanged;
    }

    /// <summary>Returns the amount to pay.</summary>
    private static BigInteger CountIncome(LootType lootType, BigInteger amount, AnalyticsPlacement placement)
    {
        var isQuestLoot = LootController.instance.IsQuestLoot(lootType);
        // With a multiplier of 3, an enemy's drop of 10 gems pays 30, and the gem event below
        // reports 30 as well. Quest loot would stay at 10.
        if (placement.PlacementType == Placement.enemy_drop && !isQuestLoot) amount *= SROptions.LootMultiplier;

        if (lootType == LootType.Gem_1)
        {
            GameEventController.instance.SendAmount(GameEvent.Collect_Gems1, amount);
            GameEventController.instance.SendEvent(GameEvent.Collect_Pack_Gems, 1);
        }

        // The caller credits the wallet only after this returns, so a save made right here would
        // miss the new amount.
        if (lootType == LootType.Gem_1 || isQuestLoot) DataManager.Instance.SaveNextFrame(localOnly: true);
        return amount;
    }

    private IEnumerator<Wait> LoadAllLoot()
    {
        yield return Wait.Until(static () => LevelController.IsInitialized);

        // Entries come first, since OnLootValueChanged indexes the dictionary without a check and
        // would throw on a missing kind. The flag is set before onLootLoaded so that its listeners
        // read the cache.
        foreach (var type in LootUtility.LootTypes) Load(type);
        Wallets.OnLootValueChanged += OnLootValueChanged;
        IsLootLoaded = true;
        Log.GuardEach(onLootLoaded, this);
    }

    private LootContainerData Load(LootType type)
    {
        // An entry handed out before loading is reused, so its holder goes on seeing updates.
        if (!lootContainerDatas.TryGetValue(type, out var carried)) lootContainerDatas[type] = carried = new(type);

        carried.amount = Wallets.GetLoot(type);
        return carried;
    }

    private void OnLootValueChanged(string dataId, LootType lootType, BigInteger newValue)
    {
        // A withdrawal with a modeOverride can touch another mode's wallet, whose balance must not
        // overwrite the one cached here.
        if (IsGone || dataId != LootUtility.GetCurrentModeSaveId(lootType)) return;

        var carried = lootContainerDatas[lootType];
        carried.amount = newValue;
        onLootChanged?.Invoke(carried);
    }
}
