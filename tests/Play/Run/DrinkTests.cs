/*
 * Plays the real game to check drinks that boost the hero for a while: how they run and run out,
 * how they are counted and saved, and how a machine hands them out. UseDrinks sets the figures
 * during boot, either through Start in a world or through StartAtMachine on the lawn. The tests
 * then act on the screen through Unfold and Visit, or fire the enabling signal themselves through
 * Drink. Drinks, Bar and Flames are looked up at each use, so they belong to the session that is
 * running at that moment.
 */
using Gameplay.PowerUpDrinks.Data.Save;
using static Grimhold.Gameplay.PowerUpDrinksStatsHandler;
using static Grimhold.Gameplay.PowerUpDrinkType;

namespace Grimhold.Tests;

public sealed class DrinkTests : RunTest
{
    private static PowerUpDrinksData Drinks => PowerUpDrinksController.Data;

    private static PowerUpDrinksSelectPanel Bar => PowerUpDrinksSelectPanel.instance;

    private static SceneObject Flames => Hero.Object.Require<PowerUpDrinksVisualHandler>()._visuals[(int)Fire];

    [Fact]
    public void A_drink_rests_in_a_pause_outlasts_a_restart_and_ends_in_the_base()
    {
        Start(UseDrinks, save: _ => Drinks.SetFreeObtained(Fire, true));
        var endings = 0;
        using var listener = TestGame.Service<SignalBus>().Subscribe<PowerUpDrinkDisableSignal>(_ => endings++);
        PowerUpsHelper.AddSupply(Fire, Gift, 2);

        Stage.Press(Unfold(Fire));
        Stage.Run(8);
        TimeManager.Pause(this);
        Stage.Run(10);
        TimeManager.Unpause(this);
        // The ten seconds of the pause do not count: 20 - 8 leaves 12 on the timer, and one of the
        // two drinks is used up.
        Assert.Equal(("12", "1"), (Unfold(Fire)._timerText.Text, Unfold(Fire)._countText.Text));
        // The ratios from UseDrinks are added to 1, so 1 doubles the damage and 0.5 makes the
        // spawn factor 1.5.
        Assert.Equal((2, 1.5f), (FireDamageFactor, FireSpawnFactor));

        Stage.RestartWorld();
        // Flames and Unfold fetch their objects anew, so this looks at the restarted world, in
        // which the drink must still be running.
        Assert.True(Flames.IsActive && Unfold(Fire)._timerText.Object.IsActive);
        Assert.False(Unfold(Fire)._activateButton.IsInteractable);

        GameModeController.GoToBaseMode();
        Stage.RestartWorld();
        // Both factors are back at 1, and the signal came once although the world was restarted
        // twice.
        Assert.Equal((1, 1, 1), (FireDamageFactor, FireSpawnFactor, endings));
        Assert.False(PowerUpDrinksVisualHandler.IsFireDrinkActive);
    }

    [Fact]
    public void A_second_drink_starts_the_time_afresh_and_its_last_seconds_throb()
    {
        Start(UseDrinks, save: _ => Drinks.SetFreeObtained(Fire, true));
        // Replaces the 20 seconds of UseDrinks; the figures below count from 6.
        PowerUpsHelper.Stats.FireDuration = 6;
        var seconds = Unfold(Fire)._timerText.Transform;

        Drink(Fire);
        Stage.Run(0.9);
        Drink(Fire);
        // The second drink resets the time to 6 seconds. Had it added them to the 5.1 that were
        // left, 11.1 would remain, and the throbbing of the last five or so would not begin within
        // this limit.
        Stage.RunUntil(() => seconds.LocalScale.X > 1.1f, limit: 2);

        var left = Stage.RunUntil(() => !IsFireActive);
        Stage.Step();
        Assert.InRange(left, 4.5, 5);
        Assert.False(Flames.IsActive);
    }

    [Fact]
    public void Taking_more_than_there_is_takes_all_and_reports_what_was_taken()
    {
        Start(UseDrinks);
        PowerUpsHelper.AddSupply(Magneto, Gift, 2);
        // Has to be announced before the call that logs the error.
        Stage.ExpectError("Trying to remove more drinks than exist!");

        PowerUpsHelper.ReduceSupply(Magneto, new(Placement.gameplay_booster), 5);

        // Takes the last report, since adding the supply may have sent one of its own.
        var report = ZentarKit.Events.Last(sent => sent.Name == "item_transaction").Values;
        Assert.Equal(0, PowerUpsHelper.GetPowerUpAmount(Magneto));
        string[] keys = ["item", "transaction_type", "amount", "balance"];
        // Five were asked for and two were there, so the report must say 2 and not 5.
        Assert.Equal(["Magneto", "Out", "2", "0"], keys.Select(key => $"{report[key]}"));
    }

    [Fact]
    public void An_older_save_keeps_its_drinks_and_is_read_only_once()
    {
        Start(UseDrinks);
        var old = Json.Read<PowerUpDrinksData>("""{ "adrenaline_amount": 3, "is_free_fire_obtained": true }""")!;
        old.OnLoaded();
        Assert.Equal(3, old.GetDrinkAmount(Adrenaline));
        Assert.True(old.IsFreeObtained(Fire) && !old.AllFreeObtained());

        // Changes the amount after the old fields were taken over. If the next load took them over
        // again, the 3 of the old save would come back in place of 2 or on top of it.
        old.RemoveDrink(Adrenaline, 1, Gift);
        var saved = Json.Read<PowerUpDrinksData>(Json.Write(old))!;
        saved.OnLoaded();
        Assert.Equal(2, saved.GetDrinkAmount(Adrenaline));
    }

    [Theory]
    [InlineData(1, false, true)]
    [InlineData(2, false, false)]
    [InlineData(2, true, true)]
    public void The_machine_stands_from_its_level_or_for_a_player_who_knows_it(int from, bool knows, bool stands)
    {
        StartAtMachine(from, save: _ => Drinks.SetFreeObtained(Fire, knows));
        Assert.Equal(stands, Lawn.Thing<PowerUpDrinksMachine>("machine").Object.IsActive);
    }

    [Theory]
    [InlineData(8, 0.15)]
    [InlineData(8, 0.25)]
    [InlineData(8, 0.38)]
    [InlineData(2, 0.7)]
    public void Who_taps_on_after_the_free_drink_buys_no_second_one_for_gems(int taps, double interval)
    {
        StartAtMachine(from: 1);
        Give(LootType.Gem_1, 100);
        var fire = Visit().FindAllBelow<PowerUpDrinkBuyItemPanel>().Single(item => item._drinkType == Fire);

        // The spot is fixed before the first tap, so later taps hit whatever button has taken the
        // place of the free one.
        var place = fire._freeButton.button.Rect.ScreenBox.Center;
        for (var tap = 0; tap < taps; tap++)
        {
            Stage.Press(place);
            Stage.Run(interval);
        }

        // A purchase would show in both figures: a second drink, and 60 gems left of 100 at the
        // price of 40.
        Assert.Equal((1, 100), (PowerUpsHelper.GetPowerUpAmount(Fire), Owned(LootType.Gem_1)));
    }

    [Fact]
    public void A_first_visit_without_a_drink_stays_the_first_and_a_video_is_followed_by_a_wait()
    {
        StartAtMachine(from: 1);
        Stage.DropSkipIts();
        Visit();
        Stage.Press(Key.Escape);
        WaitForClosing<PowerUpDrinksBuyPanel>();
        Assert.False(Time.IsPaused || Drinks.IsVendingMachineOpened || Bar._body.IsActive);

        // Visit waits for the intro panel, so this second call also proves that the broken-off
        // visit did not count as the first.
        var fire = Visit().FindAllBelow<PowerUpDrinkBuyItemPanel>().Single(item => item._drinkType == Fire);
        Stage.Press(fire._freeButton);
        Stage.Run(1.1);
        Stage.Press(fire._rewardedButton);
        Stage.WatchAd();
        Assert.Equal(2, PowerUpsHelper.GetPowerUpAmount(Fire));
        Assert.True(fire._waitText.Object.IsActive && fire._gemButton.Object.IsActive);

        Stage.SkipHours(1);
        Assert.True(fire._rewardedButton.Object.IsActive && !fire._gemButton.Object.IsActive);

        // A clock that is set back begins no new wait, and ends none.
        Stage.SkipHours(-25);
        Assert.True(fire._waitText.Object.IsActive);
        // The wait of 600 seconds began with the video. One hour forward and 25 back puts the
        // clock 24 hours before that moment, which leaves about 24 hours and 10 minutes.
        Assert.Contains(": 24:", fire._waitText.Text);

        Stage.RestartWorld();
        Stage.Run(0.5);
        Assert.False(Time.IsPaused || IsShown<PowerUpDrinksSelectAnimationPanel>() || IsShown<PowerUpDrinksBuyPanel>());
    }

    [Fact]
    public void The_machine_opens_only_for_a_hero_who_walks_up_to_it()
    {
        Start(UseDrinks);
        Stage.GoToWorld(4);
        // Opens the rooms that come before the break room in the list, but not that room itself.
        foreach (var room in AllRooms[..RoomNamed("break-room").roomNumber]) room.OpenRoom();
        Stage.RunUntil(() => Scenes.Find<PowerUpDrinksMachine>() is not null);
        Hero.Position = Scenes.Find<PowerUpDrinksMachine>()!.FindBelow<ActionArea>()!.Transform.Position;
        PlayerSaveLoadPosition.instance.SavePosition();

        Stage.RestartWorld();
        Stage.Run(2);
        // The hero was saved standing on the pad, and waking up there must not count as walking up
        // to it.
        Assert.False(IsShown<PowerUpDrinksIntroPanel>());

        var pad = Hero.Position;
        // He has to leave the area and enter it again for the panel to open.
        Hero.Position = pad + Vector3.Right * 3;
        Stage.Run(0.5);
        Hero.Position = pad;
        WaitFor<PowerUpDrinksIntroPanel>();
    }

    private static void UseDrinks()
    {
        var config = TestGame.Setting<PowerUpDrinksConfig>();
        config.IsEnabled = true;
        config.GetDeserialized().PowerUpStats = new()
        {
            FireDuration = 20,
            FirePrice = 40,
            FireRewardedDuration = 600,
            FireDamageIncreaseRatio = 1,
            FireSpawnIncreaseRatio = 0.5f,
        };
    }

    /// <summary>
    /// Skips the bar and the supply, so a test can start a drink that it never added.
    /// </summary>
    private static void Drink(PowerUpDrinkType drink) =>
        TestGame.Service<SignalBus>().Fire(new PowerUpDrinkEnableSignal(drink));

    /// <summary>
    /// The start level is set together with the drinks, before the machine is built.
    /// </summary>
    private void StartAtMachine(int from, Action<DataManager>? save = null) => StartOnLawn(() =>
    {
        UseDrinks();
        TestGame.Setting<PowerUpDrinksLevelConfig>().StartLevel = from;
    }, save);

    /// <summary>
    /// Passes through the intro, and therefore fails on a visit that shows none.
    /// </summary>
    private PowerUpDrinksBuyPanel Visit()
    {
        Scenes.Find<PowerUpDrinksMachine>()!.OpenBuyPanel();
        WaitFor<PowerUpDrinksIntroPanel>().UI_Close();
        return WaitFor<PowerUpDrinksBuyPanel>();
    }

    /// <summary>
    /// Presses the toggle only when the bar is closed, since another press would fold it up, and
    /// gives it 0.3 seconds to open. Single fails if the drink has no panel or two.
    /// </summary>
    private PowerUpDrinkSelectItemPanel Unfold(PowerUpDrinkType drink)
    {
        if (!Bar.isOpen)
        {
            Stage.Press(Bar._toggleButton);
            Stage.Run(0.3);
        }

        return Bar.FindAllBelow<PowerUpDrinkSelectItemPanel>().Single(item => item.PowerUpDrinkType == drink);
    }
}
