namespace Grimhold.Publisher;

/// <summary>
/// Stand-in for the publisher's SDK. It has started before anyone asks, has neither store nor ads, takes its remote
/// settings from files and sends its events nowhere.
/// </summary>
public static class ZentarKit
{
    private const int KeptEvents = 1000;
    private const string PremiumKey = "ZentarPremium";
    private const string GameCountKey = "ZentarGameCount";

    private static readonly Queue<AnalyticsEvent> RecentEvents = new();
    private static readonly Dictionary<string, (object? Value, string[] EventNames)> SessionContext = [];
    private static Action<bool>? _waitingForStart;
    private static bool _isStartHeld;

    static ZentarKit() => Statics.OnNewRun(() =>
    {
        RecentEvents.Clear();
        SessionContext.Clear();
        _waitingForStart = null;
        _isStartHeld = false;
    });

    /// <summary>The last thousand events, the oldest first.</summary>
    public static IReadOnlyCollection<AnalyticsEvent> Events => RecentEvents;

    /// <summary>How many worlds have been begun on this device.</summary>
    public static int GameCount => Prefs.GetInt(GameCountKey);

    public static string Version() => "stand-in";

    /// <summary>The player takes part in no comparison test.</summary>
    public static string[] GetPlayerCohorts() => [];

    /// <summary>Calls back once, with whether the start went well; at once for those who ask late.</summary>
    public static void SubscribeOnInitFinishedEvent(Action<bool> callback)
    {
        if (_isStartHeld) _waitingForStart += callback;
        else callback(true);
    }

    public static void UnSubscribeOnInitFinishedEvent(Action<bool> callback) => _waitingForStart -= callback;

    public static T GetItemOrDefault<T>() where T : class, new() => ZentarDialManager.GetItemOrDefault<T>();

    public static void TrackCustomEvent(
        string name, Dictionary<string, object?>? properties, string? family,
        IReadOnlyList<AnalyticsProvider> providers, Dictionary<string, object?>? context)
    {
        var values = new Dictionary<string, object?>();
        foreach (var (key, (value, eventNames)) in SessionContext)
        {
            if (eventNames.Contains(name)) values[key] = value;
        }

        foreach (var (key, value) in (context ?? []).Concat(properties ?? [])) values[key] = value;

        if (RecentEvents.Count == KeptEvents) RecentEvents.Dequeue();
        RecentEvents.Enqueue(new AnalyticsEvent(name, family, values));
        if (App.IsDevelopment) Log.Info("[Analytics] " + name);
    }

    public static void OnGameStarted(int level)
    {
        Prefs.SetInt(GameCountKey, GameCount + 1);
        TrackCustomEvent(nameof(ZanEventName.game_start), new() { ["level"] = level }, null, [], null);
    }

    /// <summary>The value joins every later event of those names, until its key is set again.</summary>
    public static void AddZANSessionContextParameter(string key, object? value, IReadOnlyList<string> eventNames) =>
        SessionContext[key] = (value, [.. eventNames]);

    /// <summary>The world stands and the hero can be steered.</summary>
    public static void OnGameInteractable() => Log.Info("The game can be played");

    public static void LogException(Exception exception) => Log.Exception(exception);

    public static bool IsIAPEnabled() => false;

    /// <summary>Whether the player has bought the ads away.</summary>
    public static bool IsPremium() => PlayerPrefsHelper.GetBoolDirect(PremiumKey);

    public static void EnablePremium() => PlayerPrefsHelper.SetBoolDirect(PremiumKey, true);

    public static void DisablePremium() => PlayerPrefsHelper.SetBoolDirect(PremiumKey, false);

    public static void OnRewardedVideoButtonShown(string placementName) =>
        TrackCustomEvent("rewarded_button_shown", new() { ["placement"] = placementName }, null, [], null);

    /// <summary>Lets a test play a slow start, which lasts until <see cref="FinishStart"/>.</summary>
    internal static void HoldStart() => _isStartHeld = true;

    internal static void FinishStart(bool succeeded = true)
    {
        var waiting = _waitingForStart;
        (_isStartHeld, _waitingForStart) = (false, null);
        waiting?.Invoke(succeeded);
    }
}
