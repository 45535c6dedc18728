/*
 * Drives the scheduler of timed events through days and years and records what it announces.
 * Schedule sets the clock, builds the scheduler over the saved runs, subscribes and initialises
 * the lists; GoTo then moves the clock and lets frames pass so that changes are noticed.
 * Announcements collect in _told as "+id" and "-id", which makes order and repetition visible.
 * Runs and cooldowns live in _runs, apart from the scheduler.
 */
namespace Grimhold.Tests;

public sealed class TimedEventSchedulerTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly EventTimingDataContainer _runs = new() { Clock = new DeviceTimeProvider() };
    private readonly List<string> _told = [];

    private TimedEventScheduler _scheduler = null!;

    public void Dispose()
    {
        // Every test has to assign a scheduler, since this call has no null check. It goes before
        // the stage it was running on.
        _scheduler.Dispose();
        _stage.Dispose();
    }

    [Fact]
    public void The_first_standalone_of_the_highest_priority_keeps_the_others_out_until_it_ends()
    {
        Schedule(
            "2026-11-01",
            new() { Identifier = "always" },
            Event("first", ("20.10", "14.11")) with { IsStandalone = true, Priority = 5 },
            Event("second", ("20.10", "20.11")) with { IsStandalone = true, Priority = 5 },
            Event("spring", ("03", "04")) with { IsStandalone = true, Priority = 9 });
        // "spring" has the higher priority but is out of season, so it does not block the others.
        // "first" and "second" tie at 5, and the earlier entry wins.
        Assert.Equal(["first"], _scheduler.ActiveEvents);
        Assert.Equal(["always", "second", "spring"], _scheduler.InActiveEvents.Order());

        GoTo("2026-11-15");
        GoTo("2026-11-21");
        // "+first" is absent although the handlers were attached before the lists were
        // initialised: events active from the outset are not announced.
        Assert.Equal(["-first", "+second", "-second", "+always"], _told);
    }

    [Theory]
    [InlineData(13)]
    [InlineData(-11)]
    public void Far_from_UTC_each_interval_begins_and_ends_once(int zone)
    {
        _stage.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Far", TimeSpan.FromHours(zone), "Far", "Far");
        Schedule("2027-12-25", Event("fair", ("28.02", "02.03"), ("01.01", "03.01")));

        // 75 days of hourly steps lead from 25 December 2027 to 9 March 2028, across New Year and
        // a leap day. The intervals are given in reverse order, and each must be announced exactly
        // once.
        for (var hour = 0; hour < 75 * 24; hour++)
        {
            _stage.Clock.Advance(TimeSpan.FromHours(1));
            _stage.Step();
        }

        Assert.Equal(["+fair", "-fair", "+fair", "-fair"], _told);
    }

    [Theory]
    [InlineData("2026-12-26")]
    [InlineData("2027-01-02")]
    public void A_finished_run_uses_up_its_own_occurrence_and_not_the_next(string finishedOn)
    {
        var winter = Event("winter", ("20.12", "05.01")) with { OncePerActivation = true };
        Schedule("2026-12-25", winter);
        _runs.StartNewEvent("winter", TimeSpan.FromDays(30));
        GoTo(finishedOn);

        // Finishing on 2 January must still record the occurrence that began in December, not the
        // one due next winter.
        _runs.FinishEvent("winter", winter.Intervals[0], cooldownSeconds: 60);
        Assert.Equal((false, true), (_runs.IsEventActive("winter"), _runs.IsInCooldown("winter")));
        var saved = Json.Read<EventTimingDataContainer>(Json.Write(_runs)).GetEventData("winter");
        Assert.Equal(["20.12.2026-05.01.2027"], saved.FinishedIntervals);

        // Back inside the finished occurrence, a refresh must not start the event again; one year
        // later a new occurrence may.
        GoTo("2026-12-22");
        _scheduler.RefreshEventActivationStates(isInit: false);
        GoTo("2027-12-21");
        Assert.Equal(["-winter", "+winter"], _told);
    }

    [Fact]
    public void An_event_ends_even_if_its_end_passes_in_the_middle_of_a_refresh()
    {
        // The clock moves on only by being read. Starting it from 1 to 20 seconds before the end
        // makes the end fall on each of the first 20 readings in turn, and the event must be gone
        // whichever one it is.
        for (var readingsLeft = 1; readingsLeft <= 20; readingsLeft++)
        {
            var clock = new RunningClock(new DateTime(2026, 11, 14).AddSeconds(-readingsLeft));
            _scheduler?.Dispose();
            _scheduler = new(new() { ConfigurationData = new([Event("fair", ("20.10", "14.11"))]) }, clock);

            _scheduler.OnInitFinishedFor(new DataManager([_runs], null!, null!));
            _scheduler.InitializeLists();
            _stage.Step(40);

            Assert.Empty(_scheduler.ActiveEvents);
        }
    }

    [Fact]
    public void A_configuration_is_repaired_as_it_is_read_and_can_be_scheduled()
    {
        _stage.ExpectError("Identifier for EventConfigurationData is not valid!");
        var configuration = new EventConfiguration
        {
            EventData = Json.Read<DataDictionary<EventConfigurationData>>(
                """{ "data": [{ "id": " ", "duration": 60, "cooldown": 30 }] }""")!,
            EventActivationData = Json.Read<EventActivationConfiguration>(
                """{ "data": { "data": [{ "id": "event", "is_time_limited": true }] } }""")!,
        };

        Schedule("2026-11-01", [.. configuration.EventActivationData.Data]);

        Assert.True(configuration.EventData.TryGetData(Assert.Single(_scheduler.ActiveEvents), out var timing));
        Assert.Equal((60u, 30u), (timing.DurationInSeconds, timing.CooldownInSeconds));
    }

    [Fact]
    public void A_run_and_the_rest_after_it_are_counted_down_and_an_introduction_is_saved_once()
    {
        // This scheduler has no events and takes no part in the checks; Dispose needs one.
        _scheduler = new(new() { ConfigurationData = new([]) }, _runs.Clock);
        _runs.StartNewEvent("fair", seconds: 60);
        _stage.Clock.Advance(TimeSpan.FromSeconds(20));
        Assert.Equal((40, 0), Remaining());

        var data = _runs.GetEventData("fair");
        var (occurrence, updates) = (new EventDurationSaveData(1000, 1060), 0);
        data.OnDataUpdated += _ => updates++;
        data.FinishEvent(occurrence, 30, _runs.Clock);
        Assert.Equal((0, 30), Remaining());
        // A second finish replaces the cooldown instead of adding to it: 90, not 120.
        data.FinishEvent(occurrence, TimeSpan.FromSeconds(90), _runs.Clock);
        Assert.Equal((0, 90), Remaining());
        data.OnIntroduced();
        data.OnIntroduced();
        // Two finishes and one introduction make three updates; the repeated introduction raises
        // none.
        Assert.Equal((true, 3), (data.IsIntroduced, updates));

        (double, double) Remaining() => (
            _runs.RemainingOfferDuration("fair").TotalSeconds, _runs.RemainingCooldownDuration("fair").TotalSeconds);
    }

    private static EventActivationConfigurationData Event(string id, params (string From, string To)[] days) => new()
    {
        Identifier = id,
        IsTimeLimited = true,
        ActiveIntervals = [.. days.Select(span => new TimeIntervalData(span.From, span.To))],
    };

    private void Schedule(string today, params EventActivationConfigurationData[] events)
    {
        // The clock is set first, because the lists are filled for the moment at which they are
        // initialised.
        GoTo(today);
        _scheduler = new(new() { ConfigurationData = new([.. events]) }, _runs.Clock);
        _scheduler.OnInitFinishedFor(new DataManager([_runs], null!, null!));
        _scheduler.OnEventActivated += id => _told.Add($"+{id}");
        _scheduler.OnEventDeActivated += id => _told.Add($"-{id}");
        _scheduler.InitializeLists();
    }

    private void GoTo(string day)
    {
        // Noon UTC keeps the date clear of the midnight edges unless a test sets another zone.
        _stage.Clock.UtcNow = DateTimeOffset.Parse($"{day} 12:00Z");
        _stage.Step(3);
    }

    /// <summary>A second passes with every reading.</summary>
    private sealed class RunningClock(DateTime now) : ITimeProvider
    {
        /// <summary>
        /// The constructor parameter is itself the state: each reading stores and returns the later
        /// time, so the first one is already a second past the start.
        /// </summary>
        public DateTime UtcNow => now = now.AddSeconds(1);
    }
}
