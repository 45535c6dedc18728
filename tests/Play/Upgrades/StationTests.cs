/*
 * Walks the hero onto and off the pad of an upgrade station and checks when its screen opens,
 * closes, protects him and lets him buy. The arena is built with one weapon bench. StandAtBench
 * and Leave set his position and let time run, while Buy scrolls to an element and presses its
 * price as a player would. Screen, station and view are searched for anew at each use, because
 * screens come and go and a restart replaces the scene.
 */
using Grimhold.Content;
using UI.Menu;
using static Grimhold.Progression.GenericStatesHandler;

namespace Grimhold.Tests;

public sealed class StationTests : IDisposable
{
    private readonly EnemyArena _arena = new(room => room.Fixtures[Fixture.WeaponBench] = [new(5, 5)]);

    private Stage Stage => _arena.Stage;

    /// <summary>
    /// Null while no bench screen exists, which the tests use as the sign that it is closed.
    /// </summary>
    private static BenchScreen? Screen => Scenes.Find<BenchScreen>();

    private static UpgradeUIInstance Station => Scenes.Find<UpgradeUIInstance>()!;

    private static Vector3 Pad => Station.FindBelow<ActionArea>()!.Transform.Position;

    private static NewUpgradeGroupView View => Screen!.UpgradeGroupView;

    private static NewUpgradeGroupConfig Bench => NewUpgradeController.Instance.BenchUpgrades;

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void Passing_by_opens_nothing_staying_opens_the_screen_and_leaving_closes_it()
    {
        // 0.2 s on the pad is too short to open the screen. The default of one second is enough.
        StandAtBench(seconds: 0.2);
        Leave();
        Assert.Null(Screen);

        StandAtBench();
        Assert.IsType<WeaponNewUpgradePopup>(Screen);
        Assert.True(PlayerHealth.instance.IsReviveProtectionActive);

        Leave();
        Assert.Null(Screen);
        Assert.False(PlayerHealth.instance.IsReviveProtectionActive);
    }

    [Fact]
    public void A_station_waits_for_a_screen_that_has_opened_before_its_own()
    {
        var perks = Scenes.Active.Add("Perks");
        // This other screen holds the station back while the hero is already on the pad. When it
        // is destroyed the station opens by itself, without a new step onto the pad.
        perks.Add(new ScreenOwner());

        StandAtBench();
        Assert.Null(Screen);

        perks.Destroy();
        Stage.Run(2);
        Assert.IsType<WeaponNewUpgradePopup>(Screen);
    }

    [Fact]
    public void A_screen_closed_by_hand_stays_closed_shelters_him_no_longer_and_frees_the_display()
    {
        // Collected before the screen opens, so the same parts can be compared while it is open
        // and after it has closed.
        var display = Scenes.FindAll<HideAtUpgradeStationsUI>().ConvertAll(part => part.Require<Group>());
        StandAtBench();
        Assert.All(display, part => Assert.False(part.Interactable));

        Stage.Press(Key.Escape);
        // He still stands on the pad for these two seconds, and that must not open the screen
        // again. Only leaving and coming back does.
        Stage.Run(2);
        Assert.Null(Screen);
        Assert.False(PlayerHealth.instance.IsReviveProtectionActive);
        // Assert.All passes on an empty list, so this makes sure that there was something to
        // check.
        Assert.NotEmpty(display);
        Assert.All(display, part => Assert.True(part.Interactable));

        Leave();
        StandAtBench();
        Assert.IsType<WeaponNewUpgradePopup>(Screen);
    }

    [Fact]
    public void A_step_off_the_pad_and_straight_back_shelters_him_behind_the_new_screen()
    {
        StandAtBench();
        // 0.05 s is a step off and back at once. The end of the first visit must not take away the
        // protection that belongs to the second.
        Leave(seconds: 0.05);
        StandAtBench();

        Assert.NotNull(Screen);
        Assert.True(PlayerHealth.instance.IsReviveProtectionActive);
    }

    [Fact]
    public void A_death_on_the_pad_leaves_it_at_once_and_the_bench_works_again()
    {
        var station = UpgradeUIController.instance;
        StandAtBench();
        Stage.Press(Key.Escape);
        Stage.Run(1);

        // Checked without running the stage in between: the death itself has to end the visit, as
        // he does not walk off the pad. Otherwise the station would still count him as present
        // after his revival.
        PlayerHealth.instance.GetDamage(int.MaxValue, useHaptic: false);
        Assert.False(station.isActive);

        Stage.RunUntil(() => !PlayerHealth.instance.isDead);
        StandAtBench();
        Assert.NotNull(Screen);
    }

    [Fact]
    public void Buying_all_that_is_asked_unlocks_the_next_weapon_which_is_as_strong_as_promised()
    {
        StandAtBench();
        var (main, damage) = (View.MainUpgradeElement!, View.UpgradeElements[0]);
        // He has no coins yet, so the press leaves the level at 0 and opens the shop, which is
        // closed again before the buying starts.
        Buy(damage);
        Assert.Equal((0, State.Locked), (damage.Config!.CurrentLevel, main.State));
        Scenes.Find<ShopUICanvas>()!.CloseUI();

        Give(LootType.Coin_1, 1_000_000);
        Stage.Step();
        // Looks for the next element after each purchase, since buying changes the states.
        // Upgrades that do not count for the parent are left out, and the main one must stay
        // locked until the last that counts is bought.
        while (View.UpgradeElements.Find(element =>
            element is { State: State.Available, Config.IgnoreForParentUpgrade: false }) is { } element)
        {
            Assert.Equal(State.Locked, main.State);
            Assert.True(Buy(element));
        }

        // Read before the purchase, because afterwards the screen already speaks of the weapon
        // that follows.
        var promised = ((WeaponNewUpgradePopup)Screen!).NextWeapon.Power!.Text;
        Assert.True(Buy(main));
        Assert.True(main.UpgradePopupWindow!.Object.IsActive);
        Assert.Equal(WeaponType.MicroSMG, WeaponsController.instance.currWeaponType);
        Assert.Equal(promised, Screen!.HeldWeapon[0].Power!.Text);

        // Escape closes only the popup with the news. The screen behind it has moved on to the
        // next level, where the main upgrade is locked again and the count starts at 0.
        Stage.Press(Key.Escape);
        Assert.False(main.UpgradePopupWindow.Object.IsActive);
        Assert.Equal((State.Locked, State.Available), (main.State, damage.State));
        Assert.StartsWith("0/", View.ProgressText!.Text);
    }

    [Fact]
    public void Health_is_felt_at_once_and_a_locked_upgrade_names_its_level_and_cannot_be_bought()
    {
        Give(LootType.Coin_1, 1_000_000);
        StandAtBench();
        var health = View.UpgradeElements.Single(element => element.Config!.UpgradeEnum == NewUpgradeEnum.Health);
        // The promised value is read before buying and has to equal his total health right after
        // it.
        var promised = health.StatsUpgraded!.Text;
        Buy(health);
        Assert.Equal(promised, $"{PlayerHealth.instance.totalHealth}");

        var locked = View.UpgradeElements.First(element => element.State == State.Locked);
        locked.OnUpgradeClicked();
        Assert.Equal(0, locked.Config!.CurrentLevel);
        // Unlock levels are counted from 0 inside and from 1 on the label. Coins are plentiful
        // here, so only the lock can refuse the click.
        Assert.Equal($"Lvl.{Bench.SubUnlockLevel(locked.Config) + 1}", locked.LockedLevel!.Text);
    }

    [Fact]
    public void A_price_in_medals_which_no_shelf_sells_leads_to_no_shop()
    {
        UpgradeUIController.instance.SetActiveUI(UpgradeUIType.Helpers, true);
        Stage.Run(0.5);

        View.UpgradeElements[0].OnUpgradeClicked();

        Assert.Null(Scenes.Find<ShopUICanvas>());
        Assert.True(Service<UIManager>().IsOpen<IToastPopup>(), "Nothing says what he lacks.");
    }

    [Fact]
    public void An_arrow_hops_over_a_bench_only_while_something_there_can_be_paid_for()
    {
        // The arrow need not follow the coins at once, so each change is given three seconds.
        Stage.Run(3);
        Assert.False(HasArrow());

        Give(LootType.Coin_1, 1_000_000);
        Stage.Run(3);
        Assert.True(HasArrow());

        NewUpgradeController.SpendCurrency(LootType.Coin_1, 1_000_000, new(Placement.debug));
        Stage.Run(3);
        Assert.False(HasArrow());

        static bool HasArrow() => Station.FindBelow<HelpArrow>() is not null;
    }

    [Fact]
    public void A_restart_closes_the_screen_and_the_bench_works_again()
    {
        StandAtBench();
        // Moves him away without letting time pass, so the restart comes before the station can
        // deal with his leaving.
        Leave(seconds: 0);
        Stage.RestartWorld();
        Stage.Run(1);
        Assert.Null(Screen);

        Give(LootType.Coin_1, 1_000_000);
        StandAtBench();
        Assert.True(Buy(View.UpgradeElements[0]));
        Assert.Equal(1, Bench.Progress().Done);
    }

    [Fact]
    public void The_second_make_of_a_weapon_is_told_from_the_first()
    {
        NewUpgradeController.Instance.ForceUpgradeGroupLevel(Bench, 11);
        StandAtBench();

        Assert.Equal("Minigun 2", ((WeaponNewUpgradePopup)Screen!).NextWeapon.Name!.Text);
    }

    [Fact]
    public void A_hero_whom_a_new_scene_puts_onto_the_pad_has_to_come_back_to_it()
    {
        StandAtBench();
        PlayerSaveLoadPosition.instance.SavePosition();
        Stage.RestartWorld();
        Stage.Run(2);
        // Makes sure that he really is on the pad after the restart. Without this the missing
        // screen would prove nothing.
        Assert.True(Vector3.Distance(Hero.Position, Pad) < 0.5f);
        Assert.Null(Screen);

        Leave();
        StandAtBench();
        Assert.NotNull(Screen);
    }

    /// <summary>
    /// Presses the price of an element and tells whether its level rose. The list is scrolled first
    /// so that the press can reach the row: 1 is the top and 0 the bottom, so index 3 of 7 rows
    /// gives 1 - 3 / 6 = 0.5. An element outside a scroll view skips this. The two steps let the
    /// view follow before the press.
    /// </summary>
    private bool Buy(NewUpgradeElement element)
    {
        var level = element.Config!.CurrentLevel;
        var rows = View.UpgradeElements;
        element.FindAbove<ScrollView>()?.VerticalPosition = 1 - rows.IndexOf(element) / (rows.Count - 1f);
        Stage.Step(2);
        Stage.Press(element.NewUpgradeCostsLayout!);
        Stage.Run(0.3);
        return element.Config.CurrentLevel > level;
    }

    private void StandAtBench(double seconds = 1)
    {
        Hero.Position = Pad;
        Stage.Run(seconds);
    }

    private void Leave(double seconds = 1)
    {
        // The origin lies off the pad, as the bench was placed elsewhere in the room.
        Hero.Position = Vector3.Zero;
        Stage.Run(seconds);
    }
}
