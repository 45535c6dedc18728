/*
 * Queues a target for each pull of the trigger, waits out shootDelay and then sends bullets to
 * BulletsController. SetWeaponData must come before the first shot, because the bullet type it
 * brings decides how Fire aims and how many bullets it throws. Each call of Shoot leads to one
 * Fire, which takes one target from the queue. Enabling and disabling the object ties it to the
 * hero's fever, and disabling drops the shots still waiting.
 */
namespace Grimhold.Progression;

/// <summary>A weapon in the hero's hand. It turns a pull of the trigger into bullets.</summary>
public sealed class Weapon : SceneComponent
{
    private const float StopEffectsSeconds = 0.2f;
    private const float FlameDegreesPerSpread = 15;
    private const int UsualStaffHits = 5;
    private const double StaffHitsPerSpread = 2.5;

    /// <summary>The muzzle.</summary>
    [Authored] public Transform shootT = null!;

    /// <summary>Seconds from the trigger to the shot. With 0 it leaves in the same frame.</summary>
    [Authored] public float shootDelay;

    [Authored] public Effect shootParticle = null!;

    /// <summary>Plays while the hero is in a fever.</summary>
    [Authored] public Effect feverParticle = null!;

    [Authored] public readonly WiredEvent onBulletThrow = new();

    /// <summary>The targets of the shots that are still waiting, the oldest first.</summary>
    private readonly Queue<EnemyHitable?> _triggered = [];

    private Delay _stopEffects;

    public WeaponLevelData weaponLevelData { get; private set; } = null!;

    private static PlayerFeverController Fever => PlayerFeverController.instance;

    /// <summary>A direction at an angle from the line of aim, on any side of it. The upward part is halved.</summary>
    public static Vector3 GetPointOnUnitSphereCap(Vector3 targetDirection, float angle)
    {
        // At 30 degrees the sine is 0.5 and the cosine about 0.87, so the result leans up to 0.5
        // sideways but only 0.25 upward. The halving makes it shorter than 1, which is why Fire
        // normalizes it.
        var (sin, cos) = MathF.SinCos(angle * Mathf.Deg2Rad);
        var side = Rng.Shared.OnCircle() * sin;
        return Quaternion.LookAlong(targetDirection).Rotate(new Vector3(side.X, side.Y / 2, cos));
    }

    public void SetWeaponData(WeaponLevelData weaponLevelData)
    {
        this.weaponLevelData = weaponLevelData;
        if (!HeroStats.UsesUpgrades || weaponLevelData.bulletType != BulletType.Flamethrower_Bullet_1) return;

        // A spread of 2 gives a flame of 30 degrees. Only the first two effect layers are changed,
        // and without upgrades the authored spread stays.
        var angle = (float)HeroStats.Upgrade(NewUpgradeEnum.Spread) * FlameDegreesPerSpread;
        foreach (var layer in shootParticle.FindAllBelow<Effect>(includeInactive: true).Take(2))
            layer.Emission = layer.Emission with { Spread = angle };
    }

    public void SetActive(bool value) => Object.SetActive(value);

    public void Instance_onFeverSwitched(bool enabled)
    {
        if (enabled) feverParticle.Play();
        else feverParticle.Stop();
    }

    public void Shoot(EnemyHitable? enemyHitable)
    {
        // A stop left over from the last shot would otherwise cut off this shot's effect.
        _stopEffects.Cancel();
        _triggered.Enqueue(enemyHitable);
        if (shootDelay > 0) After(shootDelay, this, static self => self.Fire());
        else Fire();
    }

    /// <summary>Ends a lasting muzzle effect shortly, unless another shot comes first.</summary>
    public void StopShootingEffects()
    {
        // A stop that is already pending keeps its time, so calling this again and again can't put
        // it off.
        if (_stopEffects.IsPending || !Object.IsActive) return;

        _stopEffects = After(StopEffectsSeconds, shootParticle, static effect =>
        {
            effect.Stop();
            effect.Clear();
        });
    }

    protected override void OnEnabled()
    {
        // Catches up with a fever that began or ended while the weapon was hidden and not
        // listening.
        Instance_onFeverSwitched(Fever.isActive);
        Fever.onFeverSwitched.Add(Instance_onFeverSwitched);
    }

    protected override void OnDisabled()
    {
        Fever?.onFeverSwitched.Remove(Instance_onFeverSwitched);
        // A delayed Fire that still arrives finds the queue empty and returns without a shot.
        _triggered.Clear();
    }

    private void Fire()
    {
        if (!_triggered.TryDequeue(out var target)) return;

        shootParticle.Play();
        GameEventController.instance.SendEvent(GameEvent.WeaponShot, 1);

        // Read when the shot leaves, not when the trigger was pulled, so after a delay the aim
        // follows the shooter's present target while the bullet still gets the queued one.
        var aim = PlayerShooter.instance.shootTarget;
        switch (weaponLevelData.bulletType)
        {
            case BulletType.Staff_Bullet_1:
                // The staff aims at the queued target itself, not at the shooter's aim.
                Throw(DirectionTo(target?.hitTransform), fevered: false, StaffHits(), target);
                break;
            case BulletType.Flamethrower_Bullet_1 or BulletType.Water_cannon_Bullet:
                Throw(DirectionTo(aim), fevered: false, hits: 1, target);
                break;
            default:
                for (var i = 0; i < weaponLevelData.shotsCount; i++)
                {
                    // Five bullets over a range of 0 to 10 degrees leave at 0, 2.5, 5, 7.5 and 10
                    // degrees from the aim, each to a random side.
                    var direction = GetPointOnUnitSphereCap(DirectionTo(aim), weaponLevelData.AngleOf(i));
                    Throw(direction.Normalized(), Fever.isActive, hits: 1, target);
                }

                break;
        }

        onBulletThrow.Invoke();
    }

    /// <summary>
    /// The fevered flag is only passed on to the bullet. BulletDamage adds the fever's damage by
    /// itself, so staff, flame and water bullets get it too.
    /// </summary>
    private void Throw(Vector3 direction, bool fevered, int hits, EnemyHitable? target) =>
        BulletsController.instance.SpawnNewBullet(
            weaponLevelData.bulletType, BulletDamage(), fevered, hits, target, PlayerController.instance.Transform,
            shootT.Position, direction, damageDefinition: null);

    /// <summary>
    /// Runs once for each bullet, so those of one shot can differ. A damage of 7 with 40 hundredths
    /// left over rolls 8 in about 40 of 100 cases, before the helper's and the fever's factors.
    /// </summary>
    private BigInteger BulletDamage()
    {
        var (damage, helpers) = (weaponLevelData.RollDamage(), HelpersController.instance);
        if (helpers.isDamageActive)
            damage = damage.MulByDoubleWithMinimumIncrease(helpers.GetHelperDataOfType(HelperType.Damage).bonusMul);

        return Fever.isActive ? damage.MulOnAverage(Fever.DamageMul()) : damage;
    }

    /// <summary>Straight ahead when the target is gone, or so near that the muzzle has passed it.</summary>
    private Vector3 DirectionTo(Transform? target)
    {
        var ahead = PlayerController.instance.rotateTransform.Forward;
        var direction = target is null ? ahead : (target.Position - shootT.Position).Normalized();
        // A positive dot product means less than 90 degrees from straight ahead; at 90 or more the
        // shot goes ahead instead of sideways or back.
        return Vector3.Dot(direction, ahead) > 0 ? direction : ahead;
    }

    /// <summary>
    /// The cast drops the fraction: a spread of 1 gives 2.5 and so 2 hits, a spread of 2 gives 5,
    /// the same as without upgrades.
    /// </summary>
    private static int StaffHits() =>
        HeroStats.UsesUpgrades ? (int)(HeroStats.Upgrade(NewUpgradeEnum.Spread) * StaffHitsPerSpread) : UsualStaffHits;
}
