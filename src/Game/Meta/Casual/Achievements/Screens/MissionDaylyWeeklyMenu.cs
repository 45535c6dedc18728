/*
 * Shows one list of missions, the bar with its milestones and the time left, for the day or the
 * week as the type says. Init builds the rows and hands out the rewards. While enabled, the page
 * follows the progress event of the mission controller, and it polls the time left in each frame.
 */
namespace Grimhold.Meta;

/// <summary>The page of the daily or of the weekly missions.</summary>
public sealed class MissionDaylyWeeklyMenu : SceneComponent
{
    [Authored] public DailyType type;
    [Authored] public Label timeCounter = null!;
    [Authored] public Label pointsText = null!;
    [Authored] public ScrollView Scroll = null!;
    [Authored] public MissionItem missionItemTemplate = null!;

    /// <summary>The four milestones along the bar.</summary>
    [Authored] public List<RewardItem> rewardItems = [];

    /// <summary>The bar, cut into equal segments.</summary>
    [Authored] public List<Image> _advancementSliders = [];

    /// <summary>
    /// The controller whose events are subscribed. It is kept because the current instance may be
    /// another one by the time the page unsubscribes.
    /// </summary>
    private MissionAchievementController? _followed;

    public enum DailyType
    {
        Daily = 0,
        Weekly = 1,
    }

    public List<MissionItem> missionItems { get; private set; } = [];

    private bool IsDaily => type == DailyType.Daily;

    public void Init(List<MissionData> missions, MissionRewardData?[] rewards)
    {
        // Init may run again, so the rows of the last call go first.
        foreach (var row in missionItems) row.Object.Destroy();
        missionItems = missions.ConvertAll(mission =>
        {
            // The copy stays inactive until it has its mission, because the row subscribes to the
            // mission when it is enabled.
            var row = missionItemTemplate.Copy(Scroll.Content.Object, active: false);
            row.SetMission(mission);
            row.Object.SetActive(true);
            return row;
        });
        // Pairs by position and stops at the shorter list. A null reward removes its milestone.
        foreach (var (item, reward) in rewardItems.Zip(rewards)) item.SetReward(reward);
    }

    public void OnProgressChanged()
    {
        if (MissionAchievementController.instance is not { } tasks) return;

        var progress = IsDaily ? tasks.GetDailyMissionProgress() : tasks.GetWeeklyMissionProgress();
        // With 4 segments and a progress of 0.6 the values are 2.4, 1.4, 0.4 and -0.6: two full
        // segments, one at 40% and an empty one.
        for (var i = 0; i < _advancementSliders.Count; i++)
            _advancementSliders[i].Fill = progress * _advancementSliders.Count - i;
        pointsText.SetNumber(IsDaily ? tasks.dailyMissionCurrentAdvancement : tasks.weeklyMissionCurrentAdvancement);
    }

    public void OnMissionRewardStateChanged(MissionRewardData reward)
    {
        foreach (var item in rewardItems) item.OnStateChanged(reward);

        // This is also how the page learns of a reset, which empties the bar.
        OnProgressChanged();
    }

    protected override void OnEnabled() => Follow(MissionAchievementController.instance);

    protected override void OnDisabled() => Follow(null);

    protected override void OnUpdate()
    {
        if (MissionAchievementController.instance is not { } tasks) return;

        var left = IsDaily ? tasks.GetDailyMissionTimeLeft() : tasks.GetWeeklyMissionTimeLeft();
        timeCounter.SetUnitsLeft(left, LocaHelper.GetText("remainingTime"));
    }

    private void Follow(MissionAchievementController? tasks)
    {
        // Removing a handler that was not added does nothing, so both events can be cleared
        // whatever the type.
        _followed?.OnDailyProgressChanged -= OnProgressChanged;
        _followed?.OnWeeklyProgressChanged -= OnProgressChanged;
        _followed = tasks;
        if (tasks is null) return;

        if (IsDaily) tasks.OnDailyProgressChanged += OnProgressChanged;
        else tasks.OnWeeklyProgressChanged += OnProgressChanged;
        // Catches up with progress made while the page was disabled.
        OnProgressChanged();
    }
}
