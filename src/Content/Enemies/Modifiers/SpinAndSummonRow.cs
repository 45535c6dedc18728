using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>The attacks of an arena boss, which has no others. Outside its arena the hero lets it heal.</summary>
public sealed record SpinAndSummonRow : AttackModifier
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

    internal override string? FaultOn(EnemyRow kind) =>
        kind.Attacks.Length > 0 ? "either attacks or spinAndSummon"
        : Minions.Length == 0 || MathF.Min(Angle, MathF.Min(TurnSpeed, SummonEvery)) <= 0
            ? "minions, and an angle, turnSpeed and summonEvery above 0"
        : null;

    internal override void Equip(ArmedEnemy enemy)
    {
        var (root, enemie) = (enemy.Root, enemy.Enemie);
        var aim = root.AddChild("Aim", active: false);
        var boss = root.Add(new BossBehaviour_SpinAndSummon
        {
            _arenaRadius = Arena,
            _attackRadius = Radius,
            _hitRadius = Radius,
            _rotationSpeed = TurnSpeed,
            _hitAngle = Angle,
            _damage = enemy.Damage(1),
            _attackCooldown = enemy.Kind.Rest,
            _specialAttackCooldown = ChaseEvery,
            _specialAttackTarget = aim.Add(new EnemyTarget { hitTransform = aim.Transform }),
            _summonCooldown = SummonEvery,
            _summonEnemieTypes = Minions,
            _summonEnemiesAmount = Count,
            _summonInterval = 0.7f,
            _summonVfxPrefab = SceneObject.Template("Effects").AddEffect("Summon", Effects.Summoning).Running().Object,
            _specialView = AddFury(root),
            _whirlwindVfx = enemy.AddGust(Radius),
        });

        // It never stops for an ordinary attack, and it is always after something.
        enemie.enemieData.hitStartRadius = float.NegativeInfinity;
        root.Require<NavAgent>().StoppingDistance = Radius / 2;
        root.Require<EnemieRaging>().constantRage = true;

        var warning = enemy.Ground.AddWarning(Radius, seconds: 1);
        boss.onWindUp.Wire(warning, (mark, seconds) => mark.Show(seconds));
        boss.onWindUp.Wire(boss, _ => Sound.Play(SoundKeys.BossWarning, 0.7f));
        boss.onCall.Wire(boss, _ => Sound.Play(SoundKeys.BossRoar));
        enemie.onDie.Wire(warning, mark => mark.Hide());
    }

    private static SceneObject AddFury(SceneObject root)
    {
        var fury = root.AddChild("Fury", active: false);
        var flames = fury.AddEffect("Flames", Effects.FeverAura).Running();
        fury.Add(new RageAnimator { scaler = flames.Transform, targetScale = new Vector3(2.4f), duration = 0.8f });
        return fury;
    }
}
