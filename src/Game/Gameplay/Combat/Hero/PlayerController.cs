namespace Grimhold.Gameplay;

/// <summary>
/// The hero: he runs where he is steered, and faces his target or, without one, his direction of travel.
/// </summary>
public sealed class PlayerController : SceneService<PlayerController>
{
    /// <summary>Running speed in metres a second.</summary>
    [Authored] public float walkSpeed;

    /// <summary>How fast he brakes when the input is released, in metres per second squared.</summary>
    [Authored] public float walkStopSpeed;

    /// <summary>The share of the remaining angle that he turns per second, without a target.</summary>
    [Authored] public float rotSpeed;

    /// <summary>The turn rate with a target.</summary>
    [Authored] public float aimingRotSpeed;

    /// <summary>Shown while he is slowed.</summary>
    [Authored] public SceneObject? slowEffectObject;

    /// <summary>The visible body, which is the only part that turns.</summary>
    [Authored] public Transform rotateTransform = null!;

    /// <summary>Follows his right hand: weapons are its children.</summary>
    [Authored] public SceneObject hand = null!;

    [Authored] public DetectRadar detectRadar = null!;
    [Authored] public RoomChecker roomChecker = null!;
    [Authored] public PlayerBodyColorController ColorController = null!;
    [Authored] public PlayerShooter playerShooter = null!;

    /// <summary>
    /// Exempt from physics until the world is built, so that he does not fall before there is a floor.
    /// </summary>
    [Authored] public Body rBody = null!;

    public bool isControllEnabled = true;

    /// <summary>His speed before the bonuses.</summary>
    public float wSpeed;

    private float _speedBuff;
    private float _baseSpeedDecrease;
    private float _currentSlowFactor;
    private bool _hasFloor;

    /// <summary>The joystick is held.</summary>
    public bool isInput { get; private set; }

    /// <summary>Joystick or keys drive him in this frame.</summary>
    public bool isWalking { get; private set; }

    /// <summary>The last steering direction, with a length of at most 1.</summary>
    public Vector3 walkDir { get; private set; }

    public float currMoveSpeed { get; private set; }

    public static float AdrenalineSpeedFactor =>
        PowerUpDrinksController.IsEnabled ? PowerUpDrinksStatsHandler.AdrenalineSpeedFactor : 1;

    public float SpeedFactor =>
        (1 - _currentSlowFactor) * AdrenalineSpeedFactor * (1 + _speedBuff) * (1 - _baseSpeedDecrease);

    public float WalkSpeed => walkSpeed * SpeedFactor;
    public float RotSpeed => rotSpeed * SpeedFactor;
    public float AimingRotSpeed => aimingRotSpeed * SpeedFactor;
    public float WalkStopSpeed => walkStopSpeed * SpeedFactor;

    public void Toggle(bool state)
    {
        if (!state) (currMoveSpeed, rBody.Velocity) = (0, Vector3.Zero);
        Enabled = state;
    }

    public void StartInput()
    {
        if (!isControllEnabled) return;

        isInput = true;
        VJHandler.instance?.Object.SetActive(true);
    }

    public void EndInput()
    {
        isInput = false;
        VJHandler.instance?.Object.SetActive(false);
    }

    public void SetActiveControll(bool state)
    {
        isControllEnabled = state;
        if (!state) EndInput();
    }

    /// <summary>
    /// Takes a share of his speed for so many seconds, unless he is dead. Slows add up, to a standstill at most.
    /// </summary>
    public async Task ApplySlowFactor(float slowFactor, float slowDuration)
    {
        if (PlayerHealth.instance.isDead) return;

        ChangeSlow(slowFactor);
        if (slowEffectObject is not null)
        {
            slowEffectObject.Restart();
            ColorController.Pulsate(BodyMasks.Feet, DebuffColors.Slow, 1, slowDuration);
        }

        await Wait.Seconds(slowDuration, LifeToken);
        ChangeSlow(-slowFactor);
        if (_currentSlowFactor < 0.01f) HideSlow();
    }

    protected override void OnEnabled() => GameEventController.instance.Register(GameEvent.PlayerDeath, OnPlayerDeath);

    protected override void OnDisabled() =>
        GameEventController.instance.Unregister(GameEvent.PlayerDeath, OnPlayerDeath);

    protected override void OnStarted() => GameEventController.instance.SendEvent(GameEvent.PlayerConnection, 1);

    protected override void OnLateUpdate()
    {
        if (!WorldsController.IsInitialized) return;
        if (!_hasFloor) (_hasFloor, rBody.IsMovedByHand) = (true, false);

        _baseSpeedDecrease = HeroStats.Run?.BaseSpeedDecreasePercentage ?? 0;
        _speedBuff = HeroStats.Perk(RogueliteBuffType.Speed) ?? 0;

        var steering = ReadSteering();
        UpdateRot(steering ?? Vector3.Zero);
        UpdateWalk(steering);
    }

    /// <summary>The best of his bonuses counts, and the upgrade on top of it.</summary>
    private static float SpeedBonus()
    {
        var (fever, helpers) = (PlayerFeverController.instance, HelpersController.instance);
        var bonus = MathF.Max(
            fever.isActive ? fever.GetSpeedMul() : 1,
            helpers.isSpeedActive ? helpers.GetHelperDataOfType(HelperType.Speed).bonusMul : 1);
        bonus = MathF.Max(bonus, ShopSkinsController.instance.speedSkinBonus.bonusMul);

        if (GearsManager.IsActivated)
            bonus = MathF.Max(bonus, GearsManager.Instance.GetStatImprovement(ShopBonusType.Speed));
        if (HeroStats.UsesUpgradesOrIsInBase)
            bonus *= (float)HeroStats.Upgrade(NewUpgradeEnum.Speed);

        return bonus < 0.001f ? 1 : bonus;
    }

    /// <summary>Up on the screen is away from the camera. Null while nobody steers.</summary>
    private Vector3? ReadSteering()
    {
        if (TrackCamera.isTracking) return null;

        var heading = Quaternion.Euler(0, Camera.Main?.Transform.Euler.Y ?? 0, 0);
        if (isInput) return heading.Rotate(VJHandler.instance.InputDistance);

        var keys = Input.Keys.Direction;
        if (keys == Vector2.Zero || !isControllEnabled || Input.IsBlocked || Time.IsPaused) return null;

        GameController.instance.StartGame();
        return heading.Rotate(new Vector3(keys.X, 0, keys.Y));
    }

    private void UpdateRot(Vector3 steering)
    {
        var isAiming = playerShooter.HasTarget;
        var way = (isAiming ? playerShooter.shootTarget!.Position - Transform.Position : steering).Flat().Normalized();
        if (way == Vector3.Zero) return;

        var share = Mathf.Clamp01((isAiming ? AimingRotSpeed : RotSpeed) * Time.Delta);
        rotateTransform.Rotation = Quaternion.Slerp(rotateTransform.Rotation, Quaternion.LookAlong(way), share);
    }

    private void UpdateWalk(Vector3? steering)
    {
        isWalking = steering is not null;
        walkDir = steering ?? walkDir;
        wSpeed = isWalking ? WalkSpeed : Mathf.MoveTowards(MathF.Min(wSpeed, WalkSpeed), 0, WalkStopSpeed * Time.Delta);
        currMoveSpeed = wSpeed * SpeedBonus();

        if (!rBody.IsMovedByHand) rBody.Velocity = walkDir * currMoveSpeed + Vector3.Up * rBody.Velocity.Y;
    }

    private void ChangeSlow(float change)
    {
        _currentSlowFactor = Mathf.Clamp01(_currentSlowFactor + change);
        PlayerAnimsController.instance?.anims.Speed = 1 - _currentSlowFactor;
    }

    private void OnPlayerDeath(GameEvent gameEvent, float val) => HideSlow();

    private void HideSlow()
    {
        if (slowEffectObject is null) return;

        slowEffectObject.SetActive(false);
        ColorController.StopPulsating();
    }
}
