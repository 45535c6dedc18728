/*
 * Counts whole blocks of SeasonDays from Epoch to get the season's number and its end.
 */
namespace Grimhold.Meta;

// Seasons follow the device's local calendar. The current season is determined once in each scene.
public sealed partial class BattlePassManager
{
    private const int SeasonDays = 14;

    private static readonly DateTime Epoch = new(2024, 1, 22);

    private DateTime _endSeasonDate;

    /// <summary>
    /// Turns negative if the season ends while the scene is running, because the end date is not
    /// recalculated; the text then falls to its first case.
    /// </summary>
    public TimeSpan GetSeasonRemainingTime() => LocalDay.InstantOf(_endSeasonDate) - LocalDay.Now;

    public string GetSeasonRemainingTimeText() => GetSeasonRemainingTime() switch
    {
        { Ticks: <= 0 } => LocaHelper.GetText("pass_soon"),
        { Days: > 1 } left => $"{left.Days} {LocaHelper.LowerNoun(LocaHelper.GetText("l_days"))}",
        { Days: 1 } left => TimeUnits.Translated($"1d {left.Hours:D2}h"),
        var left => TimeUnits.Translated($"{left.Hours:D2}h {left.Minutes:D2}m {left.Seconds:D2}s"),
    };

    private void CalculateSeasonFromDate()
    {
        // Days 0 to 13 give season 1 and day 14 gives season 2. A clock set before the epoch stays
        // at season 1.
        var season = Math.Max((LocalDay.Now.DateTime - Epoch).Days / SeasonDays, 0) + 1;
        _endSeasonDate = Epoch.AddDays(SeasonDays * season);
        if (Saved.CurrentSeason != season) Saved.CurrentSeason = season;
    }
}
