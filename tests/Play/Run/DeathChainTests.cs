/*
 * Plays a death from the fall to the return and checks what it costs. Start takes an action that
 * switches systems on, such as UsePerks, UseGrave or UseLives, and may take another that prepares
 * the save. Fall then brings up the screens in turn: the offer to revive, the screen for spent
 * lives, and what belongs to the grave. StartAgain in between shows whether a half-settled death
 * survives a restart without being charged twice. Perks and Bricks read the current state on each
 * use, so one comparison of tuples covers several systems.
 */
using Grimhold.Debug;
using static Grimhold.Gameplay.RogueliteBuffType;

namespace Grimhold.Tests;

/// <summary>Perks, lives, the grave and the return all react to one death.</summary>
public sealed class DeathChainTests : RunTest
{
    private static (int Damage, int Speed) Perks => (Run.GetBuffLevel(Damage), Run.GetBuffLevel(Speed));

    /// <summary>
    /// A grave without bricks counts as 0 buried, so a missing entry and an empty one compare
    /// alike.
    /// </summary>
    private static (int Carried, int Buried) Bricks =>
        (Owned(LootType.Brick_1), Grave.TryGetGraveLoot(LootType.Brick_1, out var buried) ? (int)buried : 0);

    [Fact]
    public void A_revive_keeps_everything_and_giving_up_costs_perks_life_and_loot_even_across_restarts()
    {
        Start(UseAll);
        Give(LootType.Brick_1, 120);
        // Enough for one revive at 100, which leaves the 50 checked below.
        Give(LootType.Gem_1, 150);
        Run.IncreaseBuffLevel(Damage, 2);
        Run.IncreaseBuffLevel(Speed, 1);
        Run.GainExp(60);

        Fall();
        AssertOffer(price: 100);
        // Restarts while the offer is open: it must come back with the same price and the same
        // perks.
        StartAgain();
        Stage.Press(AssertOffer(price: 100)._gemButton);
        WaitForClosing<RogueliteLosePanel>();
        Assert.Equal(((2, 1), 60, 50), (Perks, Run.CurrentExp, Owned(LootType.Gem_1)));
        Assert.True(Life is { isFullHP: true, IsDown: false } && !Time.IsPaused);

        StartAgain();
        Assert.Equal((2, 1), Perks);
        Fall();
        // The price has gone from 100 to 200 after one revive, and the 50 gems left cannot pay it.
        Stage.Press(AssertOffer(price: 200)._closeButton);
        AssertLoss();

        WaitFor<PlayerGraveTooltipPanel>();
        StartAgain();
        // The same check after each restart proves that the loss is neither undone nor taken a
        // second time.
        AssertLoss();
        Assert.False(Life.IsDown || IsShown<RogueliteLosePanel>());

        StepOnGrave();
        // The grave's screen is open but unanswered, so the bricks must still be buried
        // afterwards.
        StartAgain();
        AssertLoss();
        Stage.Press(StepOnGrave()._tutorialFreeButton);
        StartAgain();
        Assert.Equal((120, 0), Bricks);
        Assert.Null(Scenes.Find<PlayerGrave>());

        static void AssertLoss() =>
            Assert.Equal(((0, 0), 0, 0, 4u, (0, 120)), (Perks, Run.CurrentExp, Run.ReviveCount, LivesLeft, Bricks));
    }

    [Fact]
    public void Who_dies_in_the_frame_of_a_level_up_is_offered_no_perk_to_keep()
    {
        Start(UsePerks);
        Run.IncreaseBuffLevel(Speed, 1);

        // No step runs between the level-up and the fall, so the choice of a perk is due when he
        // dies.
        Run.GainExp(100);
        Fall();
        var offer = WaitFor<RogueliteLosePanel>();
        Assert.False(IsShown<RogueliteBuffPanel>());

        Stage.Press(offer._closeButton);
        Stage.RunUntil(() => !Life.isDead, limit: 5);
        // Time for a choice that was merely put off to appear, which would be wrong after giving
        // up.
        Stage.Run(1);
        Assert.Equal((0, 0), Perks);
        Assert.False(IsShown<RogueliteBuffPanel>() || Time.IsPaused);
    }

    [Fact]
    public void A_tap_that_was_meant_for_the_fight_gives_nothing_up_and_buys_nothing()
    {
        // Only one life is left, so giving up leads on to the second screen under test. The cast
        // is needed because method groups cannot be added; the combined action runs both in order.
        Start((Action)UsePerks + UseLives, save: _ => LimitedLivesSystemController.Data.SetLife(GameMode.Story, 1));
        Give(LootType.Gem_1, 1000);
        Run.IncreaseBuffLevel(Speed, 1);

        Fall();
        TapAll<RogueliteLosePanel>(screen => screen._closeButton);
        Stage.Press(WaitFor<RogueliteLosePanel>()._closeButton);
        Stage.RunUntil(() => IsShown<OutOfLivesScreen>());
        TapAll<OutOfLivesScreen>(screen => screen.lootPurchaseButton);
        Stage.Press(WaitFor<OutOfLivesScreen>().lootPurchaseButton);
        // The purchase costs 500 of the 1000 gems and fills the lives up to five.
        Assert.Equal((5u, 500), (LivesLeft, Gems));

        void TapAll<T>(Func<T, Element> answer) where T : UIScreenBase
        {
            // Stops at the first moment the screen counts as opened, when a tap can only have been
            // meant for the game.
            Stage.RunUntil(() => Scenes.Find<T>()?.GetState() == ScreenState.Opened);
            foreach (var button in Scenes.Find<T>()!.FindAllBelow<Button>()) Stage.Press(button);

            // A thumb that steers also stays where it lands.
            Stage.Hold(answer(Scenes.Find<T>()!).Rect.ScreenBox.Center);
            // The thumb rests on the button for the whole reading time, yet letting go afterwards
            // must not count as a press.
            Stage.Run(UIScreenBase.TimeToRead);
            Stage.Release();
            Assert.True(Scenes.Find<T>()!.IsStaying);
            Assert.Equal(1000, Gems);
        }
    }

    [Fact]
    public void Who_steers_on_in_strokes_after_his_fall_gives_nothing_up_until_he_pauses()
    {
        Start(UsePerks);
        Run.IncreaseBuffLevel(Speed, 1);
        Stage.Hold(Thumb.Home);
        Fall();
        Stage.RunUntil(() => Scenes.Find<RogueliteLosePanel>()?.GetState() == ScreenState.Opened);
        Stage.Release();

        var offer = Scenes.Find<RogueliteLosePanel>()!;
        var giveUp = offer._closeButton.Rect.ScreenBox.Center;
        // Ten taps a quarter of a second apart cover 2.5 seconds, so time alone does not free the
        // button: each stroke starts the wait again.
        for (var stroke = 0; stroke < 10; stroke++)
        {
            Stage.Run(0.25);
            Stage.Press(giveUp);
        }

        Assert.True(offer.IsStaying);
        // Half a second without a touch is the pause after which a press counts.
        Stage.Run(0.5);
        Stage.Press(giveUp);
        Assert.False(offer.IsStaying);
    }

    [Fact]
    public void A_revive_that_was_paid_for_still_protects_after_the_choice_of_a_perk()
    {
        Start(UsePerks);
        Give(LootType.Gem_1, 100);
        Run.IncreaseBuffLevel(Speed, 1);
        var bubble = PlayerReviveController.instance.reviveShieldObj;

        // His last shot still hits.
        Fall();
        // Experience gained after the fall still raises the level, so the choice of a perk follows
        // the paid revive.
        Run.GainExp(100);
        Stage.Press(WaitFor<RogueliteLosePanel>()._gemButton);
        var choice = WaitFor<RogueliteBuffPanel>();
        // A long choice must not use up the protection; its time counts from the closing of the
        // panel.
        Stage.Run(10);
        Stage.Press(choice._rogueliteBuffViews[0]._buffButton);
        WaitForClosing<RogueliteBuffPanel>();

        Assert.True(bubble.IsActive);
        Stage.Run(Life.invincibilityDurationAfterRogueliteRevive);
        Assert.False(bubble.IsActive);
    }

    [Fact]
    public void A_level_reset_takes_the_grave_and_the_perks_of_a_death_that_is_not_settled()
    {
        Start((Action)UsePerks + UseGrave);
        Grave.IsTutorialShown = true;
        Give(LootType.Brick_1, 30);
        Fall();
        // Without a perk there is no offer to answer, so he returns by himself and leaves a grave.
        // Only the second death, with a perk, stays unsettled.
        Stage.RunUntil(() => !Life.isDead && Grave.IsGraveActive);
        Run.IncreaseBuffLevel(Speed, 1);
        (Run.StageTimeSeconds, Run.StageKillCount) = (100, 7);
        Fall();
        Assert.True(Run.HasBuffRewards);

        SettingsController.PerformLevelReset();
        Stage.RunUntilPlayable();
        Stage.Run(1);

        Assert.Equal(((0, 0), (0, 0), false), (Perks, Bricks, Grave.IsGraveActive));
        Assert.False(Life.IsDown || Run.HasBuffRewards || IsShown<RogueliteLosePanel>());
        // Some time has run since the reset, so the stage time is only required to be far below
        // the 100 set before.
        Assert.Equal((true, 0), (Run.StageTimeSeconds < 10, Run.StageKillCount));
        Assert.Null(Scenes.Find<PlayerGrave>());
    }

    [Fact]
    public void What_a_death_has_left_ends_with_its_world_also_while_graves_and_perks_are_switched_off()
    {
        var isOn = true;
        // The lambda reads isOn whenever it runs, so changing the variable before StartAgain
        // switches both systems off for the next start.
        Start(() =>
        {
            UsePerks();
            Setting<RogueliteConfig>().IsEnabled = Setting<ReviveLootConfig>().IsEnabled = isOn;
        });
        Fall();
        Run.IncreaseBuffLevel(Speed, 1);
        // Set by hand, since the fall happened before there was a perk to keep.
        Run.SetBuffRewards(RogueliteUtils.GetBuffsAsRewardsOnDeath());
        Assert.True(Grave.IsGraveActive && Run.HasBuffRewards);

        isOn = false;
        StartAgain();
        // Leaving the world must clear grave and perks even though both systems are off by now.
        Levels.FinishLvl();
        Assert.False(Grave.IsGraveActive || Run.HasBuffRewards);
    }

    [Fact]
    public void After_the_last_life_the_hero_stays_down_through_a_restart_and_loses_nothing_twice()
    {
        Start(UseAll, save: _ => LimitedLivesSystemController.Data.SetLife(GameMode.Story, 1));
        Give(LootType.Brick_1, 30);
        Give(LootType.Gem_1, 500);
        Run.GainExp(60);

        Fall();
        WaitFor<OutOfLivesScreen>();
        // Exactly one event: a single death must not report the spent lives twice.
        Assert.Single(ZKAnalytics.Events, sent => sent.Name == "Zero_Lives");
        Assert.Equal(0, Run.CurrentExp);

        StartAgain();
        // Three seconds in which he must not get up by himself, since no life has been bought yet.
        Stage.Run(3);
        Assert.True(Life.isDead);
        Stage.Press(WaitFor<OutOfLivesScreen>().lootPurchaseButton);

        var tooltip = WaitFor<PlayerGraveTooltipPanel>();
        // A press right after the tooltip appears is ignored; the one two seconds later closes it.
        Stage.Press(tooltip._closeButton);
        Stage.Run(2);
        Assert.True(Life.isDead && tooltip.IsStaying);
        Stage.Press(tooltip._closeButton);
        Stage.RunUntil(() => !Life.isDead, limit: 4);
        // The 30 bricks are buried once despite the restart, and the 500 gems have paid for five
        // lives.
        Assert.Equal((5u, (0, 30), 0), (LivesLeft, Bricks, Owned(LootType.Gem_1)));
    }

    [Fact]
    public void Videos_revive_only_so_often_in_a_run()
    {
        Start(() =>
        {
            UsePerks();
            // One video per run: the first offer has the button, the second hides it.
            TestGame.Setting<RogueliteConfig>().UseReviveRvCount = 1;
        });
        // Without skip tickets the button really leads to a video, which WatchAd then completes.
        Stage.DropSkipIts();
        Run.IncreaseBuffLevel(Damage, 2);
        Fall();
        var screen = WaitFor<RogueliteLosePanel>();
        Stage.Press(screen._rewardedButton);
        // While the video is pending, the offer cannot be given up.
        Assert.False(screen._closeButton.IsInteractable);
        Stage.WatchAd();
        WaitForClosing<RogueliteLosePanel>();

        Fall();
        Assert.False(WaitFor<RogueliteLosePanel>()._rewardedButton.Object.IsActive);
    }

    [Fact]
    public void The_grave_takes_only_materials_at_once_and_gathers_those_of_several_deaths()
    {
        Start(UseGrave, save: _ => Grave.IsTutorialShown = true);
        LootType[] carried = [LootType.Brick_1, LootType.Gem_1, LootType.Coin_1, LootType.Key_1];
        foreach (var type in carried) Give(type, 50);

        Fall();
        Assert.Equal((0, 50), Bricks);
        // Of the four carried types only the bricks go into the grave.
        Assert.Equal([LootType.Brick_1], Grave.GraveLoots.Keys);
        var bar = LootBarsController.instance!.GetLootBarByLootType(LootType.Brick_1)!;

        // Found while the bar still shows the loss.
        Give(LootType.Brick_1, 20);
        Stage.RunUntil(() => !Life.isDead);
        Stage.Run(0.5);
        Assert.Equal(((20, 50), "20"), (Bricks, bar.amountText.Text));

        // Moves him and keeps the new place, because the grave has to move to where he fell last.
        var place = Hero.Position += new Vector3(2, 0, 3);
        Fall();
        // The 20 bricks found since join the 50 already buried.
        Assert.Equal((0, 70), Bricks);
        Assert.InRange(Vector3.Distance(place, Grave.GravePosition), 0, 0.3f);

        Levels.FinishLvl();
        Assert.Equal(((0, 0), false), (Bricks, Grave.IsGraveActive));
    }

    [Fact]
    public void The_grave_s_screen_waits_for_a_popup_that_came_first()
    {
        Start(UseGrave, save: _ => Grave.IsTutorialShown = true);
        Give(LootType.Brick_1, 120);
        // He returns where the world begins, so falling elsewhere keeps him from waking on his
        // grave.
        Hero.Position += new Vector3(2, 0, 3);
        Fall();
        Stage.RunUntil(() => !Life.isDead);
        Stage.Run(2);
        Hero.Position = Grave.GravePosition;
        // The grave has paused the game but its screen is not yet open; the popup comes into this
        // gap.
        Stage.RunUntil(() => Time.IsPaused, limit: 3);

        var popup = Scenes.Active.Add("Popup");
        popup.Add(new ScreenOwner());
        Stage.Run(2);
        Assert.False(IsShown<PlayerGravePanel>());

        popup.Destroy();
        WaitFor<PlayerGravePanel>();
    }

    [Fact]
    public void Loot_buried_in_another_world_is_neither_shown_nor_added_to()
    {
        Start(UseGrave, save: _ =>
        {
            (Grave.IsGraveActive, Grave.GraveLevel) = (true, 2);
            Grave.SetGraveLoot(LootType.Brick_1, 99);
        });
        Assert.Null(Scenes.Find<PlayerGrave>());

        Give(LootType.Brick_1, 5);
        Fall();
        // Only the 5 bricks of this death are buried; adding to the 99 of the other level would
        // give 104.
        Assert.Equal((0, 5), Bricks);
    }

    [Fact]
    public void The_protection_at_the_grave_outlasts_the_introduction_of_the_ticket_that_paid_for_it()
    {
        Start(UseGrave, save: _ => Grave.IsTutorialShown = Grave.IsTutorialComplete = true);
        Give(LootType.Brick_1, 10);
        Fall();
        Stage.RunUntil(() => !Life.isDead);
        Stage.Press(WaitFor<PlayerGravePanel>().rvButton);
        var introduction = WaitFor<SkipItIntroductionScreen>();
        // Five seconds of reading must not count against the protection, which holds for more than
        // 1 and at most 3.5 seconds once the game runs again.
        Stage.Run(5);

        introduction.UI_Close();
        Stage.RunUntil(() => !Time.IsPaused);
        Stage.Run(1);
        Assert.True(PlayerReviveController.instance.reviveShieldObj.IsActive);
        Stage.Run(2.5);
        Assert.False(PlayerReviveController.instance.reviveShieldObj.IsActive);
    }

    [Fact]
    public void An_empty_grave_costs_nothing_and_leaves_the_free_recovery_for_the_next()
    {
        Start(UseGrave, save: _ => Grave.IsTutorialShown = true);
        // Gems stay with him, so the grave is empty and there is nothing to recover.
        Give(LootType.Gem_1, 60);
        Fall();
        Stage.RunUntil(() => !Life.isDead);
        Stage.Press(WaitFor<PlayerGravePanel>()._tutorialFreeButton);
        WaitForClosing<PlayerGravePanel>();
        Assert.Equal((false, false), (Grave.IsGraveActive, Grave.IsTutorialComplete));

        // Set by hand to bring up the paid choices, as the empty grave has left the free recovery
        // unused.
        Grave.IsTutorialComplete = true;
        Stage.Run(4);
        Fall();
        Stage.RunUntil(() => !Life.isDead);
        Stage.Press(WaitFor<PlayerGravePanel>()._gemButton);
        WaitForClosing<PlayerGravePanel>();
        // All 60 gems are still there: pressing the gem button at an empty grave charges nothing.
        Assert.Equal((false, 60), (Grave.IsGraveActive, Gems));
    }

    /// <summary>
    /// Half of 7 bricks is rounded up to 4. The gem choice returns all 7 for 50 of the 60 gems; the
    /// video returns all 7 and leaves the 40 gems alone.
    /// </summary>
    [Theory]
    [InlineData("half", 60, 4, 60)]
    [InlineData("gem", 60, 7, 10)]
    [InlineData("rewarded", 40, 7, 40)]
    public void The_grave_gives_half_for_nothing_and_all_for_a_price(string choice, int gems, int bricks, int gemsLeft)
    {
        Start(UseGrave, save: _ => (Grave.IsTutorialShown, Grave.IsTutorialComplete) = (true, true));
        Stage.DropSkipIts();
        Give(LootType.Brick_1, 7);
        Give(LootType.Gem_1, gems);
        Fall();
        Stage.RunUntil(() => !Life.isDead);

        // He has come back on the very spot where he fell.
        var screen = WaitFor<PlayerGravePanel>();
        // The video is offered only to a player who cannot pay the 50 gems.
        Assert.Equal(gems < 50, screen.rvButton.Object.IsActive);
        Stage.Press(screen.FindAllBelow<PurchaseButton>().Single(it => it.analyticsPlacement.SubPlacement == choice));
        if (choice == "rewarded") Stage.WatchAd();
        WaitForClosing<PlayerGravePanel>();

        Assert.Equal(((bricks, 0), gemsLeft), (Bricks, Owned(LootType.Gem_1)));
        Assert.False(Time.IsPaused || Grave.IsGraveActive);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1_000_000, true)]
    [InlineData(1_000_000, false)]
    public void After_a_death_the_hat_station_of_a_run_calls_a_player_who_can_pay(int coins, bool hasUpgradeSystem)
    {
        StartOnLawn(() =>
        {
            UsePerks();
            Setting<UpgradeSystemConfig>().enabled = hasUpgradeSystem;
        });
        var station = Lawn.Thing<RogueliteHatStationArrow>("hats");
        Give(LootType.Coin_1, coins);

        Fall();
        // The arrow is already set while he lies dead, and only for a player with coins.
        Assert.Equal(coins > 0, station._helpArrow.IsActive);

        Stage.RunUntil(() => !Life.isDead);
        Stage.StandAt(station.FindBelow<ActionArea>()!);
        if (hasUpgradeSystem) WaitFor<HatsNewUpgradePopup>();
        else WaitFor<CanvasHatsUpgrades>();
        // Opening the station's screen is what puts the arrow out.
        Assert.False(station._helpArrow.IsActive);
    }

    private static void UseAll()
    {
        UsePerks();
        UseGrave();
        UseLives();
    }

    private RogueliteLosePanel AssertOffer(int price)
    {
        var screen = WaitFor<RogueliteLosePanel>();
        var stars = screen.FindAllBelow<RogueliteBuffFace>()
            .Select(card => card.FindAllBelow<RogueliteStarView>().Count(star => star._activeObject.IsActive));

        // The cards show the levels that were lost, Damage 2 and Speed 1, while the run itself
        // already counts none.
        Assert.Equal([2, 1], stars);
        // While the offer is open the perks are gone, but life and bricks are not yet taken; those
        // follow only if he gives up.
        Assert.Equal((price, (0, 0), 5u, (120, 0)), ((int)screen._gemButton.Price, Perks, LivesLeft, Bricks));
        Assert.True(Time.IsPaused);
        return screen;
    }

    private PlayerGravePanel StepOnGrave()
    {
        Hero.Position = Grave.GravePosition;
        return WaitFor<PlayerGravePanel>();
    }
}
