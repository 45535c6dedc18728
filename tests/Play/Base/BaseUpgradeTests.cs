/*
 * Checks how levels in the base are bought, waited for, finished early and reported. A request on
 * a free queue costs components, and shards where the price asks for them, and starts the queue's
 * time; on a busy queue the same request buys the level with gems. Tests that need known prices
 * enter through EnterWorkshop, which replaces the price table and fills the purse. They then fire
 * signals with Request or press the screen, where the time between two presses matters. The static
 * properties look services up at each use, so they belong to the game running at that moment.
 */
using Game.Meta.Shards;
using static Grimhold.Base.BaseSignals;
using static Grimhold.Base.BaseUpgradeHandler;
using static Grimhold.Economy.LootType;

namespace Grimhold.Tests;

public sealed class BaseUpgradeTests
{
    private const string Mine = "Landmine", Spikes = "SpikeTrap", Goo = "GooTrap", Tesla = "TeslaTurret";
    private const string Defences = BaseDefence.DefenceUpgradesQueue;

    private static SignalBus Bus => Service<SignalBus>();

    private static BaseUpgradeQueue Queue => Service<BaseUpgradeQueue>();

    private static ShardsData Shards => DataManager.Instance.Get<ShardsData>();

    [Fact]
    public void A_weapon_may_be_finished_in_any_frame_of_a_restart()
    {
        using var stage = Enter(HubPlay.SwitchBaseOn, level: 6, save: HubPlay.SkipTutorial);
        stage.GoHome();

        GameController.instance.Restart();
        // The condition is called again and again while the restart goes on. Each call sets the
        // level back to 1 and ends an upgrade, so the finish signal arrives in whatever state the
        // services are, and 2 remains as 1 + 1.
        stage.RunUntil(() =>
        {
            BaseDefence.Save.SetUpgradeLevel(nameof(WeaponType.Gun), 1);
            Bus.Fire(new BaseFinishUpgradeSignal(nameof(WeaponType.Gun)));
            return !GameController.isOnLoading;
        });

        Assert.Equal(2, GetLevel(nameof(WeaponType.Gun)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_weapon_that_the_story_gives_is_carried_at_home_only_as_far_as_the_base_has_it(bool hasBench)
    {
        using var stage = Enter(SwitchOn, level: 6, save: HubPlay.SkipTutorial);
        stage.GoHome();
        var (weapons, save) = (WeaponsController.instance, BaseDefence.Save);

        // The base has none of these three weapons yet, so what the story gives changes neither
        // the carried weapon nor the saved one.
        weapons.OnWeaponUpgraded(WeaponType.Crossbow, 1);
        weapons.OnWeaponPurchased(WeaponType.Laser_Gold, 1);
        weapons.OnWeaponUpgraded(WeaponType.Bazooka, 3);
        Assert.Equal((WeaponType.Gun, WeaponType.Gun), (weapons.currWeaponType, save.CurrentWeapon));

        save.SetUpgradeLevel(nameof(WeaponType.Bazooka), 2);
        // Now the base has the bazooka at level 2, so it is carried, but at that 2 and not at the
        // story's 5.
        weapons.OnWeaponUpgraded(WeaponType.Bazooka, 5);
        Assert.Equal((WeaponType.Bazooka, 2), (weapons.currWeaponType, WeaponSelector.instance.weaponLevel));

        // A saved weapon that the base does not have must give way to the gun on the next way
        // home.
        save.CurrentWeapon = WeaponType.Crossbow;
        stage.GoHome();
        Assert.Equal(WeaponType.Gun, WeaponsController.instance.currWeaponType);

        void SwitchOn(Stage booting)
        {
            HubPlay.SwitchBaseOn(booting);
            Setting<UpgradeSystemConfig>().enabled = hasBench;
        }
    }

    [Fact]
    public void The_gear_screen_offers_the_storys_weapons_only_in_the_story()
    {
        using var stage = Enter(SwitchOn, level: 6, save: HubPlay.SkipTutorial);
        Assert.True(HasWeaponChoice());

        stage.GoHome();
        Assert.False(HasWeaponChoice());

        static void SwitchOn(Stage booting)
        {
            HubPlay.SwitchBaseOn(booting);
            Setting<UpgradeSystemConfig>().enabled = false;
        }

        bool HasWeaponChoice()
        {
            var screen = (GearsGlobalView)Service<UIManager>().Open<IGearsGlobalView>()!;
            var isShown = screen.Weapon.Object.IsActive;
            screen.Hide();
            stage.Run(0.5);
            return isShown;
        }
    }

    [Fact]
    public void A_free_queue_takes_components_and_time_and_a_busy_one_sells_levels_for_gems()
    {
        using var stage = EnterWorkshop(components: 1000, gems: 100);
        BaseDefence.Save.SetScore(120);

        Request(Mine);
        // With a score of 120 the multiplier is 1.2: 120 seconds become 100, of which 99 whole
        // ones are left. The price of 1000 has emptied the purse.
        Assert.Equal((0, 99, 0), (Owned(BaseComponent1), Queue.GetSecondsLeft(Defences), GetLevel(Mine)));

        stage.Run(0.6);
        Request(Spikes);
        // The queue is busy with the mine, so spikes and goo are sold at once: 100 - 7 = 93 gems,
        // then 93 - 11 = 82. At 90 seconds left the mine's rest costs 2 more, which makes 80.
        Assert.Equal((93, 1), (Owned(Gem_1), GetLevel(Spikes)));
        stage.Run(0.6);
        Request(Goo);
        Assert.Equal((82, 1), (Owned(Gem_1), GetLevel(Goo)));

        stage.RunUntil(() => Queue.GetSecondsLeft(Defences) == 90);
        Request(Mine);
        Assert.Equal((80, 1, true), (Owned(Gem_1), GetLevel(Mine), Queue.IsFree(Defences)));
    }

    [Theory]
    [InlineData("time", "finish queue")]
    [InlineData("skipped hour", "queue finish queue")]
    [InlineData("gems", "queue finish")]
    public void An_upgrade_ends_once_and_is_reported(string by, string signals)
    {
        using var stage = EnterWorkshop(components: 1000, gems: 100);
        Request(Mine);
        stage.Run(0.6);
        // Subscribed after the request, so that the start of the upgrade is not in the record,
        // only what its end sets off and in which order.
        var heard = new List<string>();
        Bus.Subscribe<BaseFinishUpgradeSignal>(_ => heard.Add("finish"));
        Bus.Subscribe<BaseQueueChangeSignal>(_ => heard.Add("queue"));

        // Pays for the end, moves the clock by 0.04 hours, which is 144 seconds and thus more than
        // the 120 needed, or skips an hour.
        if (by == "gems") Request(Mine);
        else if (by == "time") stage.SkipHours(0.04);
        else Bus.Fire(new BaseSkipUpgradeTimeSignal(Defences));
        stage.Step(5);

        Assert.Equal((signals, 1), (string.Join(' ', heard), GetLevel(Mine)));
        Assert.Equal(["TimerStart", "UnitsExpand"], UpgradeReports());

        // Whoever has cut it short needs no notice, also not at the time when it would have ended.
        stage.SkipHours(1);
        stage.Step();
        Assert.Equal(by == "time", Notices.Shown.Any(IsReminder));
    }

    [Fact]
    public void An_upgrade_that_ends_while_the_game_is_closed_is_applied_before_the_world_is_built_and_told_once()
    {
        using var folder = new ScratchFolder();
        using (var stage = Enter(HubPlay.SwitchBaseOn, folder.Path, level: 6, save: HubPlay.SkipTutorial))
        {
            stage.GoHome();
            BaseDefence.Save.SetUpgradeLevel(BaseDefence.BaseStation, 9);
            // The price depends on the level, so it is asked for after the level is set.
            Give(BaseComponent1, GetNextPrice(BaseDefence.BaseStation).Price);
            Request(BaseDefence.BaseStation);
            Assert.Single(UpgradeReports());
            Assert.Contains(Notices.Planned, IsReminder);
            Localization.SetLanguage("DE");
            // IsReminder compares with the title in the current language, so this holds only if
            // the planned notice was rewritten in German.
            Assert.Contains(Notices.Planned, IsReminder);
            Localization.SetLanguage("EN");
            stage.CloseWindow();
        }

        using (var stage = TestGame.Launch(userFolder: folder.Path, arrange: later =>
               {
                   HubPlay.SwitchBaseOn(later);
                   later.Clock.Advance(TimeSpan.FromDays(1));
               }))
        {
            // Stops as soon as the core scene is active and before it is playable, since the level
            // must be there by then.
            stage.RunUntil(() => Scenes.Active.Name == SceneNames.Core, limit: 20);
            Assert.Equal(10, GetLevel(BaseDefence.BaseStation));

            stage.RunUntilInCoreScene();
            stage.RunUntilPlayable();
            Assert.Contains(Notices.Shown, IsReminder);
            stage.GoHome();
            var grid = Current.FindBelow<GridMono>()!;
            Assert.Equal(Assets.Get<Content.BaseLayoutTable>().Layouts[1].Rows, (int)grid.RowCount);
            Assert.Empty(UpgradeReports());
            Assert.DoesNotContain(Notices.Planned, IsReminder);
        }
    }

    [Fact]
    public void Shards_are_needed_and_are_paid_once()
    {
        using var stage = EnterWorkshop(components: 1000, gems: 100);
        // Two of three shards are not enough, and nothing is taken. With four the upgrade starts
        // and leaves 4 - 3 = 1, and the later purchase with gems takes no shards.
        Shards.Add(Tesla, 2, Gift);
        Request(Tesla);
        Assert.Equal((true, 1000), (Queue.IsFree(Defences), Owned(BaseComponent1)));

        Shards.Add(Tesla, 2, Gift);
        Request(Tesla);
        stage.Run(0.6);
        Request(Tesla);
        Assert.Equal((1, 1), (GetLevel(Tesla), Shards.GetShardBalance(Tesla)));
    }

    [Fact]
    public void A_second_request_is_dropped_while_the_first_waits_for_money()
    {
        using var stage = EnterWorkshop(components: 0, gems: 0);
        stage.GoHome();

        Request(Mine);
        // The goo costs 0 and would start at once if it were not dropped, so the free queue proves
        // the drop. Later 2000 - 1000 = 1000 shows that only the mine was paid.
        Request(Goo);
        Assert.True(Queue.IsFree(Defences));
        Give(BaseComponent1, 2000);
        stage.Run(1);

        Assert.Equal((true, 1000), (Queue.IsInQueue(Mine, Defences), Owned(BaseComponent1)));
    }

    [Fact]
    public void Gems_for_an_upgrade_that_ended_while_they_were_being_bought_are_given_back()
    {
        using var stage = EnterWorkshop(components: 1000, gems: 0);
        Request(Mine);
        stage.Run(1);
        Request(Mine);
        var shortage = Scenes.Find<NoGemsScreen>()!;

        // Five minutes are more than the 120 seconds of the upgrade, so it ends while the shortage
        // screen is still open. The gems come in afterwards, and closing the screen resumes a
        // purchase that has nothing left to buy.
        stage.Suspend(TimeSpan.FromMinutes(5));
        stage.RunUntil(() => GetLevel(Mine) == 1);
        Give(Gem_1, 10);
        shortage.UI_Close();
        stage.Run(1);

        Assert.Equal((1, 10), (GetLevel(Mine), Owned(Gem_1)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_press_on_finish_that_comes_too_late_buys_no_further_level(bool isDoubleClick)
    {
        using var stage = EnterWorkshop(components: 5000, gems: 100);
        BaseDefence.Save.SetUpgradeLevel(BaseDefence.BaseStation, 5);
        Request(BaseDefence.BaseStation);
        Service<UIManager>().TryOpen<IBaseUpgradeScreen>();
        stage.Run(1);
        var components = Owned(BaseComponent1);
        // A fixed place instead of the button, because the presses must land on the same spot
        // whatever the screen shows there in the meantime.
        var place = Scenes.Find<UpgradeBaseUI>()!._upgradeButton._button.Object.Rect.ScreenBox.Center;

        stage.MoveTo(place);
        if (isDoubleClick) stage.Press(place);
        else stage.RunUntil(() => GetLevel(BaseDefence.BaseStation) == 6, limit: 200);
        // The presses come about 0.1, 0.85 and 1.05 seconds after the end, all too soon to count.
        // Only after another second does one buy the next level.
        foreach (var pause in (double[])[0.1, 0.75, 0.2])
        {
            stage.Run(pause);
            stage.Press(place);
        }

        Assert.Equal((6, components), (GetLevel(BaseDefence.BaseStation), Owned(BaseComponent1)));

        stage.Run(1);
        stage.Press(place);
        Assert.True(Owned(BaseComponent1) < components);
    }

    [Fact]
    public void Who_upgrades_one_stat_after_another_pays_no_gems_where_the_price_was_in_components()
    {
        using var stage = EnterWorkshop(components: 5000, gems: 100);
        Service<UIManager>().TryOpen<IBaseUpgradeScreen>();
        stage.Run(1);
        Scenes.Find<BaseUpgradeScreen>()!.ShowPlayer();
        stage.Run(0.5);

        // The second stat is pressed 0.3 seconds after the first has occupied the queue, when its
        // price has changed from components to gems; the press must not pay that.
        foreach (var stat in Scenes.FindAll<BasePlayerUpgradeUI>().Take(2))
        {
            stage.Press(stat._upgradeButton._button);
            stage.Run(0.3);
        }

        Assert.Equal(100, Owned(Gem_1));
    }

    [Fact]
    public void Who_taps_for_several_levels_in_a_row_as_at_a_bench_pays_no_gems()
    {
        using var stage = EnterWorkshop(components: 5000, gems: 100);
        BaseDefence.Save.SetUpgradeLevel(BaseDefence.BaseStation, 5);
        Service<UIManager>().TryOpen<IBaseUpgradeScreen>();
        stage.Run(1);
        var button = Scenes.Find<UpgradeBaseUI>()!._upgradeButton._button;

        // The first tap starts the upgrade and each of the other nine could finish it for gems,
        // but at 0.2 seconds apart they do nothing. A tap after a longer pause does finish it,
        // which gives 6.
        for (var tap = 0; tap < 10; tap++)
        {
            stage.Press(button);
            stage.Run(0.2);
        }

        Assert.Equal((5, 100), (GetLevel(BaseDefence.BaseStation), Owned(Gem_1)));

        stage.Run(0.5);
        stage.Press(button);
        Assert.Equal(6, GetLevel(BaseDefence.BaseStation));
    }

    [Fact]
    public void Who_taps_the_price_again_wherever_he_hit_it_takes_no_hour_off_for_a_ticket()
    {
        using var stage = EnterWorkshop(components: 5000, gems: 100);
        var wallet = DataManager.Instance.Get<CurrencyData>();
        wallet.Add(CurrencyType.SkipIts, 5, Gift);
        var tickets = wallet.Skipits;
        BaseDefence.Save.SetUpgradeLevel(BaseDefence.BaseStation, 5);
        Service<UIManager>().TryOpen<IBaseUpgradeScreen>();
        stage.Run(1);
        var button = Scenes.Find<UpgradeBaseUI>()!._upgradeButton._button.Object.Rect.ScreenBox;
        var edge = button.Center with { X = button.Min.X + 10 };

        stage.Press(edge);
        stage.Run(0.7);
        stage.Press(edge);

        Assert.Equal((true, tickets), (Queue.IsInQueue(BaseDefence.BaseStation, Defences), wallet.Skipits));
    }

    [Theory]
    [InlineData(true, 93)]
    [InlineData(false, 100)]
    public void A_second_tap_on_a_units_card_does_not_pay_the_price_that_its_sheet_asks_there(
        bool isQueueBusy, int gemsLeft)
    {
        using var stage = EnterWorkshop(components: 2000, gems: 100);
        BaseDefence.Save.SetUpgradeLevel(Mine, 1);
        // With a busy queue the spikes have taken 1000 of the 2000 components and the mine costs 7
        // gems; with a free one the mine itself takes the 1000. So 1000 are left both times and
        // only the gems differ, 93 or 100.
        if (isQueueBusy) Request(Spikes);
        var owned = (Owned(Gem_1), Owned(BaseComponent1));
        Service<UIManager>().TryOpen<IBaseUpgradeScreen>();
        stage.Run(1);
        var workshop = Scenes.Find<BaseUpgradeScreen>()!;
        workshop.ShowUnits();
        workshop._upgradeUnits.Require<ScrollView>().VerticalPosition = 0.75f;
        stage.Run(0.5);

        var card = Scenes.FindAll<UnitUpgradesUI>().Find(unit => unit.TargetId == Mine)!._unitInfoButton!;
        var place = card.Rect.ScreenBox.Center - 20 * Vector2.UnitY;
        stage.Press(place);
        stage.Run(0.7);
        var price = Scenes.Find<BaseUnitUpgradeInfoScreen>()!._upgradeButton._button;
        // Without this overlap the second tap would miss the price and the test would pass for the
        // wrong reason.
        Assert.True(price.Object.Rect.ScreenBox.Contains(place));
        stage.Press(place);
        Assert.Equal(owned, (Owned(Gem_1), Owned(BaseComponent1)));

        stage.Run(0.6);
        stage.Press(place);
        Assert.Equal((gemsLeft, 1000), (Owned(Gem_1), Owned(BaseComponent1)));
    }

    [Fact]
    public void Who_has_finished_one_stat_for_gems_can_upgrade_the_next_at_once()
    {
        using var stage = EnterWorkshop(components: 5000, gems: 100);
        Service<UIManager>().TryOpen<IBaseUpgradeScreen>();
        stage.Run(1);
        Scenes.Find<BaseUpgradeScreen>()!.ShowPlayer();
        stage.Run(0.5);

        var stats = Scenes.FindAll<BasePlayerUpgradeUI>().Take(2).ToList();
        stage.Press(stats[0]._upgradeButton._button);
        // After 1.2 seconds a press on the same stat counts as a wish to finish, which costs gems
        // and frees the queue. The next stat 0.4 seconds later must then be sold for components.
        stage.Run(1.2);
        stage.Press(stats[0]._upgradeButton._button);
        stage.Run(0.4);
        var components = Owned(BaseComponent1);
        stage.Press(stats[1]._upgradeButton._button);

        Assert.True(Owned(Gem_1) < 100);
        Assert.True(Owned(BaseComponent1) < components);
    }

    [Fact]
    public void Skipping_an_hour_of_a_free_queue_does_nothing_and_a_start_in_the_future_costs_no_extra_time()
    {
        using var stage = EnterWorkshop(components: 1000, gems: 0);
        Bus.Fire(new BaseSkipUpgradeTimeSignal(Defences));

        Request(Mine);
        Queue.AddToQueue(Spikes, BaseDefence.PlayerUpgradesQueue, durationSeconds: 60);
        // Puts the start 3000 days ahead, as a clock that was set back would. The rest must be the
        // full 120 seconds, not 3000 days more.
        BaseDefence.Save.GetUpgradeQueue(Defences).UpgradeStartTime += TimeSpan.FromDays(3000);
        stage.Step();

        Assert.Equal(120, Queue.GetSecondsLeft(Defences));
    }

    [Fact]
    public void A_vip_who_skipped_time_a_year_ahead_may_do_so_again_after_the_usual_wait()
    {
        using var stage = EnterWorkshop(components: 1000, gems: 0);
        AdsController.instance.EnableNoAdsVIP();
        Request(Mine);
        var queue = BaseDefence.Save.GetUpgradeQueue(Defences);
        // Taken literally, this would forbid a skip for more than a year. Once the screen has been
        // open for a moment, the time must lie within the last five seconds.
        queue.LastSkipTime = stage.Clock.UtcNow.AddYears(1);
        Service<UIManager>().TryOpen<IBaseUpgradeScreen>();
        stage.Run(0.5);

        Assert.InRange(queue.LastSkipTime, stage.Clock.UtcNow.AddSeconds(-5), stage.Clock.UtcNow);
    }

    [Theory]
    [InlineData(1, 49, 1f)]
    [InlineData(1, 50, 1.1f)]
    [InlineData(1, 5000, 1.2f)]
    [InlineData(40, 5000, 2f)]
    public void The_multiplier_counts_brain_power_up_to_the_stations_capacity(uint level, uint power, float factor)
    {
        using var stage = EnterWorkshop(components: 0, gems: 0);
        var announced = 1f;
        // Both changes below may announce a multiplier, and the last one counts. At level 1 a
        // power of 50 gives 1.1 and 5000 is capped at 1.2, while level 40 lets it reach 2.
        Bus.Subscribe<BaseMultiplierUpdatedSignal>(update => announced = update.Multiplier);

        BaseDefence.Save.SetScore(power);
        BaseDefence.Save.SetUpgradeLevel(BaseDefence.BaseStation, level);

        Assert.Equal(factor, announced);
    }

    [Fact]
    public void A_start_reports_the_layout_and_each_kind_of_unit_once()
    {
        using var stage = Enter(HubPlay.SwitchBaseOn, level: 6, save: data =>
        {
            var home = BaseDefence.Save;
            home.SetUpgradeLevel(Mine, 3);
            home.AddObject(new(Mine, "0_A", new(1, 2), default));
            home.AddObject(new(Mine, "0_A", new(4, 0), default));
        });

        // Single fails if the report is sent twice. The two mines share one entry for their level
        // but have one each in the layout.
        var report = ZKAnalytics.Events.Single(report => report.Name == "BaseProgress").Values;
        Assert.Equal("[Landmine: 3]", report["base_upgrades_level"]);
        Assert.Equal("[Landmine: 0_A_[1,2],Landmine: 0_A_[4,0]]", report["base_layout"]);
    }

    [Fact]
    public void Who_would_move_a_unit_without_building_does_not_pay_for_its_next_level()
    {
        using var stage = EnterWorkshop(components: 1000, gems: 100);
        BaseDefence.Save.SetUpgradeLevel(Mine, 1);
        Request(Spikes);
        var yard = new GridYard(stage, Content.GridPieces.OwnBase());
        yard.Build(2, 5, Mine);
        yard.OpenEditor(toBuild: false);

        yard.Tap(2, 5);
        stage.Run(0.6);
        // The price of the unit now lies on this spot. 0.6 seconds after the first tap a press
        // there must not pay; a second later the same one costs 7 gems.
        yard.Tap(4, 5);
        Assert.Equal(100, Owned(Gem_1));

        stage.Run(1);
        yard.Tap(4, 5);
        Assert.Equal((93, 2), (Owned(Gem_1), GetLevel(Mine)));
    }

    private static void Request(string targetId) => Bus.Fire(new BaseUpgradeRequestSignal(targetId));

    private static IEnumerable<string> UpgradeReports() => ZKAnalytics.Events
        .Select(report => report.Name).Where(name => name is "TimerStart" or "UnitsExpand" or "BaseExpand");

    private static bool IsReminder(Notice notice) =>
        notice.Title == LocaHelper.GetText("notification_base_upgrade_finish_title");

    /// <summary>
    /// The prices are replaced in the save callback, before play begins, and the money is given
    /// once the game runs. The station is not in this table and keeps its own price. The caller has
    /// to dispose of the stage.
    /// </summary>
    private static Stage EnterWorkshop(int components, int gems)
    {
        var stage = Enter(HubPlay.SwitchBaseOn, level: 6, save: data =>
        {
            HubPlay.SkipTutorial(data);
            BaseDefence.Tables.UpgradePricesUnits =
            [
                .. Rows(Mine, price: 1000, seconds: 120), .. Rows(Spikes, price: 1000, seconds: 120),
                .. Rows(Goo, price: 0, seconds: 600), .. Rows(Tesla, price: 10, seconds: 60, shards: 3),
            ];
        });
        Give(BaseComponent1, components);
        Give(Gem_1, gems);
        return stage;

        static IEnumerable<BaseUpgradePriceConfig> Rows(string id, int price, int seconds, int shards = 0) =>
            Enumerable.Range(1, 3).Select(level => new BaseUpgradePriceConfig
            {
                TargetId = id,
                Level = level,
                Price = price,
                Seconds = seconds,
                Shards = shards,
            });
    }
}
