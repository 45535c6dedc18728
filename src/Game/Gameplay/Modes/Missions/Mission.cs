using Gameplay.Core.Data;

namespace Grimhold.Gameplay;

/// <summary>A repeatable mission. Each start locks it until its cooldown ends or the player pays for a reset.</summary>
public sealed class Mission : SceneComponent
{
    /// <summary>The prefix of its saved entries.</summary>
    [Authored] public string key = "";

    [Authored] public HTimer.Timer timer = null!;

    /// <summary>The reminder that announces the end of the cooldown.</summary>
    [Authored] public NotificationType notificationType;

    /// <summary>The parts of its card. Null until the menu has been built.</summary>
    [Authored] public SceneObject? playButtonObj, rewardBarObj, resetAdsObj, resetFreeObj, timerBarObj;

    /// <summary>Raised when the cooldown ends by itself.</summary>
    [Authored] public readonly WiredEvent onReset = new();

    [Authored] public readonly WiredEvent onCanPlayChanged = new();

    [Inject] private readonly MissionsRewardUIUpdateNotificationHandler _notificationHandler = null!;

    private bool _isVideoShown;

    public int timesPlayed => Saved.GetTimesPlayed(TimesPlayedKey);

    /// <summary>False from a paid reset until a cooldown next ends by itself.</summary>
    public bool canReset => Saved.GetCanReset(CanResetKey);

    public bool canPlay => Saved.GetCanPlay(CanPlayKey);

    /// <summary>Whether a video, or being a VIP, ends the cooldown.</summary>
    public bool HasFreeReset => canReset || !RemoteConfigLoader.MissionLadderConfig.dmLimitsFreeResets;

    /// <summary>The older menu has no locks.</summary>
    public static bool IsUnlocked => !CanvasMain.HubConfig.IsNewUIEnabled
        || LevelController.instance.totalLvl >= RemoteConfigLoader.MissionLadderConfig.dmvisibleAtLevel;

    private static MissionDataContainer Saved => DataManager.Instance.Get<MissionDataContainer>();

    private string TimesPlayedKey => key + "_timesPlayed";

    private string CanResetKey => key + "_reseted";

    private string CanPlayKey => key + "_canPlay";

    private string CooledDownKey => timer.keyName + "_cooledDown";

    public void Init()
    {
        if (PlayerPrefsHelper.TryMigratePrefsIntOut(TimesPlayedKey, out var times))
            Saved.SetTimesPlayed(TimesPlayedKey, times);

        if (PlayerPrefsHelper.TryMigratePrefsBoolOut(CanResetKey, out var mayReset)) SetActiveReset(mayReset);
        if (PlayerPrefsHelper.TryMigratePrefsBoolOut(CanPlayKey, out var mayPlay)) SetActiveCanPlay(mayPlay);

        // A change of account has withdrawn the reminder, and one of language has made its text a foreign one.
        if (timesPlayed > 0 && !canPlay) Remind();

        UpdateUI();
        AdsController.onVIPEnabled += OnVIPRefreshed;
        AdsController.onVIPDisabled += OnVIPRefreshed;
    }

    public void OnMissionStarted()
    {
        Saved.IncreaseTimesPlayed(TimesPlayedKey);
        SetActiveCanPlay(false);
        timer.ResetTimer();

        // A clock that is set forward and back again must not end one cooldown after another.
        if (StoredInstant.Read(CooledDownKey) is { } last && last > StoredInstant.Now
            && !WrongDate.Explains(last - StoredInstant.Now))
            StoredInstant.WriteUtc(timer.keyName, last);

        if (MissionRewards.IsUpdateOn) _notificationHandler.MissionStateUpdated(timer.maxSeconds);

        Remind();
    }

    /// <summary>
    /// Ends the cooldown at once, after a video or a payment. If it has ended by itself meanwhile, no reset is used up.
    /// </summary>
    public void AdsReset()
    {
        if (canPlay) return;

        Unlock(byItself: false);
        NotificationsController.Instance?.ClearNotification(notificationType);
    }

    public void OnTimerComplete()
    {
        if (!canPlay && timesPlayed > 0) StoredInstant.WriteUtc(CooledDownKey, StoredInstant.Now);

        Unlock(byItself: true);
        onReset.Invoke();
    }

    public void SetActiveReset(bool value) => Saved.SetCanReset(CanResetKey, value);

    public void SetActiveCanPlay(bool value)
    {
        Saved.SetCanPlay(CanPlayKey, value);
        onCanPlayChanged.Invoke();
    }

    public void UpdateUI()
    {
        var wasVideoShown = _isVideoShown;
        UpdateResetButtons();
        playButtonObj?.SetActive(canPlay);
        rewardBarObj?.SetActive(canPlay);
        timerBarObj?.SetActive(!canPlay);
        if (AdsController.instance.isAdsEnabled && canReset && !canPlay && !wasVideoShown)
            AdsController.instance.OnRewardedOpportunity(AdsPlaces.resetMissionDM);
    }

    public void UpdateResetButtons()
    {
        var isVip = AdsController.instance.isVIP;
        _isVideoShown = !canPlay && !isVip;
        resetAdsObj?.SetActive(!canPlay && !(isVip && HasFreeReset));
        resetFreeObj?.SetActive(!canPlay && isVip && HasFreeReset);
    }

    protected override void OnGone()
    {
        AdsController.onVIPEnabled -= OnVIPRefreshed;
        AdsController.onVIPDisabled -= OnVIPRefreshed;
    }

    private void OnVIPRefreshed() => UpdateUI();

    private void Remind()
    {
        var wait = TimerTool.GetSpentTime(timer.keyName, timer.maxSeconds);
        if (wait > TimeSpan.Zero)
            NotificationsController.Instance?.ScheduleNotification(notificationType, wait.TotalSeconds);
    }

    private void Unlock(bool byItself)
    {
        SetActiveReset(byItself);
        SetActiveCanPlay(true);
        UpdateUI();
    }
}
