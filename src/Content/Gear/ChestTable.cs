using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>The gear chests and the prices of the daily deals, as <c>data/gear-shop.json</c> has them.</summary>
public sealed class ChestTable
{
    private const string FileName = "gear-shop.json";

    /// <summary>In the order of the shop. The first is the default chest.</summary>
    [JsonProperty] public ChestRow[] chests = [];

    /// <summary>What the first default chests hold: designs, with a rarity each.</summary>
    [JsonProperty] public ChestPieceRow[][] firstChests = [];

    /// <summary>The chance of each attempt to raise a rolled rarity, from 0 to 1.</summary>
    [JsonProperty] public float luck;

    /// <summary>The per cent of a mission's kills that drop a shard, before the player's progress raises it.</summary>
    [JsonProperty] public float missionShardChance;

    /// <summary>The prices of 15 and of 20 shards.</summary>
    [JsonProperty] public int[] shardDealPrices = [];

    /// <summary>The price of a piece, by rarity.</summary>
    [JsonProperty] public List<int> gearDealPrices = [];

    /// <exception cref="InvalidDataException">A price is missing, or a chest's row is invalid.</exception>
    public static ChestTable Read()
    {
        var table = DataFiles.Read<ChestTable>(FileName);
        if (table.chests is [] || table.shardDealPrices.Length != 2 || table.gearDealPrices is [])
            throw DataFiles.Fault(FileName, null, "a chest, two prices of shards and a price of gear");

        foreach (var row in table.chests)
        {
            if (row.Fault() is { } fault) throw DataFiles.Fault(FileName, row.id, fault);
        }

        var designs = Assets.Get<GearTable>().designs;
        foreach (var piece in table.firstChests.SelectMany(chest => chest))
        {
            if (!Array.Exists(designs, design => design.id == piece.id))
                throw DataFiles.Fault(FileName, piece.id, "a design of gear.json");
        }

        return table;
    }

    public ChestsGlobalConfig ToConfig(GearsGlobalConfig gear)
    {
        var shop = chests.Select(row => row.ToConfig()).ToList();
        return new ChestsGlobalConfig
        {
            ShopChests = shop,
            DefaultChest = shop[0].ChestConfig,
            TutorialChests = [.. firstChests.Select(Filled)],
            LootUpgradePercent = luck,
            SoftIcon = Icons.Coin,
            HardIcon = Icons.Gem,
            SilverKeyIcon = Icons.Of(LootType.GearSilverKey),
            GoldKeyIcon = Icons.Of(LootType.GearGoldKey),
            DMEnemyLoot = new() { lootType = LootType.GearRandomShard, dropChance = missionShardChance },
        };

        ChestConfig Filled(ChestPieceRow[] pieces)
        {
            var chest = chests[0].ToConfig().ChestConfig;
            foreach (var piece in pieces)
            {
                if (gear._configs.Find(design => design?.ID == piece.id) is { } design)
                    chest.ForcedLoot.Add(new(1, design, piece.rarity));
            }

            return chest;
        }
    }
}

/// <summary>One chest of the shop.</summary>
public sealed class ChestRow
{
    /// <summary>Names its picture, its texts and its saved counts.</summary>
    [JsonProperty] public string id = "";

    [JsonProperty] public int pieces;

    /// <summary>The chance of each piece, from 0 to 1. What is left over is common.</summary>
    [JsonProperty] public Dictionary<Rarity, float> rarities = [];

    /// <summary>The minimum and the maximum.</summary>
    [JsonProperty] public int[] gems = [0, 0];

    /// <summary>In each world from the first. Later worlds keep the last amount.</summary>
    [JsonProperty] public float[] coins = [0];

    /// <summary>In chips, for the day's first; each further one costs twice the last.</summary>
    [JsonProperty] public int price;

    [JsonProperty] public LootType? key;
    [JsonProperty] public int freePerDay;

    /// <summary>The wait between two free chests.</summary>
    [JsonProperty] public float freeMinutes;

    internal string? Fault() =>
        GearIcons.ChestOf(id, isOpen: false) is null ? "the id of a chest that has a picture"
        : gems.Length != 2 || gems[0] > gems[1] || coins is [] ? "a range of gems and an amount of coins"
        : pieces + (gems[1] > 0 ? 1 : 0) + (coins.Max() > 0 ? 1 : 0) > ChestRoller.MaxEntries
            ? $"at most {ChestRoller.MaxEntries} cards"
        : rarities.Values.Sum() > 1.001f ? "chances that add up to 1 at most"
        : null;

    internal ShopChestConfig ToConfig() => new($"ZT_SHOP_CHEST_{id}", new ChestConfig
    {
        ID = id,
        Name = $"gear_chest_{id}",
        GearAmountCurve = pieces,
        ForcedRarities = [.. rarities.Select(chance => new ForcedRarity(chance.Key, chance.Value))],
        MinHard = gems[0],
        MaxHard = gems[1] + 1,
        SoftAmountCurve = Curve.Lines([.. coins.Select((amount, index) => (index + 1f, amount))]),
        IconClosed = GearIcons.ChestOf(id, isOpen: false),
        IconOpened = GearIcons.ChestOf(id, isOpen: true),
    })
    {
        LocalizedDescKey = $"gear_chest_{id}_desc",
        Currency = LootType.BaseComponent3,
        GemsPrice = price,
        GemsPriceIncrease = 2,
        UseSilverKey = key == LootType.GearSilverKey,
        UseGoldKey = key == LootType.GearGoldKey,
        FreeDailyCount = freePerDay,
        FreeTimerMinutes = freeMinutes,
    };
}

/// <summary>A piece in one of the first chests.</summary>
public sealed class ChestPieceRow
{
    [JsonProperty] public string id = "";
    [JsonProperty] public Rarity rarity;
}
