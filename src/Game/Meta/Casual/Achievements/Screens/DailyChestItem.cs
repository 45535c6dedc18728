/*
 * Shows one daily chest by its distance from the next to collect, and claims that next chest
 * through the popup.
 */
namespace Grimhold.Meta;

/// <summary>A chest of the row of daily chests.</summary>
public sealed class DailyChestItem : ChestDocks
{
    private const int FirstChestDay = 2;

    [Authored] public Label _dayIndex = null!;

    private int _offset;

    protected override MissionRewardData Contents => Tasks.GetDailyChest(_offset);

    private static MissionAchievementController Tasks => MissionAchievementController.instance;

    /// <param name="offset">From the next chest to collect.</param>
    public void Refresh(int offset, MissionRewardData.State state)
    {
        _offset = offset;
        // With a delay of 2 and 3 chests collected, offset 0 shows 8 and offset -1 shows 6.
        _dayIndex.SetNumber(Tasks.DailyChestsDelay * (Tasks.dailyChestCollectedIndex + offset) + FirstChestDay);
        Show(state);
    }

    public override void OnCollect() => Menu.RewardPopup.Open(Tasks.GetDailyChest(0), isClaimed =>
    {
        if (!isClaimed) return;

        Tasks.CollectDailyChest();
        // Collecting shifts what each offset refers to, so the whole row of chests is refreshed.
        Menu.DailyRewardsScreen.DailyChestsUI.Refresh();
    });
}
