/*
 * Fires an enemy's bullets in time with its attack loop. Each onBeginAtack starts a delay in
 * TakeAim, after which ThrowBullet sends one bullet from each muzzle towards where the target is
 * by then. ThrowBullet is public, so other code can also fire a volley, with a spread of its own.
 */
namespace Grimhold.Gameplay;

/// <summary>Takes aim at the start of each attack, and fires one volley.</summary>
public sealed class EnemieShooter : SceneComponent
{
    /// <summary>One bullet leaves each of them.</summary>
    [Authored] public Transform[] bulletSpawnTransforms = [];

    [Authored] public BulletType bulletType;

    [Authored] public readonly WiredEvent onShoot = new();

    private Enemie _enemie = null!;
    private EnemieRaging enemyRaging = null!;

    /// <param name="spreadAngle">Width in degrees of the fan within which each bullet strays.</param>
    public void ThrowBullet(float spreadAngle)
    {
        // Checked at the moment of firing, since the enemy may have died or lost its target during
        // the delay.
        if (_enemie.isDead || !Object.IsActive || enemyRaging.enemyTarget is not { IsGone: false } target) return;

        onShoot.Invoke();
        var damage = _enemie.enemieData.bulletDamage.Value.CastToIntMaxed();
        foreach (var muzzle in bulletSpawnTransforms)
        {
            var (from, aim) = (muzzle.Position, target.Transform.Position);
            // The aim is never below the muzzle: from a height of 1.5, a target at 1 is shot at
            // level and one at 3 upwards.
            var direction = (aim with { Y = MathF.Max(aim.Y, from.Y) } - from).Normalized();
            if (spreadAngle > 0) direction = Quaternion.Euler(0, Rng.Shared.Spread(spreadAngle), 0).Rotate(direction);

            BulletsController.instance.SpawnNewBullet(
                bulletType, damage, false, 1, null, Transform, from, direction, _enemie.DamageDefinition);
        }
    }

    protected override void OnWake()
    {
        (_enemie, enemyRaging) = (Require<Enemie>(), Require<EnemieRaging>());
        _enemie.onBeginAtack.Add(TakeAim);
    }

    private void TakeAim()
    {
        var data = _enemie.enemieData;
        // A delay of 1 second at an attackSpeed of 2 fires after 0.5.
        After(data.GetAttackDelay() / data.attackSpeed, this, static self => self.ThrowBullet(0));
    }
}
