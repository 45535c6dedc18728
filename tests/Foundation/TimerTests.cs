/*
 * Checks the countdown timer: running, pausing, stopping, changing its length and aiming at a
 * point in time. The timer moves only as the stage runs its frames, so the tests start it, let
 * seconds pass and then read its state. The constructor subscribes to both ways a run can end, and
 * the shared list shows which of them was reported and how often.
 */
namespace Grimhold.Tests;

public sealed class TimerTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly List<string> _told = [];
    private readonly Timer _timer = new();

    public TimerTests()
    {
        _timer.OnFinished += _ => _told.Add("finished");
        _timer.OnAborted += _ => _told.Add("aborted");
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_paused_timer_that_is_run_again_takes_its_full_time_and_finishes_once()
    {
        _timer.RunTimer(10);
        _stage.Run(4);
        _timer.PauseTimer();
        // Running a paused timer again starts from the full 10 seconds, not the 6 that were left,
        // and does not report the earlier run as aborted.
        _timer.RunTimer(10);

        Assert.Equal(10, _stage.RunUntil(() => _told.Count > 0, limit: 11), tolerance: 0.02);
        // A further 11 seconds would bring out a second finish if the first run were still going.
        _stage.Run(11);
        Assert.Equal(["finished"], _told);
    }

    [Fact]
    public void A_timer_stopped_from_its_own_update_does_not_also_finish()
    {
        // The stop comes in the middle of the timer's own update, which must then not go on to
        // report a finish.
        _timer.OnUpdate += _ => _timer.StopTimer();
        _timer.RunTimer(1);
        _stage.Run(2);

        Assert.Equal(["aborted"], _told);
    }

    [Fact]
    public void A_timer_can_be_run_again_from_its_finish()
    {
        _timer.OnFinished += timer => timer.RunTimer(1);
        _timer.RunTimer(1);
        // Runs of one second end at about 1, 2 and 3 seconds; the fourth is still under way at
        // 3.5.
        _stage.Run(3.5);

        Assert.Equal(["finished", "finished", "finished"], _told);
    }

    /// <summary>
    /// After 4 seconds a total of 15 leaves 11. A total of 3 is already used up, so the timer
    /// finishes within the call, without waiting for a frame.
    /// </summary>
    [Theory]
    [InlineData(15, 11, 0)]
    [InlineData(3, 0, 1)]
    public void A_new_duration_keeps_the_time_that_has_passed(double total, double left, int finishes)
    {
        _timer.RunTimer(10);
        _stage.Run(4);
        _timer.UpdateTotalTime(total);

        Assert.Equal(left, _timer.RemainingTime, tolerance: 0.001);
        Assert.Equal(finishes, _told.Count);
    }

    [Theory]
    [InlineData(true, 10)]
    [InlineData(false, 8)]
    public void Only_a_scaled_timer_waits_while_the_game_is_paused(bool isTimeScaled, double left)
    {
        // The popup pauses the game as soon as it is added, so the scaled timer stands still at 10
        // while the unscaled one drops to 8.
        new SceneObject("Popup").Add<PauseOnEnable>();
        _timer.RunTimer(10, isTimeScaled);
        _stage.Run(2);

        Assert.Equal(left, _timer.RemainingTime, tolerance: 0.001);
    }

    [Fact]
    public void A_target_is_met_in_its_own_time_zone_and_one_in_the_past_starts_nothing()
    {
        _stage.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("East", TimeSpan.FromHours(3), "East", "East");

        // This value carries no time zone and is taken as local time. A target of right now leaves
        // nothing to wait for, so no timer starts and no event is raised.
        _timer.RunTimer(_stage.Clock.GetLocalNow().DateTime);
        Assert.False(_timer.IsTimerActive);
        _timer.RunTimer(_stage.Clock.GetLocalNow().DateTime.AddSeconds(5));
        Assert.Equal(5, _timer.TotalTime);
        // This value is marked as UTC; read as local time it would lie three hours in the past.
        // Starting it replaces the active run, which explains the single "aborted".
        _timer.RunTimer(_stage.Clock.UtcNow.UtcDateTime.AddSeconds(7));
        Assert.Equal(7, _timer.TotalTime);
        Assert.Equal(["aborted"], _told);
    }

    [Fact]
    public void A_resumed_timer_goes_on_where_it_was_paused()
    {
        var timer = new Timer();
        timer.RunTimer(10, isTimeScaled: false);
        _stage.Run(2);
        timer.PauseTimer();
        _stage.Run(3);
        timer.ResumeTimer();
        _stage.Run(1);

        // 2 seconds before the pause and 1 after it make 3 of 10; the 3 seconds spent paused do
        // not count. The percentage is a fraction of the time that has passed, 0.3, not of what
        // remains.
        Assert.Equal(7, timer.RemainingTime, 0.1);
        Assert.Equal((3, 0.3), (Math.Round(timer.Elapsed, 1), Math.Round(timer.Percentage, 2)));
    }
}
