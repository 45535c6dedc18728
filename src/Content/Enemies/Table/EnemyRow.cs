using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>One kind of enemy, as a designer describes it in <c>data/enemies.json</c>.</summary>
public sealed record EnemyRow
{
    [JsonProperty("type")] public EnemieType Type { get; init; }

    /// <summary>One of the keys of <see cref="Bodies"/>.</summary>
    [JsonProperty("body", Required = Required.Always)] public string Body { get; init; } = "";

    /// <summary>Which of the body's three sets of colours it wears, from 0.</summary>
    [JsonProperty("outfit")] public int Outfit { get; init; }

    [JsonProperty("health", Required = Required.Always)] public long Health { get; init; }

    /// <summary>Of a blow, a bullet or a boss's strike.</summary>
    [JsonProperty("damage", Required = Required.Always)] public long Damage { get; init; }

    /// <summary>Metres per second while it chases.</summary>
    [JsonProperty("speed", Required = Required.Always)] public float Speed { get; init; }

    /// <summary>Metres within which it notices the hero.</summary>
    [JsonProperty("sight")] public float Sight { get; init; } = 7;

    /// <summary>Metres from the hero at which it stops and attacks.</summary>
    [JsonProperty("reach")] public float Reach { get; init; } = 0.6f;

    /// <summary>Seconds from the start of an attack to its blow or shot: the hero's time to get away.</summary>
    [JsonProperty("windUp")] public float WindUp { get; init; } = 0.45f;

    /// <summary>Seconds that it rests after an attack.</summary>
    [JsonProperty("rest")] public float Rest { get; init; } = 0.4f;

    /// <summary>Seconds that a hit stops it and breaks off its attack; 0 for one that walks through fire.</summary>
    [JsonProperty("flinch")] public float Flinch { get; init; }

    /// <summary>Makes it a shooter.</summary>
    [JsonProperty("bullet")] public BulletType? Bullet { get; init; }

    /// <summary>How much of each loot it leaves.</summary>
    [JsonProperty("drops")] public Dictionary<LootType, int> Drops { get; init; } = [];

    /// <summary>Makes it a boss. The first is its usual attack; the others take turns in between.</summary>
    [JsonProperty("attacks")] public BossMove[] Attacks { get; init; } = [];

    public bool IsBoss => Attacks.Length > 0;
}
