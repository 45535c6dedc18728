using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>How a kind of enemy is made from its name.</summary>
public sealed class GenerationRules
{
    /// <summary>The world at whose strength the models are written.</summary>
    public const int ModelWorld = 3;

    /// <summary>The tier that fills the middle of a world.</summary>
    public const int StandardTier = 2;

    /// <summary>How each sort behaves. The one material in its drops is replaced by that of the family.</summary>
    [JsonProperty("models")] public Dictionary<string, EnemyRow> Models { get; init; } = [];

    /// <summary>For each world, its families by the word in their names.</summary>
    [JsonProperty("families")] public Dictionary<int, Dictionary<string, EnemyFamilyRow>> Families { get; init; } = [];

    /// <summary>Factor on health from one world to the next.</summary>
    [JsonProperty("healthGrowth")] public float HealthGrowth { get; init; } = 1;

    /// <summary>Factor on damage from one world to the next.</summary>
    [JsonProperty("damageGrowth")] public float DamageGrowth { get; init; } = 1;

    /// <summary>Factor on coins from one world to the next.</summary>
    [JsonProperty("coinGrowth")] public float CoinGrowth { get; init; } = 1;

    /// <summary>The share of a world's growth that each tier adds.</summary>
    [JsonProperty("tierShare")] public float TierShare { get; init; }

    /// <summary>A name that no world uses still makes an enemy: one of the first family.</summary>
    public EnemyFamilyRow FamilyOf(int world, string word)
    {
        var families = Families.GetValueOrDefault(world) ?? Families.Values.First();
        return families.GetValueOrDefault(word) ?? families.Values.First();
    }
}

/// <summary>
/// The enemies of one world that drop one material. They wear the same colours, so that the player can tell.
/// </summary>
public sealed record EnemyFamilyRow
{
    /// <summary>The model of its small members.</summary>
    [JsonProperty("small", Required = Required.Always)] public string Small { get; init; } = "";

    [JsonProperty("large", Required = Required.Always)] public string Large { get; init; } = "";

    [JsonProperty("loot", Required = Required.Always)] public LootType Loot { get; init; }

    /// <summary>A further loot, of which each large member leaves one.</summary>
    [JsonProperty("largeExtra")] public LootType? LargeExtra { get; init; }

    /// <summary>See <see cref="EnemyRow.Colors"/>.</summary>
    [JsonProperty("colors")] public string? Colors { get; init; }
}
