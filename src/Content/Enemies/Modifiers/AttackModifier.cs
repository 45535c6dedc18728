using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>Fire in place of a blow: it stands still and burns a cone as long as its reach. Get behind it.</summary>
public sealed record FlameRow
{
    /// <summary>Degrees of the cone.</summary>
    [JsonProperty("angle")] public float Angle { get; init; } = 60;
}

/// <summary>Straying shots after each aimed one. Take cover.</summary>
public sealed record BurstRow
{
    [JsonProperty("count")] public int Count { get; init; } = 4;

    /// <summary>Seconds between two of them.</summary>
    [JsonProperty("interval")] public float Interval { get; init; } = 0.14f;

    /// <summary>Degrees of the fan within which they stray.</summary>
    [JsonProperty("spread")] public float Spread { get; init; } = 30;
}

/// <summary>Each blow shakes a marked circle of floor in front of it.</summary>
public sealed record BlastRow
{
    /// <summary>Metres.</summary>
    [JsonProperty("radius")] public float Radius { get; init; } = 2.4f;

    /// <summary>Its damage, as a share of the blow's. A hero who is also hit by the blow takes both.</summary>
    [JsonProperty("share")] public float Share { get; init; } = 0.6f;
}

/// <summary>It spins while the hero is near. Keep away.</summary>
public sealed record WhirlwindRow
{
    /// <summary>Metres within which the spin hurts.</summary>
    [JsonProperty("radius")] public float Radius { get; init; } = 2;

    /// <summary>Metres within which the hero sets it off.</summary>
    [JsonProperty("notice")] public float Notice { get; init; } = 4.5f;

    /// <summary>Seconds between two hits.</summary>
    [JsonProperty("interval")] public float Interval { get; init; } = 0.5f;

    /// <summary>The damage of a hit, as a share of a blow's.</summary>
    [JsonProperty("share")] public float Share { get; init; } = 0.4f;

    /// <summary>The share of its speed that it loses meanwhile.</summary>
    [JsonProperty("slow")] public float Slow { get; init; } = 0.3f;
}

/// <summary>The attacks of an arena boss, which has no others. Outside its arena the hero lets it heal.</summary>
public sealed record SpinAndSummonRow
{
    /// <summary>Metres from its start to the edge of its arena.</summary>
    [JsonProperty("arena")] public float Arena { get; init; } = 15;

    /// <summary>Metres that a spin reaches, and within which the hero provokes one.</summary>
    [JsonProperty("radius")] public float Radius { get; init; } = 3.8f;

    /// <summary>Degrees a second. Each turn hits once.</summary>
    [JsonProperty("turnSpeed")] public float TurnSpeed { get; init; } = 600;

    /// <summary>Degrees of the sector in front of it that hurts.</summary>
    [JsonProperty("angle")] public float Angle { get; init; } = 50;

    /// <summary>Seconds between two long spins, in which it chases the hero.</summary>
    [JsonProperty("chaseEvery")] public float ChaseEvery { get; init; } = 15;

    /// <summary>Seconds between two summons.</summary>
    [JsonProperty("summonEvery")] public float SummonEvery { get; init; } = 22;

    /// <summary>One is drawn for each minion.</summary>
    [JsonProperty("minions", Required = Required.Always)] public EnemieType[] Minions { get; init; } = [];

    /// <summary>Minions in the ring around the hero.</summary>
    [JsonProperty("count")] public int Count { get; init; } = 15;
}
