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

    /// <summary>Skin, cloth and trousers in place of that set, such as "93D36B 7B4FA3 4B4A78".</summary>
    [JsonProperty("colors")] public string? Colors { get; init; }

    [JsonProperty("health", Required = Required.Always)] public long Health { get; init; }

    /// <summary>The damage of a blow, a bullet or a boss's strike.</summary>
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

    /// <summary>Seconds that a hit stops it and breaks off its attack; 0 for one that never flinches.</summary>
    [JsonProperty("flinch")] public float Flinch { get; init; }

    /// <summary>Metres within which the hero must shoot at it, whoever else is nearer; 0 for no taunt.</summary>
    [JsonProperty("taunt")] public float Taunt { get; init; }

    /// <summary>Makes it a shooter.</summary>
    [JsonProperty("bullet")] public BulletType? Bullet { get; init; }

    /// <summary>How much of each loot it leaves.</summary>
    [JsonProperty("drops")] public Dictionary<LootType, int> Drops { get; init; } = [];

    /// <summary>Makes it a boss. The first is its usual attack; the others take turns in between.</summary>
    [JsonProperty("attacks")] public BossMove[] Attacks { get; init; } = [];

    /// <summary>Makes it a boss without marked attacks: it strikes, shoots or burns like any enemy.</summary>
    [JsonProperty("boss")] public bool Boss { get; init; }

    /// <summary>The text key of a boss's name; without one it is named after its body.</summary>
    [JsonProperty("title")] public string? Title { get; init; }

    /// <summary>Factor on the size of its body.</summary>
    [JsonProperty("size")] public float Size { get; init; } = 1;

    /// <summary>The unit of the base that sends it out. In a raid it takes the stats of that unit's level.</summary>
    [JsonProperty("unit")] public string? Unit { get; init; }

    [JsonProperty("flame")] public FlameRow? Flame { get; init; }

    [JsonProperty("burst")] public BurstRow? Burst { get; init; }

    [JsonProperty("blast")] public BlastRow? Blast { get; init; }

    [JsonProperty("whirlwind")] public WhirlwindRow? Whirlwind { get; init; }

    /// <summary>Makes it a boss.</summary>
    [JsonProperty("spinAndSummon")] public SpinAndSummonRow? SpinAndSummon { get; init; }

    public bool IsBoss => Boss || HasOwnAttacks;

    /// <summary>Its attacks take the place of the ordinary blow or shot.</summary>
    public bool HasOwnAttacks => Attacks.Length > 0 || SpinAndSummon is not null;

    public string NameKey => Title ?? $"boss_{Body}";

    /// <summary>Those that it has, in the order in which they equip it.</summary>
    internal IEnumerable<AttackModifier> Modifiers =>
        new AttackModifier?[] { Flame, Burst, Blast, Whirlwind, SpinAndSummon }.OfType<AttackModifier>();

    /// <summary>Describes what was expected if its fields do not fit together; otherwise null.</summary>
    public string? Fault => Size <= 0
        ? "a size above 0"
        : Modifiers.Select(modifier => modifier.FaultOn(this)).FirstOrDefault(fault => fault is not null);

    /// <summary>Null without <see cref="Colors"/>.</summary>
    public Outfit? OwnOutfit => Colors?.Split(' ').Select(digits => (Color)Convert.ToUInt32(digits, 16)).ToArray()
        is [var skin, var cloth, var trousers] ? new(skin, cloth, trousers) : null;
}
