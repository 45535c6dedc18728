/*
 * Feeds ad and game events to the SDK bridge and reads the token that the plugin then holds. Start
 * puts a new TessikSdkBridge around the test's one _plugin and initializes it, Raise sends an
 * event, and Token parses the plugin's text afresh at each use, so it shows the state after the
 * latest event. A stage must be running before Start is called.
 */
using Newtonsoft.Json.Linq;
using Zentar.Tessik;
using Zentar.Tessik.Internal;

namespace Grimhold.Tests;

public sealed class AdTokenTests
{
    private readonly TessikOstrelPlugin _plugin = new();

    private JObject Token => Json.Read<JObject>(_plugin.Token!);

    [Fact]
    public void The_steps_of_an_ad_become_one_entry_and_its_revenue_is_summed()
    {
        using var stage = Start(Stage.Start());
        // The shared id "a" joins these steps into one entry. The amount of Loaded becomes its
        // cpm, while that of Impression goes into rev_gen.
        Raise(AdStep.Loaded, "a", amount: 4);
        Raise(AdStep.Shown, "a");
        Raise(AdStep.Impression, "a", amount: 0.25);
        Raise(AdStep.Clicked, "a");
        Raise(AdStep.Closed, "a");
        SdkEvents.Instance.Raise(new GameFinishedEvent(IsWon: true, 95_500));
        Raise(AdStep.LoadRequest, "b");

        var ad = (JObject)Assert.Single(Token["last_x_session_desc"]!);
        // The date differs from run to run, so only its form is checked before it is removed from
        // the exact comparison.
        Assert.Matches(@"^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$", (string?)ad["date"]);
        ad.Remove("date");
        Assert.Equal(
            """{"placement":"fs","cpm":4.0,"duration":2,"is_shown":1,"is_clicked":1,"is_skipped":0}""", Json.Write(ad));
        // The play time of 95,500 comes out as 95, so it is cut and not rounded.
        Assert.Equal(
            "0.25 2 1 b 95 1",
            string.Join(' ', ((string[])["rev_gen.fs", "fs_load_index", "has_skip_prior_rv", "zan_impression_id",
                "play_time", "game_count_success"]).Select(path => Token.SelectToken(path))));
    }

    [Fact]
    public void The_history_keeps_the_first_and_the_last_twenty_ads_for_the_next_run()
    {
        using var folder = new SaveFolder();
        string firstStart;
        using (Start(folder.Start()))
        {
            Assert.Equal("", (string?)Token["prev_session_start_date"]);
            for (var i = 1; i <= 21; i++) Raise(AdStep.Loaded, $"{i}", amount: i);
            firstStart = (string)Token["session_start_date"]!;
        }

        // The same folder carries the history over. Of ads 1 to 21 the first list keeps 1 to 20
        // and the previous run's list 2 to 21.
        using var next = Start(folder.Start());
        Assert.Equal(Enumerable.Range(2, 20), Token["prev_x_session_desc"]!.Select(ad => (int)ad["cpm"]!));
        Assert.Equal(Enumerable.Range(1, 20), Token["first_x_session_desc"]!.Select(ad => (int)ad["cpm"]!));
        Assert.Empty(Token["last_x_session_desc"]!);
        Assert.Equal(firstStart, (string?)Token["prev_session_start_date"]);
        Assert.Equal(2, (int)Token["app_open_count_since_install"]!);
    }

    [Fact]
    public void A_damaged_history_begins_anew_and_a_second_start_makes_no_second_generator()
    {
        using var stage = Stage.Start();
        // Both values have to be in place before Start, whose Initialize is to meet them.
        Prefs.SetString("first_ad_sessions_key", "[{");
        Prefs.SetInt("tessik_test_ads_enabled", 1);
        stage.ExpectError("TessikTokenHelper GetAdsSession error: ");
        Start(stage);
        Raise(AdStep.LoadRequest, "a");
        TessikSdk.Initialize();
        Raise(AdStep.LoadRequest, "b");

        // Two requests, one for "a" and one for "b", must count as 2 although Initialize ran
        // twice.
        Assert.Equal((2, true), ((int)Token["count_req"]!, _plugin.TestMode));
    }

    /// <summary>
    /// The 2999 ms reach the token as a duration of 2, since whole seconds are cut off and not
    /// rounded.
    /// </summary>
    private static void Raise(AdStep step, string id, double? amount = null) =>
        SdkEvents.Instance.Raise(new AdEvent(AdFormat.Interstitial, step, id) { Amount = amount, DurationMs = 2999 });

    private Stage Start(Stage stage)
    {
        TessikSdk.Instance = new TessikSdkBridge(_plugin);
        TessikSdk.Initialize();
        return stage;
    }
}
