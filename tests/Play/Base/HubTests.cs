/*
 * Plays the home world and its ways in and out on a scripted stage, with farms, upgrade dice, a
 * purchasable pack and the workshop. Tests start either in the first story world or, through
 * EnterHub, already at home with the tutorial skipped. They act through the game's own services
 * and buttons, let frames or hours pass on the stage, and then read the scene, the wallet and the
 * farm sums. A screen opened with Open or TryOpen is given a short run before its buttons are
 * pressed. Expected farm amounts follow from a first farm that makes 250 an hour and holds 2000.
 */
using Grimhold.Content;
using static Grimhold.Base.FarmController;
using static Grimhold.Economy.LootType;

namespace Grimhold.Tests;

public sealed class HubTests
{
    /// <summary>
    /// Read anew at each use, because NewUpgradeController.Instance may be another object after the
    /// stage has loaded a different world.
    /// </summary>
    private static FarmGroupConfig FirstFarm => NewUpgradeController.Instance.FarmConfigs[0];

    private static NewUpgradeGroupConfig Farm => FirstFarm.FarmConfig;

    private static UIManager Ui => Service<UIManager>();

    [Fact]
    public void A_finished_world_leads_to_the_hub_whose_portal_leads_to_the_next_world()
    {
        // Starts in the first story world instead of at home, since the way into the hub is itself
        // under test. That world has no portal building, while the second one, checked at the end,
        // does.
        using var stage = Enter(HubPlay.SwitchBaseOn);
        Assert.Null(Current.FindBelow<TeleportBuilding>());

        stage.LeaveAndTakeAnyReward();
        Assert.Equal((true, 2), (GameModeController.isInBaseMode, Levels.totalLvl));

        stage.Run(2);
        // The portal reacts to the hero standing in its action area, so he is placed there and not
        // on the building itself.
        stage.StandAt(Current.FindBelow<TeleportBuilding>()!.FindBelow<ActionArea>()!, seconds: 0.1);
        stage.RunIntoNextWorld();
        Assert.Equal((true, 2), (GameModeController.isInStoryMode, Levels.worldNum));
        Assert.NotNull(Current.FindBelow<TeleportBuilding>());
    }

    [Fact]
    public void A_helper_s_time_is_shown_at_home_too()
    {
        using var stage = EnterHub();
        var helper = HelpersController.instance.GetHelperDataOfType(HelperType.Damage).helper;

        // Taken at home, where no fight is going on; the bar must be active straight away, without
        // a further step.
        helper.OnTake(isFull: true);

        Assert.True(helper.helperTimer.helperBar.Object.IsActive);
    }

    [Fact]
    public void A_weapon_of_the_story_that_is_granted_at_home_waits_there_for_the_next_world()
    {
        using var stage = EnterHub();

        Service<RewardManager>().SaveRewardSilently(new WeaponReward(WeaponType.Bazooka_Gold), Gift);
        // The grant must not change the weapon in hand while he is at home. Only the story world
        // loaded below puts the bazooka there.
        Assert.Equal(WeaponType.Gun, WeaponsController.instance.currWeaponType);

        // GoToStoryMode alone loads nothing that the test could check; RestartWorld builds the
        // world in the new mode.
        GameModeController.GoToStoryMode();
        stage.RestartWorld();
        Assert.Equal(WeaponType.Bazooka_Gold, WeaponsController.instance.currWeaponType);
    }

    [Fact]
    public void A_gear_chest_that_is_too_dear_leads_to_the_chips_that_the_hub_sells()
    {
        using var stage = EnterHub();
        var chest = ((CanvasGearsShop)Ui.Open<IGearsShopScreen>()!).FindBelow<GearChestShopUI>()!;
        stage.Run(0.5);

        stage.Press(chest.PayButton);
        stage.Run(0.5);

        // A shop that did not open gives an empty list, so the test fails on the missing "Chips"
        // and not on a null reference.
        var shelves = Scenes.Find<ShopUICanvas>()?.FindAllBelow<ShopResourcesShelf>() ?? [];
        Assert.Contains("Chips", shelves.Select(shelf => shelf.titleText!.Text));
    }

    [Fact]
    public void A_building_that_was_paid_for_stands_at_the_next_visit_and_its_farm_has_begun()
    {
        using var stage = EnterHub();
        RoomNamed("garden").OpenRoom();
        // Going home again rebuilds the hub with the garden open, and only then is its closed plot
        // looked for.
        stage.GoHome();
        var plot = Current.FindAllBelow<Building>().First(building => !building.isOpen);
        Give(Coin_1, 1_000_000);

        stage.StandAt(plot.openerlootDropArea!.Transform.Position, seconds: 0.1);
        stage.RunUntil(() => plot.isOpen);
        // The second visit proves that the purchase was saved: both the farm displays in the scene
        // and the farms with an income must number two, the first farm and the new one.
        stage.GoHome();

        Assert.Equal(2, Current.FindAllBelow<FarmUIInstance>().Count);
        Assert.Equal(2, NewUpgradeController.Instance.FarmConfigs.Count(farm => GetFarmIncome(farm.FarmConfig) > 0));
    }

    [Fact]
    public void A_farm_fills_while_the_player_is_away_up_to_its_capacity_and_collecting_empties_it()
    {
        using var stage = EnterHub();
        // Hours that pass before the farm is built must not count. At 250 an hour these 100 would
        // otherwise overfill it at once.
        stage.SkipHours(100);
        Assert.Equal((0f, false), (GetFarmFill(Farm), AnyBaseFarmFull()));

        stage.BuildUpHub();
        // Two hours at 250 make 500, a quarter of the capacity.
        stage.SkipHours(2);
        Assert.Equal((500, false), ((int)GetFarmAmount(Farm), IsFarmFull(Farm)));
        // Twenty years would make 43,800,000 at the same rate, so the sum has to stop at 2000,
        // which is reached after eight hours.
        stage.SkipHours(24 * 365 * 20);
        Assert.Equal((2000, true), ((int)GetFarmAmount(Farm), IsFarmFull(Farm)));

        Ui.TryOpen<IFarmNewUpgradePopup>()!.Show(FirstFarm, null);
        stage.Run(0.5);
        stage.Press(Scenes.Find<FarmNewUpgradePopup>()!.CollectButton);
        // Both halves matter: the whole 2000 reaches the wallet, and the farm starts again from
        // zero.
        Assert.Equal((2000, 0), (Owned(BaseComponent1), (int)GetFarmAmount(Farm)));
    }

    [Fact]
    public void Who_collects_often_gets_all_that_a_slow_farm_makes()
    {
        using var stage = EnterHub();
        stage.BuildUpHub();
        Ui.TryOpen<IFarmNewUpgradePopup>()!.Show(NewUpgradeController.Instance.FarmConfigs[1], null);

        // This farm makes 5 an hour, so each visit after 0.3 hours finds 1.5. Ten visits must add
        // up to 15; dropping the half each time would leave only 10, so the fraction has to be
        // carried over to the next visit.
        for (var visit = 0; visit < 10; visit++)
        {
            stage.SkipHours(0.3);
            Scenes.Find<FarmNewUpgradePopup>()!.OnCollectClicked();
        }

        Assert.Equal(15, Owned(BaseComponent2));
    }

    [Fact]
    public void The_choice_of_weapons_survives_a_change_of_language()
    {
        using var stage = EnterHub();
        // The panel is open on arrival. This is checked first so that the last assertion speaks of
        // its return and not of its first showing.
        Assert.True(Ui.IsOpen<IBaseWeaponSelectPanel>());

        CanvasLanguageSelection.Instance.OnLanguageButtonClicked("DE");
        stage.Run(0.5);
        // The language changes only after a confirmation, and that reloads the world; hence the
        // wait for the next world before looking for the panel.
        stage.Press(ActionPopupController.instance.actionPopup.yesButton);
        stage.RunIntoNextWorld();
        stage.Run(1);

        Assert.True(Ui.IsOpen<IBaseWeaponSelectPanel>());
    }

    [Fact]
    public void The_button_leads_to_the_story_and_there_calls_home_when_a_farm_is_full()
    {
        using var stage = EnterHub();
        stage.BuildUpHub();
        stage.Press(Scenes.Find<BaseButton>()!.FindBelow<Button>()!);
        stage.RunIntoNextWorld();
        stage.Run(1);
        // Looked up again after the change of world, because the button pressed at home belonged
        // to the scene that is gone.
        var button = Scenes.Find<BaseButton>()!;
        Assert.True(GameModeController.isInStoryMode && button.GoToBaseVisual.IsActive);
        Assert.False(button.Notif.IsActive);

        // A day is three times the eight hours that the farm needs to fill.
        stage.SkipHours(24);
        // The button looks at the farms only once per UpdateDelay, so the run must outlast one
        // full delay for the notice to appear.
        stage.Run(button.UpdateDelay + 1);
        Assert.True(button.Notif.IsActive);
    }

    [Fact]
    public void A_farm_fills_on_after_the_clock_was_set_back()
    {
        using var stage = EnterHub();
        stage.BuildUpHub();

        // The farm's last reckoning now lies 400 days in the future. The amount must read zero and
        // not a negative sum.
        stage.Clock.Advance(TimeSpan.FromDays(-400));
        Assert.Equal(0, GetFarmAmount(Farm));
        // Gives the game a frame to notice the earlier time and count from there. Only then does
        // the next hour bring its 250; without it the farm would have to wait for the old time to
        // come round.
        stage.Step();
        stage.Clock.Advance(TimeSpan.FromHours(1));

        Assert.Equal(250, GetFarmAmount(Farm));
    }

    [Fact]
    public void The_farm_screen_without_a_farm_closes_itself()
    {
        using var stage = EnterHub();

        // Show is deliberately not called, so the popup has no farm to display and must close by
        // itself within the second.
        Ui.TryOpen<IFarmNewUpgradePopup>();
        stage.Run(1);

        Assert.False(Ui.IsOpen<IFarmNewUpgradePopup>());
    }

    [Fact]
    public void The_dice_draw_only_upgrades_that_are_below_their_limit()
    {
        using var stage = EnterHub();
        // ToArray fixes the order, so that the levels set here and those compared below belong to
        // the same prizes.
        var prizes = FirstFarm.UpgradeConfig.Configs.ToArray();
        (prizes[0].CurrentLevel, prizes[1].CurrentLevel, prizes[2].CurrentLevel) = (10, 2, 10);
        // The cast binds before the multiplication: one price is cut to a whole number and then
        // taken five times. The extra 1 given below must be left over, which proves that exactly
        // this sum was spent.
        var price = (int)FirstFarm.CurrentRandomPrice() * 5;
        Give(BaseComponent1, price + 1);

        Ui.TryOpen<INewUpgradeRandomPopup>();
        stage.Run(0.5);
        stage.Press(Scenes.Find<NewUpgradeRandomPopup>()!.SpendFiveButton.Button);

        // Two prizes stand at their limit of 10, so all five draws must fall on the middle one: 2
        // + 5 = 7.
        Assert.Equal([10, 7, 10], prizes.Select(prize => prize.CurrentLevel));
        Assert.Equal(1, Owned(BaseComponent1));
    }

    [Theory]
    [InlineData(8, false)]
    [InlineData(9, true)]
    public void The_dice_ask_no_price_for_the_level_that_they_never_sell(int lastLevel, bool isOver)
    {
        using var stage = EnterHub();
        // The other prizes are full, so the first alone decides. At 8 there is still a level to
        // draw and a price to show; at 9 the button already says MAX, although the limit is 10.
        foreach (var (index, prize) in FirstFarm.UpgradeConfig.Configs.Index())
            prize.CurrentLevel = index == 0 ? lastLevel : 10;

        Ui.TryOpen<INewUpgradeRandomPopup>();
        stage.Run(0.5);

        Assert.Equal(isOver, Scenes.Find<NewUpgradeRandomPopup>()!.SpendOneButton.PriceText.Text == "MAX");
    }

    /// <summary>
    /// At level 10 the farm earns 700 an hour, and 50 hours make 35,000. At level 0, 50 hours at
    /// 250 make 12,500.
    /// </summary>
    [Theory]
    [InlineData(0, 12_500)]
    [InlineData(10, 35_000)]
    public void The_pack_pays_fifty_hours_of_income_or_its_minimum_even_if_it_was_never_shown(int level, int paid)
    {
        using var stage = Enter(HubPlay.SwitchBaseOn);
        Farm.Configs.First().CurrentLevel = level;
        // The level was written directly into the configuration, so the incomes must be worked out
        // again before the pack reads them.
        NewUpgradeController.Instance.ProcessUpgrades();

        // Bought without opening any offer, so the amount cannot come from a screen that worked it
        // out beforehand. The store's answer has to follow before the confirmation can be pressed.
        BaseController.Instance.PurchaseIAP();
        stage.AnswerStore();
        stage.PressButton<IOneButtonPopup>("Okay");
        stage.Run(1);
        Assert.Equal((paid, false), (Owned(BaseComponent1), BaseController.Instance.IsAvailable()));
        Assert.NotEmpty(GearsManager.Instance.Save.Gears);

        // The purchase made the pack unavailable; after 72 hours it must be on offer again.
        stage.SkipHours(72);
        Assert.True(BaseController.Instance.IsAvailable());
    }

    [Fact]
    public void The_workshop_shows_exact_steps_and_a_timer_of_more_than_a_day_over_a_change_of_the_clocks()
    {
        using var stage = EnterHub();
        stage.Clock.Zone = Zones.WithSummerTime;
        // Moves to noon UTC on the day before European clocks go back, so that the 26 hours queued
        // below run across the change. A timer reckoned in local time would be an hour off.
        stage.SkipHours((DateTimeOffset.Parse("2025-10-25 12:00Z") - stage.Clock.UtcNow).TotalHours);
        Service<BaseUpgradeQueue>().AddToQueue("Landmine", BaseDefence.DefenceUpgradesQueue, 26 * 3600 + 301);
        Ui.TryOpen<IBaseUpgradeScreen>();
        stage.Run(0.5);
        var screen = Scenes.Find<BaseUpgradeScreen>()!;
        var stat = screen.FindAllBelow<UpgradeStatUI>()[0];

        // As floats these two differ by slightly less than 0.1, so the label must round. The "<"
        // in the check ends the number and rules out further digits.
        stat.SetValues(1.2f, 1.3f);
        // The upgrade takes 26 hours, 5 minutes and 1 second. Waiting for a full minute gives a
        // fixed text, and the step after it lets the label catch up.
        stage.RunUntil(() => Service<BaseUpgradeQueue>().GetSecondsLeft(BaseDefence.DefenceUpgradesQueue) % 60 == 0);
        stage.Step();

        Assert.Contains("+ 0.1<", stat._valueLabel.Text);
        var timer = screen._topPanel.FindBelow<ProgressTimerView>()!._timerLabel;
        Assert.Equal("26:05:00", timer.Text);
        stage.SkipHours(25);
        stage.Step();
        // After 25 more hours about 1:05 remains. Only the beginning is compared, as the steps in
        // between cost some seconds.
        Assert.StartsWith("01:0", timer.Text);
    }

    [Fact]
    public void The_workshop_calls_for_an_upgrade_that_ended_in_the_story_until_it_has_been_visited()
    {
        using var stage = EnterHub();
        Assert.False(IsCalling());
        Service<BaseUpgradeQueue>().AddToQueue("Landmine", BaseDefence.DefenceUpgradesQueue, 3600);
        GameModeController.GoToStoryMode();
        stage.RestartWorld();
        // Two hours outlast the upgrade of 3600 seconds, so it ends while he is in the story.
        stage.SkipHours(2);
        stage.Step(5);

        stage.GoHome();
        Assert.True(IsCalling());

        Ui.TryOpen<IBaseUpgradeScreen>();
        stage.Run(0.5);
        // Coming home again shows that opening the workshop has ended the call for good and not
        // just hidden the arrow in that scene.
        stage.GoHome();
        Assert.False(IsCalling());

        // Runs a second first, so that the indicator has settled after the change of scene before
        // the arrow is read.
        bool IsCalling()
        {
            stage.Run(1);
            return Current.FindBelow<UpgradeBaseBuilding>()!.Require<IndicatorBuilding>().HelpArrow.Object.IsActive;
        }
    }

    [Fact]
    public void The_tables_give_the_tutorial_what_it_needs_and_name_every_unit()
    {
        using var stage = Enter(HubPlay.SwitchBaseOn);
        var tables = BaseDefence.Tables;

        Assert.All([BaseDefence.BaseStation, nameof(WeaponType.Gun), BaseDefence.StarterUnit], id =>
        {
            Assert.Equal(1, BaseUpgradeHandler.GetLevel(id));
            // The first upgrade of each must be free, because the tutorial has him buy it, and
            // must last at least 30 seconds.
            Assert.True(BaseUpgradeHandler.GetNextPrice(id) is { Price: 0, Shards: 0, Seconds: >= 30 });
        });
        // GroupBy keeps the order of first appearance, so this takes the first unit of the second
        // category in the table. Reordering the table can break it.
        Assert.Equal(
            BaseDefence.StarterUnit, tables.BaseUnits.GroupBy(unit => unit.UnitCategory).ElementAt(1).First().UnitType);
        // Row 0 must be 1.0, row 3 must be 1.3; the tolerance absorbs float rounding.
        Assert.All(tables.MultiplierConfigs, (row, step) => Assert.Equal(1 + step / 10f, row.MultiplierValue, 0.001));
        // Both lists are sorted, so their order is free, but a unit that is missing or listed
        // twice on one side fails.
        Assert.Equal(tables.GetAllUnits().Order(), BaseUnits.All.Select(unit => unit.Id).Order());
    }

    private static Stage EnterHub()
    {
        // The saved state must be arranged while entering, before GoHome loads the hub that reads
        // it.
        var stage = Enter(HubPlay.SwitchBaseOn, level: 6, save: HubPlay.SkipTutorial);
        stage.GoHome();
        return stage;
    }
}
