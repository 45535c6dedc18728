/*
 * Checks two things that appear over play: the offline popup, which pauses the game until a retry
 * finds a connection, and the reminder banner, which leaves by itself.
 */
namespace Grimhold.Tests;

public sealed class OfflineAndReminderTests
{
    [Fact]
    public void The_popup_holds_the_game_until_a_retry_finds_the_connection_and_leaves_other_pauses_alone()
    {
        using var stage = BootUntilPlayable();
        var offline = PlaneModeController.Instance!;
        var button = offline._popupTryAgainButton;
        var rest = button.Position;
        offline.EnsureIsOnline();
        Assert.False(offline.IsPopupOpen);

        App.IsOnline = false;
        offline.EnsureIsOnline();
        // The second call finds the popup already open and must not open or count it again, which
        // the single event below confirms.
        offline.EnsureIsOnline();
        stage.Run(0.5);
        stage.Press(button);
        // A failed retry moves the button for a moment; 0.6 seconds later it is back in place and
        // the game still paused.
        Assert.NotEqual(rest, button.Position);
        stage.Run(0.6);
        Assert.Equal((rest, true), (button.Position, Time.IsPaused));

        App.IsOnline = true;
        // Adds a second pause with the test as its owner. Closing the popup releases only the
        // popup's own, so time stands still until this one is released too.
        Time.Pause(this);
        stage.Press(button);
        Assert.Equal((false, true), (offline.IsPopupOpen, Time.IsPaused));
        Time.Release(this);
        Assert.False(Time.IsPaused);
        Assert.Equal("1", ZKAnalytics.Events.Single(sent => sent.Name == "offline_mode_popup").Values["Game_count"]);
    }

    [Fact]
    public void A_premium_player_has_no_offline_popup()
    {
        using var stage = TestGame.Boot(_ => ZentarKit.EnablePremium());

        Assert.Null(PlaneModeController.Instance);
    }

    [Fact]
    public void A_reminder_that_falls_due_is_shown_and_goes_by_itself()
    {
        using var stage = BootUntilPlayable();
        var banner = Scenes.Find<NoticeBanner>()!;

        TestGame.Service<INotificationHandler>().CreateNotification("lives", "Lives", "Full", TimeSpan.FromSeconds(2));

        // RunUntil returns the seconds that passed, compared with the two-second delay to one
        // decimal place.
        Assert.Equal(2, stage.RunUntil(() => banner.Card.Object.IsActive), 1);
        Assert.Equal("Full", banner.Body.Text);
        stage.RunUntil(() => !banner.Card.Object.IsActive);
        Assert.Empty(Notices.Shown);
    }

    private static Stage BootUntilPlayable()
    {
        var stage = Enter();
        stage.Run(1);
        return stage;
    }
}
