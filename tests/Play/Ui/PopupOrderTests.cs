/*
 * Starts the game in situations where several popups want to appear and records their names in the
 * order of opening. The watch notices a popup only when Look is called, so the loops here call it
 * after each step. AnswerUntilQuiet lets a scripted player deal with what is open until nothing
 * has been open for QuietSeconds; Watch just lets time pass without answering.
 */
using Grimhold.Debug;

namespace Grimhold.Tests;

/// <summary>Starts at which many popups are due, with a player who takes his time over each.</summary>
public sealed class PopupOrderTests
{
    /// <summary>
    /// Gaps between popups must stay shorter than this, or AnswerUntilQuiet returns before the next
    /// one arrives.
    /// </summary>
    private const double QuietSeconds = 6;

    private static readonly DateTimeOffset Halloween = new(2025, 10, 25, 12, 0, 0, TimeSpan.Zero);

    private readonly PopupWatch _watch = new();
    private readonly List<string> _seen = [];

    /// <summary>
    /// xUnit creates a new instance for each test case, so the list starts out empty.
    /// </summary>
    public PopupOrderTests() => _watch.Opened += _seen.Add;

    [Fact]
    public void The_first_world_brings_nothing_but_the_offer()
    {
        using var stage = Boot(profile: Profile.Shipped);

        AnswerUntilQuiet(stage);

        // Compares the whole list, so one popup more fails the test as well.
        Assert.Equal(["SkinsOfferScreen"], _seen);
    }

    [Theory]
    [InlineData(Profile.Shipped)]
    [InlineData(Profile.Classic, "Notice", "MissionAchievementMenuController", "AghanimIntroScreen", "BossAttackMenu")]
    public void Everything_that_is_due_arrives_in_turn(Profile profile, params string[] ofTheProfile)
    {
        using var stage = Boot(Arrange, profile: profile, level: 9);
        PlayerHealth.instance.Protect(this);

        // The web shop introduces itself after the first purchase.
        if (profile == Profile.Classic) stage.Buy(GemPacks.OnSale(0).ProductId);

        AnswerUntilQuiet(stage);

        // ofTheProfile is empty for Shipped; Classic adds its four names to the shared ones.
        string[] due =
        [
            "SkinsOfferScreen", "Offers panel", "PiggyRaceIntroScreen", "LuckyWheelIntroScreen", "PiggyRaceRaceScreen",
            "HalloweenInfiniteOfferIntroScreen", .. ofTheProfile,
        ];
        // Looks for each name anywhere in the list, so further popups do no harm.
        Assert.All(due, popup => Assert.Contains(popup, _seen));
        Assert.False(Time.IsPaused || Input.IsBlocked);

        void Arrange(Stage boot)
        {
            boot.Clock.UtcNow = Halloween;
            (Setting<AghanimConfiguration>().IsEnabled, Setting<AghanimConfiguration>().HubUrl) =
                (profile == Profile.Classic, "https://shop.example");
        }
    }

    [Theory]
    [InlineData(Profile.Shipped)]
    [InlineData(Profile.Classic)]
    public void They_all_wait_for_a_screen_that_the_player_has_opened_first(Profile profile)
    {
        using var stage = Boot(profile: profile, level: 5);
        stage.RunUntil(() => !GameController.isOnLoading);
        // Opens the settings as soon as loading ends, before the due popups get their turn.
        stage.Press(Key.Escape);

        // Nobody answers during this time, so a popup that failed to wait would join the settings
        // in the list.
        Watch(stage, QuietSeconds);
        Assert.Equal(["CanvasSettings"], _seen);

        AnswerUntilQuiet(stage);
        Assert.Contains("SkinsOfferScreen", _seen);
        Assert.Contains("Offers panel", _seen);
        Assert.Contains("LuckyWheelIntroScreen", _seen);
    }

    private void Watch(Stage stage, double seconds)
    {
        for (var end = Time.Real.Seconds + seconds; Time.Real.Seconds < end; _watch.Look()) stage.Step();
    }

    private void AnswerUntilQuiet(Stage stage)
    {
        var player = new ScriptedPlayer(Temperament.Newcomer with { Pondering = 3 }, seed: 1);
        // Counting from now gives the first popup the full quiet time to appear.
        var (start, lastOpen) = (Time.Real.Seconds, Time.Real.Seconds);
        while (Time.Real.Seconds - lastOpen < QuietSeconds)
        {
            // Ends a run in which popups keep coming or one cannot be closed, and names those seen
            // so far.
            Assert.True(Time.Real.Seconds - start < 180, $"No end of popups: {string.Join(", ", _seen)}");
            if (_watch.IsAnyOpen) lastOpen = Time.Real.Seconds;
            if (_watch.IsAnyOpen) player.Act();
            else player.LetGo();

            stage.Step();
            _watch.Look();
        }
    }
}
