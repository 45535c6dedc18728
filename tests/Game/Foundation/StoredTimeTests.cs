/*
 * Checks countdowns, stopwatches, event windows and a saved switch, all kept in Prefs or JSON. The
 * Stage's clock supplies the time and moves only when a test advances it. The constructor sets a
 * zone three hours from UTC, so confusing local time with UTC would show up as hours.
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

        // The result is the time left, not the time spent: 60 at first, 15 after 45 seconds, and
        // never below zero when the duration is only 30. An unreadable start is overwritten with
        // the current UTC time.
        Assert.Equal(60, TimerTool.GetSpentTime("offer", 60).TotalSeconds);
        Assert.Equal("2025-01-15T12:00:00.0000000Z", Prefs.GetString("offer"));
        _stage.Clock.Advance(TimeSpan.FromSeconds(45));
        Assert.Equal(15, TimerTool.GetSpentTime("offer", 60).TotalSeconds);
        Assert.Equal(TimeSpan.Zero, TimerTool.GetSpentTime("offer", 30));
    }

    [Fact]
    public void A_stopwatch_is_not_fooled_by_a_change_of_time_zone()
    {
        Assert.Equal(TimeSpan.Zero, SpentTime.GetSpentTime("farm"));
        _stage.Clock.Advance(TimeSpan.FromMinutes(5));
        // Measured in local time, this change would shift the 5 minutes by three hours.
        _stage.Clock.Zone = TimeZoneInfo.Utc;

        Assert.Equal(5, SpentTime.GetSpentTime("farm").TotalMinutes);
        // Reading zero right after the 5 minutes shows that GetSpentTime also restarts the
        // stopwatch.
        Assert.Equal(TimeSpan.Zero, SpentTime.ReadSpentTime("farm"));
    }

    /// <summary>
    /// Only the end counts, and it is exclusive: 1059.5 is active, 1060 is not, and 0 is active
    /// although the window starts at 1000.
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

        // The identifier must keep its slashes and month-first order under another culture, or the
        // same window would get a different key.
        Assert.Equal("12/31/2024 22:00:00.2024-01/01/2025 02:00:00.2025", window.GetTimeIntervalIdentifier());
        Assert.Equal(saved, Json.Write(window));
    }

    [Fact]
    public void A_saved_value_reaches_the_store_only_when_told()
    {
        Prefs.SetInt("sound", 2);
        var sound = new SavedBool("sound", defaultValue: true, saveOnChange: false);
        // The stored 2 reads as false, and the default of true doesn't override a key that exists.
        Assert.False(sound);

        // With saveOnChange off the store still holds 2 until Save writes 1.
        sound.Value = true;
        Assert.Equal(2, Prefs.GetInt("sound"));
        sound.Save();
        Assert.Equal(1, Prefs.GetInt("sound"));
    }

    private sealed record StillClock(DateTime UtcNow) : ITimeProvider;
}
