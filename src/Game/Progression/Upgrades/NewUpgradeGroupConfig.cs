namespace Grimhold.Progression;

/// <summary>A main upgrade whose level decides how far each of the smaller ones can be bought.</summary>
public sealed class NewUpgradeGroupConfig(string name) : DataAsset
{
    /// <summary>Text key of the group's name.</summary>
    public string SourceLoc = "";

    public NewUpgradeConfig? MainConfig;

    /// <summary>One entry for each main level from 0.</summary>
    public List<LevelConfig> LevelConfigs = [];

    public string Name => name;

    public int MainLevel => MainConfig?.CurrentLevel ?? 0;

    /// <summary>The highest main level on offer: the worlds may hold the weapons back.</summary>
    public int OfferedMainLevel => MainConfig switch
    {
        null => 0,
        { UpgradeEnum: NewUpgradeEnum.Damage } when RemoteConfigLoader.UpgradeSystemConfig.lockWeaponsPerWorld =>
            Math.Min(LevelController.instance.worldNum, MainConfig.MaxLevel),
        _ => MainConfig.MaxLevel,
    };

    /// <summary>Each upgrade of the group once, the main one first.</summary>
    public IEnumerable<NewUpgradeConfig> Configs =>
        LevelConfigs.SelectMany(level => level.SubConfigs).Select(sub => sub.Config).Prepend(MainConfig)
            .OfType<NewUpgradeConfig>().Distinct();

    /// <summary>The limits at a main level. Higher levels keep the last ones.</summary>
    public SingleUpgradeLimitations[] SubsAt(int mainLevel) => mainLevel < 0 || LevelConfigs.Count == 0
        ? []
        : LevelConfigs[Math.Min(mainLevel, LevelConfigs.Count - 1)].SubConfigs;

    /// <summary>Whether all smaller upgrades are at their limit, so that the next main level can be bought.</summary>
    public bool AllSubMaxed() =>
        MainConfig is not null && MainLevel < LevelConfigs.Count
        && Array.TrueForAll(SubsAt(MainLevel), static sub => sub.Config.IgnoreForParentUpgrade || sub.IsMaxed);

    /// <summary>The first main level at which an upgrade is not locked; -1 when there is none.</summary>
    public int SubUnlockLevel(NewUpgradeConfig config) =>
        LevelConfigs.FindIndex(level => level.SubConfigs.Any(sub => sub.Config == config && !sub.IsLocked));

    public bool HasAnyUpgradeAvailable(bool ignoreGems)
    {
        if (AllSubMaxed() && MainLevel < OfferedMainLevel && MainConfig!.CanUpgrade(out _)) return true;

        foreach (var sub in SubsAt(MainLevel))
        {
            if (sub.IsMaxed || (ignoreGems && sub.Config.UpgradeContainsGems())) continue;
            if (sub.Config.CanUpgrade(out _)) return true;
        }

        return false;
    }

    /// <summary>The steps bought and asked for between the last main level and the next.</summary>
    public (int Done, int Total) Progress()
    {
        if (MainLevel >= LevelConfigs.Count) return (0, 0);

        var counted = SubsAt(MainLevel).Where(sub => !sub.IsLocked && !sub.Config.IgnoreForParentUpgrade).ToList();
        var baseline = SubsAt(MainLevel - 1)
            .Where(earlier => counted.Exists(sub => sub.Config == earlier.Config))
            .Sum(earlier => Math.Max(earlier.MaxLevel, 0));
        return (counted.Sum(sub => Math.Min(sub.Config.CurrentLevel, sub.MaxLevel)) - baseline,
            counted.Sum(sub => sub.MaxLevel) - baseline);
    }

    public void Reset()
    {
        foreach (var config in Configs) config.CurrentLevel = 0;
    }
}

/// <summary>The smaller upgrades at one main level.</summary>
public sealed record LevelConfig(params SingleUpgradeLimitations[] SubConfigs);

/// <summary>How far an upgrade can be bought at one main level; -1 shows it locked.</summary>
public readonly record struct SingleUpgradeLimitations(NewUpgradeConfig Config, int MaxLevel)
{
    public const int Locked = -1;

    public bool IsLocked => MaxLevel == Locked;

    public bool IsMaxed => Config.CurrentLevel >= MaxLevel;
}
