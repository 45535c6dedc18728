using DailyRewards;

namespace Grimhold.Meta;

/// <summary>A bubble that shows what a chest holds. Nothing is rolled or granted, and any press hides it.</summary>
public sealed class MissionAchievementChestPreview : SceneComponent
{
    /// <summary>Moved onto the chest.</summary>
    [Authored] public Rect VisualRoot = null!;

    /// <summary>The first is copied when more are needed.</summary>
    [Authored] public List<MissionAchievementRewardPopupIcon> slots = [];

    public void ShowChestPreview(List<DailyRewardData> rewards, Rect pos)
    {
        var listed = rewards.FindAll(RewardUtils.IsPaid)
            .ConvertAll(entry => new MissionAchievementRewardPopup.Reward(entry));
        MissionAchievementRewardPopupIcon.ShowAll(slots, listed);
        Object.SetActive(true);
        VisualRoot.Position = Object.Rect.ScreenToLocal(pos.ScreenBox.Center);
    }

    public void OnClick() => Object.SetActive(false);
}
