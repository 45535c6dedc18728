using Gameplay.Core.Data;

namespace Grimhold.Gameplay;

/// <summary>
/// A ladder of mission levels. A start locks it for a cooldown, a win opens the next level at once, and once a day it
/// falls back to the first.
/// </summary>
public sealed class MissionLadder : SceneComponent
{
    /// <summary>The prefix of its saved entries.</summary>
    [Authored] public string key = "";

    [Authored] public int levelCount;

    [Authored] public MissionLadderUIMenu missionLadderUIMenu = null!;

    /// <summary>The daily reset.</summary>
    [Authored] public DailyCDTimer mainTimer = null!;

    /// <summary>The cooldown after a start.</summary>
    [Authored] public HTimer.Timer freeResetTimer = null!;

    [Authored] public readonly WiredEvent onInit = new();
    [Authored] public readonly WiredEvent onReset = new();
    [Authored] public readonly WiredEvent onCanPlayChanged = new();

    [Inject] private readonly MissionsRewardUIUpdateNotificationHandler _notificationHandler = null!;

    private int _unlockLvl;

    public bool canPlay => Saved.GetCanPlay(CanPlayKey);

    /// <summary>Counts from 1.</summary>
    public int currLvl => Saved.GetLevel(LevelKey);

    /// <summary>Its menu is on offer, and has a level that can be played now.</summary>
    public bool HasLevelToPlay =>
        canPlay && currLvl <= levelCount && RemoteConfigLoader.MissionLadderConfig.protectorEnabled;

    private static MissionDataContainer Saved => DataManager.Instance.Get<MissionDataContainer>();

    private bool IsUnlocked => LevelController.instance.totalLvl >= _unlockLvl;

    private string CanPlayKey => key + "_canPlay";

    private string LevelKey => key + "_currLvl";

    /// <summary>True until the first play has been granted.</summary>
    private string GrantKey => key + "_unlocked";

    public void Init()
    {
        _unlockLvl = RemoteConfigLoader.MissionLadderConfig.protectorVisibleAtLevel;
        if (PlayerPrefsHelper.TryMigratePrefsIntOut(LevelKey, out var level)) Saved.SetLevel(LevelKey, level);
        if (PlayerPrefsHelper.TryMigratePrefsBoolOut(CanPlayKey, out var mayPlay))
            Saved.SetCanPlay(CanPlayKey, mayPlay);

        if (IsUnlocked && Saved.GetUnlocked(GrantKey)) GrantFirstPlay();

        // A level that has been entered is played, even if the day has ended meanwhile.
        mainTimer.Enabled = IsUnlocked && !GameModeController.isInMissionMode;
        if (mainTimer.Enabled) mainTimer.CheckComplete();

        onInit.Invoke();
        AdsController.onVIPEnabled += OnVIPEnabled;
    }

    public void SetCanPlay(bool state)
    {
        if (!IsUnlocked || (!state && AdsController.instance.isVIP)) return;

        Saved.SetCanPlay(CanPlayKey, state);
        if (state)
        {
            freeResetTimer.StopTimer();
        }
        else
        {
            if (MissionRewards.IsUpdateOn) _notificationHandler.MissionStateUpdated(freeResetTimer.maxSeconds);

            freeResetTimer.ResetTimer();
        }

        onCanPlayChanged.Invoke();
    }

    public void OnLevelComplete()
    {
        Saved.IncreaseLevel(LevelKey);
        SetCanPlay(true);
    }

    public void ResetLvl() => Saved.SetLevel(LevelKey, 1);

    /// <summary>The day has ended.</summary>
    public void OnTimerComplete()
    {
        if (!IsUnlocked) return;

        ResetLvl();
        SetCanPlay(true);
    }

    public void ResetMission()
    {
        freeResetTimer.CompleteImidiate();
        mainTimer.ResetTimer();
        OnTimerComplete();
        onReset.Invoke();
    }

    /// <summary>Ends the cooldown of the current level.</summary>
    public void OnPartReset() => SetCanPlay(true);

    protected override void OnGone() => AdsController.onVIPEnabled -= OnVIPEnabled;

    private void OnVIPEnabled()
    {
        if (!canPlay) freeResetTimer.CompleteImidiate();
    }

    private void GrantFirstPlay()
    {
        Saved.SetUnlocked(GrantKey, false);
        if (canPlay) return;

        SetCanPlay(true);
        mainTimer.ResetTimer();
    }
}
