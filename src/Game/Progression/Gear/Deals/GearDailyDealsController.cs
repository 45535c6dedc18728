namespace Grimhold.Progression;

/// <summary>The six deals of the day. They are drawn from a seed that lasts until local midnight.</summary>
public sealed class GearDailyDealsController : LazyService<GearDailyDealsController>
{
    /// <summary>What deals cost.</summary>
    public const LootType Currency = LootType.BaseComponent2;

    private const string ResetKey = "ZT_DAILYDEALS_RESET";
    private const string SeedKey = "ZT_DAILY_SEED";
    private const int SeedLimit = 999999;
    private const int DealCount = 6;
    private const int ShardsPerSlot = 5;
    private const float MagicFrom = 0.5f;
    private const float RareFrom = 0.8f;

    /// <summary>Higher rarities keep the last price.</summary>
    [Authored] public List<int> GearPricePerRarity = [0];

    [Authored] public int Shards1Price;
    [Authored] public int Shards2Price;

    /// <summary>In the order of their slots. There are no deals of gear while no design is unlocked.</summary>
    public List<DealParam> Deals { get; private set; } = [];

    public DateTimeOffset NextReset
    {
        get => LocalDay.Read(ResetKey, TimeSpan.FromDays(1));
        set => LocalDay.Write(ResetKey, value);
    }

    public int CurrentSeed
    {
        get => Prefs.GetInt(SeedKey);
        set => Prefs.SetInt(SeedKey, value);
    }

    public void RefreshDeals()
    {
        if (NextReset < LocalDay.Now) BeginDay();

        var rng = new Rng(CurrentSeed);
        Deals =
        [
            ShardDeal(0, price: 0), ShardDeal(1, price: 0) with { IsRV = true },
            ShardDeal(2, Shards1Price), ShardDeal(3, Shards2Price),
        ];
        var designs = GearsManager.Instance.Config.DesignsUnlockedAt(ChestsManager.GetCurrentGameplayLevel());
        while (designs.Count > 0 && Deals.Count < DealCount) Deals.Add(GearDeal(Deals.Count));

        DealParam ShardDeal(int slot, int price) =>
            new(slot, price) { Amount = ShardsPerSlot * (slot + 1), Type = GearsGlobalConfig.RandomKind(rng) };

        DealParam GearDeal(int slot)
        {
            var design = rng.Pick(designs);
            var rarity = rng.Float() switch { >= RareFrom => Rarity.Rare, >= MagicFrom => Rarity.Magic, _ => default };
            return new(slot, GearPricePerRarity.AtOrLast((int)rarity)) { Config = design, Rarity = rarity };
        }
    }

    /// <summary>Whether a deal without a price is still to be had.</summary>
    public bool HasNotif() => Deals.Exists(static deal => deal.GemPrice == 0 && !deal.Purchased);

    protected override void Init() => RefreshDeals();

    protected override void OnUpdate()
    {
        if (NextReset < LocalDay.Now) RefreshDeals();
    }

    private void BeginDay()
    {
        NextReset = LocalDay.End;
        CurrentSeed = Rng.Shared.Int(0, SeedLimit);
        for (var slot = 0; slot < DealCount; slot++) new DealParam(slot, 0).Purchased = false;
    }

    /// <summary>Shards of a kind, or one piece of gear.</summary>
    /// <param name="GemPrice">In <see cref="Currency"/>.</param>
    public sealed record DealParam(int Index, int GemPrice)
    {
        private readonly string _key = $"ZT_DAILY_BUY_{Index}";

        /// <summary>It is paid by watching a video.</summary>
        public bool IsRV { get; init; }

        public bool IsShard => Type is not null;

        public Type? Type { get; init; }

        public int Amount { get; init; }

        public GearGenericConfig? Config { get; init; }

        public Rarity Rarity { get; init; }

        public bool Purchased
        {
            get => Prefs.GetBool(_key);
            set => Prefs.SetBool(_key, value);
        }
    }
}
