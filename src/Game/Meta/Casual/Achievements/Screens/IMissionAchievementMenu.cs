using DailyRewards;

namespace Grimhold.Meta;

/// <summary>The screen of daily and weekly missions, login rewards and achievements.</summary>
public interface IMissionAchievementMenu : IScreen
{
    const int DailyRewardsPage = 2;

    MissionDaylyWeeklyMenu DailyMissionScreen { get; }

    MissionDaylyWeeklyMenu WeeklyMissionScreen { get; }

    DailyRewardsCanvasScreen DailyRewardsScreen { get; }

    AchievementMenu AchievementScreen { get; }

    MissionAchievementRewardPopup RewardPopup { get; }

    MissionAchievementChestPreview ChestPreview { get; }

    /// <summary>Shows the page of that index.</summary>
    void EnableMenu(int menuID);

    void OnMissionRewardStateChanged(MissionRewardData reward);

    void ShowChestPreview(List<DailyRewardData> rewards, Rect pos);
}
