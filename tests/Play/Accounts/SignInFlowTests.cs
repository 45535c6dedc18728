/*
 * Plays devices that share one server through signing in, merging, signing out and deleting an
 * account. Usually A saves level 9 in an account and is disposed, and B then enters the same
 * account name, which raises the question of which save to keep. Intercept puts another answer in
 * place of the server's, while Distort receives the server's answer and can hold it back for ever
 * with an infinite latency, as if the response were lost. Results are read from the running game
 * and from the server's database.
 */
using Grimhold.Content;
using Meta.NakamaUserGifting;
using static Grimhold.Tests.AccountPlay;

namespace Grimhold.Tests;

public sealed class SignInFlowTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so the devices and their
    /// server folder are not shared between cases.
    /// </summary>
    private readonly AccountDevices _devices = new();

    /// <summary>
    /// Counts in the server's own database, not in what the client believes. Two devices that have
    /// not merged give 2, and a finished merge gives 1.
    /// </summary>
    private static long? Accounts =>
        LocalServer.Current.Server.Transact(call => call.Db.Number($"SELECT count(*) FROM accounts"));

    public void Dispose() => _devices.Dispose();

    /// <summary>
    /// With 1 only the answer to the merge itself is lost. With int.MaxValue every answer from the
    /// merge onwards is lost until Distort is removed.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(int.MaxValue)]
    public void A_merge_whose_response_is_lost_costs_neither_save_nor_account(int lostResponses)
    {
        using (var a = _devices.Start("A")) a.SignInAtLevel(9);
        using var b = _devices.Start("B");
        SetLevel(4);
        b.ExpectError("Can't merge accounts.");
        if (lostResponses > 1) b.ExpectError("Failed to log in.");
        var isMerged = false;
        LocalServer.Current.Distort = (call, answer) =>
        {
            // The flag stays set after the merge request, so later calls use up lost responses
            // too. The countdown stands behind the && and does not start before the merge.
            isMerged |= call.Url.EndsWith("/merge");
            return isMerged && lostResponses-- > 0 ? answer with { Latency = double.PositiveInfinity } : answer;
        };

        b.EnterAccountName("G");
        b.PressWhenShown("Keep Cloud");
        // Either outcome ends the wait: a reload when the client finds out that the merge went
        // through, or a closed question when it gives up.
        b.RunUntil(() => ApplicationState.IsReloading || !Screens.IsOpen<IDataConflictScreen>(), limit: 90);
        if (lostResponses > 1)
        {
            // Once answers arrive again, the choice is put to the player a second time with both
            // saves intact: level 4 here and level 9 in the cloud.
            LocalServer.Current.Distort = null;
            b.RunUntil(() => Server.IsOnline, limit: 20);
            Assert.Equal(("Level 4", "Level 9", false), b.ReadConflict());
            b.PressWhenShown("Keep Cloud");
        }

        b.RunThroughReload();
        Assert.Equal((9, true, 1), (DataManager.Instance.CurrentLevel, IsLoggedIn, Accounts));
    }

    [Fact]
    public void A_merge_that_is_cancelled_or_fails_leaves_both_saves_and_one_that_keeps_this_device_needs_no_reload()
    {
        using (var a = _devices.Start("A")) a.SignInAtLevel(9);
        using var stage = _devices.Start("B");
        stage.ExpectError("Can't merge accounts.");
        LocalServer.Current.Intercept = call => call.Url.EndsWith("/merge") ? new WebAnswer(503, "busy") : null;

        // Close gives up the sign-in, whereas Keep Cloud runs into the 503 of the merge. Both must
        // end with the same toast and leave two separate accounts.
        Choose("Close", "account_signin_failed");
        Choose("Keep Cloud", "account_signin_failed");
        Assert.Equal((false, 2), (IsLoggedIn, Accounts));

        LocalServer.Current.Intercept = null;
        Choose("Keep This device", "account_signin_success");
        // Keeping this device replaces the account's level 9 with B's level 1 and leaves one
        // account. The stage is read directly, without running through a reload.
        Assert.Equal((true, 1, 1), (IsLoggedIn, Accounts, stage.LevelInCloud()));

        void Choose(string button, string toast)
        {
            stage.EnterAccountName("G");
            stage.ReadConflict();
            stage.PressWhenShown(button);
            stage.ExpectToast(toast);
            stage.Run(2);
            Assert.False(Screens.IsOpen<IDataConflictScreen>());
        }
    }

    [Fact]
    public void A_merge_asks_its_question_after_one_about_a_save_that_is_still_open()
    {
        using (var a = _devices.Start("A")) a.SignInAtLevel(9);
        using var stage = _devices.Start("B");
        SetLevel(4);
        stage.EnterAccountName("G");
        // Occupies the screen that the merge question needs, with levels 1 and 2. The check at the
        // end expects 4 and 9, so it can't be satisfied by this earlier question.
        Screens.Open<IDataConflictScreen>(new DataConflictScreenProperties(new(1, 0), new(2, 0)));
        stage.Run(2);

        Screens.Close<IDataConflictScreen>();
        stage.Run(1);

        Assert.Equal(("Level 4", "Level 9", true), stage.ReadConflict());
    }

    /// <summary>
    /// With 0 the reload begins right after the name was entered, with 0.1 a little later while the
    /// sign-in is under way.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.1)]
    public void A_sign_in_that_a_reload_overtakes_ends_in_silence(double secondsBefore)
    {
        using (var a = _devices.Start("A")) a.SignInAtLevel(9);
        using var stage = _devices.Start("B");
        SetLevel(4);
        stage.EnterAccountName("G");
        stage.Run(secondsBefore);
        ApplicationState.ReloadGame();
        stage.RunThroughReload();
        stage.Run(1);

        // Nothing of the overtaken sign-in may reach the new game, neither a toast about its
        // result nor a loading popup that nobody would close.
        Assert.False(Screens.IsOpen<IToastPopup>() || Screens.IsOpen<ILoadingPopup>());
    }

    [Fact]
    public void A_sign_in_at_which_the_server_falls_silent_can_be_tried_again()
    {
        using var stage = _devices.Start("A", error: "Error getting account info");
        stage.ExpectError("Failed");
        var isSilent = false;
        LocalServer.Current.Distort = (call, answer) =>
        {
            // The flag stays set, so the link request and every call after it remain unanswered.
            // The client has to give up by itself, which the toast within 60 seconds shows.
            isSilent |= call.Url.Contains("/link/");
            return isSilent ? answer with { Latency = double.PositiveInfinity } : answer;
        };
        stage.EnterAccountName("G");
        stage.RunUntil(() => Screens.IsOpen<IToastPopup>(), limit: 60);

        // The server had already produced an answer to the first link request, so the second
        // attempt with the same name must also succeed where that name may be linked.
        LocalServer.Current.Distort = null;
        stage.EnterAccountName("G");
        stage.ExpectToast("account_signin_success");
    }

    [Fact]
    public void On_an_empty_server_he_is_no_longer_signed_in_and_plays_on()
    {
        using (var a = _devices.Start("A")) a.SignInAtLevel(3);
        // Empties the server between two starts of the same device, whose own files remain. Level
        // 3 can then only come from the device.
        Directory.Delete(_devices.ServerFolder, recursive: true);

        using var again = _devices.Start("A", error: "Error getting account info");

        Assert.Equal((3, false), (DataManager.Instance.CurrentLevel, IsLoggedIn));
    }

    [Fact]
    public void Signing_out_keeps_the_latest_progress_in_the_account_and_nothing_on_the_device()
    {
        using var stage = _devices.Start("A");
        stage.SignInAtLevel(3);
        // Must be read before the sign-out, since the files are searched for this id afterwards.
        var device = Server.DeviceId;
        SetLevel(4);
        PlanReminder();

        // A sign-out that can't reach the server must change nothing, because level 4 has not yet
        // been confirmed in the account and would be lost.
        App.IsOnline = false;
        stage.ConfirmInSettings("Sign out");
        stage.ExpectToast("account_logout_failed");
        Assert.Equal((4, true), (DataManager.Instance.CurrentLevel, IsLoggedIn));

        App.IsOnline = true;
        stage.Run(2);
        stage.ConfirmInSettings("Sign out");
        stage.RunUntil(() => ApplicationState.IsReloading);
        // Writes a preference and saves while the reload is already running. Neither may survive,
        // so clearing the device only before the fade would not be enough.
        Prefs.SetInt("written during the fade", 1);
        DataManager.Instance.SaveNow();
        stage.RunThroughReload();

        Assert.Equal((1, false), (DataManager.Instance.CurrentLevel, IsLoggedIn));
        Assert.False(Prefs.Has("written during the fade"));
        Assert.False(IsReminderPlanned);
        // The id may appear neither in a path nor in the contents of any file, subfolders
        // included.
        Assert.DoesNotContain(
            Directory.GetFiles(stage.UserFolder, "*", SearchOption.AllDirectories),
            file => file.Contains(device) || File.ReadAllText(file).Contains(device));

        stage.EnterAccountName("g");
        // The device begins again at level 1, while the account holds the level 4 reached after
        // signing in at level 3.
        Assert.Equal(("Level 1", "Level 4", true), stage.ReadConflict());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_gift_whose_claim_has_no_response_yet_is_paid_into_the_account_at_the_sign_out(bool isInConflict)
    {
        using var stage = _devices.Start("A");
        stage.SignInAtLevel(3);
        stage.Run(2);
        LeaguePlay.OfferGift("\"Loot-Gem_1\": 2345");
        stage.ExpectError("Generic error in operation");
        // A success status with a body that can't be read leaves open whether the claim was
        // carried out, so it is kept among the unanswered claims.
        LocalServer.Current.Intercept = call =>
            call.Url.EndsWith("/gifts/claim") ? new WebAnswer(200, "cut off") : null;
        stage.PressInSettings("Sign out");
        stage.Suspend(TimeSpan.FromSeconds(1));
        stage.Run(0.5);
        Assert.NotEmpty(DataManager.Instance.Get<NakamaGiftDataContainer>().UnansweredClaims);
        // Claims are answered again before the sign-out is confirmed, so the outstanding one can
        // be settled on the way out.
        LocalServer.Current.Intercept = null;

        // A save from elsewhere puts a conflict in the way of the final upload, and the gift must
        // still arrive after this device's save was chosen.
        if (isInConflict) AccountDevices.SaveElsewhere();
        stage.PressWhenShown("Primary");
        if (isInConflict) stage.PressWhenShown("Keep This device");
        stage.RunUntil(() => ApplicationState.IsReloading);
        // Looks in the server's storage because signing out clears the device. 2345 is the amount
        // of the gift offered above.
        Assert.Contains("2345", LocalServer.Current.Server.Transact(call =>
            call.Db.Text($"SELECT value FROM storage WHERE key = {nameof(LootDataContainer)}")));
    }

    [Theory]
    [InlineData("Sign out")]
    [InlineData("Delete account")]
    public void The_second_click_of_a_double_click_does_not_confirm_the_first(string button)
    {
        using var stage = _devices.Start("A");
        stage.SignInAtLevel(3);
        stage.PressInSettings(button);
        // Waits for the moment at which the popup reports itself opened. A press right then is the
        // second half of a double click and must not count as consent.
        stage.RunUntil(() => Scenes.Find<TwoButtonPopup>()?.GetState() == ScreenState.Opened);
        stage.Press(Scenes.Find<TwoButtonPopup>()!._primaryButton);
        stage.Run(1);

        Assert.True(Screens.IsOpen<ITwoButtonPopup>());
    }

    [Fact]
    public void Deleting_the_account_begins_anew_unless_the_server_fails()
    {
        using var stage = _devices.Start("A");
        stage.SignInAtLevel(3);
        var account = Server.UserId;

        LocalServer.Current.Intercept = call => call.Url.EndsWith("/delete") ? new WebAnswer(503, "busy") : null;
        stage.ExpectError("Error deleting account");
        stage.ConfirmInSettings("Delete account");
        stage.ExpectToast("account_delete_failed");

        LocalServer.Current.Intercept = null;
        stage.Run(2);
        stage.ConfirmInSettings("Delete account");
        stage.RunUntil(() => ApplicationState.IsReloading);
        // Signs in again while the reload is still running. This must not bring the deleted
        // account back, which the new user id at the end confirms.
        Server.ReAuthenticate();
        stage.RunThroughReload();

        // The one account is that of the fresh start: the deleted one is gone and the device has
        // been given another.
        Assert.Equal((1, false, 1), (DataManager.Instance.CurrentLevel, IsLoggedIn, Accounts));
        Assert.NotEqual(account, Server.UserId);
    }

    [Fact]
    public void A_deletion_whose_response_is_lost_is_one_all_the_same()
    {
        // The server did delete the account and only its answer is missing. The client logs the
        // error but must still start anew, as there is no account left to return to.
        using var stage = _devices.Start("A", error: "Error deleting account");
        stage.SignInAtLevel(3);
        LocalServer.Current.Distort = (call, answer) =>
            call.Url.EndsWith("/delete") ? answer with { Latency = double.PositiveInfinity } : answer;

        stage.ConfirmInSettings("Delete account");
        stage.RunUntil(() => ApplicationState.IsReloading, limit: 20);
        stage.RunThroughReload();

        Assert.Equal((1, false), (DataManager.Instance.CurrentLevel, IsLoggedIn));
    }
}
