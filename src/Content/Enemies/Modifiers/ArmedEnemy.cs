namespace Grimhold.Content;

/// <summary>Gives an enemy's template the attack modifiers of its row, each with a warning on the floor.</summary>
internal sealed class ModifierTemplate(SceneObject root, EnemyRow kind)
{
    private readonly Enemie _enemie = root.Require<Enemie>();

    /// <summary>Below it a metre is a metre, whatever the size of the body.</summary>
    private SceneObject Ground => field ??= AddGround();

    public void Build()
    {
        if (kind.Flame is { } flame) AddFlame(flame);
        if (kind.Burst is { } burst) AddBurst(burst);
        if (kind.Blast is { } blast) AddBlast(blast);
        if (kind.Whirlwind is { } whirlwind) AddWhirlwind(whirlwind);
        if (kind.SpinAndSummon is { } spin) AddSpinAndSummon(spin);
    }

    private BigInt Damage(float share) => new(Math.Max(1, (long)(kind.Damage * (double)share)));

    private SceneObject AddGround()
    {
        var ground = root.AddChild("Ground");
        ground.Transform.LocalScale = new Vector3(1 / kind.Size);
        return ground;
    }

    private void AddFlame(FlameRow flame)
    {
        var reach = _enemie.enemieData.hitRadius + HeroTemplate.Radius;
        var mouth = root.FindChild(Bodies.Muzzle)!.Transform.Position;
        var jet = Ground.AddChild("Mouth", mouth with { X = 0 })
            .AddEffect("Fire", Effects.Breath(reach - mouth.Z, flame.Angle));
        root.Add(new EnemieFlameBoss { _attackEffects = [jet] });
        root.Require<EnemieTargetFollower>().freezeRotationOnAttack = true;
        root.Require<EnemieAttack>().blowAngle = flame.Angle;
        Bodies.Brace(root, kind.Body);

        AnnounceBlows(Ground.AddWarning(reach, kind.WindUp, flame.Angle));
        _enemie.onBeginAtack.Wire(_enemie, _ => Sound.Play(SoundKeys.FireBreath));
    }

    private void AddBurst(BurstRow burst)
    {
        root.Add(new EnemieRangedShootModifier());
        root.Add(new MultipleRangedShooter
        {
            _shootCount = burst.Count,
            _shootInterval = burst.Interval,
            _bulletSpreadAngle = burst.Spread,
        });
        _enemie.enemieData.attackTime += burst.Count * burst.Interval;
        Bodies.Brace(root, kind.Body);
    }

    private void AddBlast(BlastRow blast)
    {
        var origin = Ground.AddChild("Blast", Vector3.Forward * kind.Reach);
        var damage = Damage(blast.Share);
        root.Add(new AreaOfEffectDamage { dmgOrigin = origin.Transform, range = blast.Radius, damage = damage });
        AnnounceBlows(origin.AddWarning(blast.Radius, kind.WindUp));

        var dust = origin.AddEffect("Dust", Effects.BossSlam).Running().Object;
        dust.Transform.LocalScale = new Vector3(blast.Radius / 3.4f);
        var impact = origin.Add(new AnimationEventsHelper
        {
            _vfxObject = dust,
            _cmImpulseSource = origin.Add(new CameraImpulse { Strength = 0.1f }),
            _hasHapticsFb = true,
        });
        var attack = root.Require<EnemieAttack>();
        attack.onTryAttack.Wire(impact, it => it.OnAnimEventTriggered());
        attack.onTryAttack.Wire(impact, _ => Sound.Play(SoundKeys.BossSlam, 0.5f, pitch: 1.3f));
    }

    private void AddWhirlwind(WhirlwindRow whirlwind) => root.Add(new WhirlwindDamage
    {
        _hitRadius = whirlwind.Radius,
        _whirlwindRadius = whirlwind.Notice,
        _interval = whirlwind.Interval,
        _damage = Damage(whirlwind.Share),
        _slowRatio = whirlwind.Slow,
        _playerCheckInterval = 0.25f,
        _whirlwindVfx = AddGust(whirlwind.Radius),
    });

    private void AddSpinAndSummon(SpinAndSummonRow spin)
    {
        var aim = root.AddChild("Aim", active: false);
        var boss = root.Add(new BossBehaviour_SpinAndSummon
        {
            _arenaRadius = spin.Arena,
            _attackRadius = spin.Radius,
            _hitRadius = spin.Radius,
            _rotationSpeed = spin.TurnSpeed,
            _hitAngle = spin.Angle,
            _damage = Damage(1),
            _attackCooldown = kind.Rest,
            _specialAttackCooldown = spin.ChaseEvery,
            _specialAttackTarget = aim.Add(new EnemyTarget { hitTransform = aim.Transform }),
            _summonCooldown = spin.SummonEvery,
            _summonEnemieTypes = spin.Minions,
            _summonEnemiesAmount = spin.Count,
            _summonInterval = 0.7f,
            _summonVfxPrefab = SceneObject.Template("Effects").AddEffect("Summon", Effects.Summoning).Running().Object,
            _specialView = AddFury(),
            _whirlwindVfx = AddGust(spin.Radius),
        });

        // It never stops for an ordinary attack, and it is always after something.
        _enemie.enemieData.hitStartRadius = float.NegativeInfinity;
        root.Require<NavAgent>().StoppingDistance = spin.Radius / 2;
        root.Require<EnemieRaging>().constantRage = true;

        var warning = Ground.AddWarning(spin.Radius, seconds: 1);
        boss.onWindUp.Wire(warning, (mark, seconds) => mark.Show(seconds));
        boss.onWindUp.Wire(boss, _ => Sound.Play(SoundKeys.BossWarning, 0.7f));
        boss.onCall.Wire(boss, _ => Sound.Play(SoundKeys.BossRoar));
        _enemie.onDie.Wire(warning, mark => mark.Hide());
    }

    private void AnnounceBlows(DangerMark warning)
    {
        _enemie.onBeginAtack.Wire(warning, mark => mark.Show());
        _enemie.onStartGetHit.Wire(warning, mark => mark.Hide());
        _enemie.onDie.Wire(warning, mark => mark.Hide());
    }

    private SceneObject AddGust(float radius)
    {
        var gust = Ground.AddChild("Whirlwind", active: false);
        gust.AddDangerArea(radius);
        gust.AddChild("Air", Vector3.Up * 0.5f).AddEffect("Gust", Effects.Gust(radius)).Running();
        gust.Add(new RepeatedSound { Key = SoundKeys.Whirl, Seconds = 0.5f });
        return gust;
    }

    private SceneObject AddFury()
    {
        var fury = root.AddChild("Fury", active: false);
        var flames = fury.AddEffect("Flames", Effects.FeverAura).Running();
        fury.Add(new RageAnimator { scaler = flames.Transform, targetScale = new Vector3(2.4f), duration = 0.8f });
        return fury;
    }
}
