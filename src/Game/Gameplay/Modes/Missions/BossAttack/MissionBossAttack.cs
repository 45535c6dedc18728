/*
 * Keeps the lasting state of the boss attack in Prefs and pushes it to the menu whenever it
 * changes. Init checks both timers and, in story mode, lets Greet offer the menu while an attempt
 * is left. OnPlay spends an attempt and starts the mission, and OnBossKilled raises the level that
 * the settings turn into health and damage. The end of a day restores the attempts and the flying
 * boxes; the end of a season pays the reward and starts over with the next boss.
 */
namespace Grimhold.Gameplay;

/// <summary>The boss attack between its fights: attempts a day, the boss's level, the ranking and the season.</summary>
public sealed class MissionBossAttack : SceneService<MissionBossAttack>
{
    private const string LevelKey = "BossAttack_Lvl";
    private const string PlaysKey = "BossAttack_PlaysToday";
    private const string CanPlayKey = "BossAttack_CanPlay";
    private const string ResetKey = "BossAttack_ResetedToday";

    /// <summary>Lets the other popups of a scene's start go first.</summary>
    private const float SecondsBeforeGreeting = 1.5f;

    /// <summary>The world from which the mode is available.</summary>
    [Authored] public int unlockLvl;

    [Authored] public int attemptsPerDay = 1;
    [Authored] public DailyCDTimer seasonTimer = null!;
    [Authored] public DailyCDTimer playTimer = null!;
    [Authored] public readonly WiredEvent onPlay = new();

    [Inject] private readonly UIManager _uiManager = null!;

    private ReadingTime _reading;

    public bool IsAvailable =>
        RemoteConfigLoader.MissionBossAttackConfig.isEnabled && LevelController.instance.worldNum >= unlockLvl;

    /// <summary>The boss's level, from 1.</summary>
    public int currLvl { get => Prefs.GetInt(LevelKey, 1); private set => Prefs.SetInt(LevelKey, value); }

    public int playsToday { get => Prefs.GetInt(PlaysKey); private set => Prefs.SetInt(PlaysKey, value); }

    /// <summary>
    /// True until an attempt has first been counted; afterwards SetPlaysToday keeps it in step with
    /// playsToday.
    /// </summary>
    public bool canPlay => PlayerPrefsHelper.GetBoolDirect(CanPlayKey, def: true);

    /// <summary>Today's one reset of the attempts has been used.</summary>
    public bool resetedToday => PlayerPrefsHelper.GetBoolDirect(ResetKey);

    /// <summary>
    /// The score is the wallet's balance of boss tokens, so whatever adds or removes tokens also
    /// moves the rank.
    /// </summary>
    public int score => MissionRewards.Wallet.GetContainerLootData(LootType.BossAttackToken).amount.CastToIntMaxed();

    /// <summary>
    /// With four ranges and a first-place score of 300, each step is 100 points, so 150 points give
    /// a place in the third range and 300 the best place.
    /// </summary>
    public int rank => Settings.CalculateRank(score);

    private static BossAttackSettingsController Settings => BossAttackSettingsController.instance;

    public void Init()
    {
        if (!IsAvailable || GameModeController.isInMissionMode) return;

        playTimer.CheckComplete();
        seasonTimer.CheckComplete();
        playTimer.Enabled = seasonTimer.Enabled = true;
        if (GameModeController.isInStoryMode) Run(Greet());
    }

    public void OpenMenu()
    {
        if (!IsAvailable) return;

        if (_uiManager.TryOpen<IBossAttackMenu>() is null) Log.Error("Couldn't open boss attack menu!");

        UpdateMissionUI();
    }

    /// <summary>Fills the menu, if it is open.</summary>
    public void UpdateMissionUI()
    {
        // Callers need not check for an open menu, since without one the call does nothing.
        if (!_uiManager.IsOpen<IBossAttackMenu>() || _uiManager.GetScreen<IBossAttackMenu>() is not { } menu) return;

        menu.SetLvlText(currLvl);
        menu.SetTokensBar(score);
        menu.SetHealthBar(Settings.GetTotalHealth(), BossAttackProgressController.SavedHealth);
        menu.SetBossSprite(MissionBossAttackPresets.instance.GetCurrentMenuBossSprite());
        menu.SetAttemptsText(attemptsPerDay - playsToday);
        menu.UpdatePlayButton(canPlay);
        // The video is offered only when no attempt is left and today's reset is unused.
        menu.SetActiveAdsButton(!canPlay && !resetedToday);
        menu.BossAttackRankBars.SetData(Settings.bossAttackRankDatas, score, rank);
    }

    public void OnPlay()
    {
        if (!canPlay || !_reading.TakesPress()) return;

        // The attempt is counted before the mission starts, so leaving the fight early does not
        // give it back.
        SetPlaysToday(playsToday + 1);
        GameModeController.StartMission(MissionMode.BossAttack);
        ZKAnalytics.SendMissionStarted(MissionMode.BossAttack);
        GameController.instance.Restart();
        onPlay.Invoke();
    }

    /// <summary>A new day may have begun while the video ran; its own reset is left for later then.</summary>
    public void AdsReset()
    {
        if (!canPlay) RestoreAttempts(usesReset: true);
    }

    public void OnPlayTimerComplete()
    {
        // Only a new day refills the boxes; a video or a new season restores just the attempts.
        BossAttackFlyingBoxController.instance.ResetBoxesLeft();
        RestoreAttempts(usesReset: false);
    }

    public void OnBossKilled() => currLvl++;

    public void OnSeasonTimerComplete()
    {
        // Must be read before the tokens are removed below, because the rank is worked out from
        // them.
        var place = rank;
        // When no range holds the place, nothing is paid, but the season is still reset.
        if (Array.Find(Settings.bossAttackRankDatas, data => data.rankRange.IsBetweenRange(place)) is { } reached)
            BossAttackRewardController.instance.RegisterReward(reached.rankReward);

        ResetBoss();
        MissionRewards.Wallet.RemoveLoot(LootType.BossAttackToken);
        // Comes after RegisterReward, which unlocks the skin of the current preset; moving on
        // earlier would give the next boss's skin.
        MissionBossAttackPresets.instance.SetNextPreset();
        RestoreAttempts(usesReset: false);
    }

    /// <summary>For a new season, and for a new round through the worlds.</summary>
    public void ResetBoss()
    {
        currLvl = 1;
        // The next read of the boss's settings then stores the world the player is in at that
        // time.
        BossAttackSettingsController.ForgetSeasonStats();
        BossAttackProgressController.ResetHealth();
    }

    protected override void OnEnabled() => LootContainer.onLootChanged += OnLootChanged;

    protected override void OnDisabled() => LootContainer.onLootChanged -= OnLootChanged;

    private IEnumerator<Wait> Greet()
    {
        yield return Wait.RealSeconds(SecondsBeforeGreeting);
        yield return ScreenOwner.Turn();
        if (!canPlay) yield break;

        // A thumb that has just begun to steer must not take the day's attempt.
        _reading.Begin();
        OpenMenu();
    }

    private void OnLootChanged(LootContainerData loot)
    {
        if (loot.lootType == LootType.BossAttackToken) UpdateMissionUI();
    }

    private void RestoreAttempts(bool usesReset)
    {
        // Written before SetPlaysToday, which refreshes the menu and so reads this flag for the
        // video button.
        PlayerPrefsHelper.SetBoolDirect(ResetKey, usesReset);
        SetPlaysToday(0);
    }

    private void SetPlaysToday(int plays)
    {
        playsToday = plays;
        // With one attempt a day, 0 plays give 1 > 0 and allow a fight, while 1 play gives 0 > 0
        // and blocks it.
        PlayerPrefsHelper.SetBoolDirect(CanPlayKey, attemptsPerDay - plays > 0);
        UpdateMissionUI();
    }
}
