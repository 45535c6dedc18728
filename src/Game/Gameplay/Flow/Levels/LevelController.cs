using System.Text.RegularExpressions;
using Meta.PiggyRace;

namespace Grimhold.Gameplay;

/// <summary>
/// The player's place in the chain of story worlds. It has the world built when the scene starts, moves on when the
/// world is finished, and after the last one begins the chain again. Every mode relies on the story's level numbers.
/// </summary>
public sealed partial class LevelController : SceneService<LevelController>
{
    public const GameMode Current = GameMode.Story;

    private const string LegacySaveKey = "lastTotalLvlForEvent";

    /// <summary>Raised when the world is finished, before the level numbers advance.</summary>
    [Authored] public readonly WiredEvent onLevelFinished = new();

    static LevelController() =>
        Statics.OnNewRun(() => (IsInitialized, OnLevelComplete, OnWorldCreated) = (false, null, null));

    public static event Action? OnLevelComplete;

    /// <summary>Raised once in each core scene, when its world has been built.</summary>
    public static event Action? OnWorldCreated;

    public static bool IsInitialized { get; private set; }

    /// <summary>How many worlds the chain has.</summary>
    public int worldsCount { get; internal set; }

    public World? currentWorld { get; private set; }

    /// <summary>The last world is finished, and the hero is on his way out of it.</summary>
    public bool IsRoundOver { get; private set; }

    /// <summary>The world of the chain, from 1 to <see cref="worldsCount"/>.</summary>
    public int worldNum
    {
        get => Progress.GetWorldIndex(Current);
        set => Progress.SetWorldIndex(Current, Math.Max(value, 0));
    }

    /// <summary>Every world finished in all rounds of the chain, and this one.</summary>
    public int totalLvl
    {
        get => Progress.GetLevel(Current);
        set
        {
            Progress.SetLevel(Current, Math.Max(value, 0));
            DataManager.Instance.SaveNextFrame(localOnly: true);
        }
    }

    private static ProgressData Progress => DataManager.Instance.Get<ProgressData>();

    private static CoreGameplayDataContainer CoreSaveData => GameModeController.SaveData;

    /// <summary>Counts the world as finished. The scene stays as it is until the next restart.</summary>
    public void FinishLvl()
    {
        var isLastWorld = worldNum >= worldsCount;
        // Only a frame's first save request counts, and the end of a round must be saved to the cloud too.
        DataManager.Instance.SaveNextFrame(localOnly: !isLastWorld);

        // What the world still owes belongs to this round, and must not reach the wallet of the next.
        PlayerLootCollector.instance.lootContainer.ReceiveAll();

        DataManager.Instance.Get<PiggyRaceDataContainer>().TrackingWorldsCompleted++;
        ZKAnalytics.SendFinishWorld();
        AnnounceFinish();
        LeaveWorld();
        totalLvl++;
        if (isLastWorld) BeginChainAgain();
        else worldNum++;
    }

    /// <summary>The cheat menu's jump to a world, which counts as a finish.</summary>
    public void SetWorld(int value)
    {
        AnnounceFinish();
        JumpTo(value);
    }

    /// <summary>Moves the player to another world of this round without finishing anything.</summary>
    public void TransferToLevel(int targetWorldNum)
    {
        LeaveWorld();
        JumpTo(targetWorldNum);
    }

    public void UpdateWorld(int value) => worldNum = value;

    protected override void OnStarted() => CreateWorld().Forget();

    protected override void OnGone()
    {
        IsInitialized = false;
        base.OnGone();
    }

    private async Task CreateWorld()
    {
        worldsCount = WorldsController.instance.GetNumberWorld();
        RepairWorldNum();
        await WorldsController.instance.Init();
        if (IsGone) return;

        currentWorld = WorldsController.instance.currentWorld;
        Log.GuardEach(OnWorldCreated);
        ReportNewLevel();
        IsInitialized = true;
    }

    private void RepairWorldNum()
    {
        if (worldsCount == 0 || (worldNum >= 1 && worldNum <= WorldsController.instance.storyWorlds.Count)) return;

        Log.Warning($"The saved world {worldNum} does not exist; the level decides where play goes on.");
        worldNum = Math.Max(totalLvl - 1, 0) % worldsCount + 1;
    }

    // A restart of a world that was entered before is no new start.
    private void ReportNewLevel()
    {
        if (PlayerPrefsHelper.TryMigratePrefsIntOut(LegacySaveKey, out var reported))
            CoreSaveData.LastTotalLevelForEvent = reported;
        if (CoreSaveData.LastTotalLevelForEvent >= totalLvl) return;

        CoreSaveData.LastTotalLevelForEvent = totalLvl;
        ForgetFinishedWorlds();
        ZKAnalytics.SendStartWorld();
    }

    /// <summary>Nobody returns to a finished world, and every save would carry its rooms and zones along.</summary>
    private void ForgetFinishedWorlds() => DataManager.Instance.ForgetWorlds(SaveLoss.NextWorld, key =>
        WorldName().Match(key) is { Success: true } name && int.TryParse(name.Groups[1].ValueSpan, out var level)
        && level < totalLvl);

    /// <summary>The names of rooms, zones and other objects hold that of their world, at either end.</summary>
    [GeneratedRegex(@"World_(\d+)")]
    private static partial Regex WorldName();

    private void LeaveWorld()
    {
        ShopBonusesController.instance.OnLevelComplete();
        LootContainerDeathDroper.instance?.ClearAll();
        currentWorld?.worldHelpers?.WithdrawSpots();
    }

    private void AnnounceFinish()
    {
        onLevelFinished.Invoke();
        Log.GuardEach(OnLevelComplete);
    }

    private void JumpTo(int world)
    {
        worldNum = world;
        totalLvl = worldNum + worldsCount * (PrestigeController.instance.currPrestiegeLvl - 1);
    }

    // Every round starts without loot and upgrades. Gems, gear keys and what was bought with money stay.
    private void BeginChainAgain()
    {
        (worldNum, IsRoundOver) = (1, true);
        NewUpgradeController.Instance.ResetPrestige();
        WeaponSelector.instance.ResetData();
        PlayerLootCollector.instance.lootContainer.ResetData();
        HatsController.instance.ResetAll();
        WeaponUpgradesController.instance.ResetAll();
        SpecialOfferLevelPackController.instance.ResetAll();
        MissionBossAttack.instance.ResetBoss();
    }
}
