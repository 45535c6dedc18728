/*
 * Checks what is recorded when analytics events are tracked: the values added to them, the batches
 * in which lazy ones go out, and the log file they end in. The tests track through ZKAnalytics and
 * then read its Events list, or flush through ZentarKit and read the files. The stage of the test
 * supplies the clock, the log lines and the saved game, so batches move only when a test steps it.
 */
using HelperSystems.FeatureServerOperations;
using Newtonsoft.Json.Linq;

namespace Grimhold.Tests;

public sealed class AnalyticsTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Purchase_events_carry_placement_and_level_and_ad_revenue_the_level_alone()
    {
        _stage.LoadSavedGame().Get<ProgressData>().SetLevel(GameMode.Story, 6);
        EventContextRegistry.RegisterIapContext(new AnalyticsPlacement(Placement.shop, "gems"));

        // The events are tracked without values of their own, so whatever ValuesOf finds was added
        // from the level and the registered purchase context.
        Assert.Equal("level=6 placement=shop subplacement=gems", ValuesOf("iap_started"));
        Assert.Equal("level=6", ValuesOf("ad_revenue"));
        Assert.Equal("", ValuesOf("RoomOpen"));

        static string ValuesOf(string eventName)
        {
            ZKAnalytics.TrackCustomEvent(eventName);
            var values = ZKAnalytics.Events.Last().Values;
            // Sorting makes the text independent of the order in which the values were added.
            return string.Join(' ', values.Select(pair => $"{pair.Key}={pair.Value}").Order());
        }
    }

    [Fact]
    public void Notes_for_a_crash_report_and_of_the_server_calls_stand_in_the_log()
    {
        ZentarKit.LogCrashReportingMessage("Room 3");
        OperationsLogger.Log("Joined");

        Assert.Equal(["[Crash reports] Room 3", $"{OperationsLogger.Header} Joined"], _stage.Lines.Select(l => l.Text));
    }

    [Fact]
    public void A_transaction_reports_capped_absolute_amounts_and_nothing_from_the_debug_panel()
    {
        // Its absolute value, 10 to the power of 50, exceeds both int.MaxValue and float.MaxValue
        // (about 3.4 times 10 to the power of 38), so both caps come into play.
        var huge = -BigInteger.Pow(10, 50);
        foreach (var place in (Placement[])[Placement.debug, Placement.upgrade])
            ZKAnalytics.TrackItemTransactionEvent(Item.shard, TransactionType.Out, new(place), huge, huge, default);

        var values = Assert.Single(ZKAnalytics.Events).Values;
        Assert.Equal("upgrade", values["placement"]);
        Assert.Equal([int.MaxValue, float.MaxValue], [values["amount"], values["balance"]]);
    }

    [Theory]
    [InlineData(Placement.enemy_drop, 1)]
    [InlineData(Placement.debug, 0)]
    public void Loot_changes_are_sent_in_batches_ten_seconds_apart(Placement place, int share)
    {
        var progress = _stage.LoadSavedGame().Get<ProgressData>();
        // Ten seconds pass before the first report, so the next step may send it at once.
        _stage.Step(dt: 10);
        Report();

        // The level is that of the moment of sending.
        progress.SetLevel(GameMode.Story, 7);
        _stage.Step();
        Assert.Equal(share, Sent().Length);
        // With a share of 0 the list is empty and this holds trivially; the lengths do the
        // checking then. The 5,000,000,000 taken out becomes positive and is capped at
        // int.MaxValue.
        Assert.All(Sent(), values => Assert.Equal(
            [int.MaxValue, "TotalLevel_7", "enemy_drop"], [values["amount"], values["level"], values["placement"]]));

        // Ten steps of 0.99 make 9.9 seconds since the last batch, just too few. The 0.2 that
        // follow bring it to 10.1, and the ten waiting events join the first: 11 in total, none
        // merged.
        for (var i = 0; i < 10; i++)
        {
            Report();
            _stage.Step(dt: 0.99);
        }

        Assert.Equal(share, Sent().Length);
        _stage.Step(dt: 0.2);
        Assert.Equal(11 * share, Sent().Length);

        void Report() => ZKAnalytics.TrackItemTransactionEvent(
            LootType.Gem_1, TransactionType.Out, new(place, "x"), -5_000_000_000, 0, default, isLazy: true);

        static IReadOnlyDictionary<string, object?>[] Sent() =>
            [.. ZKAnalytics.Events.Where(sent => sent.Name == "item_transaction").Select(sent => sent.Values)];
    }

    [Fact]
    public void An_event_is_a_line_of_the_file_until_the_player_deletes_it()
    {
        // The line break inside the note must be escaped in the file, or the event would take up
        // two lines and Assert.Single would fail.
        ZKAnalytics.TrackCustomEvent("door", new() { ["loot"] = LootType.Gem_1, ["note"] = "a\nb" });
        ZentarKit.FlushEvents();

        var line = JObject.Parse(Assert.Single(File.ReadAllLines(Files.PathOf(AnalyticsLog.FileName))));
        Assert.Equal(("door", "Gem_1"), ((string?)line["name"], (string?)line["values"]!["loot"]));
        ZentarKit.DeleteEvents();
        Assert.Empty(Files.List("Analytics"));
    }

    [Fact]
    public void The_files_keep_the_newest_events_within_their_size()
    {
        var path = Files.PathOf("Log/events.jsonl");
        // The log is disposed before its files are read. The limit of 1000 holds for one file, so
        // the sum may reach about two files, and at least 1000 must be left after old events have
        // gone.
        using (var log = new AnalyticsLog(path, largestFile: 1000))
        {
            for (var i = 0; i < 500; i++) log.Append(new($"event {i}", null, new EventContext()), default);
        }

        Assert.Contains("event 499", File.ReadAllText(path));
        Assert.InRange(Files.List("Log").Sum(name => new FileInfo(Files.PathOf(name)).Length), 1000, 2200);
    }

    [Fact]
    public void A_file_that_cannot_be_written_costs_one_warning()
    {
        // A file with the folder's name keeps the folder from being created, so all three flushes
        // meet the same obstacle.
        Files.Write("Analytics", "a file in the place of the folder");
        for (var i = 0; i < 3; i++)
        {
            ZKAnalytics.TrackCustomEvent("door");
            ZentarKit.FlushEvents();
        }

        Assert.Single(_stage.Lines, line => line.Kind == LogKind.Warning);
    }

    [Fact]
    public void Only_the_last_thousand_events_are_kept()
    {
        for (var i = 0; i < 1005; i++) ZKAnalytics.TrackCustomEvent($"event {i}");

        // Of the events 0 to 1004 the oldest five have gone.
        Assert.Equal((1000, "event 5"), (ZKAnalytics.Events.Count, ZKAnalytics.Events.First().Name));
    }
}
