namespace Util.Helpers;

/// <summary>The ids of the base's units, stats and weapons, which are also the ids of their shards.</summary>
public enum DebugShardType
{
    BaseStation,
    BarricadeBasic,
    StoneWall,
    SpikeTrap,
    Landmine,
    GooTrap,
    GunTurret,
    FlameTurret,
    TeslaTurret,
    WalkerSpawner,
    GunnerSpawner,
    WhirlSpawner,
    BruteSpawner,
    Health = 25,
    Regen,
    Resources,
    Speed,
    Armor,
    Gun,
    MicroSMG,
    ARiffle,
    Shotgun,
    Minigun,
    Flamethrower,
    Staff,
    Laser,
    Bazooka,
}
