/*
 * Makes every flow of the action queue due at once and records the order in which their screens
 * come up. Arrange boots the game with the flows held back, and the constructor then releases them
 * one after another without stepping in between, so all of them are waiting when a test starts.
 * CloseEachInTurn plays the queue empty and returns the types it saw, which the tests compare with
 * Due or search.
 */
using Meta.InfiniteOffer.Data;
using Meta.Leagues.Configuration;
using Meta.LuckyWheel;
using static Grimhold.Tests.CasualPlay;

namespace Grimhold.Tests;

/// <summary>The six flows of the action queue, all asked for in one frame and the least urgent first.</summary>
public sealed class QueueOrderTests : IDisposable
{
    /// <summary>
    /// Race and wheel are set to open one level above this, so neither starts during the boot.
    /// </summary>
    private const int Level = 4;
    private const string WebShopIntroduced = "is_aghanim_shop_ever_opened";

    /// <summary>The screens of the flows, in the order in which they are due.</summary>
    private static readonly Type[] Due =
    [
        typeof(Level11AnnouncementPopup), typeof(LuckWheelTutorialWidgetScreen), typeof(LuckyWheelIntroScreen),
        typeof(PiggyRaceRaceScreen), typeof(HalloweenInfiniteOfferIntroScreen), typeof(HalloweenInfiniteOfferScreen),
        typeof(AghanimIntroScreen), typeof(RewardCardsView),
    ];

    /// <summary>
    /// A field initializer runs before the constructor's body, so the stage is already up when the
    /// flows are released there.
    /// </summary>
    private readonly Stage _stage = RaceField.EnterRace(
        race => race.LevelRequired = Level + 1, Arrange, Level, LeaguePlay.SkipIntroduction);

    public QueueOrderTests()
    {
        PlayerReviveController.instance.Shelter(true, this);
        _stage.Run(2.5);

        Setting<LeagueConfiguration>().GetDeserialized().LeagueRewardConfiguration =
            new([new LeagueRewardConfigurationData { Rewards = [new LootReward(LootType.Gem_1, 1000)] }]);
        Service<LeagueRewardsHandler>().CheckLeagueRewards();

        // Arrange marked the shop as introduced to keep it quiet during the boot. Without the mark
        // its introduction is due.
        Prefs.Delete(WebShopIntroduced);
        Scenes.Find<AghanimWebShopLinkButton>()!.ShowIntro();

        Setting<InfiniteOfferConfiguration>().IsEnabled = true;
        Service<InfiniteOfferEventScheduler>().RefreshEventActivationStates(isInit: false);

        (Setting<PiggyRaceConfig>().LevelRequired, RaceSave.IsIntroduced) = (Level, true);
        Race.ResetAndJoin();

        Service<LuckyWheelGrimholdHandler>().HandleProgressionLevelUpdate(Level + 1);

        Level11AnnouncementPopupState.Reset();
        Service<Level11AnnouncementHandler>().ShowPopup();
    }

    /// <summary>
    /// Screens outside Due are left out, as are those on their way out, so a closing screen does
    /// not count as a second one.
    /// </summary>
    private static List<UIScreenBase> Shown =>
        Scenes.FindAll<UIScreenBase>().FindAll(screen => screen.IsStaying && Due.Contains(screen.GetType()));

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void They_run_the_most_urgent_first_and_one_at_a_time() => Assert.Equal(Due, CloseEachInTurn());

    [Fact]
    public void After_a_change_of_scene_the_league_still_pays_but_the_web_shop_is_not_introduced()
    {
        // The first screen is up and the others still wait when the world restarts, so whatever
        // comes afterwards has outlived the change of scene.
        _stage.RunUntilOpen<Level11AnnouncementPopup>();
        _stage.RestartWorld();
        PlayerReviveController.instance.Shelter(true, this);

        var seen = CloseEachInTurn();

        Assert.Single(seen, typeof(RewardCardsView));
        // Less than 1000 would mean no league reward, and 2000 or more a double one. The room
        // between allows for other gems.
        Assert.InRange(Owned(LootType.Gem_1), 1000, 1999);
        Assert.DoesNotContain(typeof(AghanimIntroScreen), seen);
        Assert.NotNull(Scenes.Find<AghanimWebShopLinkButton>());
    }

    private static void Arrange(Stage stage)
    {
        stage.Clock.UtcNow = new(2026, 11, 1, 12, 0, 0, TimeSpan.Zero);
        LeaguePlay.SwitchLeaguesOn(stage);
        (Setting<LuckyWheelConfig>().IsEnabled, Setting<LuckyWheelConfig>().ForceIntroLevel) = (true, Level + 1);

        // A player who has paid before, and so has the link.
        (Setting<AghanimConfiguration>().IsEnabled, Setting<AghanimConfiguration>().HubUrl) =
            (true, "https://shop.example");
        Prefs.SetInt("IAP_Total_Spending", 1);
        Prefs.SetInt(WebShopIntroduced, 1);
    }

    /// <summary>Leaves each screen open long enough for another to land on it. Returns their types.</summary>
    private List<Type> CloseEachInTurn()
    {
        List<Type> seen = [];
        while (true)
        {
            _stage.RunUntil(() => Shown.Count > 0 || !Service<ActionQueue>().IsActive);
            // Gives a second screen time to appear over the first, and a late one time to appear
            // at all, before the queue is taken to be empty.
            _stage.Run(2.5);
            if (Shown.Count == 0 && !Service<ActionQueue>().IsActive) return seen;

            // Fails when two screens of the flows are up together, which is the check for one at a
            // time.
            var screen = Assert.Single(Shown);
            seen.Add(screen.GetType());
            screen.UI_Close();
        }
    }
}
