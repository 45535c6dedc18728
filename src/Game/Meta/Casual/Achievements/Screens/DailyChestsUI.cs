/*
 * Draws the chests from the counters of the mission controller: those before the next chest are
 * collected, those after it locked, and the next one depends on the days played. Enabling the
 * object redraws the row, and so does a change of the day index, which is polled in each frame.
 */
using static Grimhold.Meta.MissionRewardData;

namespace Grimhold.Meta;

/// <summary>The row of daily chests, each with the bar that leads to it.</summary>
public sealed class DailyChestsUI : SceneComponent
{
    [Authored] public Label CurrentDay = null!;
    [Authored] public List<DailyChestItem> ChestItems = [];
    [Authored] public List<Image> Sliders = [];

    private int _shownDay;

    public void Refresh()
    {
        if (ChestItems.Count != Sliders.Count)
        {
            Log.Error("DIFFERENT AMOUNT OF SLIDERS AND CHEST ! Fix this");
            Object.SetActive(false);
            return;
        }

        var tasks = MissionAchievementController.instance;
        _shownDay = tasks.dailyChestCurIndex;
        CurrentDay.Text = LocaHelper.GetText("tasks_days_played", _shownDay);

        // The index wraps round the row: with 7 chests and 9 collected, next is 2, so chests 0 and
        // 1 look collected.
        var next = tasks.dailyChestCollectedIndex % ChestItems.Count;
        // On day 7 with a delay of 3, the bar is 1/3 full.
        var nextLook = tasks.CanCollectCurrentDailyChest()
            ? (State.Collectable, 1)
            : (State.Locked, (float)(_shownDay % tasks.DailyChestsDelay) / tasks.DailyChestsDelay);
        for (var i = 0; i < ChestItems.Count; i++)
        {
            var (state, fill) = i < next ? (State.Collected, 1) : i > next ? (State.Locked, 0) : nextLook;
            ChestItems[i].Refresh(i - next, state);
            Sliders[i].Fill = fill;
        }
    }

    protected override void OnEnabled() => Refresh();

    protected override void OnUpdate()
    {
        if (MissionAchievementController.instance is { } tasks && tasks.dailyChestCurIndex != _shownDay) Refresh();
    }
}
