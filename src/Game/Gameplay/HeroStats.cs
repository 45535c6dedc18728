namespace Grimhold.Gameplay;

/// <summary>The values that gameplay reads from upgrades, perks and the remote switches.</summary>
internal static class HeroStats
{
    public static CoreGameplayConfiguration Switches => ConfigManager.Instance.Get<CoreGameplayConfiguration>();

    public static bool UsesUpgrades => RemoteConfigLoader.UpgradeSystemConfig.enabled;

    /// <summary>In the base, upgrades count even where they are switched off.</summary>
    public static bool UsesUpgradesOrIsInBase => UsesUpgrades || GameModeController.isInBaseMode;

    /// <summary>In the timed survival everybody is equally tough.</summary>
    public static bool UsesUpgradesOutsideSurvival => UsesUpgrades && !GameModeController.isInMissionDM;

    /// <summary>The rules of the roguelite run, while one is under way.</summary>
    public static RogueliteConfig? Run =>
        ConfigManager.Instance.Get<RogueliteConfig>() is { IsConfigActive: true } config ? config : null;

    /// <summary>Where drinks and the grave work: neither in the base nor in a running mission.</summary>
    public static bool IsInStoryWorld => !GameModeController.isInBaseMode && !GameModeController.isInMissionMode;

    public static bool CountsLives =>
        LimitedLivesSystemController.Config.IsModeEnabled(GameModeController.currentGameMode);

    public static double Upgrade(NewUpgradeEnum stat) => NewUpgradeController.Instance.GetCurrentUpgrade(stat);

    /// <summary>The value of a perk, if a run is under way and has one.</summary>
    public static float? Perk(RogueliteBuffType perk) =>
        Run is { } run && run.TryGetCurrentBuffValue(perk, out float value) ? value : null;

    /// <summary>False only in a mode that counts lives and has none left.</summary>
    public static bool HasLife(GameMode gameMode) =>
        !LimitedLivesSystemController.Config.IsModeEnabled(gameMode)
        || LimitedLivesSystemController.Data.GetRemainingLife(gameMode) > 0;
}
