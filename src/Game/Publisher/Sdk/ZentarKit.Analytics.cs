/*
 * Records the game's analytics events. The public methods give each kind of event its name and
 * values and end in the private Track, which merges the values, keeps the event in a short
 * in-memory queue and appends it to the log file. OnGameStarted stores the time from which
 * OnGameFinished measures, so the two belong together. A finished game is also raised as an SDK
 * event, which is how the ad token learns of wins and play time. ResetAnalytics clears all of this
 * state.
 */
namespace Grimhold.Publisher;

public static partial class ZentarKit
{
    private const int KeptEvents = 1000;

    private static readonly Queue<AnalyticsEvent> RecentEvents = new();

    /// <summary>Event name → the values that are added to every event of that name.</summary>
    private static readonly Dictionary<string, EventContext> SessionContext = [];

    /// <summary>
    /// Null until the first event or deletion needs it, so a flush before that has nothing to do.
    /// </summary>
    private static AnalyticsLog? _log;
    private static double _gameStartedAt;

    /// <summary>The last thousand events, the oldest first.</summary>
    public static IReadOnlyCollection<AnalyticsEvent> Events => RecentEvents;

    /// <summary>How many games have been begun on this device.</summary>
    public static int GameCount => AnalyticsStorageHelper.Instance.GameCount;

    private static AnalyticsLog EventLog => _log ??= new AnalyticsLog(Files.PathOf(AnalyticsLog.FileName));

    public static void TrackCustomEvent(
        string name, EventContext? properties, string? family = null,
        IReadOnlyList<AnalyticsProvider>? providers = null, EventContext? context = null) =>
        Track(name, family, context, properties);

    public static void TrackFunnel(string funnelName, string stepName, int stepPosition, EventContext? context) =>
        Track(
            nameof(ZanEventName.funnel), null, context, null, ("funnel_name", funnelName), ("step_name", stepName),
            ("step_position", stepPosition));

    public static void OnGameStarted(string level, EventContext? properties, EventContext? context)
    {
        // Counted before the event is tracked.
        AnalyticsStorageHelper.Instance.CountGameStart();
        _gameStartedAt = Time.Real.Seconds;
        Track(nameof(ZanEventName.game_start), null, context, properties, ("level", level));
    }

    public static void OnGameFinished(
        bool levelComplete, float score, string level, EventContext? properties, EventContext? context) =>
        OnGameFinished(new GameFinishedParameters(levelComplete, score, level, properties, context));

    public static void OnGameFinished(GameFinishedParameters game)
    {
        // Seconds become whole milliseconds: a start at 10.0 and an end at 72.5 give 62500. The
        // result goes into the event and to the listeners, so both report the same duration.
        var milliseconds = (int)((Time.Real.Seconds - _gameStartedAt) * 1000);
        AnalyticsStorageHelper.Instance.CountGameEnd(game);
        Track(
            nameof(ZanEventName.game_finish), null, game.Context, game.Properties, ("status", game.Status),
            ("score", game.Score), ("level", game.Level), ("game_duration", milliseconds));
        // Raised after the event has been tracked, so whatever listeners track in answer comes
        // later in the log.
        SdkEvents.Instance.Raise(new GameFinishedEvent(game.Status, milliseconds));
        FrameMeter.Report();
    }

    public static void OnItemTransaction(ItemTransactionParameters item) => Track(
        nameof(ZanEventName.item_transaction), null, item.Context, null, ("item", item.ItemName),
        ("item_type", item.ItemType), ("transaction_type", item.TransactionType), ("amount", item.Amount),
        ("balance", item.Balance), ("level", item.Level), ("placement", item.Placement),
        ("sub_placement", item.SubPlacement));

    /// <summary>The value is added to every later event of those names, until its key is set again.</summary>
    public static void AddZANSessionContextParameter(string key, object? value, IReadOnlyList<string> eventNames)
    {
        // The key is first taken from all events, so a new call replaces the old list of names
        // too. A key set for two events and then for one of them is gone from the other.
        foreach (var values in SessionContext.Values) values.Remove(key);
        foreach (var name in eventNames)
        {
            // An event name gets its map when its first parameter is set; Track treats a missing
            // map as empty.
            if (!SessionContext.TryGetValue(name, out var values)) SessionContext[name] = values = [];
            values[key] = value;
        }
    }

    /// <summary>Sends one of the SDK's own events.</summary>
    internal static void Track(ZanEventName name, params ReadOnlySpan<(string Key, object? Value)> values) =>
        Track(name.ToString(), null, null, null, values);

    /// <summary>Returns when every event so far is in the file.</summary>
    internal static void FlushEvents() => _log?.Flush();

    /// <summary>Deletes the files with everything that has been recorded.</summary>
    internal static void DeleteEvents() => EventLog.Delete();

    /// <summary>
    /// Merges the values, where a later source wins over an earlier one with the same key: session
    /// context, context, properties and last the event's own values. So a caller cannot replace,
    /// say, the level that OnGameFinished reports.
    /// </summary>
    private static void Track(
        string name, string? family, EventContext? context, EventContext? properties,
        params ReadOnlySpan<(string Key, object? Value)> ownValues)
    {
        // A copy, since another thread reads it and the caller may change its own map.
        var session = SessionContext.GetValueOrDefault(name);
        // The sum is an upper limit, since keys may repeat, and spares the map from growing while
        // it is filled.
        var values = new EventContext(
            (session?.Count ?? 0) + (context?.Count ?? 0) + (properties?.Count ?? 0) + ownValues.Length);
        foreach (var source in (ReadOnlySpan<EventContext?>)[session, context, properties])
        {
            if (source is null) continue;

            foreach (var (key, value) in source) values[key] = value;
        }

        foreach (var (key, value) in ownValues) values[key] = value;

        var sent = new AnalyticsEvent(name, family, values);
        // Makes room first, so the queue never holds more than 1000 events.
        if (RecentEvents.Count == KeptEvents) RecentEvents.Dequeue();
        RecentEvents.Enqueue(sent);
        // Stamped with the device's clock, while game durations are measured on Time.Real.
        EventLog.Append(sent, Time.Device.GetUtcNow());
        if (App.IsDevelopment) Log.Info("[Analytics] " + name);
    }

    private static void ResetAnalytics()
    {
        // Disposed before the reference is dropped, since EventLog opens a new log at the next
        // event.
        _log?.Dispose();
        (_log, _gameStartedAt) = (null, 0);
        RecentEvents.Clear();
        SessionContext.Clear();
    }
}
