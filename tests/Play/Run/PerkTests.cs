/*
 * Checks the perks a hero chooses during a run: when experience opens the choice, what is on
 * offer, what a card, gems, a video or VIP status gives, and how a won world ends the run. The
 * tests start with the small tables of UsePerks, often changed further through RowOf, then add
 * experience and press buttons on the panel. CardOf links the two, as it waits for the panel to
 * take presses and finds the card of a perk. The outcome is read from Run, the owned loot and the
 * analytics in Reports.
 */
using static Grimhold.Gameplay.RogueliteBuffType;

namespace Grimhold.Tests;

public sealed class PerkTests : RunTest
{
    private static string[] Reports =>
    [
        .. ZKAnalytics.Events.Where(sent => sent.Name == "RogueliteBuffEvent")
            .Select(sent => $"{sent.Values["placement"]} {sent.Values["subPlacement"]}"),
    ];

    [Fact]
    public void Experience_for_two_levels_opens_one_choice_and_the_next_gain_the_other()
    {
        Start(UsePerks);
        List<int> announced = [];
        RogueliteData.OnLevelUpStart += announced.Add;

        Run.GainExp(350);
        // 350 covers the thresholds of 100 and 200 together, yet one choice is announced, with the
        // level that the hero has before it.
        Assert.Equal([0], announced);
        Stage.Run(0.7);
        // The panel is still too young to take a press, so this one must choose nothing.
        Stage.Press(Scenes.Find<RogueliteBuffPanel>()!._rogueliteBuffViews[0]._buffButton);
        Assert.Equal(0, Run.CurrentLevel);

        Stage.Press(CardOf(Damage)._buffButton);
        WaitForClosing<RogueliteBuffPanel>();
        Stage.Run(1);
        // Level one costs 100 and leaves 250. That is enough for the next 200, but the second
        // choice waits for another gain.
        Assert.Equal((1, 250, 1), (Run.CurrentLevel, Run.CurrentExp, Run.GetBuffLevel(Damage)));
        Assert.False(IsShown<RogueliteBuffPanel>() || Time.IsPaused);

        announced.Clear();
        Run.GainExp(1);
        Assert.Equal([1], announced);
        Stage.Press(CardOf(Speed)._buffButton);
        // 250 + 1 - 200 leaves 51.
        Assert.Equal((2, 51), (Run.CurrentLevel, Run.CurrentExp));
        Assert.Equal(["roguelite_claim_one Damage", "roguelite_claim_one Speed"], Reports);
    }

    [Fact]
    public void A_thumb_that_comes_back_before_the_choice_has_closed_steers_as_soon_as_it_has()
    {
        Start(UsePerks);
        Run.GainExp(100);
        Stage.Press(CardOf(Damage)._buffButton);

        // The thumb goes down while the panel is still closing, and no new touch follows; this
        // same one has to steer.
        Stage.Hold(Screen.Size / 2);
        Stage.MoveTo(Screen.Size / 2 + new Vector2(0, 100));
        WaitForClosing<RogueliteBuffPanel>();

        // The dimmed background takes a moment more.
        Stage.RunUntil(() => PlayerController.instance.isWalking, limit: 0.4);
    }

    [Fact]
    public void The_star_on_offer_pulses_in_the_pause_and_is_solid_once_taken()
    {
        Start(UsePerks);
        Run.GainExp(100);
        var card = CardOf(Damage);
        var star = card.FindAllBelow<RogueliteStarView>()[0]._canvasGroup;

        // The game is paused by the choice, so the pulse must not depend on the stopped game time.
        Stage.RunUntil(() => star.Alpha < 0.4f);
        Stage.Press(card._buffButton);
        Stage.Step(3);

        Assert.Equal(1, star.Alpha);
    }

    [Fact]
    public void The_choice_stops_the_clock_and_is_back_after_a_restart_of_world_or_program()
    {
        Start(UsePerks);
        Run.GainExp(100);
        WaitFor<RogueliteBuffPanel>();
        var seconds = Run.StageTimeSeconds;
        Stage.Run(3);
        Assert.Equal(seconds, Run.StageTimeSeconds);

        Stage.RestartWorld();
        WaitFor<RogueliteBuffPanel>();
        Assert.True(Time.IsPaused);

        // Boots from the same folder, so the open choice has to come from the save.
        StartAgain();
        Stage.Press(CardOf(Damage)._buffButton);
        WaitForClosing<RogueliteBuffPanel>();
        seconds = Run.StageTimeSeconds;
        // The clock counts whole seconds, and the extra 0.05 makes sure that the third one has
        // passed.
        Stage.Run(3.05);
        Assert.Equal(seconds + 3, Run.StageTimeSeconds);
    }

    [Fact]
    public void Perks_that_are_full_not_yet_reached_or_without_values_are_not_offered()
    {
        Start(() =>
        {
            UsePerks();
            // Regen has no values at all, while Armor has a level to give but starts at level 2,
            // which a new run has not reached.
            RowOf(Regen).BuffValues = [];
            (RowOf(Armor).BuffValues, RowOf(Armor).BuffStartLevel) = ([0, 0.1f], 2);
        });
        Assert.Equal([Damage, Speed], RogueliteUtils.GetRandomizedBuffTypes().Order());

        // Asks for two levels where Speed has one, and for one where Regen has none; both must
        // stop at their limit.
        Run.IncreaseBuffLevel(Speed, 2);
        Run.IncreaseBuffLevel(Regen, 1);
        Assert.Equal([Damage], RogueliteUtils.GetRandomizedBuffTypes());
        Assert.Equal((1, 0), (Run.GetBuffLevel(Speed), Run.GetBuffLevel(Regen)));
    }

    [Fact]
    public void Taking_all_is_one_level_up_after_which_no_card_can_be_taken()
    {
        Start(UsePerks);
        Give(LootType.Gem_1, 300);
        Run.GainExp(100);
        // Fetched before the gems are spent, because CardOf would afterwards wait for a panel that
        // is closing.
        var card = CardOf(Damage);

        Stage.Press(WaitFor<RogueliteBuffPanel>()._gemButton);
        Stage.Press(card._buffButton);

        Assert.Equal((1, 1), (Run.GetBuffLevel(Damage), Run.GetBuffLevel(Speed)));
        // Two perks were gained, but the hero rises by one level and pays the 300 gems once.
        Assert.Equal((1, 0), (Run.CurrentLevel, Owned(LootType.Gem_1)));
        Assert.StartsWith("roguelite_claim_all_gem", Assert.Single(Reports));
    }

    [Fact]
    public void A_second_click_on_the_way_out_of_the_gem_packs_chooses_no_perk()
    {
        Start(UsePerks);
        Run.GainExp(100);
        var card = CardOf(Damage);
        Stage.Press(WaitFor<RogueliteBuffPanel>()._gemButton);

        WaitFor<NoGemsScreen>().UI_Close();
        Stage.Run(0.4);
        // Presses the card directly, since CardOf would first wait until the panel takes presses
        // and so miss the moment under test.
        Stage.Press(card._buffButton);
        Assert.Equal(0, Run.CurrentLevel);

        Stage.Run(1);
        Stage.Press(card._buffButton);
        Assert.Equal(1, Run.CurrentLevel);
    }

    [Fact]
    public void Two_levels_need_room_under_the_cap_and_a_broken_off_video_leaves_the_card_usable()
    {
        Start(() =>
        {
            UsePerks();
            TestGame.Setting<RogueliteConfig>().RvShowLevel = 0;
        });
        Stage.DropSkipIts();
        Run.GainExp(100);
        // The video gives two levels and Speed has room for one.
        Assert.False(CardOf(Speed)._buffRewardedButton.Object.IsActive);

        Stage.Press(CardOf(Damage)._buffRewardedButton);
        Stage.CloseAdEarly();
        Assert.Equal((0, 0), (Run.CurrentLevel, Run.GetBuffLevel(Damage)));

        Stage.Press(CardOf(Damage)._buffButton);
        Assert.Equal((1, 1), (Run.CurrentLevel, Run.GetBuffLevel(Damage)));
    }

    [Fact]
    public void A_vip_doubles_one_perk_of_a_run_for_nothing()
    {
        Start(() =>
        {
            UsePerks();
            // Five levels leave room for two more after the first doubling, so the cap cannot be
            // what hides the buttons at the end.
            RowOf(Damage).BuffValues = [0, 1, 2, 3, 4, 5];
            TestGame.Setting<RogueliteConfig>().RvShowLevel = 0;
        });
        AdsController.instance.EnableNoAdsVIP();
        Run.GainExp(100);
        Stage.Press(CardOf(Damage)._buffFreeVIPButton);
        WaitForClosing<RogueliteBuffPanel>();
        Assert.Equal(2, Run.GetBuffLevel(Damage));

        // The second level costs 200.
        Run.GainExp(200);
        var card = CardOf(Damage);
        Assert.False(card._buffFreeVIPButton.Object.IsActive || card._buffRewardedButton.Object.IsActive);
    }

    /// <summary>
    /// Halves are rounded to the even number: 150.5 becomes 150 and 151.5 becomes 152.
    /// </summary>
    [Theory]
    [InlineData(301, 150)]
    [InlineData(303, 152)]
    public void With_every_perk_full_a_level_pays_half_a_pack_of_coins(int pack, int coins)
    {
        Start(UsePerks);
        Current.Require<ShopResourcesWorldData>().shopResourcesDatas[0].amounts[0] = new(pack);
        Run.IncreaseBuffLevel(Damage, 3);
        Run.IncreaseBuffLevel(Speed, 1);
        Run.GainExp(100);

        Stage.Press(WaitFor<RogueliteBuffPanel>()._rogueliteBuffViews[0]._goldButton);

        Assert.Equal((coins, 1), (Owned(LootType.Coin_1), Run.CurrentLevel));
    }

    [Fact]
    public void Each_charge_of_the_shield_absorbs_a_hit_and_they_come_back_one_by_one()
    {
        Start(() =>
        {
            UsePerks();
            // A value of 2.5 gives two charges; the fraction is dropped.
            RowOf(RogueliteBuffType.ProtectiveShield).BuffValues = [0, 2.5f];
        });
        var shield = Hero.Object.Require<ProtectiveShield>();
        var bubble = PlayerReviveController.instance.reviveShieldObj;
        shield._protectiveShieldCooldown = 1;
        Run.IncreaseBuffLevel(RogueliteBuffType.ProtectiveShield, 1);
        Assert.True(bubble.IsActive);

        // Two hits are absorbed and the third costs its 10 health.
        for (var hit = 0; hit < 3; hit++) Life.OnGetHit(10);
        Assert.Equal(10, Life.totalHealth - Life.currHealth);
        Assert.False(bubble.IsActive);

        Stage.Run(1.5);
        Assert.Equal(1, shield.ActiveShieldCount);
        // The charges refill in turn, a second each. After 1.5 seconds the first is back and the
        // second is half full.
        Assert.Equal(0.5f, Scenes.Find<ProtectiveShieldView>()!._shieldFillItems[1]._shieldFillImage.Fill, 0.05f);
        Stage.Run(2);
        // 3.5 seconds would be enough for three charges, but the count stops at two.
        Assert.Equal(2, shield.ActiveShieldCount);
    }

    [Theory]
    [InlineData("1200", 1200)]
    [InlineData("lots", 0)]
    [InlineData(null, 0)]
    public void A_won_world_pays_at_once_and_ends_the_run_whose_figures_its_screen_shows(string? text, int coins)
    {
        Start(() =>
        {
            UsePerks();
            TestGame.Setting<RogueliteConfig>().GetDeserialized().RogueliteWorldRewards =
                [new() { WorldNum = 1, RewardBigCoins = text, RewardGems = 50 }];
        });
        if (coins == 0) Stage.ExpectError("are no number");
        Run.IncreaseBuffLevel(Damage, 2);
        Run.CountKill(40);

        Stage.ReachExit();
        Stage.Step(2);
        // The reward is there two steps after the exit, before the win screen has been waited for.
        Assert.Equal((coins, 50), (Owned(LootType.Coin_1), Owned(LootType.Gem_1)));
        // Comes after the end of the run and must not show in its figures. The 40 is no number of
        // kills, as the one call before the exit counts as 1 below.
        Run.CountKill(40);

        var screen = WaitFor<RogueliteWinPanel>();
        var run = screen.Properties.Win.RunStats;
        Assert.Equal((1, 1), (run.WorldNum, run.EnemiesKillCount));

        Stage.Press(Key.Escape);
        Stage.RunIntoNextWorld();
        Assert.Equal((0, 0, 0), (Run.GetBuffLevel(Damage), Run.CurrentExp, Run.StageKillCount));
    }

    /// <summary>
    /// The pattern matches a button with exactly one reward that is a perk. First throws if the
    /// perk is not on offer.
    /// </summary>
    private RogueliteBuffView CardOf(RogueliteBuffType perk) => WaitFor<RogueliteBuffPanel>()._rogueliteBuffViews
        .First(card => card._buffButton.rewards is [RogueliteBuffReward offer] && offer.RogueliteBuffType == perk);
}
