namespace Grimhold.Content;

/// <summary>The numbers of the boss attack.</summary>
public sealed class BossAttackTable
{
    public const string FileName = "missions/boss-attack.json";

    /// <summary>The world from which the mode is available.</summary>
    public int FirstWorld;

    public int AttemptsPerDay, SeasonDays;

    /// <summary>The length of an attempt.</summary>
    public int Seconds;

    /// <summary>Each level multiplies the boss's health by it.</summary>
    public int HealthFactor;

    public long MostHealth, MostDamage;
    public int TokensPerKill, FirstPlaceScore;
    public int BoxesPerDay;

    /// <summary>Seconds between two flying boxes.</summary>
    public float BoxSeconds;

    /// <summary>The tokens of each store product.</summary>
    public Dictionary<string, ulong> TokenPacks = [];

    public BossSeasonRow[] Seasons = [];

    /// <summary>One for each story world.</summary>
    public BossStatsRow[] Worlds = [];

    /// <summary>The best places first.</summary>
    public BossRankRow[] Ranks = [];

    public static BossAttackTable Read()
    {
        var table = DataFiles.Read<BossAttackTable>(FileName);
        if (table is not { SeasonDays: > 0, Seconds: > 0, HealthFactor: > 0, MostHealth: > 0, FirstPlaceScore: > 0 })
            throw DataFiles.Fault(FileName, null, "days, seconds, health and firstPlaceScore above 0");

        if (table.Worlds.Length == 0 || table.Worlds.Any(row => row.Health <= 0))
            throw DataFiles.Fault(FileName, "worlds", "at least one, each with health above 0");

        if (table.Ranks.Length == 0 || table.Ranks.Any(row => row.Best > row.Worst))
            throw DataFiles.Fault(FileName, "ranks", "at least one, each from its best place to its worst");

        var enemies = Assets.Get<EnemyTable>();
        return table.Seasons.Length > 0 && table.Seasons.All(row => enemies.Find(row.Boss) is { IsBoss: true })
            ? table
            : throw DataFiles.Fault(FileName, "seasons", "at least one, each with a known boss");
    }
}

/// <summary>The boss of a season, the story world that he comes from, and the skin of the first place.</summary>
public sealed record BossSeasonRow(int World, EnemieType Boss, string Skin);

public sealed record BossStatsRow(long Health, int Damage, int DamagePerLevel);

public sealed record BossRankRow(int Best, int Worst, int Gems, bool Skin)
{
    internal BossAttackRankData ToRank() => new(new(Best, Worst), new(Gems, Skin));
}
