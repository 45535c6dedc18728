/*
 * Puts together the scene object of a turret: the intact body with its turning head, a hidden
 * wreck, a hull that takes hits, health, and one of three kinds of weapon. Build creates the
 * shared parts first and then branches on the row's weapon. The parts talk through events: a hit
 * lowers the health, and its end kills the turret and sets off the bang. The root is a field that
 * Build fills, so a template is good for one call of Build.
 */
namespace Grimhold.Content;

/// <summary>Builds a hostile turret from its row. At rest it looks at the viewer.</summary>
public sealed class TurretTemplate(TurretRow row, string key)
{
    /// <summary>Metres of floor that it covers around its middle.</summary>
    public const float Radius = 0.7f;

    private const float Height = 1.8f;
    private const float LightningWarning = 0.6f;
    private const float LightningRadius = 1.2f;

    /// <summary>
    /// A shot slides the model back by 0.22 and home again, then returns to Rest. "Model" must
    /// match the name of the child that Build puts under the head, where the Animator sits.
    /// </summary>
    private static readonly StateMachine Recoil = new StateMachine()
        .Parameter("AttackSpeed")
        .State("Rest")
        .State(
            "TurretShot",
            new TransformClip(0.22f).Move("Model", (0, Vector3.Zero), (0.15f, new(0, 0, -0.22f)), (1, Vector3.Zero)),
            then: "Rest");

    private readonly SceneObject _root = SceneObject.Template("Turret");

    public SceneObject Build()
    {
        (_root.Tag, _root.Layer) = (Tags.Turret, Layers.Turret);
        var intact = _root.Place(Models.Create("Intact", TurretMeshes.Foot, shade: 1), Vector3.Zero);
        var head = intact.Place(SceneObject.Template("Head"), Vector3.Up * TurretMeshes.HeadHeight, yaw: 180);
        // The mesh is a child of the head, so the recoil can move it while TurretRotator turns the
        // head itself.
        var model = head.AddModel("Model", TurretMeshes.HeadOf(row.Weapon));
        var hull = AddHull();

        _root.Add(Settings());
        var turret = _root.Add(new Turret
        {
            key = key,
            colliderTransform = hull.Transform,
            lootDropTransform = hull.Transform,
            turretCollider = hull,
            turretHealthyObj = intact,
            turretDeathObj = AddWreck(),
        });
        _root.Add(new TurretRaging());
        _root.Add(new TurretRotator { rotSpeed = row.TurnSpeed, rotateTransform = head.Transform });
        // The watcher sits on the intact body and not on the range it switches, so hiding the
        // range does not stop the check that shows it again.
        intact.Add(new SeenFromItsRoom { Shown = intact.AddChild("Range").Add(new TurretRangeIndicator()).Object });
        // Must come before the weapon, because AddLightning requires the Health that is added
        // here.
        AddLife(turret, hull, model.Require<Renderer>());

        // Gun and Flame share the last branch. They differ in their head and in the bullet type
        // chosen in Settings.
        if (row.Weapon == TurretWeapon.Laser) AddLaser(head);
        else if (row.Weapon == TurretWeapon.Lightning) AddLightning(head);
        else AddGun(head);
        return _root;
    }

    /// <summary>
    /// 0.95 lies near the front end of the heads that use it: the barrels and the laser's ball
    /// reach 0.97, the flame nozzle about 0.92.
    /// </summary>
    private static Transform AddMuzzle(SceneObject head) => head.AddChild("Muzzle", Vector3.Forward * 0.95f).Transform;

    /// <summary>
    /// Carries the row over into the settings component. The lightning's tip stands on the axis
    /// around which the head turns, so its heading does not move the point of the shot; it gets a
    /// hit angle of 180 instead of 25.
    /// </summary>
    private TurretSettings Settings() => new()
    {
        rageRadius = row.Range,
        hitAngle = row.Weapon == TurretWeapon.Lightning ? 180 : 25,
        attackSpeed = row.Interval,
        clipSize = row.Clip,
        reloadTime = row.Reload,
        bulletType = row.Weapon == TurretWeapon.Flame ? BulletType.Turret_Bullet_Flame_1 : BulletType.Turret_Bullet_1,
        damageValue = row.Damage,
        healthAmount = row.Health,
        dropLootDatas = EnemyTemplate.DropRows(row.Drops),
    };

    private SceneObject AddHull()
    {
        // Half the height, 0.9, puts the middle of the capsule where it spans the floor to 1.8.
        // Its radius of 0.6 stays 0.1 inside the footprint.
        var hull = _root.AddChild("Hull", Vector3.Up * Height / 2);
        (hull.Tag, hull.Layer) = (Tags.Turret, Layers.Turret);
        hull.Add(new CapsuleCollider { Radius = Radius - 0.1f, Height = Height });
        hull.Add(new NavObstacle { Shape = ObstacleShape.Capsule, Radius = Radius - 0.1f });
        return hull;
    }

    /// <summary>
    /// The wreck hangs on the root beside the intact body, so either can be shown without the
    /// other. It starts hidden.
    /// </summary>
    private SceneObject AddWreck()
    {
        var wreck = _root.AddModel("Wreck", TurretMeshes.Wreck);
        wreck.AddEffect("Smoke", Effects.Smoulder).Running();
        wreck.SetActive(false);
        return wreck;
    }

    /// <summary>
    /// Wires the way from hit to death: the hitable passes the damage to Health and makes the head
    /// flash, and onDie then reaches both the turret and the looks.
    /// </summary>
    private void AddLife(Turret turret, SceneObject hull, Renderer head)
    {
        var hitable = _root.Add(new EnemyHitable { hitTransform = hull.Transform });
        var health = _root.Add(new Health { healthBar = _root.AddHealthBar(Height + 0.6f, width: 1.3f) });
        var looks = _root.Add(new TurretLooks { Head = head });
        hitable.onGetHitOstrelEvent.Wire(health, (h, damage) => h.OnGetDamage(damage));
        hitable.onGetHit.Wire(looks, l => l.ShowHit());
        health.onDie.Wire(turret, t => t.OnKill());
        health.onDie.Wire(looks, _ => TurretLooks.ShowDeath());
    }

    private void AddGun(SceneObject head)
    {
        var gun = _root.Add(new TurretShooter { shootTransform = AddMuzzle(head) });
        head.Add(new Animator { Machine = Recoil });
        gun.onShoot.Wire(_root.Add(new TurretAnims()), anims => anims.OnBeginAtack());
        gun.onShoot.Wire(
            gun, g => SharedEffects.Play(EffectKeys.MuzzleFlash, g.shootTransform.Position, g.shootTransform.Forward));
    }

    private void AddLaser(SceneObject head)
    {
        // The beam starts inactive and its sound with it. RepeatedSound resets its timer when
        // enabled, so it sounds at once whenever the beam appears, then every 0.3 seconds.
        var beam = _root.AddChild("Beam", active: false);
        beam.Add(new RepeatedSound { Key = SoundKeys.TurretBeam, Seconds = 0.3f });
        var laser = beam.Add(new TurretLaser
        {
            Laser = beam.AddModel("Ray", TurretMeshes.Beam).Transform,
            HitEffect = beam.AddEffect("Scorch", Effects.Scorch).Object,
        });
        _root.Add(new TurrenLaserShooter { shootTransform = AddMuzzle(head), turretLaser = laser });
    }

    private void AddLightning(SceneObject head)
    {
        // 0.75 is also the height of the ball on the coil's mesh, so move both together.
        var tip = head.AddChild("Tip", Vector3.Up * 0.75f);
        tip.AddEffect("Crackle", Effects.Crackle).Running();
        var lightning = tip.Add(new TurretLightningHandler
        {
            _damage = new(row.Damage),
            _hitDelay = LightningWarning,
            _hitRadius = LightningRadius,
            _slowDuration = 1.2f,
            _lineRenderer = _root.AddModel("Bolt", TurretMeshes.Bolt).Require<Renderer>(),
            _contactVfx = _root.AddEffect("Strike", Effects.Zap),
            _muzzleVfx = tip.AddEffect("Discharge", Effects.Zap),
        });
        // This shooter throws no bullets; its shot makes the handler zap the target.
        _root.Add(new TurretShooter { shootTransform = tip.Transform, throwsBullets = false })
            .onShoot.Wire(lightning, l => l.ZapTarget());
        // The mark gets the same radius and time as the strike, so what the hero sees matches what
        // hits.
        var warning = _root.AddWarning(LightningRadius, LightningWarning);
        lightning.onAim.Wire(warning, (mark, place) => mark.ShowAt(place));
        // The mark belongs to the root and not to the intact body, so it has to be hidden
        // separately when the turret dies.
        _root.Require<Health>().onDie.Wire(warning, mark => mark.Hide());
        lightning.onStrike.Wire(lightning, _ => Sound.Play(SoundKeys.Zap));
    }
}
