/*
 * Plays with a clock that is a year wrong and checks that what is free or timed comes back in its
 * usual time. The theory starts the game three times on one save folder, with the right date, a
 * year ahead and right again, and compares the lists that OffersAfterFourDays brings back from
 * Offers. The other two tests stay within one running game: one puts the date right while it runs,
 * the other writes times for a single drink and reads them back. The folder belongs to one test
 * case and goes with it in Dispose.
 */
using DailyRewards;
using Grimhold.Content;
using Meta.LootBox;
using static Grimhold.Tests.CasualPlay;
using static Grimhold.Tests.MissionPlay;

namespace Grimhold.Tests;

/// <summary>One start with the clock a year ahead stops nothing for longer than its own period.</summary>
public sealed class WrongDateTests : IDisposable
{
    private static readonly DateTimeOffset Today = new ManualClock().UtcNow;

    /// <summary>
    /// xUnit builds a new instance for each case, so both profiles begin with an empty folder,
    /// while the three starts within a case go on from each other's save.
    /// </summary>
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("grimhold-date-");

    public void Dispose() => _folder.Delete(recursive: true);

    [Theory]
    [InlineData(Profile.Shipped)]
    [InlineData(Profile.Classic)]
    public void Everything_that_returns_is_back_after_its_own_period(Profile profile)
    {
        // The order matters. This run ends a little after day 4, the next leaves times in the save
        // that lie about a year ahead, and the last starts on day 5, so that against the first run
        // the clock has only gone forward.
        var usual = OffersAfterFourDays(profile, Today);
        OffersAfterFourDays(profile, Today.AddYears(1));

        // Compared entry by entry, in order, so Offers has to list the same things in the same
        // order in every run.
        Assert.Equal(usual, OffersAfterFourDays(profile, Today.AddDays(5)));
    }

    [Fact]
    public void Free_gems_missions_and_logins_notice_a_date_that_is_put_right_while_the_game_runs()
    {
        using var stage = Enter(
            boot => boot.Clock.UtcNow = Today.AddYears(1), profile: Profile.Shipped, level: 3,
            save: FreeThings.Prepare);
        Assert.True(Setting<DaisyChainConfig>().IsEnabled);
        // Claimed while the date is still wrong, so that the wait checked below follows a claim
        // from a year ahead.
        DailyRewardsManager.instance.CollectReward();

        // The difference is negative, about minus a year: the suspended game wakes up on the right
        // day without a new start. The second after it gives the controllers frames in which to
        // notice.
        stage.Suspend(Today - stage.Clock.UtcNow);
        stage.Run(1);

        var missions = MissionAchievementController.instance;
        // A time still counted from the wrong date would be some 365 days, far above these limits,
        // and one that has run out would be below 0.
        Assert.InRange(ShopAdGemsController.instance.TimeToReset.TotalDays, 0, 1);
        Assert.InRange(DailyRewardsManager.instance.NextRewardIn().TotalDays, 0, 1);
        Assert.InRange(missions.GetDailyMissionTimeLeft().TotalDays, 0, 1);
        Assert.InRange(missions.GetWeeklyMissionTimeLeft().TotalDays, 0, 7);
    }

    [Fact]
    public void A_drink_waits_out_a_small_change_of_the_clock_and_one_period_after_a_large_one()
    {
        using var stage = Enter();
        Assert.Equal(TimeSpan.FromDays(3), WaitAfter(days: 3));
        Assert.Equal(PowerUpsHelper.GetRewardedDuration(PowerUpDrinkType.Fire), WaitAfter(days: 365).TotalSeconds);

        TimeSpan WaitAfter(int days)
        {
            // No frame passes between writing and reading, so the wait comes back exact: 3 days
            // stay 3 days, while 365 are cut to the drink's rewarded duration.
            var now = stage.Clock.UtcNow.UtcDateTime;
            PowerUpDrinksController.Data.SetEnableTime(PowerUpDrinkType.Fire, now.AddDays(days));
            return PowerUpsHelper.GetRewardedEnableTime(PowerUpDrinkType.Fire) - now;
        }
    }

    /// <summary>Takes and starts all that it can, and returns what there is again after four days.</summary>
    private List<string> OffersAfterFourDays(Profile profile, DateTimeOffset now)
    {
        using var stage = Enter(
            boot => boot.Clock.UtcNow = now, _folder.FullName, profile, level: 9, save: FreeThings.Prepare);
        var free = new FreeThings(stage);
        free.Arrive();
        free.TakeAll();
        free.ShelfGifts();
        // Each of these is used only if it is on offer. What an earlier run has blocked stays
        // blocked and shows up as a difference in the list.
        if (Survival.canPlay) Survival.OnMissionStarted();
        if (Ladder.canPlay) Ladder.SetCanPlay(false);
        if (BaseController.Instance.IsAvailable()) BaseController.Instance.LastIAPDate = stage.Clock.UtcNow;

        stage.SkipHours(4 * 24);
        stage.RestartWorld();
        free.Arrive();
        var offers = Offers();
        stage.CloseWindow();
        return offers;
    }

    private static List<string> Offers()
    {
        // Some entries are plain flags, others turn a remaining time into one. A race that still
        // ended a year ahead would have hundreds of days left, not under 3, and would read False.
        var (shop, clock) = (ShopResourcesController.instance, Service<ITimeProvider>());
        var offers = new List<(string Name, bool IsThere)>
        {
            ("login", DailyRewardsManager.instance.IsRewardAvailable),
            ("free gems", !ShopAdGemsController.instance.soldOut),
            ("free spin", Service<LuckyWheelManager>().IsFreeSpinAvailable),
            ("day's missions", MissionAchievementController.instance.dailyMissionCurrentAdvancement == 0),
            ("survival", Survival.canPlay),
            ("protector", Ladder.canPlay),
            ("boss season", MissionBossAttack.instance.seasonTimer.TimeLeft().TotalDays < 15),
            ("gear deals", (GearDailyDealsController.Instance.NextReset - LocalDay.Now).TotalDays <= 1),
            ("race", (Race.GetJoinedEndTime() - clock.Instant).TotalDays < 3),
            ("base pack", BaseController.Instance.IsAvailable()),
        };
        offers.AddRange(
            ShopResourcesController.Stock.Select(shelf => ($"{shelf.lootType} gift", shop.IsAvailable(shelf, 0))));
        // Chests and boxes that are never free are left out.
        offers.AddRange(ChestsManager.Instance.Config.ShopChests.Where(chest => chest.FreeDailyCount > 0)
            .Select(chest => (chest.SavePref, chest.IsFreeAvailable())));
        offers.AddRange(Setting<LootBoxConfiguration>().GetDeserialized().LootBoxConfigDatas
            .Where(box => box.CanGetFree).Select(box => (box.Identifier, LootBoxUtil.CanGetForFree(box, clock))));
        return offers.ConvertAll(offer => $"{offer.Name}: {offer.IsThere}");
    }
}
