/*
 * Collects the token's facts about the app, the session and the games played. What belongs to this
 * run, such as the start time and the game count at the start, is fixed when the object is made,
 * so it has to be made once, at the start of a run. Record then adds up finished games and keeps
 * the latest performance and attribution data, and AddTo writes it all into the token the
 * generator is building.
 */
namespace Zentar.Tessik.Internal;

/// <summary>The token's facts about the program, the session and the player's games.</summary>
internal sealed class TessikTokenAppInfo
{
    private const string SessionDateKey = "session_start_date_key";
    private const string AttributionKey = "attribution_data_key";

    private readonly AnalyticsSessionManager _session = AnalyticsSessionManager.Instance;
    private readonly AnalyticsStorageHelper _storage = AnalyticsStorageHelper.Instance;
    private readonly DateTimeOffset _startTime = Time.Device.GetUtcNow();
    /// <summary>
    /// The base for this run's games: with 40 at the start and 43 now, the token's game_count is 3.
    /// </summary>
    private readonly int _initialGameCount = ZentarKit.GameCount;
    private readonly string _previousSessionStartDate;

    private TessikAttributionData _attribution = TessikTokenHelper.GetAttributionData(AttributionKey);
    private PerformanceMetricsEvent _performance = new(0, 0);
    private string? _attributionUserId;
    private int _playTime;
    private int _gameWonCount;

    /// <summary>
    /// Reading the previous date also replaces it with this run's, so a second object in the same
    /// run would get this run's own start as the previous one.
    /// </summary>
    public TessikTokenAppInfo() => _previousSessionStartDate =
        TessikTokenHelper.GetAndUpdateSessionDate(SessionDateKey, TessikTokenHelper.DateText(_startTime));

    public void Record(SdkEvent sdkEvent)
    {
        switch (sdkEvent)
        {
            case GameFinishedEvent game:
                _gameWonCount += game.IsWon ? 1 : 0;
                // Each game is cut to whole seconds before it is added, so two games of 1900 ms
                // count as 2 seconds, not 3.
                _playTime += game.DurationMs / 1000;
                break;
            case PerformanceMetricsEvent performance:
                _performance = performance;
                break;
            case AttributionChangedEvent { Data: var data }:
                _attribution = new TessikAttributionData
                {
                    Network = data.Network,
                    Campaign = data.Campaign,
                    CostType = data.CostType,
                    CostAmount = data.CostAmount,
                    CostCurrency = data.CostCurrency,
                };
                // Stored so that the next run has the campaign from its first token on, before any
                // event brings it.
                TessikTokenHelper.SaveAttributionData(AttributionKey, _attribution);
                break;
        }
    }

    public void AddTo(TokenObject token)
    {
        // The id may not be known at first, so it is asked for again with each token until it is
        // not empty, and then kept.
        if (string.IsNullOrEmpty(_attributionUserId)) _attributionUserId = ZentarKitCore.GetAttributionData().UserId;

        token.Add("ostrel_version", App.Version);
        token.Add("zkit_version", ZentarKit.Version());
        token.Add("plugin_version", TessikSdk.PluginVersion);
        token.Add("session_id", _session.Id);
        token.Add("install_date", _storage.FirstLaunchDate is { } date ? TessikTokenHelper.DateText(date) : null);
        token.Add("session_start_date", TessikTokenHelper.DateText(_startTime));
        token.Add("prev_session_start_date", _previousSessionStartDate);
        token.Add("app_open_count_since_install", _storage.LaunchCount);
        token.Add("session_count_since_install", _session.Count);
        token.Add("zan_user_id", AnalyticsUserIdHelper.GetUserId());
        token.Add("mmp_id", _attributionUserId);
        token.Add("game_count_since_install", _storage.GameCount);
        token.Add("game_count", _storage.GameCount - _initialGameCount);
        token.Add("perf_metrics", new TokenObject
        {
            { "bad_frames", _performance.BadFrames }, { "terrible_frames", _performance.TerribleFrames },
        });
        token.Add("game_count_success", _gameWonCount);
        token.Add("play_time", _playTime);
        // The device's clock can be set back during the run, which would make the difference
        // negative.
        token.Add("total_time", Math.Max(0, (long)(Time.Device.GetUtcNow() - _startTime).TotalSeconds));
        token.Add("attribution", _attribution.ToDictionary());
    }
}
