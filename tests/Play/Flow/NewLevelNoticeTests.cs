/*
 * Moves the stage's clock, restarts the world and looks whether the notice's menu is open.
 */
namespace Grimhold.Tests;

public sealed class NewLevelNoticeTests
{
    private static bool IsShown => GameNotificPopupController.instance.menu.isActive;

    [Fact]
    public void It_comes_on_two_days_also_across_the_end_of_a_month()
    {
        using var stage = Enter(start => start.Clock.UtcNow = new DateTimeOffset(2026, 4, 30, 12, 0, 0, TimeSpan.Zero));
        Grimhold.Debug.LevelJump.Write(Levels.worldsCount + 1, Levels.worldsCount);
        Prefs.Delete("onNewLevelNotific_9");

        // The hours add up, as the clock is never set back: 30 April shows it, the same day again
        // does not, 2 May does, 4 May no longer does.
        Assert.Equal([true, false, true, false], new[] { 0, 0, 48, 48 }.Select(hours => IsShownAfter(stage, hours)));
    }

    [Fact]
    public void A_player_in_his_first_round_never_gets_it()
    {
        using var stage = Enter();
        Grimhold.Debug.LevelJump.Write(Levels.worldsCount + 1, Levels.worldsCount);

        Assert.False(IsShownAfter(stage, hours: 0));
    }

    private static bool IsShownAfter(Stage stage, int hours)
    {
        stage.Clock.Advance(TimeSpan.FromHours(hours));
        stage.RestartWorld();
        stage.Run(0.5);
        return IsShown;
    }
}
