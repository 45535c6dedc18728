using Newtonsoft.Json;

namespace Gameplay.Loot.Save;

/// <summary>Reports a change in one wallet.</summary>
public delegate void LootValueHandler(string dataId, LootType lootType, BigInteger value);

/// <summary>The saved wallets of loot: one for the story, one for hardcore and one for each deposit zone.</summary>
public sealed class LootDataContainer : DataContainer
{
    [JsonProperty("loot_save_data")] private Dictionary<string, LootSaveData> _lootDictionary = [];
    [JsonProperty("is_migrated")] private Dictionary<string, bool> _isMigrated = [];

    /// <summary>Carries the new balance.</summary>
    public event LootValueHandler? OnLootValueChanged;

    /// <summary>Carries the amount by which the balance has risen.</summary>
    public event LootValueHandler? OnLootValueIncreased;

    /// <summary>Carries the amount by which the balance has fallen.</summary>
    public event LootValueHandler? OnLootValueDecreased;

    public bool IsDataExist(string id) => _lootDictionary.ContainsKey(id);

    /// <summary>The balance: what is stored, less what is reserved.</summary>
    public BigInteger GetLootFrom(string id, LootType type) => _lootDictionary.GetValueOrDefault(id)?.Get(type) ?? 0;

    public (LootType Type, BigInteger Balance)[] GetLootsFrom(string id) =>
        [.. LootUtility.LootTypes.Select(type => (type, GetLootFrom(id, type)))];

    public bool CanSpend(string id, LootType type, BigInteger amount) => GetLootFrom(id, type) >= amount;

    public void AddLootTo(
        string id, LootType type, BigInteger amount, AnalyticsPlacement placement, EventContext? context = null) =>
        Add(id, type, amount, placement, context, isReserved: false);

    /// <summary>
    /// Adds loot that is saved at once, though the balance shows it only once it is released, or at the next start.
    /// </summary>
    public void AddReservedLootTo(string id, LootType type, BigInteger amount, AnalyticsPlacement placement) =>
        Add(id, type, amount, placement, context: null, isReserved: true);

    /// <summary>Takes at most the balance, so what is reserved stays.</summary>
    public void RemoveLootFrom(
        string id, LootType type, BigInteger amount, AnalyticsPlacement placement, EventContext? context = null)
    {
        if (amount.IsZero || !_lootDictionary.TryGetValue(id, out var wallet)) return;

        var removed = wallet.Remove(type, BigInteger.Abs(amount));
        SetDirty();

        TransactionEvent(type, removed, wallet.Get(type), TransactionType.Out, placement, context);
        Announce(OnLootValueDecreased, id, type, removed);
    }

    public void RemoveAllFrom(string id, LootType type, AnalyticsPlacement placement, EventContext? context = null) =>
        RemoveLootFrom(id, type, GetLootFrom(id, type), placement, context);

    /// <summary>Empties and deletes a wallet. The story wallet cannot be deleted.</summary>
    public void RemoveData(string id, AnalyticsPlacement placement, EventContext? context = null)
    {
        if (id != LootUtility.StoryModeDataID) ForceRemoveData(id, placement, context);
    }

    /// <summary>Empties and deletes any wallet, the story's too.</summary>
    public void ForceRemoveData(string id, AnalyticsPlacement placement, EventContext? context = null)
    {
        if (!IsDataExist(id)) return;

        foreach (var type in LootUtility.LootTypes) RemoveAllFrom(id, type, placement, context);
        _lootDictionary.Remove(id);
        SetDirty();
    }

    /// <summary>Lowers the balance in memory only: if the game ends now, the loot is back at the next start.</summary>
    public void ReserveLoot(string id, LootType type, BigInteger amount)
    {
        var reserved = GetOrCreate(_lootDictionary, id).Reserve(type, amount);
        if (!reserved.IsZero) Announce(OnLootValueDecreased, id, type, reserved);
    }

    public void ReleaseReservedLoot(string id, LootType type, BigInteger amount)
    {
        if (!_lootDictionary.TryGetValue(id, out var wallet))
        {
            LootSaveData.LogMissingReserve(type, amount);
            return;
        }

        var released = wallet.Release(type, amount);
        if (!released.IsZero) Announce(OnLootValueIncreased, id, type, released);
    }

    public BigInteger GetReservedAmount(string id, LootType type) => GetOrCreate(_lootDictionary, id).GetReserved(type);

    public bool IsMigrated(string id) => _isMigrated.GetValueOrDefault(id);

    public void Migrate(string id, LootSaveData wallet)
    {
        if (IsMigrated(id))
        {
            Log.Error($"Trying to migrate already migrated data [{id}!");
            return;
        }

        _lootDictionary.TryAdd(id, wallet);
        _isMigrated[id] = true;
    }

    public override void OnLoaded()
    {
        foreach (var mode in (ReadOnlySpan<GameMode>)[GameMode.Story, GameMode.Hardcore])
        {
            var id = LootUtility.GetSaveDataIDForGameMode(mode);
            if (IsMigrated(id)) continue;

            Migrate(id, LootMigrationDataHelper.GetMigratedData(mode));
            SetDirty();
        }
    }

    private void Add(
        string id, LootType type, BigInteger amount, AnalyticsPlacement placement, EventContext? context,
        bool isReserved)
    {
        if (amount.IsZero) return;

        amount = BigInteger.Abs(amount);
        var wallet = GetOrCreate(_lootDictionary, id);
        wallet.Add(type, amount);
        if (isReserved) wallet.Reserve(type, amount);
        SetDirty();

        TransactionEvent(type, amount, wallet.Get(type), TransactionType.In, placement, context);
        if (!isReserved) Announce(OnLootValueIncreased, id, type, amount);
    }

    private void Announce(LootValueHandler? direction, string id, LootType type, BigInteger change)
    {
        direction?.Invoke(id, type, change);
        OnLootValueChanged?.Invoke(id, type, GetLootFrom(id, type));
    }

    private static void TransactionEvent(
        LootType type, BigInteger units, BigInteger balance, TransactionType direction, AnalyticsPlacement placement,
        EventContext? context)
    {
        if (!LootUtility.ShouldTrack(type)) return;

        if (placement.PlacementType == Placement.none) Log.Error($"Currency transaction with missing placement {type}");
        ZKAnalytics.TrackItemTransactionEvent(
            type, direction, placement, units, balance, ItemType.consumable, context, isLazy: true);
    }
}
