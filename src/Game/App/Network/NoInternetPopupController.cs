namespace UI.GenericPopup;

/// <summary>
/// Keeps a notice open while a player who has not paid to remove ads is offline. No installer binds it, because the
/// <see cref="PlaneModeController"/> already does that job when a room opens.
/// </summary>
public sealed class NoInternetPopupController(UIManager uiManager, RewardManager rewardManager)
    : IInitializableAfter<ConfigManager>, IDisposable
{
    public const string AnalyticsDataGameCountName = "Game_count";
    public const string AnalyticsEventTypeName = "custom";
    public const string PopUpShownAnalyticsEvent = "offline_mode_popup";

    // Tasks and not tween sequences, which every scene load would stop.
    private readonly CancellationTokenSource _lifetime = new();
    private CancellationTokenSource? _reconnecting;

    private static PlaneModeConfig Config => ZentarKit.GetItemOrDefault<PlaneModeConfig>();

    public void OnInitFinishedFor(ConfigManager source)
    {
        if (Config.PlaneModeEnabled && !rewardManager.IsPremium) CheckRegularly().Forget();
    }

    /// <summary>Closes the notice if the connection is back.</summary>
    public void OnRetryPressed()
    {
        if (_reconnecting is null || !App.IsOnline) return;

        uiManager.TryClose<INoInternetPopup>();
        _reconnecting.Cancel();
        _reconnecting = null;
    }

    public void Dispose()
    {
        _lifetime.Cancel();
        _reconnecting?.Cancel();
    }

    private async Task CheckRegularly()
    {
        while (Check()) await Wait.RealSeconds(Config.CheckConnectionInterval, _lifetime.Token);
    }

    /// <summary>Returns whether checking goes on.</summary>
    private bool Check()
    {
        OnRetryPressed();
        if (App.IsOnline || _reconnecting is not null) return true;
        if (rewardManager.IsPremium) return false;

        var games = ZentarKit.GameCount;
        Log.Info($"!!! Current Game Count: {games}, allowed: {Config.AllowedGames}");
        if (games < Config.AllowedGames) return true;

        uiManager.Open<INoInternetPopup>(new NoInternetPopupProperties { RetryPressed = OnRetryPressed });
        ZKAnalytics.TrackCustomEvent(
            PopUpShownAnalyticsEvent, new() { [AnalyticsDataGameCountName] = $"{games}" }, AnalyticsEventTypeName);
        Reconnect((_reconnecting = new CancellationTokenSource()).Token).Forget();
        return true;
    }

    private async Task Reconnect(CancellationToken token)
    {
        Log.Info("!!! Starting reconnect sequence");
        while (true)
        {
            await Wait.RealSeconds(Config.AutoReconnectInterval, token);
            Log.Info("!!! Trying to abort retry sequence");
            OnRetryPressed();
        }
    }
}
