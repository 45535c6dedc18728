using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>Fire in place of a blow: it stands still and burns a cone as long as its reach. Get behind it.</summary>
public sealed record FlameRow : AttackModifier
{
    /// <summary>Degrees of the cone.</summary>
    [JsonProperty("angle")] public float Angle { get; init; } = 60;

    internal override string? FaultOn(EnemyRow kind) =>
        kind.HasOwnAttacks ? UsualAttack
        : kind.Bullet is not null ? "no bullet with a flame"
        : Angle <= 0 ? "an angle above 0"
        : null;

    internal override void Equip(ArmedEnemy enemy)
    {
        var (root, kind, enemie) = (enemy.Root, enemy.Kind, enemy.Enemie);
        var reach = enemie.enemieData.hitRadius + HeroTemplate.Radius;
        var mouth = root.FindChild(Bodies.Muzzle)!.Transform.Position;
        var jet = enemy.Ground.AddChild("Mouth", mouth with { X = 0 })
            .AddEffect("Fire", Effects.Breath(reach - mouth.Z, Angle));
        root.Add(new EnemieFlameBoss { _attackEffects = [jet] });
        root.Require<EnemieTargetFollower>().freezeRotationOnAttack = true;
        root.Require<EnemieAttack>().blowAngle = Angle;
        Bodies.Brace(root, kind.Body);

        enemy.AnnounceBlows(enemy.Ground.AddWarning(reach, kind.WindUp, Angle));
        enemie.onBeginAtack.Wire(enemie, _ => Sound.Play(SoundKeys.FireBreath));
    }
}
