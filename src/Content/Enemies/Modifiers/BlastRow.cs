using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>Each blow shakes a marked circle of floor in front of it.</summary>
public sealed record BlastRow : AttackModifier
{
    /// <summary>Metres.</summary>
    [JsonProperty("radius")] public float Radius { get; init; } = 2.4f;

    /// <summary>Its damage, as a share of the blow's. A hero who is also hit by the blow takes both.</summary>
    [JsonProperty("share")] public float Share { get; init; } = 0.6f;

    internal override string? FaultOn(EnemyRow kind) =>
        kind.HasOwnAttacks ? UsualAttack
        : kind.Bullet is not null ? "no bullet with a blast"
        : Radius <= 0 ? "a radius above 0"
        : null;

    internal override void Equip(ArmedEnemy enemy)
    {
        var origin = enemy.Ground.AddChild("Blast", Vector3.Forward * enemy.Kind.Reach);
        enemy.Root.Add(new AreaOfEffectDamage
        {
            dmgOrigin = origin.Transform,
            range = Radius,
            damage = enemy.Damage(Share),
        });
        enemy.AnnounceBlows(origin.AddWarning(Radius, enemy.Kind.WindUp));

        var dust = origin.AddEffect("Dust", Effects.BossSlam).Running().Object;
        dust.Transform.LocalScale = new Vector3(Radius / 3.4f);
        var impact = origin.Add(new AnimationEventsHelper
        {
            _vfxObject = dust,
            _cmImpulseSource = origin.Add(new CameraImpulse { Strength = 0.1f }),
            _hasHapticsFb = true,
        });
        var attack = enemy.Root.Require<EnemieAttack>();
        attack.onTryAttack.Wire(impact, it => it.OnAnimEventTriggered());
        attack.onTryAttack.Wire(impact, _ => Sound.Play(SoundKeys.BossSlam, 0.5f, pitch: 1.3f));
    }
}
