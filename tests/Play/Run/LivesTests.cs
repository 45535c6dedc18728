/*
 * Checks the limited lives of a game mode: what a death costs, how time and videos bring lives
 * back, and which reminders are planned on the phone meanwhile. Most tests write a number of lives
 * and a refill window with Save during boot, let the hero die with Fall or start the program again
 * at another time, and then compare LivesLeft, SecondsToNextLife and SecondsToReminder. Windows
 * last 3600 seconds and the cap is five lives. Both kinds of seconds are -1 when there is nothing
 * to wait for.
 */
using Game.Util.MobileNotification.Android;

namespace Grimhold.Tests;

public sealed class LivesTests : RunTest
{
    private static LimitedLivesSystemController Lives => TestGame.Service<LimitedLivesSystemController>();

    private static double SecondsToNextLife =>
        Lives.TryGetRemainingDuration(GameMode.Story, out var seconds) ? seconds : -1;

    private static double SecondsToReminder => SecondsTo("full_lives_notification");

    /// <summary>
    /// Row one: the death leaves 1 life and the running wait of 1200 as it is. Four lives are then
    /// missing, so all are back after 1200 + 3 * 3600 = 12000 seconds. Row two falls from the cap
    /// of 5 and starts a new hour. Row three is still above the cap with 6, so nothing is awaited.
    /// </summary>
    [Theory]
    [InlineData(2, 1200, 1, 1200, 12000)]
    [InlineData(5, -9000, 4, 3600, 3600)]
    [InlineData(7, -9000, 6, -1, -1)]
    public void A_death_costs_a_life_and_starts_the_wait_only_at_the_cap(
        uint lives, int windowEnd, uint left, int next, int reminder)
    {
        Start(UseLives, save: _ => Save(lives, windowEnd));
        Fall();
        Stage.Step(3);

        Assert.Equal(left, LivesLeft);
        Assert.Equal(next, SecondsToNextLife, tolerance: 4);
        Assert.Equal(reminder, SecondsToReminder, tolerance: 4);
    }

    /// <summary>
    /// The minutes count from the end of the window, which lies an hour after the first start. 150
    /// minutes are two whole hours and a half, which gives two lives and leaves 30 minutes. 30
    /// minutes give one life and start a full hour. A clock set back by a day keeps its long wait,
    /// one set back by a year gets an ordinary hour.
    /// </summary>
    [Theory]
    [InlineData(1, 150, 3, 30 * 60)]
    [InlineData(1, 30, 2, 60 * 60)]
    [InlineData(4, 300, 5, -1)]
    [InlineData(1, -10, 1, 10 * 60)]
    [InlineData(1, -60 - 1440, 1, (60 + 1440) * 60)] // The clock had been a day ahead.
    [InlineData(1, -60 - 525_600, 1, 60 * 60)] // It had been a year ahead.
    public void Lives_come_back_while_the_game_is_closed(uint lives, int minutesAfterEnd, uint now, int next)
    {
        Start(UseLives, save: _ => Save(lives, windowEnd: 3600));
        StartAgain(later: TimeSpan.FromMinutes(60 + minutesAfterEnd));

        Assert.Equal(now, LivesLeft);
        Assert.Equal(next, SecondsToNextLife, tolerance: 4);
    }

    [Fact]
    public void Without_a_life_nobody_waits_out_a_clock_that_was_hours_ahead()
    {
        Start(UseLives, save: _ => Save(lives: 1, windowEnd: 1200));
        Stage.DropSkipIts();
        Fall();
        Stage.Press(WaitFor<OutOfLivesScreen>().rewardedPurchaseOneButton);
        Stage.WatchAd();
        Stage.RunUntil(() => !Life.isDead);
        // Uses up the life that the video paid, so that the program starts again with none.
        Fall();
        StartAgain(later: TimeSpan.FromHours(-5));

        // Five hours back would stretch the wait to more than five hours; with no life left it is
        // cut to one. Rounding up to tens accepts the few seconds that have already run.
        Assert.Equal((0u, 3600), (LivesLeft, (int)Math.Ceiling(SecondsToNextLife / 10) * 10));
        Assert.True(LimitedLivesSystemController.Data.TryGetRvCooldown(GameMode.Story, out var video));
        // The wait for the next video must not grow with the clock either.
        Assert.InRange(video, 1, LimitedLivesSystemController.Config.RvOptionCooldownInSeconds);
    }

    [Fact]
    public void Lives_that_filled_up_while_the_game_was_closed_are_told_at_the_next_start()
    {
        // The fifth and last life falls due after a minute, when no game is running any more.
        Start(UseLives, save: _ => Save(lives: 4, windowEnd: 60));
        Stage.CloseWindow();
        StartAgain(later: TimeSpan.FromHours(3));

        Assert.Contains(
            Notices.Shown, notice => notice.Id == AndroidNotificationHandler.NumericId("full_lives_notification"));
    }

    [Fact]
    public void A_save_that_lacks_lives_and_a_wait_gets_a_reminder_for_each_missing_life()
    {
        Start(UseLives, save: _ => LimitedLivesSystemController.Data.SetLife(GameMode.Story, 3));

        // The number in the name is the count of lives held before the refill: with 3 lives, the
        // fourth is announced by 3 and the fifth, an hour later, by 4. Nothing follows, because
        // five is the cap.
        Assert.Equal(-1, SecondsTo("refill_notification_2"));
        Assert.Equal(SecondsToNextLife, SecondsTo("refill_notification_3"), tolerance: 4);
        Assert.Equal(SecondsToNextLife + 3600, SecondsTo("refill_notification_4"), tolerance: 4);
        Assert.Equal(-1, SecondsTo("refill_notification_5"));
    }

    [Fact]
    public void An_empty_grave_marks_the_last_life_until_time_brings_one_back()
    {
        Start(UseLives, save: _ => Save(lives: 1, windowEnd: 8));
        Fall();
        var widget = WaitFor<OutOfLivesScreen>().FindBelow<PlayerLifeWidget>()!;
        Assert.Equal("0", widget.countTmp.Text);
        Assert.False(Scenes.Find<PlayerGrave>()!.lootRelatedItems[0].IsActive);

        // The window ends 8 seconds after the start. The life it brings revives the hero without
        // being spent, so the widget shows 1 below.
        Stage.RunUntil(() => !Life.isDead, limit: 12);
        Assert.False(IsShown<OutOfLivesScreen>());
        Assert.Null(Scenes.Find<PlayerGrave>());
        Assert.Equal("1", Scenes.Find<PlayerLifeWidget>()!.countTmp.Text);
    }

    [Fact]
    public void A_video_pays_its_life_although_time_brings_one_back_meanwhile()
    {
        Start(UseLives, save: _ => Save(lives: 1, windowEnd: 600));
        Stage.DropSkipIts();
        Fall();
        Stage.Press(WaitFor<OutOfLivesScreen>().rewardedPurchaseOneButton);
        Stage.RunUntil(() => Scenes.Find<AdOverlay>() is not null);
        // 0.2 hours are 720 seconds, more than the 600 of the window, so time pays a life and
        // closes the screen while the video is still open.
        Stage.SkipHours(0.2);
        Stage.RunUntil(() => !IsShown<OutOfLivesScreen>());
        Stage.WatchAd();

        Assert.Equal(1 + (uint)LimitedLivesSystemController.Config.RvLifeReward, LivesLeft);
        Assert.True(LimitedLivesSystemController.Data.TryGetRvCooldown(GameMode.Story, out _));
    }

    [Fact]
    public void A_full_mode_leaves_the_reminder_of_another_alone()
    {
        Start(() =>
        {
            UseLives();
            // "Typo" names no mode and must not disturb the two that exist.
            TestGame.Setting<LimitedLivesSystemConfiguration>().EnabledGameModes = ["Story", "Hardcore", "Typo"];
        });
        Fall();
        LimitedLivesSystemController.Data.SetLife(GameMode.Hardcore, 4);
        Stage.Step(2);
        // Filling up Hardcore removes the need for its own reminder, while Story still lacks a
        // life.
        LimitedLivesSystemController.Data.SetLife(GameMode.Hardcore, 5);
        Stage.Step(2);

        Assert.Equal((4u, 5u), (LivesLeft, Lives.GetTotalLives(GameMode.Hardcore)));
        Assert.Equal(3600, SecondsToReminder, tolerance: 4);

        // With the plan emptied, the reminder found below can only come from the change of
        // language.
        INotificationHandler.Instance.ClearAll();
        Localization.SetLanguage("DE");
        Assert.Equal(3600, SecondsToReminder, tolerance: 4);
    }

    [Theory]
    [InlineData(true, 1000, 0)]
    [InlineData(false, 1000, 500)]
    [InlineData(false, 100, 25)]
    [InlineData(false, 10, 0)]
    public void A_heart_heals_the_hurt_and_pays_the_whole(bool isHurt, int pack, int coins)
    {
        Start(() =>
        {
            UseLives();
            var config = TestGame.Setting<LimitedLivesSystemConfiguration>();
            (config.HealthDropChance, config.HealthDropChanceWhenFullHp) = (1, 1);
            TestGame.Setting<CoreGameplayConfiguration>().IsHealthRegenEnabled = false;
        });
        Current.Require<ShopResourcesWorldData>().GetDataByLootType(LootType.Coin_1)!.amounts[0] = new(pack);
        PlayerLootCollector.instance.collectRadius = 8;
        Life.SetHealth(200);
        if (isHurt) Life.UpdateHealth(10);

        Stage.RunUntil(() => Scenes.Find<Enemie>() is not null);
        var enemy = Scenes.Find<Enemie>()!;
        // Without loot of its own the enemy leaves just the heart, so the coins counted below come
        // from that.
        enemy.enemieData.dropLootDatas = [];
        enemy.Require<Health>().OnGetDamage(1_000_000);
        Hero.Position = Assert.Single(Scenes.FindAll<HealthDrop>()).Transform.Position;
        Stage.Run(3);

        Assert.Empty(Scenes.FindAll<HealthDrop>());
        // The heart adds 50 to the 10 health of the hurt hero and pays him nothing.
        Assert.Equal((isHurt ? 60 : 200, coins), ((int)Life.currHealth, Owned(LootType.Coin_1)));
    }

    /// <summary>Returns -1 if no such reminder is planned.</summary>
    private static double SecondsTo(string reminder) => Notices.Planned
        .Where(notice => notice.Id == AndroidNotificationHandler.NumericId(reminder))
        .Select(notice => (notice.Due - Time.Device.GetUtcNow()).TotalSeconds).SingleOrDefault(-1);

    /// <param name="windowEnd">Seconds from now.</param>
    private static void Save(uint lives, int windowEnd)
    {
        // A negative value gives a window that is already over. The start is set an hour before
        // the end, so the window keeps its full length.
        var end = Time.Device.GetUtcNow().ToUnixTimeSeconds() + windowEnd;
        LimitedLivesSystemController.Data.SetLife(GameMode.Story, lives);
        LimitedLivesSystemController.Data.RestartRefillCooldown(GameMode.Story, new(end - 3600, end));
    }
}
