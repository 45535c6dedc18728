namespace Grimhold.Meta;

/// <summary>One reward in the reward popup or in the preview of a chest.</summary>
public sealed class MissionAchievementRewardPopupIcon : SceneComponent
{
    [Authored] public Image icon = null!;
    [Authored] public Label quantityText = null!;

    public void SetReward(Sprite? rewardIcon, int quantity) =>
        (icon.Sprite, quantityText.Text) = (rewardIcon, StringFormats.FormatInt(quantity));

    /// <summary>Fills one slot for each reward, copying the first if there are too few, and hides the rest.</summary>
    internal static void ShowAll(
        List<MissionAchievementRewardPopupIcon> slots, List<MissionAchievementRewardPopup.Reward> rewards)
    {
        while (slots.Count < rewards.Count) slots.Add(slots[0].Copy(slots[0].Object.Parent));

        foreach (var (index, slot) in slots.Index())
        {
            slot.Object.SetActive(index < rewards.Count);
            if (index < rewards.Count) slot.SetReward(rewards[index].sprite, rewards[index].quantity);
        }
    }
}
