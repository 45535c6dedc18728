/*
 * Waits at start-up for a world to load, then filters the designs, brings over old values, starts
 * the counters and settles the period ends; until then _isInitialized keeps queries and updates
 * out. Collecting a mission adds its points to the saved total of its day or week and to the
 * battle pass, and the totals open the milestone rewards. Achievements have no part in those
 * totals and pay gems directly. OnGone unregisters what start-up registered.
 */
using DailyRewards;
using Gameplay.Core.Data.MissionsAndAchievements;

namespace Grimhold.Meta;

/// <summary>Runs the daily and weekly missions and the achievements, and pays what the player collects.</summary>
public sealed partial class MissionAchievementController : SceneService<MissionAchievementController>
{
    /// <summary>The points at which the day's rewards open. The last one fills the bar.</summary>
    public static readonly IReadOnlyList<int> DailyThresholds = [25, 50, 75, 100];

    /// <summary>
    /// Paired by position with the four milestones of the week, so the order must match: 150 points
    /// open reward_50.
    /// </summary>
    public static readonly IReadOnlyList<int> WeeklyThresholds = [75, 150, 215, 300];

    private const float PromptSeconds = 1.2f;
    private const int PromptLevel = 2;

    [Authored] public MissionsData dailyMission = new();
    [Authored] public MissionsData weeklyMission = new();
    [Authored] public List<AchievementData> achievementsList = [];

    [Inject] private readonly UIManager _uiManager = null!;

    private bool _isInitialized;

    /// <summary>Raised when a collected mission has added its points.</summary>
    public event Action? OnDailyProgressChanged, OnWeeklyProgressChanged;

    public int dailyMissionCurrentAdvancement => SaveData.DailyAdvancement;

    public int weeklyMissionCurrentAdvancement => SaveData.WeeklyAdvancement;

    private static MissionsAchievementsDataContainer SaveData =>
        DataManager.Instance.Get<MissionsAchievementsDataContainer>();

    /// <summary>
    /// Evaluated anew at each enumeration, so it follows the lists that DropInvalidDesigns puts in
    /// place.
    /// </summary>
    private IEnumerable<MissionData> AllMissions => dailyMission.missionDataList.Concat(weeklyMission.missionDataList);

    /// <summary>
    /// The flag matters here: before Initialize an achievement has value 0 and target 0, which
    /// would pass as reached.
    /// </summary>
    public bool HasAchievementReadyToBeCollected() =>
        _isInitialized && achievementsList.Exists(static achievement => achievement.CanRewardBeCollected());

    public bool HasMissionsOrRewardsReadyToBeCollected(bool checkDaily, bool checkWeekly) => _isInitialized
        && ((checkDaily && dailyMission.HasAnythingToCollect())
            || (checkWeekly && weeklyMission.HasAnythingToCollect()));

    /// <summary>
    /// The cast avoids integer division: 30 points of 100 give 0.3, and 120 points are held at 1.
    /// </summary>
    public float GetDailyMissionProgress() => Mathf.Clamp01((float)SaveData.DailyAdvancement / DailyThresholds[^1]);

    public float GetWeeklyMissionProgress() => Mathf.Clamp01((float)SaveData.WeeklyAdvancement / WeeklyThresholds[^1]);

    /// <summary>Does nothing for a mission that is not completed.</summary>
    public void CollectMission(MissionData mission)
    {
        if (mission.currentState != MissionData.State.Completed) return;

        // Moves the mission out of Completed before points are added, so a second call for it
        // stops at the check above.
        mission.Collect();
        if (dailyMission.missionDataList.Contains(mission))
        {
            SaveData.DailyAdvancement += mission.missionPoints;
            OnDailyProgressChanged?.Invoke();
        }

        if (weeklyMission.missionDataList.Contains(mission))
        {
            SaveData.WeeklyAdvancement += mission.missionPoints;
            OnWeeklyProgressChanged?.Invoke();
        }

        BattlePassManager.instance.IncreaseExperience(mission.missionPoints);
        // Runs after the progress events, so their listeners see the new total with the milestones
        // not yet opened. Only locked rewards change: going from 20 to 30 points opens reward_25,
        // and later calls leave it as it is.
        dailyMission.OpenMilestones(SaveData.DailyAdvancement, DailyThresholds);
        weeklyMission.OpenMilestones(SaveData.WeeklyAdvancement, WeeklyThresholds);
    }

    /// <summary>Pays the current step of an achievement, if it has been reached.</summary>
    public void CollectReward(AchievementData reward)
    {
        if (!reward.CanRewardBeCollected()) return;

        // The gems must come from the return value, because CurrentReward already describes the
        // next step after this call.
        var gems = reward.CollectCurrentReward();
        RewardUtils.DropLoot(LootType.Gem_1, gems, new(Placement.achievement, reward.uniqueId));
    }

    protected override void OnStarted()
    {
        if (RemoteConfigLoader.MissionsAchivementsConfig.enabled) Run(StartUp());
    }

    protected override void OnGone()
    {
        // If the scene goes while StartUp still waits for the world, no handler has been
        // registered. Otherwise each must be removed, since the event counts outlast the scene.
        if (_isInitialized)
        {
            foreach (var mission in AllMissions) mission.StopCounting();
            foreach (var achievement in achievementsList) achievement.StopCounting();
        }

        base.OnGone();
    }

    private IEnumerator<Wait> StartUp()
    {
        yield return Wait.Until(static () => WorldsController.instance?.currentWorld is not null);

        DropInvalidDesigns();
        LegacyMissionKeys.MoveInto(SaveData);
        // Missions load their old preferences here, so this comes before CalculateNextTimeLimit: a
        // reset done earlier would be overwritten by the old state and value.
        foreach (var mission in AllMissions) mission.Initialize();
        CalculateNextTimeLimit();
        foreach (var achievement in achievementsList) achievement.Initialize();
        _isInitialized = true;

        // Ends just the prompt; missions and achievements are already running by now.
        if (!RemoteConfigLoader.GearsRemoteConfig.IsEnable) yield break;

        yield return Wait.RealSeconds(PromptSeconds);
        yield return Wait.Until(static () => !SpecialOfferController.IsStartOfferPending && ScreenOwner.IsTurnFree);
        PromptForDailyReward();
    }

    /// <summary>
    /// Replaces the lists with what TaskAsset.Valid returns. Day and week share one set of ids for
    /// missions and one for rewards, because progress is saved under the id without the period.
    /// </summary>
    private void DropInvalidDesigns()
    {
        MissionsData[] periods = [dailyMission, weeklyMission];
        HashSet<string> missionIds = [], rewardIds = [];
        foreach (var period in periods)
            period.missionDataList = TaskAsset.Valid(period.missionDataList, "mission", missionIds);
        foreach (var period in periods)
            period.validRewardList = TaskAsset.Valid(period.Milestones, "reward", rewardIds);
        achievementsList = TaskAsset.Valid(achievementsList, "achievement", []);
    }

    private void PromptForDailyReward()
    {
        if (GameModeController.isInMissionMode || BaseAttackController.IsInvasionState) return;
        if (LevelController.instance.totalLvl < PromptLevel) return;

        if (DailyRewardsManager.instance.NextRewardIn() < TimeSpan.Zero)
            _uiManager.TryOpen<IMissionAchievementMenu>()?.EnableMenu(IMissionAchievementMenu.DailyRewardsPage);
    }
}
