namespace Grimhold.Content;

/// <summary>Builds the template of an enemy from its description, with all the wiring between its parts.</summary>
public static class EnemyTemplate
{
    /// <summary>The share of the clip "Attack" at which the blow falls.</summary>
    private const float BlowShare = 0.45f;

    /// <summary>Metres by which a blow reaches further than the place from which it was begun.</summary>
    private const float Lunge = 0.7f;

    /// <summary>More of one loot than this comes in bigger pieces.</summary>
    private const int MostPieces = 2;

    private const int MostPiecesOfBoss = 12;

    /// <summary>Bullets fly level, so even the flattest enemy stands this tall for them, in metres.</summary>
    private const float LeastHeight = 1.6f;

    /// <summary>Metres above which a level shot would pass over the hero.</summary>
    private const float HighestShot = 1.3f;

    private static readonly Material Plain = new();
    private static readonly Material Dead = new() { Tint = 0x9A94B0 };

    public static SceneObject Build(EnemyRow kind)
    {
        var root = Bodies.Enemy(kind.Body, kind.Outfit);
        if (kind.OwnOutfit is { } outfit) root.Require<BodyRenderer>().Outfit = outfit;
        (root.Name, root.Tag, root.Layer) = (kind.Type.ToString(), Tags.Enemy, Layers.Enemy);
        root.Transform.LocalScale = new Vector3(kind.Size);
        var chestHeight = Math.Clamp(Bodies.HeightOf(kind.Body) * kind.Size * 0.6f, 0.6f, HighestShot);
        var chest = root.AddChild("Chest", Vector3.Up * chestHeight / kind.Size).Transform;
        var hull = AddHull(root, kind);

        Bodies.AddStrides(root, kind.Body);
        root.Get<Strides>()?.LegLength *= kind.Size;
        root.Add(new NavAgent { StoppingDistance = 0.6f });
        var enemie = root.Add(new Enemie { enemieData = DataOf(kind), colliderTransform = hull.Transform });
        var anims = root.Add(new EnemieAnims { useCustomAttackAnims = kind.HasOwnAttacks || kind.Bullet is not null });
        var hitable = root.Add(new EnemyHitable { hitTime = kind.Flinch, hitTransform = chest });
        var health = AddHealth(root, kind);
        var spawn = root.Add(new EnemySpawn());
        root.Add(new EnemyLayer { layeredObjects = [hull] });
        root.Add(new EnemyVisual());
        root.Add(new EnemyLootDroper { lootDropTransform = chest });
        root.Add(new EnemieRaging());
        root.Add(new EnemieWalking { IsGuard = kind.IsBoss });
        root.Add(new FerryChecker { checkerType = FerryChecker.CheckerType.Enemy });
        root.Add(new EnemieTargetFollower { freezeRotationOnAttack = kind.HasOwnAttacks });
        root.Add(new EnemieAttack { isRanged = kind.Bullet is not null, Enabled = !kind.HasOwnAttacks });
        var looks = root.Add(new EnemyLooks
        {
            Body = root.Require<BodyRenderer>(),
            Chest = chest,
            WindUp = kind.HasOwnAttacks ? 0 : kind.WindUp,
            Bulk = Bodies.RadiusOf(kind.Body) * kind.Size / 0.4f,
        });

        hitable.onGetHitOstrelEvent.Wire(health, (h, damage) => h.OnGetDamage(damage));
        health.onDie.Wire(root.Add(new HealthDropper()), d => d.OnTargetHealthDepleted());
        health.onDie.Wire(enemie, e => e.OnDie());
        enemie.onDie.Wire(spawn, s => s.AddToRespawn());
        hitable.onGetHit.Wire(looks, l => l.ShowHit());
        enemie.onBeginAtack.Wire(looks, l => l.ShowWindUp());
        enemie.onStartGetHit.Wire(looks, l => l.EndWindUp());
        enemie.onDie.Wire(looks, l => l.ShowDeath());

        if (kind.Bullet is { } bullet) AddGun(root, bullet, anims, looks);
        if (kind.Taunt > 0) AddTaunt(hitable, hull, kind);
        if (kind.Attacks.Length > 0) BossTemplate.AddAttacks(root, kind.Attacks);
        var armed = new ArmedEnemy(root, kind);
        foreach (var modifier in kind.Modifiers) modifier.Equip(armed);
        if (kind.Unit is { } unit) BaseUnits.Enlist(root, kind, unit);
        if (kind.Type == EnemieType.BossAttack_FlyingBox) FlyingBoxes.Equip(root);
        return root;
    }

    /// <summary>The drop table that leaves just these amounts, each in a handful of equal pieces.</summary>
    /// <param name="isRespawned">An odd amount need only be right on average.</param>
    public static DropLootData[] DropRows(
        Dictionary<LootType, int> drops, int mostPieces = MostPieces, bool isRespawned = false) =>
        [.. drops.Select(drop => RowOf(drop.Key, drop.Value, mostPieces, isRespawned))];

    private static EnemieData DataOf(EnemyRow kind)
    {
        var data = new EnemieData
        {
            enemieType = kind.Type,
            isBoss = kind.IsBoss,
            useBossPrestigeHealth = kind.IsBoss,
            isRanged = kind.Bullet is not null,
            health = new(kind.Health),
            damage = new(kind.Damage),
            bulletDamage = new(kind.Damage),
            walkSpeed = MathF.Min(1.1f, kind.Speed / 2),
            followSpeed = kind.Speed,
            rageRadius = kind.Sight,
            hitStartRadius = kind.Reach,
            hitRadius = kind.Reach + Lunge,
            agentRadius = Bodies.RadiusOf(kind.Body) * kind.Size,
            dropLootDatas = kind.IsBoss
                ? DropRows(kind.Drops, MostPiecesOfBoss)
                : DropRows(kind.Drops, isRespawned: true),
        };

        // A shooter aims for as long as it pauses, so its rest goes into the length of the attack.
        if (data.isRanged)
            (data.attackDelay, data.attackTime) = (kind.WindUp, MathF.Max(kind.Rest, kind.WindUp + 0.1f));
        else
            (data.attackDelay, data.attackSpeed, data.doDamageTime) = (kind.Rest, BlowShare / kind.WindUp, BlowShare);

        if (kind.IsBoss) (data.rageRadius, data.relaxRadius, data.relaxDistance, data.rotSpeed) = (20, 22, 26, 240);
        return data;
    }

    /// <summary>One row for each loot, since each row brings the whole experience of a kill.</summary>
    private static DropLootData RowOf(LootType loot, int amount, int mostPieces, bool isRespawned)
    {
        var pieces = Math.Min(amount, mostPieces);
        while (!isRespawned && amount % pieces > 0) pieces--;

        return new()
        {
            lootType = loot,
            dropChance = 100,
            dropCountRange = new(pieces, pieces),
            amountRange = new(amount / pieces, (amount + pieces - 1) / pieces),
            saveDroped = Assets.Get<LootTable>().questLoot.Contains(loot),
        };
    }

    private static SceneObject AddHull(SceneObject root, EnemyRow kind)
    {
        var height = MathF.Max(Bodies.HeightOf(kind.Body), LeastHeight);
        var hull = root.AddChild("Hull", Vector3.Up * LeastHeight / 2);
        (hull.Tag, hull.Layer) = (Tags.Enemy, Layers.Enemy);
        hull.Add(new CapsuleCollider
        {
            Radius = Bodies.RadiusOf(kind.Body) + 0.1f,
            Height = height,
            Center = Vector3.Up * (height - LeastHeight) / 2,
        });
        return hull;
    }

    private static Health AddHealth(SceneObject root, EnemyRow kind)
    {
        var body = root.Require<BodyRenderer>();
        var width = Math.Clamp(Bodies.RadiusOf(kind.Body) * 2.2f, 0.7f, 1.5f);
        var bar = root.AddHealthBar(Bodies.HeightOf(kind.Body) + 0.3f, width);

        // A boss's health is shown across the top of the screen instead.
        foreach (var layer in bar.FindAllBelow<Renderer>(includeInactive: true)) layer.Visible = !kind.IsBoss;
        return root.Add(new Health { healthBar = bar, renderer = body, normalMaterial = Plain, deadMaterial = Dead });
    }

    /// <summary>The ring that shows its reach hangs on the hull, which is hidden at its death.</summary>
    private static void AddTaunt(EnemyHitable hitable, SceneObject hull, EnemyRow kind)
    {
        (hitable.tauntPriority, hitable.tauntRadius) = (PlayerShooter.BindingTaunt, kind.Taunt);
        hitable.tauntColor = Palette.Violet.Faded(0.5f);
        hull.AddChild("Taunt", -hull.Transform.LocalPosition).Add(new TurretRangeIndicator
        {
            _readData = false,
            _radius = kind.Taunt / kind.Size,
            _color = hitable.tauntColor,
        });
    }

    private static void AddGun(SceneObject root, BulletType bullet, EnemieAnims anims, EnemyLooks looks)
    {
        var muzzle = root.FindChild(Bodies.Muzzle)!.Transform;
        if (muzzle.Position.Y > LeastHeight) muzzle.Position = muzzle.Position with { Y = HighestShot };
        var gun = root.Add(new EnemieShooter { bulletType = bullet, bulletSpawnTransforms = [muzzle] });
        looks.Muzzle = muzzle;
        gun.onShoot.Wire(anims, a => a.DoCustomAttackAnim("Shoot", time: 0.03f, speed: 1.5f));
        gun.onShoot.Wire(looks, l => l.ShowShot());
    }
}
