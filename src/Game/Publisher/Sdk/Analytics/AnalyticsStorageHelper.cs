/*
 * Keeps running totals, the best score and the last named level in the preferences, so that they
 * outlast the program. The internal methods write when a launch, a game or an ad is counted, and
 * the properties read the preferences anew at each access. AnalyticsSessionManager calls
 * CountLaunch as it is constructed and takes the result as its session number.
 */
using System.Globalization;

namespace Grimhold.Publisher;

/// <summary>What the SDK has counted on this device, kept in the preferences.</summary>
public sealed class AnalyticsStorageHelper
{
    private const string LaunchesKey = "ZentarLaunchCount";
    private const string FirstLaunchKey = "ZentarFirstLaunch";
    private const string GamesKey = "ZentarGameCount";
    private const string FinishedGamesKey = "ZentarFinishedGameCount";
    private const string WonGamesKey = "ZentarWonGameCount";
    private const string BestScoreKey = "ZentarBestScore";
    private const string LevelKey = "ZentarLevel";
    private const string InterstitialsKey = "ZentarInterstitialCount";
    private const string RewardedVideosKey = "ZentarRewardedVideoCount";

    public static AnalyticsStorageHelper Instance { get; } = new();

    public int LaunchCount => Prefs.GetInt(LaunchesKey);

    public int GameCount => Prefs.GetInt(GamesKey);

    public int InterstitialCount => Prefs.GetInt(InterstitialsKey);

    public int RewardedVideoCount => Prefs.GetInt(RewardedVideosKey);

    public DateTimeOffset? FirstLaunchDate =>
        DateTimeOffset.TryParse(Prefs.GetString(FirstLaunchKey), CultureInfo.InvariantCulture, out var date)
            ? date
            : null;

    /// <summary>Null until a game has ended, like <see cref="Level"/> and <see cref="WinRate"/>.</summary>
    public float? BestScore => Prefs.Has(BestScoreKey) ? Prefs.GetFloat(BestScoreKey) : null;

    /// <summary>The level of the last game that named one.</summary>
    public string? Level => Prefs.Has(LevelKey) ? Prefs.GetString(LevelKey) : null;

    /// <summary>
    /// The cast comes before the division, which would otherwise drop the fraction: 3 won of 4
    /// finished gives 0.75. Without a finished game the result is null, so nothing is divided by
    /// zero.
    /// </summary>
    public float? WinRate =>
        Prefs.GetInt(FinishedGamesKey) is > 0 and var games ? (float)Prefs.GetInt(WonGamesKey) / games : null;

    internal int CountLaunch()
    {
        // Only a missing or unreadable date is filled in, so later launches keep the first one.
        if (FirstLaunchDate is null) Prefs.SetString(FirstLaunchKey, Time.Device.GetUtcNow().ToString("O"));
        return Increase(LaunchesKey);
    }

    internal void CountGameStart() => Increase(GamesKey);

    internal void CountGameEnd(GameFinishedParameters game)
    {
        Increase(FinishedGamesKey);
        if (game.Status) Increase(WonGamesKey);
        if (game.Level is not null) Prefs.SetString(LevelKey, game.Level);
        // Without a stored best the score is compared with itself, so a first game of -5 is kept
        // as -5 and not raised to 0.
        Prefs.SetFloat(BestScoreKey, MathF.Max(game.Score, BestScore ?? game.Score));
    }

    internal void CountAd(AdFormat format) =>
        Increase(format == AdFormat.Interstitial ? InterstitialsKey : RewardedVideosKey);

    private static int Increase(string key)
    {
        var count = Prefs.GetInt(key) + 1;
        Prefs.SetInt(key, count);
        return count;
    }
}
