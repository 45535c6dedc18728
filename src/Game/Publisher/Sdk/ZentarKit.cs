namespace Grimhold.Publisher;

/// <summary>
/// The publisher's SDK as the game sees it. Everything behind it is local: settings come from files, events go to a
/// file, the store charges nothing and the ads are our own. This file has the start, settings, privacy and premium.
/// </summary>
public static partial class ZentarKit
{
    private static Action<bool>? _waitingForStart;
    private static bool _isStartHeld;

    static ZentarKit() => Statics.OnNewRun(() =>
    {
        (_waitingForStart, _isStartHeld) = (null, false);
        ResetAnalytics();
    });

    public static bool HasStarted => !_isStartHeld;

    public static string Version() => "1.0.0-local";

    /// <summary>Calls back once, with whether the start went well; at once for late subscribers.</summary>
    public static void SubscribeOnInitFinishedEvent(Action<bool> callback)
    {
        if (_isStartHeld) _waitingForStart += callback;
        else callback(true);
    }

    public static void UnSubscribeOnInitFinishedEvent(Action<bool> callback) => _waitingForStart -= callback;

    /// <summary>The world is built and the hero can be steered.</summary>
    public static void OnGameInteractable() => Log.Info("The game can be played");

    public static T GetItemOrDefault<T>() where T : class, new() => ZentarDialManager.GetItemOrDefault<T>();

    /// <summary>Always empty: the player is in no A/B test.</summary>
    public static string[] GetPlayerCohorts() => [];

    public static string GetPlayerCohortName() => "Control";

    public static void LogException(Exception exception) => Log.Exception(exception);

    public static void LogCrashReportingMessage(string message) => Log.Info("[Crash reports] " + message);

    /// <summary>Whether the settings allow breaks for ads, or a banner.</summary>
    public static bool HasForcedAds =>
        !RemoteConfigLoader.NoFSConfig.disableFS || RemoteConfigLoader.BannerConfigs.bannerEnabled;

    /// <summary>
    /// Whether the player is spared forced ads: because he has paid, or because there are none. What he has paid for is
    /// in <see cref="ZentarPremium"/>.
    /// </summary>
    public static bool IsPremium() => ZentarPremium.IsPremium() || !HasForcedAds;

    public static void EnablePremium() => ZentarPremium.EnablePremium();

    public static void DisablePremium() => ZentarPremium.DisablePremium();

    /// <summary>Tells the player what is recorded and where it stays.</summary>
    public static void ShowGDPRSettings() => SdkWindow.Open<PrivacyWindow>();

    /// <summary>Lets a test play a slow start, which lasts until <see cref="FinishStart"/>.</summary>
    internal static void HoldStart() => _isStartHeld = true;

    internal static void FinishStart(bool succeeded = true)
    {
        var waiting = _waitingForStart;
        (_isStartHeld, _waitingForStart) = (false, null);
        waiting?.Invoke(succeeded);
    }
}
