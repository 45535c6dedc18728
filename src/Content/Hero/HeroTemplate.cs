/*
 * Assembles the hero as one object tree: a root with the visible body, a chest, a collider child
 * and the components that move, arm, hurt and revive him, with many of their numbers taken from
 * the tuning table. Build runs its steps in a fixed order, because later ones use what earlier
 * ones added: the controller needs the colour controller from AddLooks and the radar from
 * AddShooter, and AddLife needs the controller's room checker and the area agent from AddCollider.
 * The steps add to the same root, so an instance is good for one Build.
 */
namespace Grimhold.Content;

/// <summary>The hero with all his parts, wired among themselves.</summary>
internal sealed class HeroTemplate(HeroTable tuning)
{
    /// <summary>
    /// Also the base for what hangs above him: the health bar is placed at 1.95 + 0.75 = 2.7, the
    /// taunt sign at 1.95 + 1.2 = 3.15.
    /// </summary>
    private const float Height = 1.95f;
    /// <summary>
    /// Shared by the capsule and the EnemyTarget, so that both reckon with the same width.
    /// </summary>
    internal const float Radius = 0.42f;

    /// <summary>
    /// One colour for the body's tint and the ring on the ground, so that both signs of slowness
    /// match.
    /// </summary>
    private static readonly Color SlowBlue = 0x5FC8FF;

    private readonly SceneObject _hero = SceneObject.Template("Player");
    private readonly SceneObject _body = Bodies.Hero();

    public SceneObject Build()
    {
        (_hero.Tag, _hero.Layer) = (Tags.Player, Layers.Player);
        _hero.Adopt(_body);
        _body.Add(new GroundDecal { Sprite = Marks.Ring, Size = new(1.45f), Color = Palette.Cream.Faded(0.85f) });
        var chest = _hero.AddChild("Chest", Vector3.Up);
        chest.Add(new IndicatorObstacle { Size = 1.4f });

        AddCollider();
        AddLooks();
        // The shooter is made first, as the argument, because the controller takes over its radar.
        // AddLooks must have run by now, or Require finds no colour controller.
        var controller = AddController(AddShooter(chest));
        AddLife(chest, controller.roomChecker);
        AddFever();

        var solid = Layers.Mask(Layers.Wall, Layers.Prop);
        _hero.Add(new PlayerSaveLoadPosition { obstaclesLayer = solid, saveInterval = 2 });
        _hero.Add(new PlayerFinishActions());
        _hero.Add(new FerryChecker());
        return _hero;
    }

    /// <summary>On a child of its own, so that listeners there do not receive the hero's other triggers.</summary>
    private void AddCollider()
    {
        var collider = _hero.AddChild("Collider");
        (collider.Tag, collider.Layer) = (Tags.Player, Layers.Player);
        // The centre lies at half the height, 0.975, so the capsule spans 0 to 1.95 and stands on
        // the hero's origin.
        collider.Add(new CapsuleCollider { Radius = Radius, Height = Height, Center = new(0, Height / 2, 0) });
        collider.Add(new ActionAreaAgent());
        collider.Add(new PlayerRoomSpawnChecker());
        collider.Add(new CustomLootCollectAgent { collectTRansform = collider.AddChild("Mid", Vector3.Up).Transform });
    }

    private void AddLooks()
    {
        var dust = _hero.AddEffect("Dust", Effects.Footsteps).Running();
        // Has to sit on the effect's own object, since it requires an Effect there when it wakes.
        dust.Object.Add(new RunningDust());
        Bodies.AddStrides(_body);

        _hero.Add(new PlayerBodyColorController
        {
            _playerRenderer = _body.Require<BodyRenderer>(),
            _colorTemplates =
            [
                new(DebuffColors.Burn, Color.Of(0xFF2A20, 0.7f)),
                new(DebuffColors.Slow, SlowBlue),
                new(DebuffColors.Frozen, 0xD8F4FF),
                new(DebuffColors.Taunted, Palette.Violet),
            ],
        });
        _hero.Add(new PlayerAnimsController
        {
            anims = _body.Require<Animator>(),
            gunAimingRig = Rig("gunAimingRig"),
            riffleHoldRig = Rig("riffleHoldRig"),
            riffleAimingRig = Rig("riffleAimingRig"),
            mgHoldRig = Rig("mgHoldRig"),
            mgeAimingRig = Rig("mgeAimingRig"),
            staffRig = Rig("staffRig"),
            staffAimingRig = Rig("staffAimingRig"),
            bazookaRig = Rig("bazookaRig"),
        });

        var marker = _hero.AddChild("Aim marker");
        var mark = marker.Add(new GroundDecal { Sprite = HeroMarks.Aim, Visible = false });
        marker.Add(new AimMarker { Mark = mark });

        // The exclamation mark only silences the compiler: a body without a child of that name, or
        // a child without a Rig, breaks the build of the hero here.
        Rig Rig(string name) => _body.FindChild(name)!.Require<Rig>();
    }

    /// <summary>
    /// Radar and camera impulse sit on the chest, one unit above the ground, not on the root. The
    /// radar's obstacles are walls alone, so props are not in its mask. Both taunt signs start
    /// switched off; the second is placed at height 0, at his feet.
    /// </summary>
    private PlayerShooter AddShooter(SceneObject chest) => _hero.Add(new PlayerShooter
    {
        aimingTime = tuning.aimingTime,
        aimDistance = tuning.aimDistance,
        changeAimDistanceFromCurrentTarget = tuning.changeAimDistanceFromCurrentTarget,
        distToChangedAimTarget = tuning.distToChangedAimTarget,
        handAimingTransform = _hero.AddChild("Aim", new Vector3(0, 1, 2)).Transform,
        handAimingSpeed = 4,
        playerEnemiesRadar = chest.Add(new DetectRadar
        {
            targetMask = Layers.Mask(Layers.Enemy, Layers.Turret),
            obstacleMask = Layers.Mask(Layers.Wall),
        }),
        _impulseSource = chest.Add(new CameraImpulse { Strength = 0.05f, Duration = 0.12f }),
        _playerTauntIndicator = AddSign("Taunted", Icons.Warning, Height + 1.2f),
        _targetTauntIndicator = AddSign("Taunter", Icons.Target, 0),
    });

    private PlayerController AddController(PlayerShooter shooter)
    {
        var slow = _hero.AddChild("Slowed", active: false);
        slow.Add(new GroundDecal { Sprite = Marks.Danger, Size = new(1.8f), Color = SlowBlue });

        // Only the body is handed over for turning. The signs, the aim point and the collider hang
        // on the root beside it, so they do not turn with the body.
        return _hero.Add(new PlayerController
        {
            walkSpeed = tuning.walkSpeed,
            walkStopSpeed = tuning.walkStopSpeed,
            rotSpeed = tuning.rotSpeed,
            aimingRotSpeed = tuning.aimingRotSpeed,
            slowEffectObject = slow,
            rotateTransform = _body.Transform,
            hand = _body.FindChild(Bodies.Hand)!,
            detectRadar = shooter.playerEnemiesRadar,
            roomChecker = _hero.Add(new RoomChecker()),
            ColorController = _hero.Require<PlayerBodyColorController>(),
            playerShooter = shooter,
            rBody = _hero.Add(new Body { IsMovedByHand = true }),
        });
    }

    /// <summary>Wires the hero's hits, death and respawn.</summary>
    private void AddLife(SceneObject chest, RoomChecker roomChecker)
    {
        // One point at the top of his head, which the target and the health both use as their
        // hitTransform.
        var overhead = _hero.AddChild("Overhead", new Vector3(0, Height, 0)).Transform;
        var target = _hero.Add(
            new EnemyTarget { isPlayer = true, myRadius = Radius, alwaysActive = true, hitTransform = overhead });

        _hero.Add(new ProtectiveShield());
        // The healing effect hangs on an object of its own, not below the hero as his other
        // effects do.
        var health = _hero.Add(new PlayerHealth
        {
            startHealth = tuning.startHealth,
            restoreHPDelay = tuning.restoreHPDelay,
            restoreHPSpeed = tuning.restoreHPSpeed,
            healthBar = _hero.AddHealthBar(Height + 0.75f, width: 1.4f, Palette.Green),
            hitTransform = overhead,
            hpVfx = SceneObject.Template("Effects").AddEffect("Heal", Effects.Heal).Running().Object,
        });

        var death = _hero.Add(new PlayerDeathController { roomChecker = roomChecker });
        var respawner = _hero.Add(new PlayerRespawner
        {
            respawnWaitTime = tuning.respawnWaitTime,
            transitionSpeed = 0.05f,
            transitionTimeRange = new(0.5f, 1.4f),
            respawnParticleSpawnTransform = chest.Transform,
            deathParticleSystem = _hero.AddEffect("Death", Effects.KillPop),
        });

        var shield = chest.AddEffect("Shield", Effects.Shield).Running().Object;
        shield.SetActive(false);
        _hero.Add(new PlayerReviveController
        {
            reviveShieldObj = shield,
            reviveShieldEffectTime = tuning.reviveShieldEffectTime,
        });

        // Damage enters at the target and goes on to the health, whose death events then drive the
        // rest below.
        target.onGetDamage.Wire(health, (h, damage) => h.OnGetHit(damage));
        // A dead hero stops being a target; the respawn wiring below turns this back on, so change
        // the two together.
        health.onDie.Wire(target, t => t.SetActiveTarget(false));
        // The agent is on the collider child, so AddCollider must have run before this search.
        health.onDie.Wire(_hero.FindBelow<ActionAreaAgent>()!, agent => agent.LeaveAll());
        health.onDie.Wire(death, d => d.OnDie());
        // These two deaths go to the respawner and play a sound. The three reactions to onDie
        // above are not wired to them.
        foreach (var missionDeath in new[] { health.onDieOnDM, health.onDieOnBossAttack })
        {
            missionDeath.Wire(respawner, r => r.Fall());
            missionDeath.Wire(respawner, _ => Sound.Play(SoundKeys.Death));
        }

        respawner.onRespawn.Wire(target, t => t.SetActiveTarget(true));
        // The same checker that the controller and the death controller hold, so switching it off
        // here holds for them too.
        respawner.onRespawn.Wire(roomChecker, checker => checker.SetActiveChecker(false));
    }

    /// <summary>
    /// The trail is created without emitting and lies 0.2 above the ground. The aura is passed as a
    /// list of one, so more effects can join it.
    /// </summary>
    private void AddFever() => _hero.Add(new PlayerFeverController
    {
        damageMul = tuning.feverDamageMul,
        shotSpeedMul = tuning.feverShotSpeedMul,
        speedMul = tuning.feverSpeedMul,
        percFromMob = tuning.feverPercFromMob,
        feverTime = tuning.feverTime,
        degreesePercPerSec = tuning.feverDrain,
        degreesePercPerSecAfterActive = tuning.feverDrainAfter,
        feverParticleSystems = [_hero.AddEffect("Fever", Effects.FeverAura)],
        walkTrail = _hero.AddChild("Trail", new Vector3(0, 0.2f, 0))
            .Add(new Trail { Seconds = 0.35f, Width = 0.7f, Color = Palette.Orange.Faded(0.7f), IsEmitting = false }),
    });

    /// <summary>
    /// Returns the object and not the billboard, because a sign is shown by switching its object
    /// on. The height counts from the hero's origin.
    /// </summary>
    private SceneObject AddSign(string name, Sprite icon, float height)
    {
        var sign = _hero.AddChild(name, new Vector3(0, height, 0), active: false);
        sign.Add(new Billboard { Sprite = icon, Size = new(0.7f), OnTop = true });
        return sign;
    }
}
