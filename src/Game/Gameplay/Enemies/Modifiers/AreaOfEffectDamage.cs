namespace Grimhold.Gameplay;

/// <summary>Each blow of an enemy does further damage to its target while the hero is near where it falls.</summary>
public sealed class AreaOfEffectDamage : SceneComponent
{
    [Authored] public Transform dmgOrigin = null!;
    [Authored] public BigInt damage = new();

    /// <summary>Metres from the origin.</summary>
    [Authored] public float range = 2;

    public void ApplyDamage()
    {
        if (!HeroExposure.IsWithin(range, dmgOrigin.Position)) return;

        Require<EnemieRaging>().enemyTarget
            ?.GetHit(damage.Value, useHpDropUI: true, isEnemy: true, fevered: false, damageDefinition: null);
    }

    protected override void OnEnabled() => Require<EnemieAttack>().onTryAttack.Add(ApplyDamage);

    protected override void OnDisabled() => Get<EnemieAttack>()?.onTryAttack.Remove(ApplyDamage);
}
