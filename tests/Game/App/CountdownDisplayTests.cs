/*
 * Tests two countdown components: one that lasts a number of seconds and one that aims at an hour
 * of the local day. Countdown and Daily each build a new component with a fixed key on the shared
 * label and add its completions to _completions, so a second call stands for showing the same
 * timer again. The tests move the Stage clock, then compare the count, the label or the deadline
 * stored under gift_dtimer.
 */
namespace Grimhold.Tests;

public sealed class CountdownDisplayTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly Label _label = new SceneObject("Label").Add<Label>();
    private int _completions;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_countdown_that_is_reset_while_running_completes_once()
    {
        var timer = Countdown();
        _stage.Run(2);
        // Gives back the two seconds that are gone. The eight seconds below pass the new end once,
        // and the abandoned run must not report as well.
        timer.ResetTimer();
        Assert.Equal(("00:05", false), (_label.Text, timer.completeObj!.IsActive));

        _stage.Run(8);
        Assert.Equal((1, "00:00", true), (_completions, _label.Text, timer.completeObj.IsActive));

        timer.SetMaxSeconds(90);
        timer.ResetTimer();
        Assert.Equal("01:30", _label.Text);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void A_countdown_ended_by_hand_reports_nothing_later(bool completes, int expected)
    {
        var timer = Countdown();
        _stage.Run(1);
        if (completes) timer.CompleteImidiate();
        else timer.StopTimer();
        _stage.Run(8);

        Assert.Equal(expected, _completions);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 2)]
    public void A_finished_countdown_reports_again_when_next_shown_unless_told_not_to(bool once, int expected)
    {
        Countdown().triggerCompleteOnce = once;
        _stage.Run(6);
        // The new component has the key of the finished one. Two seconds are too short for a fresh
        // count of five, so a second report can only come from the remembered completion.
        Countdown().triggerCompleteOnce = once;
        _stage.Run(2);

        Assert.Equal(expected, _completions);
    }

    [Fact]
    public void An_offer_that_begins_free_waits_only_after_it_was_taken()
    {
        var timer = Countdown();
        timer.activeOnCreate = true;
        // The first completion comes without a wait because of activeOnCreate, and this reset then
        // starts the five seconds. They are not over at the first check, after three seconds, but
        // are at the second, after seven.
        timer.OnComplete.Add(timer.ResetTimer);

        _stage.Run(3);
        Assert.Equal(1, _completions);
        _stage.Run(4);
        Assert.Equal(2, _completions);
    }

    [Fact]
    public void A_countdown_goes_on_after_it_was_hidden()
    {
        var timer = Countdown();
        _stage.Run(1);
        timer.Object.Restart();
        _stage.Run(6);

        Assert.Equal(1, _completions);
    }

    /// <summary>
    /// The clock stands at 12:00 UTC, which is 15:00 in this zone. Hour 16 is still to come today,
    /// hour 15 is not later than now and moves to tomorrow, and hour 0 is the next midnight plus
    /// one day.
    /// </summary>
    [Theory]
    [InlineData(16, 0, "2025-01-15T13:00:00.0000000Z")]
    [InlineData(15, 0, "2025-01-16T12:00:00.0000000Z")]
    [InlineData(0, 1, "2025-01-16T21:00:00.0000000Z")]
    public void A_daily_countdown_aims_at_the_next_local_hour(int hour, int days, string deadline)
    {
        var zone = TimeZoneInfo.CreateCustomTimeZone("East", TimeSpan.FromHours(3), "East", "East");
        _stage.Clock.Zone = zone;
        Daily(hour).additionalDays = days;
        _stage.Step();

        Assert.Equal(deadline, Prefs.GetString("gift_dtimer"));
    }

    [Theory]
    [InlineData("2025-03-29")]
    [InlineData("2025-10-25")]
    public void A_daily_countdown_completes_once_on_each_day_also_when_the_clocks_change(string saturday)
    {
        _stage.Clock.Zone = Zones.WithSummerTime;
        _stage.Clock.UtcNow = DateTimeOffset.Parse($"{saturday} 12:00Z");
        var (timer, days) = (Daily(0), new List<string>());
        timer.onComplete.Add(() => days.Add($"{LocalDay.Now:ddd HH:mm}"));
        // 96 half hours lead from Saturday noon to Monday noon in UTC, across two local midnights.
        // The day between them has 23 or 25 hours, so a fixed wait of 24 would miss the second
        // midnight.
        for (var halfHour = 0; halfHour < 96; halfHour++)
        {
            _stage.Step(2);
            _stage.Clock.Advance(TimeSpan.FromMinutes(30));
        }

        Assert.Equal(["Sun 00:00", "Mon 00:00"], days);
    }

    [Fact]
    public void A_daily_countdown_a_year_ahead_is_aimed_anew_without_completing()
    {
        _stage.Clock.UtcNow = _stage.Clock.UtcNow.AddYears(1);
        Daily(13);
        _stage.Step(2);
        _stage.Clock.UtcNow = _stage.Clock.UtcNow.AddYears(-1);
        // With the clock put back, the stored deadline is a year too far away; the timer replaces
        // it by today's 13:00 without a completion.
        _stage.Step();

        Assert.Equal((0, "2025-01-15T13:00:00.0000000Z"), (_completions, Prefs.GetString("gift_dtimer")));
    }

    [Fact]
    public void A_daily_countdown_completes_once_for_a_missed_day_and_never_early()
    {
        Daily(13);
        _stage.Step(2);
        Daily(13).CheckComplete();
        Assert.Equal((0, "59:59"), (_completions, _label.Text));

        // From 12:00 this leads to 18:00 on the next day and passes two deadlines, yet one
        // completion is reported. The next 13:00 is 19 hours off, so the label begins with 18:59
        // and the slice drops the seconds.
        _stage.Clock.Advance(TimeSpan.FromHours(30));
        _stage.Run(3);
        Assert.Equal((1, "18:59"), (_completions, _label.Text[..5]));
    }

    [Fact]
    public void A_daily_countdown_without_a_deadline_sets_one_and_gives_nothing()
    {
        Daily(13).CheckComplete();
        _stage.Run(1);
        Prefs.DeleteAll();
        _stage.Run(3);

        Assert.Equal((0, true), (_completions, Prefs.Has("gift_dtimer")));
    }

    [Fact]
    public void A_daily_countdown_that_nobody_reads_makes_no_garbage_and_completes_on_time()
    {
        Daily(13).RemoveText(_label);
        _stage.Run(3);
        Assert.Equal(0, Garbage.Of(() => _stage.Step(130)));

        _stage.Clock.Advance(TimeSpan.FromHours(1));
        _stage.Step();

        Assert.Equal((1, ""), (_completions, _label.Text));
    }

    private HTimer.Timer Countdown()
    {
        var offer = new SceneObject("Offer");
        var timer = offer.Add(new HTimer.Timer
        {
            keyName = "offer",
            maxSeconds = 5,
            timerTexts = [_label],
            completeObj = offer.AddChild("Ready"),
        });
        timer.OnComplete.Add(() => _completions++);
        return timer;
    }

    private DailyCDTimer Daily(int hour)
    {
        var timer = new SceneObject("Gift").Add(new DailyCDTimer { key = "gift", targetHour = hour, texts = [_label] });
        timer.onComplete.Add(() => _completions++);
        return timer;
    }
}
