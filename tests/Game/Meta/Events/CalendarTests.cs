/*
 * Compares the yearly calendar of seasonal events with that of the infinite offer, and tests the
 * waits built on the same clock. Each test sets the time and zone of the stage's clock, which the
 * device time provider reads, and then asks both calendars the same question. The cases sit on the
 * edges: unreadable dates, midnight, the turn of the year, leap days and zones far from UTC.
 */
using static Grimhold.Meta.TimeIntervalData;

namespace Grimhold.Tests;

/// <summary>The two yearly calendars, which look alike and differ at their edges.</summary>
public sealed class CalendarTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly ITimeProvider _clock = new DeviceTimeProvider();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// A month alone spans the whole month, and an unreadable day or month widens the interval in
    /// the same way. Numbers out of range are clamped: 31.04 becomes 30.04 and 0.13 becomes 01.12.
    /// Text with a dot counts as valid even if neither half can be read. The offer's parser yields
    /// the start date in these cases.
    /// </summary>
    [Theory]
    [InlineData("15.03", true, "15.03", "15.03", "15.03")]
    [InlineData("02", true, "01.02", "28.02", "01.02")]
    [InlineData("x.03", true, "01.03", "31.03", "01.03")]
    [InlineData("15.x", true, "15.01", "15.12", "15.01")]
    [InlineData("31.04", true, "30.04", "30.04", "30.04")]
    [InlineData("0.13", true, "01.12", "01.12", "01.12")]
    [InlineData("abc.def", true, "01.01", "31.12", "01.01")]
    [InlineData("abc", false, "01.01", "31.12", "01.01")]
    [InlineData(null, false, "01.01", "31.12", "01.01")]
    public void Every_text_gives_a_date(string? text, bool isValid, string start, string end, string ofOffer)
    {
        var interval = new TimeIntervalData(text, text);
        Assert.Equal(
            (isValid, start, end, ofOffer),
            (IsDateValid(text), $"{interval.EventStart:dd.MM}", $"{interval.EventEnd:dd.MM}",
                $"{InfiniteOfferEventConfiguration.Parse(text):dd.MM}"));
    }

    /// <summary>
    /// At the very midnight of the start the season is active and the offer is not yet open. The
    /// end date is midnight at the beginning of that day, so one minute later both calendars move
    /// to the next year. An interval over New Year is reckoned from its start in the current year,
    /// so on 3 January the next one is in December. Equal start and end keep an offer open in June.
    /// </summary>
    [Theory]
    [InlineData("20.10", "14.11", "2026-11-01 12:00", 0, DateState.IntervalActive, true, "2026-10-20", "2026-11-14")]
    [InlineData("20.10", "14.11", "2026-10-20 00:00", 0, DateState.IntervalActive, false, "2026-10-20", "2026-11-14")]
    [InlineData("20.10", "14.11", "2026-11-14 00:01", 0, DateState.IntervalInFuture, false, "2027-10-20", "2027-11-14")]
    [InlineData("20.10", "14.11", "2026-10-19 12:00", 13, DateState.IntervalInFuture, true, "2026-10-20", "2026-11-14")]
    [InlineData("20.10", "14.11", "2026-11-14 03:00", -8, DateState.IntervalPast, true, "2026-10-20", "2026-11-14")]
    [InlineData("20.12", "05.01", "2026-12-25 12:00", 0, DateState.IntervalActive, true, "2026-12-20", "2027-01-05")]
    [InlineData("20.12", "05.01", "2027-01-03 12:00", 0, DateState.IntervalInFuture, false, "2027-12-20", "2028-01-05")]
    [InlineData("01.01", "31.12", "2026-12-31 12:00", 0, DateState.IntervalInFuture, false, "2027-01-01", "2027-12-31")]
    [InlineData("01.03", "01.03", "2026-06-01 12:00", 0, DateState.IntervalInFuture, true, "2027-03-01", "2027-03-01")]
    [InlineData("29.02", "10.03", "2028-06-01 12:00", 0, DateState.IntervalInFuture, false, "2029-02-28", "2029-03-10")]
    public void Seasons_follow_UTC_and_offers_the_local_clock(
        string from, string to, string utc, int zone, DateState state, bool isOfferOpen, string start, string end)
    {
        // At +13 hours, 12:00 UTC on 19 October is 01:00 on the 20th locally, which opens the
        // offer but not the season. At -8 hours the local date is still 13 November, so the dates
        // stay in 2026 while UTC is past the end, and the state is IntervalPast.
        _stage.Clock.UtcNow = DateTimeOffset.Parse($"{utc}Z");
        _stage.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Far", TimeSpan.FromHours(zone), "Far", "Far");
        var season = new TimeIntervalData(from, to);
        var offer = new InfiniteOfferEventConfiguration { IsTimeLimited = true, StartDate = from, EndDate = to };

        Assert.Equal((state, isOfferOpen), (season.GetDateState(_clock), offer.CanBeActivated(_clock)));
        var dates = (DateTime.Parse(start), DateTime.Parse(end));
        Assert.Equal(dates, (season.Start(_clock), season.End(_clock)));
        Assert.Equal(dates, (offer.Start(_clock), offer.End(_clock)));
    }

    /// <summary>
    /// GetDateState already speaks of next year's interval once this year's has ended; this query
    /// keeps answering for the current year.
    /// </summary>
    [Theory]
    [InlineData("2026-10-19", false)]
    [InlineData("2026-11-01", false)]
    [InlineData("2026-11-15", true)]
    public void An_interval_counts_as_passed_for_the_rest_of_its_year(string day, bool isPassed)
    {
        _stage.Clock.UtcNow = DateTimeOffset.Parse($"{day} 12:00Z");
        var offer =
            new InfiniteOfferEventConfiguration { IsTimeLimited = true, StartDate = "20.10", EndDate = "14.11" };

        Assert.Equal(isPassed, new TimeIntervalData("20.10", "14.11").IsEventIntervalPassed(_clock));
        Assert.Equal(isPassed, offer.IsEventIntervalPassed(_clock));
    }

    /// <summary>
    /// The first claim falls at 23:00 local time on 31 December, and 23 of its 24 hours pass in the
    /// new year, leaving 1. After 25 hours the rest is held at zero. A clock set back by 3 hours
    /// gives 24 + 3 = 27, without a cap.
    /// </summary>
    [Theory]
    [InlineData("2026-12-31 10:00", 13, 23, 1)]
    [InlineData("2028-02-29 10:00", -11, 25, 0)]
    [InlineData("2028-02-29 10:00", -11, -3, 27)]
    public void The_wait_for_a_free_box_holds_over_any_midnight_and_grows_if_the_clock_is_set_back(
        string claimedUtc, int zone, int hoursLater, int hoursLeft)
    {
        _stage.Clock.UtcNow = DateTimeOffset.Parse($"{claimedUtc}Z");
        _stage.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Far", TimeSpan.FromHours(zone), "Far", "Far");
        PlayerPrefsHelper.SetDateDirect("claimed", _clock.UtcNow);
        _stage.Clock.UtcNow = _stage.Clock.UtcNow.AddHours(hoursLater);

        Assert.Equal(TimeSpan.FromHours(hoursLeft), LootBoxUtil.GetRemainingTime("claimed", 24, _clock));
    }

    [Fact]
    public void Activations_are_repaired_as_they_are_read()
    {
        _stage.Clock.UtcNow = new(2026, 6, 1, 0, 0, 0, TimeSpan.Zero);
        var events = Json.Read<EventActivationConfiguration>("""
            { "data": { "data": [
              { "id": " ", "is_time_limited": true },
              { "id": "twice", "is_time_limited": true, "start_date": [
                { "start_date": "03", "end_date": "03" }, { "start_date": "20.12", "end_date": "05.01" }] }
            ] } }
            """).Data;

        _stage.ExpectError("Identifier for EventActivationConfigurationData is not valid! ID:");
        // A blank identifier is replaced by "event", and a time limit without dates leaves the
        // activation open.
        Assert.Equal(("event", true), (events[0].Identifier, events[0].CanBeActivated(_clock)));
        // Seen from 1 June the December interval begins before the next March, so the list comes
        // back in the order of coming starts, not of the text. The identifier takes its year from
        // the argument.
        Assert.Equal(
            ["20.12.2026-05.01.2027", "03.2026-03.2026"], events[1].Intervals.Select(days => days.GetIdentifier(2026)));
    }

    [Fact]
    public void A_wait_of_ten_hours_looks_at_the_calendar_after_ever_shorter_steps()
    {
        var (began, looks) = (_clock.UtcNow, new List<double>());
        var wait = DateWait.WaitForDate(began.AddHours(10), Look, _clock, CancellationToken.None);
        // Each look comes after three quarters of the time left: 7.5 hours, then 1.875, then
        // 0.46875. The last 0.15625 hours are waited out in one step. The advances of 7.49 and
        // 0.15 hours stop just short of a look, and the extra millisecond carries the others past
        // theirs.
        foreach (var hours in new[] { 7.49, 0.01, 1.875, 0.46875, 0.15, 0.00625 })
        {
            Assert.False(wait.IsCompleted);
            _stage.Clock.Advance(TimeSpan.FromHours(hours) + TimeSpan.FromMilliseconds(1));
            _stage.Step();
        }

        Assert.True(wait.IsCompletedSuccessfully);
        Assert.Equal([0, 7.5, 9.375, 9.844, 10], looks);

        DateTime Look()
        {
            looks.Add(Math.Round((_clock.UtcNow - began).TotalHours, 3));
            return _clock.Now;
        }
    }
}
