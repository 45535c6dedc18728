/*
 * Fills the day slots whenever the page is enabled, offers a waiting reward in a popup and counts
 * down to the next. DailyRewardsManager owns the progress and pays; the popup's answer reaches it
 * through OnRewardButtonClicked.
 */
namespace DailyRewards;

/// <summary>The page of the login rewards. Showing it offers the reward that is waiting.</summary>
public sealed class DailyRewardsCanvasScreen : LoneSceneService<DailyRewardsCanvasScreen>
{
    [Authored] public Label NextRewardTimeText = null!;
    [Authored] public List<DailyRewardsSlot> DailyRewardsSlots = [];
    [Authored] public DailyChestsUI DailyChestsUI = null!;

    public bool IsOpen => Object.IsActive;

    /// <summary>Fills the slots. A waiting reward is ticked already, since its popup is about to pay it.</summary>
    public void Init()
    {
        var logins = DailyRewardsManager.instance;
        // CurrentDayReward is the day claimed next. If that is day 3, days 1 to 3 are ticked while
        // its reward waits, and days 1 to 2 otherwise.
        var lastTicked = logins.CurrentDayReward - (logins.IsRewardAvailable ? 0 : 1);
        for (var day = 1; day <= DailyRewardsSlots.Count; day++)
        {
            var slot = DailyRewardsSlots[day - 1];
            var state = day <= lastTicked ? RewardState.COLLECTED : RewardState.LOCKED;
            if (logins.GetRewardsForDay(day) is { rewards: { Count: > 0 } rewards }) slot.Init(rewards, day, state);
            slot.SetToday(day == lastTicked);
        }
    }

    public void OnRewardButtonClicked() => DailyRewardsManager.instance.CollectReward();

    protected override void OnEnabled()
    {
        Init();
        if (DailyRewardsManager.instance is not { IsRewardAvailable: true, TodayRewards: { } today }) return;

        // Closing the popup without claiming pays nothing, so the reward is offered again when the
        // page is next enabled.
        FindAbove<MissionAchievementMenuController>()!.RewardPopup.Open(today, isClaimed =>
        {
            if (isClaimed) OnRewardButtonClicked();
        });
    }

    protected override void OnUpdate()
    {
        if (DailyRewardsManager.instance?.NextRewardIn() is not { } left) return;

        // Reaching zero only changes the text; the manager decides at its own start whether a
        // reward is available.
        if (left > TimeSpan.Zero) NextRewardTimeText.SetUnitsLeft(left, LocaHelper.GetText("l_next_reward"));
        else NextRewardTimeText.Text = LocaHelper.GetText("nxtRewLaunch");
    }
}
