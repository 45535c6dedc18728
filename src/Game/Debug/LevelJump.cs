namespace Grimhold.Debug;

/// <summary>Puts the player at the start of a story level, as if he had finished all before it empty-handed.</summary>
public static class LevelJump
{
    /// <summary>Writes the level, its world and its round of the chain into the saved game.</summary>
    public static void Write(int level, int storyWorlds)
    {
        var limit = RemoteConfigLoader.LevelsLimitConfig;
        var chain = limit.hasLimit ? Math.Min(limit.levelsAvailableCount, storyWorlds) : storyWorlds;
        var (round, world) = Math.DivRem(level - 1, chain);

        var progress = DataManager.Instance.Get<ProgressData>();
        progress.PrestigeLevel = round + 1;
        progress.SetWorldIndex(GameMode.Story, world + 1);
        progress.SetLevel(GameMode.Story, level);

        // Otherwise the base's introduction would take him out of that level at once.
        if (level >= BaseDefence.Config.UnlockLevel) BaseTutorialSave.SetBaseButtonAsShown();
    }

    /// <summary>Leaves the running world for that level.</summary>
    public static void Restart(int level)
    {
        GameModeController.GoToStoryMode();
        Write(level, LevelController.instance.worldsCount);
        GameController.instance.Restart();
    }
}
