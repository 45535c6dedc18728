namespace Grimhold.Content;

/// <summary>The numbers of the timed survival.</summary>
public sealed class SurvivalTable
{
    public const string FileName = "missions/survival.json";

    /// <summary>The length of a run.</summary>
    public int Seconds;

    public SerializableTimeSpan Cooldown;

    /// <summary>Seconds between two levels of difficulty.</summary>
    public float LevelSeconds;

    /// <summary>One in this many enemies drops a gem.</summary>
    public int EnemiesPerGem;

    public SurvivalLevelRow[] Levels = [];

    public static SurvivalTable Read()
    {
        var table = DataFiles.Read<SurvivalTable>(FileName);
        if (table is not { Seconds: > 0, LevelSeconds: > 0, EnemiesPerGem: > 0 })
            throw DataFiles.Fault(FileName, null, "seconds, levelSeconds and enemiesPerGem above 0");

        return table.Levels.Length > 0 && table.Levels.All(row => row is { Interval: > 0, Health: > 0, Damage: >= 0 })
            ? table
            : throw DataFiles.Fault(FileName, "levels", "at least one, each with an interval and health above 0");
    }
}

/// <summary>One level of difficulty.</summary>
public sealed class SurvivalLevelRow
{
    /// <summary>Seconds between two enemies.</summary>
    public float Interval;

    /// <summary>In bullets, each of which deals 1.</summary>
    public int Health;

    public int Damage;

    /// <summary>The colour of its enemies, in hexadecimal digits.</summary>
    public string Tint = "FFFFFF";

    internal DMSpawnComplexityData ToLevel() =>
        new(Interval, Health, Damage, new Material { Tint = Convert.ToUInt32(Tint, 16) });
}
