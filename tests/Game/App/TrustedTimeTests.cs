/*
 * Tests a clock that takes its time from a server and then counts on by itself. A fake web host
 * counts the requests and answers with _answer, read anew each time, so a test can change or
 * silence the server halfway. The usual path is AddClock, a step in which the first answer
 * arrives, and then a pause, a change of the device clock or a long run. TrustedTime is read
 * through static members, whichever clock object keeps them up to date.
 */
using Grimhold.Protocol;

namespace Grimhold.Tests;

public sealed class TrustedTimeTests : IDisposable
{
    private const long ServerTime = 2_000_000_000;

    private readonly Stage _stage = Stage.Start();
    /// <summary>
    /// Null stands for a server that stays silent until the request times out.
    /// </summary>
    private WebAnswer? _answer = new(200, $$"""{"epoch_seconds": {{ServerTime}}}""");
    private int _requests;

    public TrustedTimeTests() => Web.Serve(ServerAddress.Host, _ =>
    {
        _requests++;
        return _answer;
    });

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_clock_follows_the_device_until_the_server_answers_and_then_only_real_time()
    {
        AddClock();
        Assert.Equal((false, _stage.Clock.UtcNow.ToUnixTimeSeconds()), (TrustedTime.Trusted, TrustedTime.Timestamp));

        _stage.Step();
        _stage.Clock.Advance(TimeSpan.FromDays(3));
        // Neither the stopped game time nor the device's jump of three days may show: 1.5 real
        // seconds are counted and rounded down to one.
        Time.Scale = 0;
        _stage.Run(1.5);

        Assert.Equal((true, ServerTime + 1), (TrustedTime.Trusted, TrustedTime.Timestamp));
        Assert.Equal((false, true), (TrustedTime.IsExpired(ServerTime + 1), TrustedTime.IsExpired(ServerTime)));
        Assert.Equal("01:30", TrustedTime.GetRemainingTimeFormatted(TrustedTime.TimestampFromNow(90), "mm:ss"));
        Assert.Equal(TrustedTime.TimestampFromNow(90), TrustedTime.TimestampFromNow(TimeSpan.FromMinutes(1.5)));
    }

    /// <summary>
    /// The server repeats ServerTime, so a second request brings the count back to 0. Ten minutes
    /// are simply added, while 901 seconds or a pause of negative length are left to the server.
    /// </summary>
    [Theory]
    [InlineData(600, 600, 1)]
    [InlineData(901, 0, 2)]
    [InlineData(-5, 0, 2)]
    public void A_short_pause_is_counted_and_a_doubtful_one_is_left_to_the_server(int away, int counted, int requests)
    {
        AddClock();
        _stage.Step();

        _stage.Suspend(TimeSpan.FromSeconds(away));

        Assert.Equal(ServerTime + counted, TrustedTime.Timestamp);
        Assert.Equal(requests, _requests);
    }

    [Fact]
    public void An_answer_from_before_a_long_pause_is_not_taken_for_the_time_after_it()
    {
        // Copied before the latency is set, so this answer comes without that delay. The slow one
        // from before the pause would put the clock eight hours back.
        var fresh = _answer! with { Text = $$"""{"epoch_seconds": {{ServerTime + 8 * 3600}}}""" };
        _answer = _answer with { Latency = 1 };
        AddClock();
        _stage.Step();

        _answer = fresh;
        _stage.Suspend(TimeSpan.FromHours(8));
        _stage.Run(1.5);

        Assert.Equal(ServerTime + 8 * 3600 + 1, TrustedTime.Timestamp);
    }

    [Fact]
    public void The_server_is_asked_again_when_the_date_is_put_back_under_the_running_game()
    {
        AddClock();
        _stage.Step();

        _answer = _answer! with { Text = $$"""{"epoch_seconds": {{ServerTime - 3600}}}""" };
        _stage.Clock.Advance(TimeSpan.FromHours(-1));
        _stage.Step(3);

        Assert.Equal((ServerTime - 3600, 2), (TrustedTime.Timestamp, _requests));
    }

    [Fact]
    public void While_the_server_is_out_of_reach_after_a_long_pause_the_device_says_how_long_that_was()
    {
        AddClock();
        _stage.Step();

        _stage.ExpectError("No connection");
        App.IsOnline = false;
        _stage.Suspend(TimeSpan.FromHours(8));
        _stage.Run(1);
        Assert.InRange(TrustedTime.Timestamp - ServerTime, 8 * 3600, 8 * 3600 + 1);

        (App.IsOnline, _answer) = (true, _answer! with { Text = $$"""{"epoch_seconds": {{ServerTime + 7 * 3600}}}""" });
        // Ten seconds are enough for a new try. Its answer wins over the eight hours of the
        // device, even though the clock then goes back by one.
        _stage.Run(10);
        Assert.InRange(TrustedTime.Timestamp - ServerTime, 7 * 3600, 7 * 3600 + 10);
    }

    /// <summary>
    /// A number outside the years of the game is refused without an error, here one second before
    /// 2025 begins and one far beyond the range. Status 500 is refused although its body can be
    /// read.
    /// </summary>
    [Theory]
    [InlineData(200, "{}", "Error deserializing trusted time")]
    [InlineData(200, "<html>", "Error deserializing trusted time")]
    [InlineData(200, """{"epoch_seconds": "soon"}""", "Error deserializing trusted time")]
    [InlineData(200, """{"epoch_seconds": 1735689599}""", null)]
    [InlineData(200, """{"epoch_seconds": 9000000000000000000}""", null)]
    [InlineData(500, """{"epoch_seconds": 5}""", "HTTP status 500")]
    public void A_bad_answer_leaves_the_clock_as_it_was(int status, string text, string? error)
    {
        if (error is not null) _stage.ExpectError(error);
        _answer = new WebAnswer(status, text);

        AddClock();
        _stage.Step();

        Assert.Equal((false, _stage.Clock.UtcNow.ToUnixTimeSeconds()), (TrustedTime.Trusted, TrustedTime.Timestamp));
    }

    [Theory]
    [InlineData(1970, 2025)]
    [InlineData(9999, 2100)]
    public void A_clock_outside_the_years_of_the_game_stands_at_their_end(int year, int shown)
    {
        _stage.Clock.UtcNow = new DateTimeOffset(year, 6, 1, 0, 0, 0, TimeSpan.Zero);
        _answer = null;

        AddClock();

        Assert.Equal((shown, shown), (new TrustedTimeProvider().UtcNow.Year, new DeviceTimeProvider().UtcNow.Year));
    }

    [Fact]
    public void A_clock_that_leaves_those_years_during_a_pause_stands_at_their_end_too()
    {
        AddClock();
        _stage.Step();
        _stage.ExpectError("No connection");
        App.IsOnline = false;

        // About 7000 years lead far beyond 2100 but stay below the year 9999, where DateTimeOffset
        // ends.
        _stage.Suspend(TimeSpan.FromDays(365 * 7000));
        _stage.Step(3);

        Assert.Equal(2100, new TrustedTimeProvider().UtcNow.Year);
    }

    [Theory]
    [InlineData(true, 3)]
    [InlineData(false, 8)]
    public void Four_hours_are_counted_exactly_and_then_a_useless_server_is_asked_again_at_a_calm_pace(
        bool isSilent, int requests)
    {
        AddClock();
        _stage.Step();
        _answer = isSilent ? null : new WebAnswer(200, """{"epoch_seconds": 1}""");
        if (isSilent) _stage.ExpectError("Request timeout");

        _stage.Run(4 * 3600 - 0.5);
        Assert.Equal((ServerTime + 4 * 3600 - 1, 1), (TrustedTime.Timestamp, _requests));

        // Five seconds lie between two tries, and a silent server takes up ten more.
        _stage.Run(40);
        // The four hours end half a second into the last run, which leaves 39.5 seconds: tries 15
        // seconds apart fit in 3 times, tries 5 seconds apart 8 times. The 1 is the request at the
        // start.
        Assert.Equal(1 + requests, _requests);
    }

    [Fact]
    public void A_new_clock_takes_the_place_of_the_old_one()
    {
        AddClock();
        AddClock();

        // If both clocks went on counting, 120 seconds would be added.
        _stage.Run(60.5);

        Assert.Equal(ServerTime + 60, TrustedTime.Timestamp);
    }

    [Fact]
    public void A_frozen_instant_stays_and_reads_as_local_time_in_the_zone_of_the_device()
    {
        // The instant is taken as UTC, and the zone, set only afterwards, is applied when Now is
        // read: 23:00 becomes 01:00 on the next day.
        ITimeProvider frozen = new StaticTimeProvider(new DateTime(2030, 12, 31, 23, 0, 0));
        _stage.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("East", TimeSpan.FromHours(2), null, null);

        _stage.Run(2);

        Assert.Equal(new DateTime(2031, 1, 1, 1, 0, 0), frozen.Now);
    }

    private static void AddClock() => new SceneObject("Clock").Add<TrustedTime>();
}
