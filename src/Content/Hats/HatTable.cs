using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>The hats and their prices, as <c>data/hats.json</c> has them.</summary>
public sealed class HatTable
{
    private const string FileName = "hats.json";

    /// <summary>Per cent of health for each level of the lining.</summary>
    [JsonProperty] public double liningPercent;

    /// <summary>By id. Those that are sold come before the prizes.</summary>
    [JsonProperty] public HatRow[] hats = [];

    /// <exception cref="InvalidDataException">A hat has no model or no price, or follows a prize.</exception>
    public static HatTable Read()
    {
        var table = DataFiles.Read<HatTable>(FileName);
        foreach (var (id, row) in table.hats.Index())
        {
            var fault = !HatMeshes.Has(row.key) ? "the key of a hat's model"
                : row.prize ? null
                : row.price < 2 ? "a price of at least 2"
                : id > 0 && table.hats[id - 1].prize ? "all hats that are sold before the prizes"
                : null;
            if (fault is not null) throw DataFiles.Fault(FileName, row.key, fault);
        }

        return table;
    }

    /// <summary>A fresh group: each main level is a hat, and puts one more level of the lining on sale.</summary>
    public NewUpgradeGroupConfig ToGroup()
    {
        var prices = hats.Where(row => !row.prize).Select(row => row.price / 2).ToArray();
        var levels = Enumerable.Range(0, prices.Length + 1).ToArray();
        var lining = Upgrade("Hats_Lining", NewUpgradeEnum.Health, NewUpgradeController.UpgradeType.Multiply,
            valuePerLevel: liningPercent);

        return new(nameof(NewUpgradeController.HatsUpgrades))
        {
            SourceLoc = "hats_station",
            MainConfig = Upgrade("Hats_Hat", NewUpgradeEnum.Building_Hats, NewUpgradeController.UpgradeType.Added, 1),
            LevelConfigs = [.. levels.Select(level => new LevelConfig(
                new SingleUpgradeLimitations(lining, level > 0 ? level : SingleUpgradeLimitations.Locked)))],
        };

        NewUpgradeConfig Upgrade(
            string name, NewUpgradeEnum stat, NewUpgradeController.UpgradeType type, double valuePerLevel) =>
            new UpgradeRow
            {
                name = name,
                stat = stat,
                type = type,
                values = Array.ConvertAll(levels, level => level * valuePerLevel),
                prices = { [LootType.Coin_1] = prices },
            }.ToConfig();
    }
}

/// <summary>One hat of that table.</summary>
public sealed class HatRow
{
    /// <summary>Names its model and its text.</summary>
    [JsonProperty] public string key = "";

    /// <summary>In coins.</summary>
    [JsonProperty] public BigInteger price;

    /// <summary>Hit points for owning it, without the upgrade system.</summary>
    [JsonProperty] public int health;

    /// <summary>It is won and never sold.</summary>
    [JsonProperty] public bool prize;

    /// <summary>The share of the wearer's health that a second of hits gives back.</summary>
    [JsonProperty] public float lifeSteal;

    public string NameKey => $"hat_{key}";

    internal SkinData ToData(int id) => new()
    {
        skinID = id,
        nameKey = NameKey,
        icoSprite = HatMeshes.IconOf(key),
        plusHPValue = health,
        price = new(price),
        isPremium = prize,
        lifeSteal = lifeSteal,
    };
}
