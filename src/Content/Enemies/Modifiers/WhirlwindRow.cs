using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>It spins while the hero is near. Keep away.</summary>
public sealed record WhirlwindRow : AttackModifier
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

    internal override string? FaultOn(EnemyRow kind) =>
        kind is { Flame: not null } or { Burst: not null } or { SpinAndSummon: not null }
            ? "no flame, burst or spinAndSummon with a whirlwind"
        : Interval <= 0 ? "an interval above 0"
        : null;

    internal override void Equip(ArmedEnemy enemy) => enemy.Root.Add(new WhirlwindDamage
    {
        _hitRadius = Radius,
        _whirlwindRadius = Notice,
        _interval = Interval,
        _damage = enemy.Damage(Share),
        _slowRatio = Slow,
        _playerCheckInterval = 0.25f,
        _whirlwindVfx = enemy.AddGust(Radius),
    });
}
