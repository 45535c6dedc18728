namespace ZentarKitIntegration.Load;

/// <summary>The run in which the hero gains perks and loses them again, and the look-ups in its tables.</summary>
public sealed class RogueliteConfig : DeserializedConfiguration<RogueliteConfigDeserialized>
{
    public bool IsEnabled;

    /// <summary>The share of a hat's health bonus that a run takes away.</summary>
    public float HatDecreasePercentage;

    /// <summary>Gems for taking all offered perks at once.</summary>
    public int ClaimAllGemAmount = 300;

    /// <summary>Factor on the coins that are offered when no perk is left.</summary>
    public float FreeGoldMultiplier = 0.5f;

    /// <summary>The share of his speed that a run costs the hero.</summary>
    public float BaseSpeedDecreasePercentage;

    /// <summary>The share that a run adds to the time between two shots.</summary>
    public float BaseFireRateDecreasePercentage;

    /// <summary>The share of his pickup radius that a run costs the hero.</summary>
    public float BaseLootRangeDecreasePercentage;

    /// <summary>Factor on the fever gained by a kill.</summary>
    public float FeverFillPercentage = 0.5f;

    /// <summary>Factor on what fever does for speed, damage and shots.</summary>
    public float FeverStatsPercentage = 0.5f;

    /// <summary>Revives for a video in one run.</summary>
    public int UseReviveRvCount = 3;

    /// <summary>Offers a perk twice for a video.</summary>
    public bool IsRvButtonEnabled = true;

    /// <summary>Level-ups before that offer first shows.</summary>
    public int RvShowLevel = 3;

    private Dictionary<RogueliteBuffType, BuffConfig>? _buffs;
    private Dictionary<EnemieType, EnemyRogueliteConfig>? _enemyConfigs;

    public bool IsConfigActive =>
        IsEnabled
        && DataManager.Instance.Get<CoreGameplayDataContainer>().CurrentGameMode is GameMode.Story or GameMode.Hardcore;

    private static RogueliteData Run => DataManager.Instance.Get<RogueliteData>();

    /// <summary>Builds the tables, once. Of two rows for one perk or enemy the later is used.</summary>
    [System.Diagnostics.CodeAnalysis.MemberNotNull(nameof(_buffs), nameof(_enemyConfigs))]
    public void InitializeConfig()
    {
        if (_buffs is not null && _enemyConfigs is not null) return;

        var tables = GetDeserialized();
        _buffs = Enum.GetValues<RogueliteBuffType>().ToDictionary(perk => perk, _ => new BuffConfig());
        foreach (var row in tables.BuffConfigs) _buffs[row.BuffType] = row;
        _enemyConfigs = [];
        foreach (var row in tables.EnemyRogueliteConfigs) _enemyConfigs[row.EnemyType] = row;
    }

    public int GetBuffStartLevel(RogueliteBuffType buffType) => FindBuff(buffType)?.BuffStartLevel ?? 1;

    public int GetBuffMaxLevel(RogueliteBuffType buffType) => (FindBuff(buffType)?.BuffValues.Count ?? 0) - 1;

    /// <summary>
    /// A perk's value as float, or as int with halves rounded to even. High levels read the last entry.
    /// </summary>
    public bool TryGetBuffValue<T>(RogueliteBuffType buffType, int level, out T value) where T : struct, INumber<T>
    {
        value = default;
        if (FindBuff(buffType)?.BuffValues is not { } values)
        {
            Log.Error($"Buff type {buffType} is not in config");
            return false;
        }

        try
        {
            var stored = values[Math.Min(level, values.Count - 1)];
            value = T.CreateChecked(typeof(T) == typeof(int) ? MathF.Round(stored) : stored);
            return true;
        }
        catch (Exception error) when (error is ArgumentOutOfRangeException or OverflowException)
        {
            Log.Error($"Could not convert type {typeof(T).Name} for buff type {buffType} message: {error.Message}");
            return false;
        }
    }

    public bool TryGetCurrentBuffValue<T>(RogueliteBuffType buffType, out T value) where T : struct, INumber<T> =>
        TryGetBuffValue(buffType, Run.GetBuffLevel(buffType), out value);

    /// <summary>The enemy's row, or a neutral one.</summary>
    public EnemyRogueliteConfig GetEnemyRogueliteData(EnemieType enemyType)
    {
        InitializeConfig();
        return _enemyConfigs.GetValueOrDefault(enemyType) ?? new EnemyRogueliteConfig { EnemyType = enemyType };
    }

    /// <summary>The gem price of the next revive.</summary>
    public int GetReviveGemValue()
    {
        var prices = GetDeserialized().ReviveGemRogueliteConfigs.ReviveGemValues;
        return prices[Math.Min(Run.ReviveCount, prices.Count - 1)];
    }

    private BuffConfig? FindBuff(RogueliteBuffType buffType)
    {
        InitializeConfig();
        return _buffs.GetValueOrDefault(buffType);
    }
}
