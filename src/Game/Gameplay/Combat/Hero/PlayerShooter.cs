namespace Grimhold.Gameplay;

/// <summary>The hero fires by himself: he aims at the chosen target and shoots as fast as his weapon can.</summary>
public sealed partial class PlayerShooter : SceneService<PlayerShooter>
{
    private const float AimedWithinDegrees = 35;
    private const float HandFollowsWithinDegrees = 25;
    private const float HelperCadence = 1.5f;

    /// <summary>The speed of raising the weapon: 1 takes one second.</summary>
    [Authored] public float aimingTime;

    [Authored] public DetectRadar playerEnemiesRadar = null!;

    /// <summary>How far he sees where no upgrades count, in metres.</summary>
    [Authored] public float aimDistance;

    /// <summary>The point at which he aims. It follows the target's height with some lag.</summary>
    [Authored] public Transform handAimingTransform = null!;

    /// <summary>How fast that point rises and sinks, in metres a second.</summary>
    [Authored] public float handAimingSpeed;

    /// <summary>Shakes the camera at each shot while the fire drink is active.</summary>
    [Authored] internal CameraImpulse? _impulseSource;

    private PlayerAnimsController playerAnimsController = null!;
    private PlayerBodyColorController playerColorsController = null!;
    private bool wasShootingLastFrame;
    private float shootD;

    /// <summary>His body faces the target well enough to shoot.</summary>
    public bool isAimed { get; private set; }

    /// <summary>How far the weapon is raised, from 0 to 1.</summary>
    public float aimingT { get; private set; }

    private static float? FeverCadence =>
        PlayerFeverController.instance is { isActive: true } fever ? fever.GetShotSpeedMul() : null;

    public void UpdateRadius() => playerEnemiesRadar.viewRadius =
        HeroStats.UsesUpgrades ? (float)HeroStats.Upgrade(NewUpgradeEnum.Radius) : aimDistance;

    protected override void OnWake()
    {
        base.OnWake();
        playerAnimsController = Require<PlayerAnimsController>();
        playerColorsController = Require<PlayerBodyColorController>();
        NewUpgradeController.OnUpgradeChanged += OnUpgradeChanged;
    }

    protected override void OnStarted() => UpdateRadius();

    protected override void OnUpdate()
    {
        if (!WorldsController.IsInitialized) return;

        var isDead = PlayerHealth.instance.isDead;
        var hadTarget = hasTarget && !isDead;
        if (isDead) LetGoOfTarget();
        else if (!IsPlayerTaunted()) UpdateTarget();

        UpdateAiming();
        playerAnimsController.SetAimingTime(aimingT);
        UpdateShoot();

        var weapons = WeaponsController.instance;
        if (wasShootingLastFrame && !hasTarget && weapons.currWeaponType == WeaponType.Super_Soaker)
            weapons.currentWeapon?.StopShootingEffects();
        wasShootingLastFrame = hadTarget;
    }

    protected override void OnGone()
    {
        NewUpgradeController.OnUpgradeChanged -= OnUpgradeChanged;
        base.OnGone();
    }

    private void OnUpgradeChanged(NewUpgradeEnum upgrade)
    {
        if (upgrade == NewUpgradeEnum.Radius) UpdateRadius();
    }

    private void UpdateAiming()
    {
        if (!HasTarget)
        {
            aimingT = Mathf.MoveTowards(aimingT, 0, aimingTime * Time.Delta);
            isAimed = false;
            return;
        }

        aimingT = Mathf.MoveTowards(aimingT, 1, aimingTime * Time.Delta * (FeverCadence ?? 1));

        // Measured along the floor: seen from his feet, an enemy at arm's length stands too steeply above him.
        var target = shootTarget!.Position;
        var angle = PlayerController.instance.rotateTransform.Forward.AngleTo((target - Transform.Position).Flat());
        if (angle < HandFollowsWithinDegrees)
        {
            var height = Mathf.MoveTowards(handAimingTransform.Position.Y, target.Y, handAimingSpeed * Time.Delta);
            handAimingTransform.Position = target with { Y = height };
        }

        isAimed = angle <= AimedWithinDegrees;
    }

    private void UpdateShoot()
    {
        var passed = (FeverCadence ?? (HelpersController.instance.isSpeedActive ? HelperCadence : 1)) * Time.Delta;
        shootD += passed;
        if (!isAimed || aimingT < 1 || WeaponsController.instance.currentWeapon is not { } weapon) return;

        var overdue = shootD - weapon.weaponLevelData.GetShootDelay();
        if (Time.Delta == 0 || overdue < 0) return;

        // The rest of the frame counts for the next shot, or many a bonus would make a fast weapon no faster.
        shootD = MathF.Min(overdue, passed);
        playerAnimsController.PlayShot(WeaponsController.instance.currWeaponType);
        weapon.Shoot(enemyHitable!);
        if (PowerUpDrinksVisualHandler.IsFireDrinkActive) _impulseSource?.Generate();
    }
}
