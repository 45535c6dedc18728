/*
 * Lets an automatic crawler press whatever buttons it finds and checks that it met no exception.
 * The crawler sits among the kept scene objects, so it goes on when a press restarts the game.
 * Meanwhile the tests keep reopening popups that would otherwise be rare or soon closed, and at
 * the end they check that the presses had an effect.
 */
using Corvane.Utility.UICrawler;

namespace Grimhold.Tests;

public sealed class CrawlTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Two_minutes_of_pressing_every_button_break_nothing(int seed)
    {
        using var stage = TestGame.Boot(seed: seed);
        var crawler = Scenes.Kept.Add("Crawler").Add<UICrawler>();
        crawler.StartCrawl();

        // The game asks questions only on rare occasions, so these are brought about.
        for (var round = 0; round < 6; round++)
        {
            // A press may have restarted the game, so each round waits for the core scene before
            // it opens popups.
            stage.RunUntilInCoreScene();
            var ui = TestGame.Service<UIManager>();
            ui.TryOpen<IOneButtonPopup>(new OneButtonPopupProperties("Title", "Message"));
            ui.TryOpen<ITwoButtonPopup>(new TwoButtonPopupProperties { ShowCloseButton = true });
            ActionPopupController.instance.EnablePopup("Title", "Restart?", GameController.instance.Restart, null);
            // Six rounds of 20 seconds make the two minutes.
            stage.Run(20);
        }

        Assert.Null(crawler.ExceptionStackTrace);
        Assert.True(crawler.IsCrawling());
        // Proves that the crawler pressed something in each of the three popups, which the absence
        // of exceptions alone would not show.
        foreach (var screen in new[] { "OneButtonPopupV2/", "TwoButtonPopup/", "ActionPopup/" })
            Assert.Contains(crawler.GetTouchReport(), path => path.Contains(screen));
    }

    [Fact]
    public void A_rich_player_can_press_everything_at_the_bench()
    {
        const int coins = 1_000_000;
        using var stage = Enter();
        Give(LootType.Coin_1, coins);
        var crawler = Scenes.Kept.Add("Crawler").Add<UICrawler>();

        // The settings lead to a restart, which would take his coins.
        crawler.excludeNames.Add("Settings");
        crawler.StartCrawl();
        for (var second = 0; second < 40; second++)
        {
            // Tried anew each second, since the crawler may have closed the popup; whether it
            // opened this time does not matter.
            TestGame.Service<UIManager>().TryOpen(typeof(IWeaponNewUpgradePopup), out _);
            stage.Run(1);
        }

        Assert.Null(crawler.ExceptionStackTrace);
        // The upper bound demands that something was bought, the lower one that the balance never
        // ends below zero.
        Assert.InRange(Owned(LootType.Coin_1), 0, coins - 1);
    }
}
