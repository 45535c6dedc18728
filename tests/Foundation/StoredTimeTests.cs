/*
 * Checks the times and values that are kept in the preferences under a key: countdowns,
 * stopwatches, local days, event windows and typed settings. The stage supplies a clock that
 * stands at 2025-01-15 12:00 UTC until a test moves it, and the constructor puts the device three
 * hours east. Stored instants must therefore be in UTC, or they would be off by those hours. Most
 * tests write a value, move the clock or change the zone, and read the value again.
 */
namespace Grimhold.Tests;

public sealed class StoredTimeTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public StoredTimeTests() =>
        _stage.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("East", TimeSpan.FromHours(3), "East", "East");

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData(null)]
    [InlineData("yesterday")]
    public void A_countdown_without_a_readable_start_starts_now(string? stored)
    {
        if (stored != null) Prefs.SetString("offer", stored);

        // Despite its name this call returns the time that remains. Reading an absent or
        // unreadable key also stores the present moment as the start.
        Assert.Equal(60, TimerTool.GetSpentTime("offer", 60).TotalSeconds);
        Assert.Equal("2025-01-15T12:00:00.0000000Z", Prefs.GetString("offer"));
        _stage.Clock.Advance(TimeSpan.FromSeconds(45));
        Assert.Equal(15, TimerTool.GetSpentTime("offer", 60).TotalSeconds);
        // 45 seconds have passed, more than the 30 asked for, and the result stops at zero instead
        // of going negative.
        Assert.Equal(TimeSpan.Zero, TimerTool.GetSpentTime("offer", 30));
    }

    [Fact]
    public void A_stopwatch_is_not_fooled_by_a_change_of_time_zone()
    {
        Assert.Equal(TimeSpan.Zero, SpentTime.GetSpentTime("farm"));
        _stage.Clock.Advance(TimeSpan.FromMinutes(5));
        _stage.Clock.Zone = TimeZoneInfo.Utc;

        // GetSpentTime also starts the stopwatch anew, which is why the plain read on the next
        // line finds zero.
        Assert.Equal(5, SpentTime.GetSpentTime("farm").TotalMinutes);
        Assert.Equal(TimeSpan.Zero, SpentTime.ReadSpentTime("farm"));

        _stage.Clock.Advance(TimeSpan.FromMinutes(5));
        SpentTime.Reset("farm");
        _stage.Clock.Advance(TimeSpan.FromMinutes(1));
        Assert.Equal(1, SpentTime.ReadSpentTime("farm").TotalMinutes);
        SpentTime.Delete("farm");
        Assert.Equal(TimeSpan.Zero, SpentTime.ReadSpentTime("farm"));
    }

    /// <summary>
    /// Set back 6 days, an hour's countdown has 6 * 24 + 1 = 145 hours to go, as its start lies in
    /// the future. At 8 days the start is more than a week ahead and is replaced by the present,
    /// which leaves 1 hour.
    /// </summary>
    [Theory]
    [InlineData(6, 6 * 24 + 1, -6)]
    [InlineData(8, 1, 0)]
    public void A_clock_set_back_is_waited_out_unless_it_was_more_than_a_week_ahead(int days, int hoursLeft, int away)
    {
        var clock = new DeviceClock();
        TimerTool.ResetTime("offer");
        SpentTime.Reset("pallet");
        LocalDay.Write("pack", LocalDay.Now);
        var window = new EventDurationSaveData(
            _stage.Clock.UtcNow.ToUnixTimeSeconds(), _stage.Clock.UtcNow.AddHours(1).ToUnixTimeSeconds());
        _stage.Clock.Advance(TimeSpan.FromDays(-days));

        Assert.Equal(hoursLeft, TimerTool.GetSpentTime("offer", 3600).TotalHours);
        Assert.Equal(hoursLeft, window.PutRight(clock).RemainingDuration(clock).TotalHours);
        // A start that is still ahead gives a negative time, which is not cut off at zero.
        Assert.Equal(away, SpentTime.ReadSpentTime("pallet").TotalDays);
        Assert.Equal(away, (LocalDay.Now - LocalDay.Read("pack")).TotalDays);

        _stage.Clock.Advance(TimeSpan.FromHours(1));
        // The hour must come off in both cases. After 8 days this shows that the corrected start
        // was stored; if it were only worked out on reading, the full hour would come back.
        Assert.Equal(hoursLeft - 1, TimerTool.GetSpentTime("offer", 3600).TotalHours);
    }

    /// <summary>
    /// The clocks go back from 01:00 to 00:00 at 01:00Z, so both instants read 00:30 on the wall,
    /// once in each pass.
    /// </summary>
    [Theory]
    [InlineData("2025-10-26 00:30Z")]
    [InlineData("2025-10-26 01:30Z")]
    public void A_day_with_two_midnights_begins_at_the_first(string now)
    {
        (_stage.Clock.Zone, _stage.Clock.UtcNow) = (Zones.SummerTimeAt(-1), DateTimeOffset.Parse(now));

        // The day lasts 25 hours, from the first midnight in summer time to the next one in winter
        // time.
        Assert.Equal(
            (DateTimeOffset.Parse("2025-10-26 00:00Z"), DateTimeOffset.Parse("2025-10-27 01:00Z")),
            (LocalDay.Start, LocalDay.End));
    }

    [Fact]
    public void An_hour_that_the_clocks_skip_is_reached_as_they_change()
    {
        _stage.Clock.Zone = Zones.WithWinterTime;

        // 01:00 does not exist on that day in this zone; it maps to the instant of the change.
        Assert.Equal(DateTimeOffset.Parse("2025-03-30 01:00Z"), LocalDay.InstantOf(new(2025, 3, 30, 1, 0, 0)));
    }

    /// <summary>
    /// The end is exclusive. The start at 1000 is not looked at, so a clock at 0 still finds the
    /// window active.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1059.5, true)]
    [InlineData(1060, false)]
    public void A_window_is_active_until_its_end_even_before_its_start(double now, bool expected) => Assert.Equal(
        expected, new EventDurationSaveData(1000, 1060).IsActive(new StillClock(DateTime.UnixEpoch.AddSeconds(now))));

    [Fact]
    public void A_saved_window_keeps_its_identifier_in_every_language()
    {
        const string saved = """{"start_utc":1735682400,"end_utc":1735696800}""";
        using var german = new GermanNumbers();
        var window = Json.Read<EventDurationSaveData>(saved);

        // The text is in UTC, not in the device's zone, and keeps its slashes and colons under
        // German formatting. It serves as an identifier, so it must not vary with either.
        Assert.Equal("12/31/2024 22:00:00.2024-01/01/2025 02:00:00.2025", window.GetTimeIntervalIdentifier());
        Assert.Equal(saved, Json.Write(window));
    }

    [Fact]
    public void A_saved_value_reaches_the_store_only_when_told()
    {
        Prefs.SetInt("sound", 2);
        var sound = new SavedBool("sound", defaultValue: true, saveOnChange: false);
        // The stored 2 is not read as true, and the default of true does not apply because the key
        // exists.
        Assert.False(sound);

        sound.Value = true;
        Assert.Equal(2, Prefs.GetInt("sound"));
        sound.Save();
        Assert.Equal(1, Prefs.GetInt("sound"));
    }

    [Fact]
    public void Each_kind_of_saved_value_comes_back_and_an_absent_one_is_its_default()
    {
        // Reading an absent key returns the default without writing it.
        Assert.Equal((5, false), (new SavedInt("int", 5, saveOnChange: true).Value, Prefs.Has("int")));

        new SavedInt("int", 5, saveOnChange: true).Value = -7;
        new SavedFloat("float", 0, saveOnChange: true).Value = 1.5f;
        new SavedString("text", "", saveOnChange: true).Value = "kept";

        // New instances with other defaults do the reading, so the values can only come from the
        // store.
        Assert.Equal(-7, new SavedInt("int", 0, saveOnChange: false).Value);
        Assert.Equal(1.5f, new SavedFloat("float", 0, saveOnChange: false).Value);
        Assert.Equal("kept", new SavedString("text", "", saveOnChange: false).Value);
    }

    [Fact]
    public void Any_value_is_kept_as_json_and_an_empty_text_counts_as_none()
    {
        UsefulExtensions.SaveClass("wait", new SerializableTimeSpan(days: 1, hours: 25, minutes: 1, seconds: 30));
        Prefs.SetString("empty", "");

        // Hours beyond 24 carry over: 86,400 + 90,000 + 60 + 30 = 176,490 seconds.
        Assert.Equal(176_490, UsefulExtensions.GetClass<SerializableTimeSpan>("wait").TimeSpan().TotalSeconds);
        Assert.Equal("fallback", UsefulExtensions.GetClass("empty", "fallback"));
    }

    [Fact]
    public void Unix_times_count_from_1970_in_utc_by_the_devices_clock()
    {
        var secondDay = new DateTime(1970, 1, 2, 0, 0, 0, DateTimeKind.Utc);
        _stage.Clock.UtcNow = secondDay.AddSeconds(10);

        // The fraction is cut off, not rounded, so 0.9 seconds past the day still gives 86,400.
        // The way back, below, keeps a fraction.
        Assert.Equal([86_400, 86_400], [secondDay.AddSeconds(0.9).ToTimestamp(), secondDay.ToUnixTimeSeconds()]);
        Assert.Equal(secondDay.AddSeconds(0.5), DateTimeExtensions.TimestampToDateTime(86_400.5));
        Assert.Equal(secondDay, 86_400L.DateFromUnixTimeSeconds());
        Assert.Equal(10, TimeExtensions.UtcSecondsPassedSince(86_400));
        // This one counts in milliseconds, the others in seconds.
        Assert.Equal(86_410_000, StringFormats.GerCurrentUtcUnixTimestamp());
    }

    private sealed record StillClock(DateTime UtcNow) : ITimeProvider;

    /// <summary>
    /// Reads the time through the game's own helper, so it follows the stage's clock when a test
    /// moves it.
    /// </summary>
    private sealed class DeviceClock : ITimeProvider
    {
        public DateTime UtcNow => StringFormats.GetCurrentUtcDateTime();
    }
}
