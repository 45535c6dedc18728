using Gameplay.GridSystemAdapter.Save.Data.Base;
using UI.Ads.FS;

namespace Grimhold.Publisher;

/// <summary>
/// Coffee time: in place of forcing an interstitial on the player, a menu opens now and then that offers him gems for
/// watching one. This counts the real seconds until then, picks a quiet moment, and pays.
/// </summary>
public sealed class InterstitialController : SceneService<InterstitialController>
{
    [Inject] private readonly UIManager _uiManager = null!;

    private readonly HashSet<object> _adBlockerObjects = [];

    private AdsController _ads = null!;
    private Routine? _timer;
    private Action? _onCompleteAction;

    static InterstitialController() => Statics.OnNewRun(() => currCDTimer = 0);

    /// <summary>Seconds counted so far. The count outlives the scene, but not the program.</summary>
    public static double currCDTimer { get; private set; }

    /// <summary>Seconds from one coffee time to the next.</summary>
    public float cdTime { get; private set; }

    public bool isActiveMenu { get; private set; }

    /// <summary>Set by screens that coffee time must not interrupt, for as long as they are open.</summary>
    public bool RegisteredPopup { get; set; }

    /// <summary>Why the menu was last opened.</summary>
    public AdsPlacementType adPlace { get; private set; }

    public int fsRewardAmount => RemoteConfigLoader.AdsConfig.coffeeTimeFsReward;

    public int rwRewardAmount => RemoteConfigLoader.AdsConfig.coffeeTimeRvReward;

    public int MinLevel => RemoteConfigLoader.AdsConfig.MinLevelForFs;

    /// <summary>A blocker that has been destroyed blocks no longer.</summary>
    public bool IsBlocked => _adBlockerObjects.Count > 0 && _adBlockerObjects.Any(Lives.IsAlive);

    public bool IsAvailable => !IsBlocked && !IsBusyInBase;

    private static int Level => LevelController.instance.totalLvl;

    private static BaseDefenceConfig BaseConfig => ConfigManager.Instance.Get<BaseDefenceConfig>();

    private static bool IsBusyInBase =>
        BaseConfig.IsEnabled && GameModeController.isInBaseMode && Level >= BaseConfig.UnlockLevel
        && (BaseAttackController.IsInvasionState || !DataManager.Instance.Get<BaseTutorialData>().IsTutorialComplete);

    private static bool IsQuietMoment =>
        UpgradeUIController.instance is not { isActive: true } && !TrackCamera.isTracking
        && !GameModeController.isInMissionMode
        && !(GameModeController.isInBaseMode && BaseConfig.AfterAttackCoffeeTimeEnabled)
        && ScreenOwner.IsTurnFree && Time.ScaleInForce > 0;

    public void RegisterBlocker(object? obj)
    {
        if (obj is not null) _adBlockerObjects.Add(obj);
    }

    public void UnregisterBlocker(object? obj)
    {
        if (obj is not null) _adBlockerObjects.Remove(obj);
    }

    /// <param name="onCompleteAction">Runs after a reward, or at once without ads; not if the menu is closed.</param>
    public void OpenMenu(Action? onCompleteAction, AdsPlacementType placement)
    {
        if (!_ads.isAdsEnabled)
        {
            onCompleteAction?.Invoke();
            return;
        }

        (_onCompleteAction, adPlace) = (onCompleteAction, placement);
        isActiveMenu = _uiManager.TryOpen<IInterstitialMenu>() is not null;
        if (!isActiveMenu) Log.Error("Couldn't open coffee time screen!", this);
    }

    public void ForceShowFS() => OpenMenu(null, AdsPlacementType.None);

    public void PerformFS()
    {
        if (isActiveMenu) _ads.ShowInterstitial(() => Reward(fsRewardAmount, Placement.fs), $"{adPlace}");
    }

    public void OnRwWatched() => Reward(rwRewardAmount, Placement.rv);

    public void Close()
    {
        isActiveMenu = false;
        _uiManager.TryClose<IInterstitialMenu>();
        ResetTimer();
    }

    public void ResetTimer() => currCDTimer = 0;

    protected override void OnWake()
    {
        base.OnWake();
        _ads = AdsController.instance;
        _ads.onAdsDisabled += OnAdsDisabled;
    }

    protected override void OnStarted()
    {
        var later = RemoteConfigLoader.customFSDelayStartingFromLevelConfig;
        cdTime = later.isEnabled && Level >= later.startingLevel
            ? later.fsDelaySec
            : RemoteConfigLoader.AdsConfig.fsDelay;
        if (!_ads.isAdsEnabled) return;
        if (Level >= MinLevel) _timer = Run(Count());

        App.Resumed += AddTimeAway;
        _ads.onRWWatched += ResetTimer;
        _ads.onRWStarted += OnVideoStarted;
    }

    protected override void OnGone()
    {
        base.OnGone();
        App.Resumed -= AddTimeAway;
        _ads.onAdsDisabled -= OnAdsDisabled;
        _ads.onRWWatched -= ResetTimer;
        _ads.onRWStarted -= OnVideoStarted;

        // The menu outlives the scene, and would pause the next one with no controller to handle it.
        if (isActiveMenu) _uiManager.TryClose<IInterstitialMenu>();
    }

    private IEnumerator<Wait> Count()
    {
        while (true)
        {
            yield return Wait.RealSeconds(1);
            if (_ads.isOnRW) continue;

            currCDTimer++;
            if (IsMenuDue()) OpenMenu(null, AdsPlacementType.CoffeeMenuAutoOpen);
        }
    }

    // The menu is due only while both of its ads are ready.
    private bool IsMenuDue() =>
        currCDTimer >= cdTime && !isActiveMenu && !RegisteredPopup && Level >= MinLevel && IsAvailable && IsQuietMoment
        && _ads.hasInterstitial && _ads.hasRevarded;

    private void Reward(int gems, Placement kind)
    {
        if (!isActiveMenu || !this.IsAlive()) return;

        Close();
        PlayerLootCollector.instance.lootContainer.AddLoot(LootType.Gem_1, gems, new(kind, $"{adPlace}"));
        UILootDropController.instance.DropLoot(LootType.Gem_1, gems, _onCompleteAction);

        var data = DataManager.Instance.Get<AdDataContainer>();
        if (data.IsCoffeeTimeIntroduced) return;

        data.IsCoffeeTimeIntroduced = true;
        BannerController.instance.TryToEnableBanner();
    }

    private void AddTimeAway(TimeSpan away)
    {
        if (!GameModeController.isInMissionMode) currCDTimer += Math.Max(0, away.TotalSeconds);
    }

    private void OnVideoStarted()
    {
        if (isActiveMenu) ResetTimer();
    }

    private void OnAdsDisabled(AdsController.NoAdsSource source)
    {
        _timer?.Stop();
        if (!isActiveMenu) return;

        Close();
        _onCompleteAction?.Invoke();
    }
}
