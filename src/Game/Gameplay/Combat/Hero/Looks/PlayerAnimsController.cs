/*
 * Blends the hero's running and his weapon poses in one animator. OnLateUpdate eases his speed and
 * his direction relative to his body into the walk values. SetAimingTime, driven from outside,
 * weighs the arm layers and rigs; it advances by one frame's time per call, so it expects one call
 * a frame. PlayShot starts a clip on one of those layers, where it shows only as far as
 * SetAimingTime has given that layer weight. Both go through GripOf, which ties a weapon's shot to
 * its pose.
 */
namespace Grimhold.Gameplay;

/// <summary>Animates the hero's legs by his running direction, and his arms by the weapon that he holds.</summary>
[HookOrder(1)]
public sealed class PlayerAnimsController : SceneService<PlayerAnimsController>
{
    private const float ShotFade = 0.05f;
    private const float StaffHoldSeconds = 0.25f;

    [Authored] public Animator anims = null!;
    [Authored] public Rig gunAimingRig = null!;
    [Authored] public Rig riffleHoldRig = null!;
    [Authored] public Rig riffleAimingRig = null!;
    [Authored] public Rig mgHoldRig = null!;
    [Authored] public Rig mgeAimingRig = null!;
    [Authored] public Rig staffRig = null!;
    [Authored] public Rig staffAimingRig = null!;
    [Authored] public Rig bazookaRig = null!;

    private float wTime;
    private Vector2 walkDir;
    /// <summary>
    /// Seconds for which the staff's casting pose still holds after the target is lost.
    /// </summary>
    private float shotReleaseDelay;

    /// <summary>
    /// These are the animator's layer indices, counted up from 1, so inserting or moving an entry
    /// shifts the layer of all that follow.
    /// </summary>
    private enum Layer
    {
        RifleHold = 1,
        RifleAim,
        Gun,
        RifleShot,
        HeavyHold,
        HeavyAim,
        HeavyShot,
        Staff,
    }

    private enum Grip
    {
        None,
        Gun,
        Rifle,
        Bazooka,
        Heavy,
        Staff,
    }

    public void PlayGunShoot() => CrossFadeAnim("Gun Shoot", ShotFade, (int)Layer.Gun);

    public void PlayRiffleShoot() => CrossFadeAnim("Firing_Riffle", ShotFade, (int)Layer.RifleShot);

    public void PlayMGShoot() => CrossFadeAnim("MG_Shoot", ShotFade, (int)Layer.HeavyShot);

    public void PlayStaffShoot() => CrossFadeAnim("Staff_Shot", ShotFade, (int)Layer.Staff);

    public void PlayBazookaShoot() => CrossFadeAnim("Firing_Bazooka", ShotFade, (int)Layer.RifleShot);

    public void CrossFadeAnim(string name, float transitionDuration, int layer) =>
        anims.Play(name, layer, transitionDuration);

    public void SetWalkIdleTime(float time) => anims.Set("WalkTime", time);

    public void Set2DWalkRun()
    {
        anims.Set("SideDir", walkDir.X);
        anims.Set("ForwardDir", walkDir.Y);
    }

    public void PlayShot(WeaponType weapon)
    {
        switch (GripOf(weapon))
        {
            case Grip.Gun: PlayGunShoot(); break;
            // The snowball shooter is held like a rifle but fails this guard, so it falls to the
            // default and plays the bazooka clip, on the same layer.
            case Grip.Rifle when weapon != WeaponType.Snowball_Shooter: PlayRiffleShoot(); break;
            case Grip.Heavy: PlayMGShoot(); break;
            case Grip.Staff: PlayStaffShoot(); break;
            default: PlayBazookaShoot(); break;
        }
    }

    /// <summary>The poses of the weapon in his hands follow the aim, and all others fade away.</summary>
    /// <param name="time">How far the weapon is raised, from 0 to 1.</param>
    public void SetAimingTime(float time)
    {
        var hasTarget = PlayerShooter.instance.HasTarget;
        // Used as a rate, in weight per second: with 5 and a frame of 0.02 s a weight moves by
        // 0.1, so a full fade takes ten frames.
        var step = PlayerShooter.instance.aimingTime * Time.Delta;
        // Refilled while there is a target, then runs down to 0, so a brief gap between two
        // targets does not drop the cast.
        shotReleaseDelay = MathF.Max((hasTarget ? StaffHoldSeconds : shotReleaseDelay) - Time.Delta, 0);

        var grip = GripOf(WeaponsController.instance.currWeaponType);
        var isLong = grip is Grip.Rifle or Grip.Bazooka;
        var isCasting = grip == Grip.Staff && (hasTarget || shotReleaseDelay > 0);

        AimLayer(Layer.Gun, grip == Grip.Gun);
        gunAimingRig.Weight = Aimed(gunAimingRig.Weight, grip == Grip.Gun);

        // A bazooka borrows the rifle's layers and aiming rig; only the holding rigs differ.
        HoldLayer(Layer.RifleHold, isLong);
        AimLayer(Layer.RifleAim, isLong);
        AimLayer(Layer.RifleShot, isLong);
        riffleHoldRig.Weight = Held(riffleHoldRig.Weight, grip == Grip.Rifle);
        riffleAimingRig.Weight = Aimed(riffleAimingRig.Weight, isLong);
        bazookaRig.Weight = Held(bazookaRig.Weight, grip == Grip.Bazooka);

        HoldLayer(Layer.HeavyHold, grip == Grip.Heavy);
        AimLayer(Layer.HeavyAim, grip == Grip.Heavy);
        AimLayer(Layer.HeavyShot, grip == Grip.Heavy);
        mgHoldRig.Weight = Held(mgHoldRig.Weight, grip == Grip.Heavy);
        mgeAimingRig.Weight = Aimed(mgeAimingRig.Weight, grip == Grip.Heavy);

        HoldLayer(Layer.Staff, isCasting);
        staffRig.Weight = Held(staffRig.Weight, grip == Grip.Staff && !hasTarget);
        // Lowers at half the speed at which it rises.
        staffAimingRig.Weight =
            Mathf.MoveTowards(staffAimingRig.Weight, isCasting ? 1 : 0, isCasting ? step : step / 2);

        float Held(float weight, bool applies) => Mathf.MoveTowards(weight, applies ? 1 : 0, step);
        // The weapon in hand takes the aim at once, without easing; the others fade from where
        // they are.
        float Aimed(float weight, bool applies) => applies ? time : Held(weight, false);
        // Layer weights are read back from the animator, which is the only place that keeps them
        // between frames.
        void HoldLayer(Layer layer, bool applies) => anims.SetWeight((int)layer, Held(WeightOf(layer), applies));
        void AimLayer(Layer layer, bool applies) => anims.SetWeight((int)layer, Aimed(WeightOf(layer), applies));
    }

    protected override void OnLateUpdate()
    {
        var hero = PlayerController.instance;
        var (speed, body) = (hero.rBody.Velocity.Length(), hero.rotateTransform);
        // Turns the walking direction into the body's own axes: facing north and running east at
        // full length gives (1, 0), a pure sidestep.
        var way = hero.isWalking
            ? new Vector2(Vector3.Dot(hero.walkDir, body.Right), Vector3.Dot(hero.walkDir, body.Forward))
            : Vector2.Zero;
        // Without walking, what speed remains counts as a share of the walking speed, and a
        // walking speed of 0 gives 0 instead of a division by zero.
        var pace = hero.isWalking ? 2 * speed : hero.WalkSpeed > 0 ? speed / hero.WalkSpeed : 0;

        wTime = Mathf.Lerp(wTime, pace, 10 * Time.Delta);
        // Capped at 1 so that a long frame lands on the new direction: at 0.1 s the factor would
        // be 1.5.
        walkDir = Vector2.Lerp(walkDir, way, Mathf.Clamp01((hero.isWalking ? 15 : 10) * Time.Delta));

        SetWalkIdleTime(wTime);
        Set2DWalkRun();
    }

    /// <summary>
    /// A weapon missing here gets no grip: all arm weights fade out, and its shot plays the bazooka
    /// clip on a fading layer.
    /// </summary>
    private static Grip GripOf(WeaponType weapon) => weapon switch
    {
        WeaponType.Gun or WeaponType.Gun_Gold or WeaponType.MicroSMG or WeaponType.MicroSMG_Gold
            or WeaponType.Crossbow or WeaponType.Crossbow_Gold => Grip.Gun,
        WeaponType.ARiffle or WeaponType.ARiffle_Gold or WeaponType.Shotgun or WeaponType.Shotgun_Gold
            or WeaponType.Laser or WeaponType.Laser_Gold
            or WeaponType.Snowball_Shooter or WeaponType.Bunny_Shooter or WeaponType.Super_Soaker => Grip.Rifle,
        WeaponType.Bazooka or WeaponType.Bazooka_Gold or WeaponType.CommandoBazooka => Grip.Bazooka,
        WeaponType.Minigun or WeaponType.Minigun_Gold
            or WeaponType.Flamethrower or WeaponType.Flamethrower_Gold => Grip.Heavy,
        WeaponType.Staff or WeaponType.Staff_Gold or WeaponType.Sword => Grip.Staff,
        _ => Grip.None,
    };

    private float WeightOf(Layer layer) => anims.WeightOf((int)layer);
}
