using R3;

namespace Grimhold.Publisher;

/// <summary>
/// The game's ads service. It shows rewarded videos and interstitials, and announces every request and every outcome
/// on the signal bus.
/// </summary>
public sealed partial class ZKAdsManager : IInitializableAfterData, IDisposable
{
    private const string Tag = nameof(ZKAdsManager);
    private const double MediationPollSeconds = 0.5;

    private readonly SignalBus _bus;
    private readonly ReactiveProperty<bool> _rewardedAvailable = new();
    private readonly CancellationTokenSource _lifeTimeCts = new();

    private DataManager _dataManager = null!;
    private GameAdsConfiguration _adsConfiguration = null!;
    private int _firstOpenFsGrace;
    private int _sessionFsGrace;

    public ZKAdsManager(SignalBus bus) => (_bus, Instance) = (bus, this);

    /// <summary>Null while the project's services do not exist.</summary>
    public static ZKAdsManager Instance { get; private set; } = null!;

    public DateTimeOffset SessionStartTimeUtc { get; private set; }

    /// <summary>A VIP gets the reward of a video without watching it.</summary>
    public bool IsVip => _dataManager.Get<AdDataContainer>().IsVip;

    /// <summary>False until the first video is loaded, and while one is shown.</summary>
    public ReadOnlyReactiveProperty<bool> RewardedAvailable => _rewardedAvailable;

    public static void DeclareSignals(Container container)
    {
        container.DeclareSignal<RewardedAvailabilityChangedSignal>();
        container.DeclareSignal<AdShowSignal>();
        container.DeclareSignal<AdResultSignal>();
        container.DeclareSignal<AdRewardGrantedSignal>();
    }

    public static bool IsRewardedAvailable() => ZentarKit.IsRewardedVideoAvailable();

    public static bool IsInterstitialAvailable() => ZentarKit.IsInterstitialAvailable();

    public bool IsAdAvailable(AdType adType) => adType switch
    {
        AdType.Banner => IsBannerAvailable(),
        AdType.Interstitial => IsInterstitialAvailable(),
        AdType.Rewarded => IsRewardedAvailable(),
        _ => throw new ArgumentOutOfRangeException(nameof(adType)),
    };

    /// <param name="onResult">Receives whether the reward is earned. For a VIP it runs within the call.</param>
    /// <param name="placementName">What the SDK is told, for a place that is named by data.</param>
    public void ShowRewarded(Action<bool>? onResult, AdsPlacementType placement, string? placementName = null)
    {
        ForceRewardedAvailability(false);
        _bus.Fire(new AdShowSignal(AdType.Rewarded, placement));
        if (!IsVip)
        {
            AdsController.instance.OnRewardedStarted();
            ZentarKit.ShowRewardedVideo(OnClosed, placementName ?? NameOf(placement));
            return;
        }

        OnRewardedFinished(placement, watched: true, onResult);

        // No video was used, so the SDK will not report another as loaded.
        ZentarMainThread.Post(() => RewardedAvailabilityChanged(default));

        void OnClosed(bool watched)
        {
            // The video may have outlasted a reload, and with it the game that asked for it.
            if (_lifeTimeCts.IsCancellationRequested) return;

            AdsController.instance.OnRewardedEnded(watched);
            OnRewardedFinished(placement, watched, onResult);
        }
    }

    /// <summary>Cancelling ends the wait, but not the video.</summary>
    public async Task<AdResultSignal> ShowRewardedAsync(AdsPlacementType placement, CancellationToken token = default)
    {
        var outcome = new TaskCompletionSource<bool>();
        using var cancelling = token.Register(() => outcome.TrySetCanceled(token));
        if (!token.IsCancellationRequested) ShowRewarded(watched => outcome.TrySetResult(watched), placement);

        var result = ResultOf(await outcome.Task);
        ZentarLog.LogDebug(SdkModule.ADS, Tag, $"{placement} rewarded async result: {result}");
        return new AdResultSignal(AdType.Rewarded, placement, result);
    }

    /// <param name="onResult">Receives true once the ad has closed, false if it was refused.</param>
    public void ShowInterstitial(Action<bool>? onResult, AdsPlacementType placement)
    {
        _bus.Fire(new AdShowSignal(AdType.Interstitial, placement));
        if (CanDisplayInterstitial()) ZentarKit.ShowInterstitial(OnClosed, ignoreConditions: false, NameOf(placement));
        else Report(AdResult.Failed);

        void OnClosed(bool ranToItsEnd)
        {
            if (_lifeTimeCts.IsCancellationRequested) return;

            ResetAudio();
            Report(AdResult.Completed);
        }

        void Report(AdResult result)
        {
            _bus.Fire(new AdResultSignal(AdType.Interstitial, placement, result));
            onResult?.Invoke(result == AdResult.Completed);
        }
    }

    public bool CanDisplayInterstitial()
    {
        if (ReasonAgainstInterstitial() is not { } reason) return true;

        Log.Info("[AdManager FS Condition Fail] " + reason);
        return false;
    }

    /// <summary>A reward taken with a skip-it keeps the next interstitial away as a video would.</summary>
    public void SetSkipitToInterstitialCooldown() => ZentarKit.RewardedVideoDisplayed();

    public void ResetAudio() => AudioSettingsController.instance?.UpdateMusicState();

    public void OnInitFinishedFor(DataManager source)
    {
        var graces = ConfigManager.Instance.Get<CustomAdsConfig>();
        (_firstOpenFsGrace, _sessionFsGrace) = (graces.FirstOpenFsGrace, graces.FsGracePerSession);
        (_dataManager, _adsConfiguration) = (source, ConfigManager.Instance.Get<GameAdsConfiguration>());
        SessionStartTimeUtc = Time.Device.GetUtcNow();
        WaitForMediationInit(_lifeTimeCts.Token).Forget();
    }

    public void Dispose()
    {
        _lifeTimeCts.Cancel();
        ZentarKit.UnSubscribeOnRewardedVideoLoaded(RewardedAvailabilityChanged);
        if (Instance == this) Instance = null!;
    }

    private static string? NameOf(AdsPlacementType placement) =>
        placement == AdsPlacementType.None ? null : placement.ToString();

    private static AdResult ResultOf(bool watched) => watched ? AdResult.Completed : AdResult.Skipped;

    private async Task WaitForMediationInit(CancellationToken token)
    {
        while (!ZentarKit.HasRewardedVideoModule) await Wait.RealSeconds(MediationPollSeconds, token);
        ZentarKit.SubscribeOnRewardedVideoLoaded(RewardedAvailabilityChanged);
    }

    private void RewardedAvailabilityChanged(bool _) => ForceRewardedAvailability(IsRewardedAvailable());

    private void ForceRewardedAvailability(bool available)
    {
        _rewardedAvailable.Value = available;
        _bus.Fire(new RewardedAvailabilityChangedSignal(available));
    }

    private void OnRewardedFinished(AdsPlacementType placement, bool watched, Action<bool>? onResult)
    {
        ResetAudio();
        ZentarLog.LogDebug(SdkModule.ADS, Tag, $"rewarded finished callback, completed: {watched}");
        _bus.Fire(new AdResultSignal(AdType.Rewarded, placement, ResultOf(watched)));
        onResult?.Invoke(watched);
    }

    private string? ReasonAgainstInterstitial()
    {
        if (ZentarPremium.IsPremium()) return "is premium";
        if (!_adsConfiguration.ShowInters) return "fs disabled";
        if (_dataManager.CurrentLevel <= _adsConfiguration.MinimumLevelToShowAds) return "current level below minimum";
        if (!IsInterstitialAvailable()) return "fs not available";
        if (!ZentarKit.AreInterstitialDisplayConditionsMet()) return "zk fs conditions are not met";

        var now = Time.Device.GetUtcNow();
        var sinceFirstOpen = (now - _dataManager.Get<ProgressData>().FirstOpenUtc).TotalSeconds;
        if (sinceFirstOpen < _firstOpenFsGrace)
            return $"first open grace, since first open: {sinceFirstOpen}, grace: {_firstOpenFsGrace}";

        var sinceSessionStart = (now - SessionStartTimeUtc).TotalSeconds;
        return sinceSessionStart < _sessionFsGrace
            ? $"session fs grace, since session start: {sinceSessionStart}, grace: {_sessionFsGrace}"
            : null;
    }
}
