/*
 * Holds the pages of the tasks and passes calls on to them. Creation builds the rows and
 * milestones from the mission controller's lists and shows page 0, while each opening only resets
 * what may be left from the last visit. State changes of a milestone go to both mission pages, and
 * the reward popup asks for a refresh of the rows after a claim.
 */
using DailyRewards;

namespace Grimhold.Meta;

/// <summary>A page and its tab.</summary>
public sealed record MissionAchievementMenuData(
    SceneObject? maMenu, MissionAchievementMenuSwitchButton? maMenuSwitchButton);

/// <summary>
/// The screen of the tasks. It outlives the scene's controller, so its parts look that up whenever they are shown.
/// </summary>
public sealed class MissionAchievementMenuController : PausingScreen, IMissionAchievementMenu
{
    [Authored] public MissionAchievementMenuData[] maDatas = [];

    [field: Authored] public MissionDaylyWeeklyMenu DailyMissionScreen { get; set; } = null!;

    [field: Authored] public MissionDaylyWeeklyMenu WeeklyMissionScreen { get; set; } = null!;

    [field: Authored] public DailyRewardsCanvasScreen DailyRewardsScreen { get; set; } = null!;

    [field: Authored] public AchievementMenu AchievementScreen { get; set; } = null!;

    [field: Authored] public MissionAchievementRewardPopup RewardPopup { get; set; } = null!;

    [field: Authored] public MissionAchievementChestPreview ChestPreview { get; set; } = null!;

    /// <summary>
    /// An index that matches no entry hides all pages. An entry may lack its page or its tab.
    /// </summary>
    public void EnableMenu(int menuID)
    {
        foreach (var (index, (page, tab)) in maDatas.Index())
        {
            page?.SetActive(index == menuID);
            tab?.SetActiveButton(index == menuID);
        }
    }

    public void OnMissionRewardStateChanged(MissionRewardData reward)
    {
        // Both pages get the reward, as each milestone ignores one that is not its own.
        DailyMissionScreen.OnMissionRewardStateChanged(reward);
        WeeklyMissionScreen.OnMissionRewardStateChanged(reward);
    }

    /// <summary>
    /// Rewrites the existing rows from their data and adds or removes none.
    /// </summary>
    public void RefreshRows()
    {
        foreach (var row in AchievementScreen.achievementItems) row.UpdateVisual();
        foreach (var row in DailyMissionScreen.missionItems) row.UpdateVisual();
        foreach (var row in WeeklyMissionScreen.missionItems) row.UpdateVisual();
    }

    public void ShowChestPreview(List<DailyRewardData> rewards, Rect pos) =>
        ChestPreview.ShowChestPreview(rewards, pos);

    protected override void OnCreated()
    {
        var tasks = MissionAchievementController.instance;
        DailyMissionScreen.Init(tasks.dailyMission.missionDataList, tasks.dailyMission.Milestones);
        WeeklyMissionScreen.Init(tasks.weeklyMission.missionDataList, tasks.weeklyMission.Milestones);
        AchievementScreen.Init(tasks.achievementsList);
        EnableMenu(0);
    }

    protected override void OnOpening()
    {
        base.OnOpening();
        // Hides a preview that was still showing when the screen was last closed.
        ChestPreview.OnClick();
        AchievementScreen.RefreshAchievements();
        DailyMissionScreen.Scroll.VerticalPosition = WeeklyMissionScreen.Scroll.VerticalPosition = 1;
    }

    /// <summary>
    /// A popup that is still open gets the answer "not claimed", so its caller does not pay.
    /// </summary>
    protected override void OnClosing() => RewardPopup.Close();
}
