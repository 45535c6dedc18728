/*
 * Hands counters and dates found under old preference keys to the save container; a helper that
 * finds nothing usable returns null, and the saved value then stays. It has to run before the
 * period ends are worked out, because an unset end date counts as past and would reset the day or
 * week.
 */
using Gameplay.Core.Data.MissionsAndAchievements;

namespace Grimhold.Meta;

/// <summary>Moves the counters and dates that older versions kept in the preferences into the saved game.</summary>
internal static class LegacyMissionKeys
{
    private const string Prefix = "MissionController_";

    /// <summary>The two bits above these hold the date's DateTimeKind.</summary>
    private const long TickBits = (1L << 62) - 1;

    public static void MoveInto(MissionsAchievementsDataContainer save)
    {
        save.DailyAdvancement = TakeCount("CurrentAdvancement_Daily") ?? save.DailyAdvancement;
        save.WeeklyAdvancement = TakeCount("CurrentAdvancement_Weekly") ?? save.WeeklyAdvancement;
        save.DailyChestIndex = TakeCount("DailyChest_Cur_Index") ?? save.DailyChestIndex;
        save.DailyChestCollectedIndex = TakeCount("DailyChest_Collected_Index") ?? save.DailyChestCollectedIndex;
        if (TakeDate("NextDate_Daily") is { } dayEnd) save.NextDailyDate = dayEnd;
        if (TakeDate("NextDate_Weekly") is { } weekEnd) save.NextWeeklyDate = weekEnd;
    }

    private static int? TakeCount(string key) =>
        PlayerPrefsHelper.TryMigratePrefsIntOut(Prefix + key, out var count) ? count : null;

    /// <summary>
    /// The low 62 bits of the number are the ticks, and dropping the kind above them gives a date
    /// of unspecified kind. Ticks past DateTime.MaxValue give null, as the constructor would throw
    /// on them.
    /// </summary>
    private static DateTime? TakeDate(string key) =>
        PlayerPrefsHelper.TryMigratePrefsStringOut(Prefix + key, out var text) && long.TryParse(text, out var bits)
        && (bits & TickBits) <= DateTime.MaxValue.Ticks
            ? new DateTime(bits & TickBits)
            : null;
}
