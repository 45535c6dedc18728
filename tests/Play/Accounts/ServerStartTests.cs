/*
 * Starts the whole game against a LocalServer and checks how the start copes with bad, late or
 * missing answers and with a lost connection. Each test sets its switches and faults in the
 * callback given to Boot, Launch or Enter, so they are in force before the first requests go out.
 * An Intercept that returns a WebAnswer replaces the server's answer, and one that returns null
 * lets the call through.
 */
using Grimhold.Content;
using Grimhold.GameServer;
using Grimhold.Protocol;
using NakamaHttp;
using Zentar.Nakama.Server;
using static Grimhold.Tests.AccountPlay;

namespace Grimhold.Tests;

public sealed class ServerStartTests
{
    /// <summary>
    /// Each row takes away one condition for the popup: the action is not FORCE, the switch is off,
    /// the answer needs 1.05 seconds, or the answer is an empty object without any action.
    /// </summary>
    [Theory]
    [InlineData("RECOMMEND", true, 0)]
    [InlineData("FORCE", false, 0)]
    [InlineData("FORCE", true, 1.05)]
    [InlineData(null, true, 0)]
    public void An_update_that_is_only_advised_switched_off_demanded_too_late_or_unnamed_lets_the_game_open(
        string? action, bool isChecked, double latency)
    {
        using var stage = TestGame.Boot(stage =>
        {
            LocalServer.Current.Latency = latency;
            LocalServer.Current.Intercept = call => call.Url.EndsWith(Endpoints.UpdateCheck.Path)
                ? new WebAnswer(200, action is null ? "{}" : $$"""{"action":"{{action}}"}""")
                : null;
            TestGame.Setting<CustomKillSwitches>().ForcedUpdateCheck = isChecked;
        });

        Assert.False(Screens.IsOpen<ITwoButtonPopup>());
    }

    [Fact]
    public void A_forced_update_holds_the_loading_screen_behind_a_popup_that_stays()
    {
        using var stage = TestGame.Launch(_ =>
        {
            TestGame.Setting<CustomKillSwitches>().ForcedUpdateCheck = true;
            LocalServer.Current.Server.Settings.UpdateAction = UpdateCheckAction.FORCE;
        });

        // Neither the popup's own button nor Escape may get past it, so after three more seconds
        // the loader is still the active scene.
        stage.PressWhenShown("Primary");
        stage.Press(Key.Escape);
        stage.Run(3);

        Assert.Equal((SceneNames.Loader, true), (Scenes.Active.Name, Screens.IsOpen<ITwoButtonPopup>()));
    }

    [Fact]
    public void The_facts_about_the_player_are_sent_again_after_ten_seconds_until_they_arrive()
    {
        var uploads = new List<(double At, ZDParams Facts)>();
        using var stage = TestGame.Boot(stage =>
        {
            stage.ExpectError("busy");
            LocalServer.Current.Intercept = call =>
            {
                if (!call.Url.EndsWith(Endpoints.FeatureInstanceList.Path)) return null;

                // The call is recorded before it is answered, so the count is 1 during the first
                // upload. That one gets the 503 and later ones reach the server.
                uploads.Add((Time.Game.Seconds, Wire.Read<FeatureInstanceListReq>(call.Body!).ZdParams!));
                return uploads.Count == 1 ? new WebAnswer(503, "busy") : null;
            };
        });

        // These frames add up to 25 seconds, which leaves room for a third upload at about 20.
        // Comparing with exactly two entries therefore also shows that sending stops once the
        // facts have arrived.
        stage.Step(250, dt: 0.1);

        Assert.Equal([0, 1], uploads.Select(upload => upload.Facts.GamesCount));
        Assert.InRange(uploads[1].At - uploads[0].At, 10, 10.6);
        Assert.Equal((Attribution.NoId, null), (uploads[1].Facts.AdjustAdId, uploads[1].Facts.AdvertisingId));
    }

    [Fact]
    public void With_a_damaged_database_the_game_plays_on_from_its_files_and_uploads_them_again()
    {
        using var folder = new ScratchFolder();
        using (var first = Enter(userFolder: folder.Path))
        {
            SetLevel(2);
            first.Await(DataManager.Instance.SaveToCloudAsync());
        }

        // The first stage must be disposed before this, as the database is overwritten on disk
        // between two runs on the same folder.
        File.WriteAllText(Path.Combine(folder.Path, LocalServer.FolderName, Database.FileName), new('x', 9000));
        using (var stage = Enter(stage => stage.ExpectError("Error getting account info"), folder.Path))
        {
            stage.Run(1);
            Assert.True(Project.Container.Resolve<NakamaServer>().IsOnline);
            // The damaged file holds no progress, so a level 2 in storage can only have come from
            // the device's own save.
            Assert.Contains("\"Story\":2", LocalServer.Current.Server.Transact(call =>
                call.Db.Text($"SELECT value FROM storage WHERE key = 'ProgressData'")));
        }
    }

    [Fact]
    public void The_offline_notice_comes_after_the_allowed_games_and_goes_with_the_connection()
    {
        using var stage = Enter();
        using var notice = new NoInternetPopupController(Screens, TestGame.Service<RewardManager>());
        var config = TestGame.Setting<PlaneModeConfig>();
        (config.PlaneModeEnabled, config.AllowedGames, App.IsOnline) = (true, 2, false);
        notice.OnInitFinishedFor(TestGame.Service<ConfigManager>());
        stage.Run(1);
        Assert.False(Screens.IsOpen<INoInternetPopup>());

        // With two allowed games the notice stayed away; lowering the limit to one brings it up in
        // the same session.
        config.AllowedGames = 1;
        stage.PressWhenShown("Retry");
        stage.Run(config.CheckConnectionInterval);
        Assert.True(Screens.IsOpen<INoInternetPopup>());
        // Retry was pressed while still offline, yet the notice counts as shown only once.
        Assert.Single(ZentarKit.Events, sent => sent.Name == NoInternetPopupController.PopUpShownAnalyticsEvent);

        App.IsOnline = true;
        stage.RunUntil(() => !Screens.IsOpen<INoInternetPopup>(), config.AutoReconnectInterval + 0.5);
    }
}
