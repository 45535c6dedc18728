using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>Straying shots after each aimed one. Take cover.</summary>
public sealed record BurstRow : AttackModifier
{
    [JsonProperty("count")] public int Count { get; init; } = 4;

    /// <summary>Seconds between two of them.</summary>
    [JsonProperty("interval")] public float Interval { get; init; } = 0.14f;

    /// <summary>Degrees of the fan within which they stray.</summary>
    [JsonProperty("spread")] public float Spread { get; init; } = 30;

    internal override string? FaultOn(EnemyRow kind) =>
        kind.HasOwnAttacks ? UsualAttack
        : kind.Bullet is null ? "a bullet for its burst"
        : Interval <= 0 ? "an interval above 0"
        : null;

    internal override void Equip(ArmedEnemy enemy)
    {
        enemy.Root.Add(new EnemieRangedShootModifier());
        enemy.Root.Add(new MultipleRangedShooter
        {
            _shootCount = Count,
            _shootInterval = Interval,
            _bulletSpreadAngle = Spread,
        });
        enemy.Enemie.enemieData.attackTime += Count * Interval;
        Bodies.Brace(enemy.Root, enemy.Kind.Body);
    }
}
