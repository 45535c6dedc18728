namespace Grimhold.Content;

/// <summary>
/// The defence units. Their numbers come from the base's tables when a raid begins; those here hold only for a unit
/// that the defender's data does not list.
/// </summary>
public static class BaseUnits
{
    /// <summary>From the middle of a unit's first tile to the middle of a unit that covers two by two.</summary>
    internal static readonly Vector3 Square = new(LayoutTemplate.Step / 2, 0, LayoutTemplate.Step / 2);

    /// <summary>In the order of the grid's menu.</summary>
    public static BaseUnit[] All =>
    [
        WallUnits.Barricade(BaseDefence.StarterUnit),
        WallUnits.StoneWall("StoneWall"),
        Turret("GunTurret", new() { Weapon = TurretWeapon.Gun, Range = 7, Interval = 0.25f, Clip = 4, Reload = 2 }),
        Turret("FlameTurret", new() { Weapon = TurretWeapon.Flame, Range = 5, Interval = 0.1f, Clip = 14, Reload = 2 }),
        Turret("TeslaTurret", new() { Weapon = TurretWeapon.Lightning, Range = 7, Interval = 1.8f }),
        TrapUnits.Spikes("SpikeTrap"),
        TrapUnits.Mine("Landmine"),
        TrapUnits.Goo("GooTrap"),
        Spawner("WalkerSpawner", EnemieType.Enemy_Base_WalkerBasic, Palette.Green),
        Spawner("GunnerSpawner", EnemieType.Enemy_Base_GunnerPistol, Palette.Sky),
        Spawner("WhirlSpawner", EnemieType.Enemy_Base_BossWhirlwind, Palette.Violet),
        Spawner("BruteSpawner", EnemieType.Enemy_Base_BossTank, Palette.Gold),
    ];

    /// <summary>Gives a defender creature's template the appliers that suit its way of attacking.</summary>
    internal static void Enlist(SceneObject creature, EnemyRow kind, string unitId)
    {
        creature.Add(new GeneralUpgradePropertiesApplier { _targetId = unitId });
        creature.Add(new UnitHealthApplier());
        creature.Add<SceneComponent>(kind switch
        {
            { Blast: not null } => new AreaOfEffectDamageApplier(),
            { Whirlwind: not null } => new WhirlwindDamageApplier(),
            { Bullet: not null } => new EnemieBulletDamageApplier(),
            _ => new EnemieDamageApplier(),
        });
    }

    /// <summary>Keeps a part's meshes out of the unit's footprint.</summary>
    internal static SceneObject Overhanging(this SceneObject part)
    {
        foreach (var renderer in part.FindAllBelow<Renderer>(includeInactive: true))
        {
            if (renderer.Object.Layer == Layers.Default) renderer.Object.Layer = Layers.Overhang;
        }

        return part;
    }

    private static BaseUnit Turret(string id, TurretRow row) => new(
        id,
        Dress: unit =>
        {
            unit.AddModel("Slab", MeshBuilder.Build(UnitMeshes.Slab), Square);
            var figure = unit.AddModel("Figure", TurretMeshes.Foot, Square);
            var head = Models.Create("Head", TurretMeshes.HeadOf(row.Weapon));
            figure.Place(head, Vector3.Up * TurretMeshes.HeadHeight, yaw: 180).Overhanging();
        },
        Arm: unit =>
        {
            unit.FindChild("Figure")!.SetActive(false);
            var turret = new TurretTemplate(row with { Health = 250, Damage = 8 }, $"{id}_").Build();
            unit.Place(turret, Square).Overhanging();
            turret.Add(new GeneralUpgradePropertiesApplier { _targetId = id });
            turret.Add(new UnitHealthApplier());
            turret.Add(new TurretDamageApplier());
            turret.Add(new TurretClipApplier());
        });

    /// <summary>A pit that cannot be destroyed. At home one of its creatures stands guard on it.</summary>
    private static BaseUnit Spawner(string id, EnemieType creature, Color glow) => new(
        id,
        Dress: unit =>
        {
            var kind = Assets.Get<EnemyTable>().Find(creature)!;
            unit.AddModel("Pit", MeshBuilder.Build(mesh => UnitMeshes.Pit(mesh, glow)), Square);
            unit.AddChild("Figure", Square).Place(Bodies.Enemy(kind.Body, kind.Outfit), default, yaw: 180)
                .Overhanging();
        },
        Arm: unit =>
        {
            unit.FindChild("Figure")!.SetActive(false);
            unit.Add(new EnemieRoomSpawner { startSpawnBeginDelay = 0.5f, startSpawnDelay = 0.6f });
            unit.Add(new BaseEnemySpawner { targetId = id, enemySpawnData = new(creature, 1, 12) });
            EnemyPieces.AddSpawnPoint(unit, Square);

            var rarity = (CardRarity)BaseDefence.Tables.GetRarityForShard(id);
            unit.Add(new BaseEnemyCardRarityHolder { cardRarity = rarity });
        });
}
