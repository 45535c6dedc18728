namespace Grimhold.Content;

/// <summary>The numbers of the protector: one ladder, which each story world fills with its enemies.</summary>
public sealed class ProtectorTable
{
    public const string FileName = "missions/protector.json";

    public SerializableTimeSpan Cooldown;

    /// <summary>The hour of the day at which the ladder falls back to its first level.</summary>
    public int ResetHour;

    /// <summary>Seconds between two shots of a turret.</summary>
    public float TurretReload;

    /// <summary>Seconds before the first wave, between two waves, and between two enemies of a wave.</summary>
    public float FirstWave, WaveSeconds, EnemySeconds;

    public ProtectorLevelRow[] Levels = [];
    public ProtectorWorldRow[] Worlds = [];

    internal MProtectorSettingsLevelDatas[] Ladders => field ??=
        [.. Worlds.Select(world => new MProtectorSettingsLevelDatas([.. Levels.Select(row => LevelOf(world, row))]))];

    public static ProtectorTable Read()
    {
        var table = DataFiles.Read<ProtectorTable>(FileName);
        if (table is not { TurretReload: > 0, FirstWave: > 0, WaveSeconds: > 0, ResetHour: >= 0 and < 24 })
            throw DataFiles.Fault(FileName, null, "times above 0 and a resetHour from 0 to 23");

        if (table.Levels.Length == 0 || !table.Levels.All(level => level.IsSound))
            throw DataFiles.Fault(FileName, "levels", "a price and health above 0, and three counts for each wave");

        if (table.Worlds.Length == 0) throw DataFiles.Fault(FileName, "worlds", "at least one");

        // Bullets, flames and blasts are aimed at the hero, or would take the brain at one stroke.
        foreach (var type in table.Worlds.SelectMany(world => world.Kinds))
        {
            if (Assets.Get<EnemyTable>().Find(type) is not { Bullet: null, Flame: null, Blast: null, Whirlwind: null })
                throw DataFiles.Fault(FileName, type, "a known enemy that only strikes");
        }

        return table;
    }

    private MProtectorSettingsLevelData LevelOf(ProtectorWorldRow world, ProtectorLevelRow level) => new()
    {
        enemiesWavesData = new() { enemiesWaves = [.. level.Waves.Select((counts, i) => WaveOf(world, counts, i))] },
        turretPrice = level.TurretPrice,
        playerTurretSettings =
            new() { damage = world.TurretDamage, shoptReloadDelay = TurretReload, shotDelay = 0.12f },
        brainHealth = level.BrainHealth,
        lootPackDatas =
        [
            new() { lootType = LootType.Gem_1, amount = new(level.Gems) },
            new() { lootType = LootType.Coin_1, amount = new(world.Coins * level.CoinPercent / 100) },
        ],
    };

    private EnemiesWave WaveOf(ProtectorWorldRow world, int[] counts, int index) => new()
    {
        startSpawnDelay = index == 0 ? FirstWave : WaveSeconds,
        spawnDelay = EnemySeconds,
        enemiesWaveSpawnDatas = [.. world.Kinds.Zip(counts, (type, count) => new EnemiesWaveSpawnData(type, count))],
    };
}

/// <summary>One level of the ladder.</summary>
public sealed class ProtectorLevelRow
{
    public int TurretPrice;

    /// <summary>In blows, of whatever enemy.</summary>
    public int BrainHealth;

    public int Gems;

    /// <summary>Of the world's <see cref="ProtectorWorldRow.Coins"/>.</summary>
    public int CoinPercent;

    /// <summary>For each wave, the numbers of light, medium and heavy enemies.</summary>
    public int[][] Waves = [];

    internal bool IsSound => TurretPrice > 0 && BrainHealth > 0 && Waves.Length > 0
        && Waves.All(counts => counts is [>= 0, >= 0, >= 0] && counts.Sum() > 0);
}

/// <summary>What one story world brings to the ladder.</summary>
public sealed class ProtectorWorldRow
{
    public EnemieType Light, Medium, Heavy;
    public int TurretDamage;
    public long Coins;

    internal EnemieType[] Kinds => [Light, Medium, Heavy];
}
