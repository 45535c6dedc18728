/*
 * Draws one day of the login rewards from the list, number and state given to Init. It stores none
 * of them and claims nothing. Init clears the outline of today, so SetToday(true) has to come
 * after it.
 */
namespace DailyRewards;

/// <summary>
/// A waiting reward has no value of its own; the caller picks one of these two for it.
/// </summary>
public enum RewardState
{
    LOCKED = 0,
    COLLECTED = 1,
}

/// <summary>One day of the login rewards.</summary>
public sealed class DailyRewardsSlot : SceneComponent
{
    [Authored] public Image BackgroundColor = null!;
    [Authored] public Sprite BackgroundColorLocked = null!;
    [Authored] public Sprite BackgroundColorCollected = null!;
    [Authored] public Label DayText = null!;

    /// <summary>The check mark.</summary>
    [Authored] public SceneObject UnlockedImage = null!;

    /// <summary>Marks today.</summary>
    [Authored] public SceneObject Outline = null!;

    /// <summary>Three, each with its quantity below it.</summary>
    [Authored] public List<Image> RewardImages = [];

    /// <summary>
    /// Paired with RewardImages by index, so each picture that is shown needs a label here.
    /// </summary>
    [Authored] public List<Label> QuantityTexts = [];

    public void Init(List<DailyRewardData> rewards, int day, RewardState state)
    {
        // Surplus rewards are only logged: the loop below runs over the pictures, so the first
        // ones are still drawn.
        if (rewards.Count > RewardImages.Count) Log.Error("DailyRewardsSlot: Cannot display more than 3 rewards");

        SetToday(false);
        BackgroundColor.Sprite = state == RewardState.COLLECTED ? BackgroundColorCollected : BackgroundColorLocked;
        DayText.Text = $"{LocaHelper.GetText("l_day")} {day}";
        UnlockedImage.SetActive(state == RewardState.COLLECTED);
        foreach (var (index, picture) in RewardImages.Index())
        {
            // With two rewards and three pictures, the third is hidden and skipped before its
            // index could overrun the list.
            picture.Object.SetActive(index < rewards.Count);
            if (index >= rewards.Count) continue;

            picture.Sprite = RewardUtils.GetIconFor(rewards[index].Type);
            QuantityTexts[index].Text = $"x{rewards[index].Quantity}";
        }
    }

    public void SetToday(bool isToday) => Outline.SetActive(isToday);
}
