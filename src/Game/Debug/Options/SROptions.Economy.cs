/*
 * Changes the saved shards, currencies and loot by the type and amount chosen in the properties. A
 * "Set" option turns the wanted total into a difference from the balance, while an "Apply" option
 * takes the amount as the change itself. Both end in ChangeCurrency or ChangeLoot, which add or
 * remove by the sign. Until the saved game has loaded, balances count as 0 and these two do
 * nothing.
 */
using Game.Meta.Shards;

namespace Grimhold.Debug;

public sealed partial class SROptions
{
    private const string ShardsCategory = "Shards";
    private const string CurrencyCategory = "Currency";
    private const string LootCategory = "Loot";

    private static readonly AnalyticsPlacement FromOptions = new(Placement.debug, nameof(SROptions));

    private BigInteger _lootAmount;

    [Option(ShardsCategory, 20)]
    public uint ShardAddAmount { get; set; } = 1;

    /// <summary>Also the unit that the base's options lock and unlock.</summary>
    [Option(ShardsCategory)]
    public DebugShardType ShardId { get; set; }

    [Option(CurrencyCategory, 50)]
    public CurrencyType CurrencyType { get; set; } = CurrencyType.KeyBasic;

    [Option(CurrencyCategory)]
    public int CurrencyBalance => int.CreateSaturating(Currencies?.GetAmount(CurrencyType) ?? 0);

    [Option(CurrencyCategory)]
    public int CurrencyAmount { get; set; }

    [Option(LootCategory, 51)]
    public LootType LootType { get; set; } = LootType.Brick_1;

    [Option(LootCategory)]
    public string LootBalance => OwnedLoot.ReturnWithUnit(2);

    [Option(LootCategory)]
    public string LootAmount
    {
        get => _lootAmount.ToString();
        // Text that is no whole number leaves the last amount in place.
        set => _lootAmount = BigInteger.TryParse(value, out var amount) ? amount : _lootAmount;
    }

    /// <summary>
    /// None is treated like data that is not loaded: its balance reads 0 and changes are skipped.
    /// </summary>
    private CurrencyData? Currencies => CurrencyType == CurrencyType.None ? null : Saved<CurrencyData>();

    private BigInteger OwnedLoot => Saved<LootDataContainer>()?.GetLoot(LootType) ?? 0;

    /// <summary>
    /// A ShardAddAmount of 0 still adds 1, and one above int.MaxValue is capped there.
    /// </summary>
    [Option(ShardsCategory)]
    public void AddShard() => AddShards(ShardId, int.CreateSaturating(Math.Max(ShardAddAmount, 1)));

    [Option(ShardsCategory)]
    public void GetShardRich()
    {
        foreach (var id in Enum.GetValues<DebugShardType>()) AddShards(id, int.MaxValue);
    }

    /// <summary>
    /// An amount of 100 with a balance of 250 gives -150, so 150 is spent. The cast to long keeps
    /// the subtraction from overflowing when the amount is far below zero.
    /// </summary>
    [Option(CurrencyCategory)]
    public void SetCurrencyAmount() => ChangeCurrency((long)CurrencyAmount - CurrencyBalance);

    [Option(CurrencyCategory)]
    public void ApplyCurrencyAmountAsChange() => ChangeCurrency(CurrencyAmount);

    [Option(LootCategory)]
    public void SetLootAmount() => ChangeLoot(LootType, _lootAmount - OwnedLoot);

    [Option(LootCategory)]
    public void ApplyLootChange() => ChangeLoot(LootType, _lootAmount);

    [Option(LootCategory)]
    public void RemoveAllLoot()
    {
        // Comes before the removal, so that whatever it adds to the save is removed with the rest.
        PlayerLootCollector.instance?.lootContainer.ReceiveAll();
        Saved<LootDataContainer>()?.ForceRemoveData(LootUtility.GetSaveDataIDForActiveGameMode(), FromOptions);
    }

    [Option(LootCategory)]
    public void GetLootRich()
    {
        foreach (var type in LootUtility.LootTypes) ChangeLoot(type, int.MaxValue);
    }

    [Option(LootCategory)]
    public bool LootMultiplierX100 { get => _lootMultiplierEnabled; set => _lootMultiplierEnabled = value; }

    /// <summary>
    /// The enum member's name is the key under which the shards are stored.
    /// </summary>
    private static void AddShards(DebugShardType id, int amount) =>
        Saved<ShardsData>()?.Add($"{id}", amount, new(Placement.debug));

    /// <summary>
    /// The amount is negated for RemoveLoot, so both calls get a positive number. A change of 0
    /// calls neither.
    /// </summary>
    private static void ChangeLoot(LootType type, BigInteger change)
    {
        if (change > 0) Saved<LootDataContainer>()?.AddLoot(type, change, FromOptions);
        else if (change < 0) Saved<LootDataContainer>()?.RemoveLoot(type, -change, FromOptions);
    }

    private void ChangeCurrency(long change)
    {
        if (change > 0) Currencies?.Add(CurrencyType, change, FromOptions);
        else if (change < 0) Currencies?.Spend(CurrencyType, -change, FromOptions);
    }
}
