/*
 * Checks that a gift from the server is paid out once, even when answers are refused, lost, late
 * or stale. A test offers a gift on the local server and calls Return, which suspends and resumes
 * the game and so makes it look for gifts; a later check must not pay again.
 * LocalServer.Current.Intercept can answer a call in the server's place, or return null to let it
 * through. It stays in force until it is replaced, so the order of setting and clearing it decides
 * which calls are disturbed.
 */
using Grimhold.Content;
using Grimhold.GameServer;
using Grimhold.Protocol;
using Meta.NakamaUserGifting;
using static Grimhold.Tests.LeaguePlay;

namespace Grimhold.Tests;

public sealed class GiftTests
{
    /// <summary>
    /// The inside of a JSON object without its braces, so that a test can append further items.
    /// </summary>
    private const string Gems = "\"Loot-Gem_1\": 25";

    private static int OwnedGems => HeroPlay.Owned(LootType.Gem_1);

    private static NakamaGiftDataContainer Saved => DataManager.Instance.Get<NakamaGiftDataContainer>();

    [Fact]
    public void A_look_up_follows_a_refused_one_and_grants_the_usable_items_once()
    {
        using var stage = WorldPlay.Enter();
        var before = OwnedGems;
        stage.Run(0.5);
        OfferGift(Gems + ", \"Banana-3\": 1");
        stage.ExpectError("operation APi");
        stage.ExpectError("ApiResponseException");
        stage.ExpectError("Couldn't parse Banana-3");
        stage.ExpectError("Could not find class for type None");

        // Only the look-up is refused; the server does not see it and the gift stays on offer.
        LocalServer.Current.Intercept = call => call.Url.EndsWith("/gifts") ? new WebAnswer(400, "{}") : null;
        Return(stage);
        LocalServer.Current.Intercept = null;
        Return(stage);
        Assert.True(Time.IsPaused);
        // The third return must add nothing: the total below is 25 more, not 50.
        Return(stage);

        Assert.Equal(before + 25, OwnedGems);
        Assert.Empty(Saved.UnansweredClaims);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_claim_whose_response_is_lost_is_paid_once(bool isProgramClosed)
    {
        using var folder = new ScratchFolder();
        var stage = TestGame.Boot(userFolder: folder.Path);
        stage.RunUntilPlayable();
        var before = OwnedGems;
        OfferGift(Gems);
        stage.ExpectError("Generic error in operation");
        // The claim is carried out on the server first, and only then is its answer replaced by an
        // unreadable one. The server thus regards the gift as claimed while the game does not know
        // it.
        OnClaim(call =>
        {
            Send(call, call.Headers[Authorization.Header]);
            return new WebAnswer(200, "cut off");
        });

        Return(stage);
        Assert.Equal(before, OwnedGems);
        LocalServer.Current.Intercept = null;
        if (isProgramClosed)
        {
            stage.Dispose();
            stage = TestGame.Boot(userFolder: folder.Path);
        }
        else
        {
            stage.SkipHours(1);
        }

        // No return is needed here: the game settles the open claim by itself after the new start
        // or the skipped hour. The check that follows must not pay a second time.
        stage.RunUntil(() => OwnedGems > before);
        TestGame.Service<NakamaGiftingManager>().CheckForGifts();
        Return(stage);
        Assert.Equal(before + 25, OwnedGems);
        // Disposed by hand because the variable may hold a second stage by now, and a using
        // variable can't be reassigned.
        stage.Dispose();
    }

    [Fact]
    public void A_gift_that_is_claimed_again_before_the_first_response_is_paid()
    {
        using var stage = WorldPlay.Enter();
        var before = OwnedGems;
        OfferGift(Gems);
        // The first claim is answered after two seconds and the second at once, so the answers
        // arrive in reverse order. A third claim would find the queue empty and throw.
        var latencies = new Queue<double>([2, 0]);
        OnClaim(_ =>
        {
            LocalServer.Current.Latency = latencies.Dequeue();
            return null;
        });

        Return(stage);
        TestGame.Service<NakamaGiftingManager>().CheckForGifts();
        stage.Run(3);

        Assert.Equal(before + 25, OwnedGems);
    }

    [Fact]
    public void A_gift_that_another_device_has_just_claimed_is_dropped()
    {
        using var stage = WorldPlay.Enter();
        var before = OwnedGems;
        OfferGift(Gems);
        OnClaim(call =>
        {
            // The other device claims within the intercept, just before the game's own claim is
            // let through, so that one comes too late.
            Send(call, OtherDeviceOf(call.Headers[Authorization.Header]));
            return null;
        });

        Return(stage);

        // Shows that a claim was really tried; unchanged gems alone would prove little.
        Assert.Contains(stage.Lines, line => line.Text.Contains("Trying to claim gift!"));
        Assert.Equal((before, 0), (OwnedGems, Saved.UnansweredClaims.Count));
    }

    [Fact]
    public void A_list_from_before_the_claim_pays_nothing_again()
    {
        using var stage = WorldPlay.Enter();
        var before = OwnedGems;
        OfferGift(Gems);
        string? list = null;
        // The first list is fetched from the server and kept; later look-ups get the same text,
        // which still names the gift after it was claimed.
        LocalServer.Current.Intercept = call => !call.Url.EndsWith("/gifts") ? null
            : new WebAnswer(200, list ??= Send(call, call.Headers[Authorization.Header]).Body);

        Return(stage);
        Assert.Equal(before + 25, OwnedGems);
        Return(stage);
        Assert.Contains("Gem_1", list);
        Assert.Equal(before + 25, OwnedGems);
    }

    [Fact]
    public void A_gift_is_still_owed_after_claims_that_the_server_has_refused()
    {
        using var stage = WorldPlay.Enter();
        var before = OwnedGems;
        OfferGift(Gems);
        OnClaim(_ => new WebAnswer(400, "{}"));
        stage.ExpectError("operation APi");
        stage.ExpectError("ApiResponseException");
        stage.ExpectError("Server claim error for gift!");
        Return(stage);

        // Repeats the claim by hand while refusals are still in force, so that more than one has
        // failed before the server is reachable again.
        Assert.Single(Saved.UnansweredClaims).ServerRedeem();
        stage.Run(0.5);
        LocalServer.Current.Intercept = null;
        TestGame.Service<NakamaGiftingManager>().CheckForGifts();
        stage.Run(0.5);

        Assert.Equal(before + 25, OwnedGems);
    }

    [Fact]
    public void A_gift_without_a_usable_item_is_claimed_all_the_same()
    {
        using var stage = WorldPlay.Enter();
        OfferGift("\"Loot-Gem_1\": -5");
        stage.ExpectError("Couldn't get a valid reward for Loot-Gem_1!");
        stage.ExpectError("Server claim error for gift!");

        Return(stage);

        // The amount is unusable, yet the server must have recorded the claim.
        Assert.Equal(
            1, LocalServer.Current.Server.Transact(call => call.Db.Number($"SELECT count(*) FROM gift_claims")));
        Assert.Empty(Saved.PendingGifts);
        Assert.False(Time.IsPaused);
    }

    private static void Return(Stage stage)
    {
        stage.Suspend(TimeSpan.FromSeconds(1));
        stage.Run(0.5);
    }

    /// <summary>
    /// Calls to other addresses pass. There is one slot, so this also replaces an earlier
    /// intercept.
    /// </summary>
    private static void OnClaim(Func<WebCall, WebAnswer?> intercept) =>
        LocalServer.Current.Intercept = call => call.Url.EndsWith("/gifts/claim") ? intercept(call) : null;

    /// <summary>
    /// Hands the call straight to the server, which lets an intercept use it without being called
    /// again. It blocks until the answer is there, because an intercept has to return its result at
    /// once.
    /// </summary>
    private static Response Send(WebCall call, string header) => LocalServer.Current.Server.Answer(
        new Request(call.Method, new Uri(call.Url).AbsolutePath, "", header, call.Body)).GetAwaiter().GetResult();

    /// <summary>The session of a second device that has joined the player's account.</summary>
    private static string OtherDeviceOf(string player)
    {
        var server = LocalServer.Current.Server;
        server.Ask(Endpoints.MergeAccount, new(SignIn()), player);
        // A second sign-in is needed after the merge: the first token was issued while the device
        // was not yet part of the player's account.
        return Authorization.Bearer(SignIn());

        string SignIn() => server.Ask(
            Endpoints.AuthenticateDevice, new("other"), Authorization.Basic(server.Settings.ServerKey)).Token!;
    }
}
