namespace UI.Legacy;

/// <summary>The level from which a mission can be played.</summary>
internal static class MissionLock
{
    private const string LockedLocalizationKey = "l_unlocked_at_";

    /// <summary>Writes it on the locked face of a bar, and returns whether the player has reached it.</summary>
    public static bool Show(Label lockedLabel, int level)
    {
        lockedLabel.Text = $"{LocaHelper.GetText(LockedLocalizationKey)} {level}";
        return LevelController.instance.totalLvl >= level;
    }
}
