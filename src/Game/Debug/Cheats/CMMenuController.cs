namespace Grimhold.Debug;

/// <summary>
/// The cheat menu. A core scene has one only while the debug gate is open. This file has its preparation and its
/// one-press cheats.
/// </summary>
public sealed partial class CMMenuController : SceneService<CMMenuController>
{
    private const string LevelChangeKey = "LevelChangeByCM";
    private const int ImmortalHealth = 100_000_000;
    private const int BattlePassPoints = 10;
    private const int TestNotificationSeconds = 10;

    [Authored] public UIMenu cmUIMenu = null!;
    [Authored] public Group mainCanvasGroup = null!;
    [Authored] public Label rwsCounterText = null!;
    [Authored] public Label fssCounterText = null!;

    private AdsController? _ads;

    static CMMenuController() => Statics.OnNewRun(() => isOnGreenLevel = false);

    /// <summary>Plays the test world in place of any other.</summary>
    public static bool isOnGreenLevel { get; set; }

    /// <summary>Whether the gate has let the debug console start, which never happens for ordinary players.</summary>
    public static bool IsAllowed => DebugConsole.Instance is not null;

    public void SetActiveMenu(bool value)
    {
        if (!value) cmUIMenu.Close();
        else if (IsAllowed) cmUIMenu.Open(over: true);
    }

    public void MakeImmortal() => PlayerHealth.instance.SetHealth(ImmortalHealth);

    public void ResetData()
    {
        Prefs.DeleteAll();
        GameController.instance.Restart();
    }

    public void SendTestNotification() =>
        NotificationsController.Instance?.ScheduleNotification(NotificationType.Test, TestNotificationSeconds);

    public void DisableAllAds() => AdsController.instance.EnableNoAdsVIP();

    public void UnlockAllSkinsInShop() => ShopSkinsController.instance.UnlockAllSkins();

    public void AddBattlePassXP() => BattlePassManager.instance.IncreaseExperience(BattlePassPoints);

    public void ResetBossAttackPlayTimer() => MissionBossAttack.instance.playTimer.OnComplete();

    public void FinishBossAttackSeason() => MissionBossAttack.instance.seasonTimer.OnComplete();

    public void SwitchActiveUI()
    {
        mainCanvasGroup.Interactable = !mainCanvasGroup.Interactable;
        mainCanvasGroup.Alpha = mainCanvasGroup.Interactable ? 1 : 0;
    }

    /// <summary>Starts or stops logging what lies under the pointer. A new scene starts without it.</summary>
    public void SwitchPointerLog()
    {
        var rays = Camera.Main!.Object.GetOrAdd<CameraRayDebugger>();
        rays.debug = !rays.debug;
    }

    public void SwitchGreenLevel()
    {
        isOnGreenLevel = !isOnGreenLevel;
        GameController.instance.Restart();
    }

    protected override void OnStarted() => Run(Prepare());

    protected override void OnGone()
    {
        _ads?.onRWWatched -= ShowAdCounters;
        _ads?.onFSWatched -= ShowAdCounters;
        base.OnGone();
    }

    private IEnumerator<Wait> Prepare()
    {
        cmUIMenu.Build();
        yield return Wait.Until(static () => LevelController.IsInitialized);

        UpdateWeaponsAfterLevelChangeByCM();
        PrepareProgressBars();
        PrepareLootBar();
        PrepareLanguageBar();
        _ads = AdsController.instance;
        _ads.onRWWatched += ShowAdCounters;
        _ads.onFSWatched += ShowAdCounters;
        ShowAdCounters();

        yield return Wait.Until(
            static () => WeaponsController.instance.currentWeapon is not null && PlayerHealth.instance.currHealth != 0);
        PrepareFightBars();
    }

    /// <summary>After a jump ahead the player gets the weapon that he would have had by then.</summary>
    private static void UpdateWeaponsAfterLevelChangeByCM()
    {
        if (!Prefs.GetBool(LevelChangeKey)) return;

        Prefs.SetBool(LevelChangeKey, false);
        var world = LevelController.instance.worldNum;
        SROptions.LevelPreset.Of(world)?.ApplyWeapon(world);

        // This also raises the bench, if there is one, to the weapon's level.
        WeaponsController.instance.LoadWeapons();
        WeaponSelector.instance.Init();
    }

    private void ShowAdCounters()
    {
        rwsCounterText.Text = "RWs watched: " + _ads!.rwsCounter;
        fssCounterText.Text = "Inters watched: " + _ads.fssCounter;
    }
}
