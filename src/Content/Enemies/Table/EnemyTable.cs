using System.Text.RegularExpressions;
using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>All kinds of enemy: those that a designer has described, and the rest as their names suggest.</summary>
public sealed partial class EnemyTable
{
    public const string FileName = "enemies.json";

    [JsonProperty("kinds")] public EnemyRow[] Kinds { get; init; } = [];

    /// <summary>Stands in for a type that is neither described nor follows the pattern of names.</summary>
    [JsonProperty("fallback")] public EnemieType Fallback { get; init; }

    [JsonProperty("generated")] public GenerationRules Generated { get; init; } = new();

    /// <exception cref="InvalidDataException">The fields of a row do not fit together.</exception>
    public static EnemyTable Read()
    {
        var table = DataFiles.Read<EnemyTable>(FileName);
        foreach (var kind in table.Kinds)
        {
            if (kind.Fault is { } fault) throw DataFiles.Fault(FileName, kind.Type, fault);
        }

        return table;
    }

    public bool Knows(EnemieType type) => NamePattern().IsMatch(type.ToString()) || Described(type) is not null;

    public EnemyRow? Find(EnemieType type) => Described(type) ?? Generate(type);

    private EnemyRow? Described(EnemieType type) => Array.Find(Kinds, kind => kind.Type == type);

    /// <summary>A name such as "Enemy_L6_T2_Izo2_Large_Uzi" tells world, tier, material, size and weapon.</summary>
    private EnemyRow? Generate(EnemieType type)
    {
        if (NamePattern().Match(type.ToString()) is not { Success: true } name) return null;

        var world = int.Parse(name.Groups["world"].Value);
        var tier = name.Groups["tier"].Success ? int.Parse(name.Groups["tier"].Value) : 1;
        var shape = name.Groups["shape"].Value;
        var models = Generated.Models[shape];
        var model = Described(models[(int)type % models.Length])!;

        var steps = world - WorldOf(model.Type) + (tier - 1) * Generated.TierShare;
        return model with
        {
            Type = type,
            Outfit = model.IsBoss ? model.Outfit + 1 : (world + tier) % 3,
            Health = Grown(model.Health, Generated.HealthGrowth, steps),
            Damage = Grown(model.Damage, Generated.DamageGrowth, steps),
            Bullet = Enum.TryParse<BulletType>($"Enemy_Ranged_Bullet_{shape}", out var own) ? own : model.Bullet,
            Drops = DropsOf(model, name, (int)Grown(model.Drops[LootType.Coin_1], Generated.CoinGrowth, steps)),
        };
    }

    private static Dictionary<LootType, int> DropsOf(EnemyRow model, Match name, int coins)
    {
        if (!Enum.TryParse<LootType>($"{name.Groups["material"]}_{name.Groups["grade"]}", out var material))
            return new(model.Drops) { [LootType.Coin_1] = coins };

        var pieces = model.Drops.Where(drop => drop.Key != LootType.Coin_1).Sum(drop => drop.Value);
        return new() { [LootType.Coin_1] = coins, [material] = Math.Max(pieces, 1) };
    }

    private static int WorldOf(EnemieType type) =>
        NamePattern().Match(type.ToString()) is { Success: true } name ? int.Parse(name.Groups["world"].Value) : 1;

    private static long Grown(long value, float growth, float steps) =>
        Math.Max(1, (long)Math.Round(value * Math.Pow(growth, steps)));

    [GeneratedRegex(@"^Enem(ie|y)_L(?<world>\d+)_(T(?<tier>\d)_)?(?<material>[A-Za-z]+)(?<grade>\d*)_"
        + @"(\w+_)?(?<shape>Small|Large|Pistol|Uzi|Ak47|Boss)\d?$")]
    private static partial Regex NamePattern();
}

/// <summary>How a kind is made from its name.</summary>
public sealed class GenerationRules
{
    /// <summary>For the last word of a name, the described kinds that such types take after, in turn.</summary>
    [JsonProperty("models")] public Dictionary<string, EnemieType[]> Models { get; init; } = [];

    /// <summary>Factor on health from one world to the next.</summary>
    [JsonProperty("healthGrowth")] public float HealthGrowth { get; init; } = 1;

    /// <summary>Factor on damage from one world to the next.</summary>
    [JsonProperty("damageGrowth")] public float DamageGrowth { get; init; } = 1;

    /// <summary>Factor on coins from one world to the next.</summary>
    [JsonProperty("coinGrowth")] public float CoinGrowth { get; init; } = 1;

    /// <summary>The share of a world's growth that each tier adds.</summary>
    [JsonProperty("tierShare")] public float TierShare { get; init; }
}
