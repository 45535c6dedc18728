/*
 * Checks the treasure chests of a world: how waiting brings them back, what their menu offers and
 * what each way of opening pays. Each test holds its own stage and arranges the saved data or the
 * object table before the world is entered. Open then fills the one active chest and walks the
 * hero to it, and Take presses a button of the menu and waits until the coins are out. The static
 * properties look up the current world, menu and save on each use, so they remain usable after a
 * reload.
 */
using Gameplay.Core.Chests;
using Grimhold.Content;
using Meta.SkipIts.Data;
using static Grimhold.Economy.LootType;
using static Grimhold.Tests.Lawn;

namespace Grimhold.Tests;

public sealed class ChestTests
{
    private static WorldChests Chests => Current.worldChests!;

    private static ChestsCollectController Menu => ChestsCollectController.instance;

    private static CoreGameChestDataContainer Saved => DataManager.Instance.Get<CoreGameChestDataContainer>();

    /// <summary>
    /// Adds the coins on the ground to those owned, so the result does not depend on how many the
    /// hero has already picked up.
    /// </summary>
    private static int CoinsInSight =>
        Owned(Coin_1) + LootYard.Lying.Where(loot => loot.lootType == Coin_1).Sum(loot => (int)loot.amount);

    [Fact]
    public void Time_away_brings_chests_up_to_the_limit_and_a_new_room_one_beyond_it()
    {
        using var stage = EnterLawn(
            world =>
            {
                var arena = world.Rooms.Single(room => room.Name == "arena");
                arena.Objects = [.. arena.Objects, new ChestDescription { At = [new(5, 5)] }];
            },
            data => data.Get<CoreGameChestDataContainer>().SetWorldTimer("World_Green", 1800),
            () => Assets.Replace(() => ObjectTable.Read() with { ChestSeconds = 600, MostChests = 2 }));
        // The saved 1800 seconds are worth three chests at 600 each, but the limit is 2. At the
        // limit the timer stands at 0, so the surplus is not kept.
        Assert.Equal((2, 0), (Chests.currentActiveChestsCount, Chests.timer));

        Chests.chests[0].DeactivateChest();
        // One chest is missing, and 650 seconds bring it back. The 50 left over are dropped
        // because the limit is reached again.
        stage.Suspend(TimeSpan.FromSeconds(650));
        Assert.Equal((2, 0), (Chests.currentActiveChestsCount, Chests.timer));

        RoomNamed("arena").OpenRoom();
        stage.Reload();
        Assert.Equal(3, Chests.currentActiveChestsCount);

        stage.ResetLevel();
        Assert.Equal(1, Chests.currentActiveChestsCount);
    }

    [Fact]
    public void A_clock_that_was_a_year_ahead_puts_off_neither_chests_nor_pallets()
    {
        using var stage = EnterLawn(arrange: () => Assets.Replace(
            () => ObjectTable.Read() with { ChestSeconds = 600, MostChests = 2, PalletSeconds = 300 }));
        // Once the clock goes back, a time noted on entry lies a year ahead. The wait must still
        // come out between nothing and one full period.
        stage.Clock.Advance(TimeSpan.FromDays(-365));
        stage.Reload();
        Assert.InRange(SecondsToPallet(), 0, 300);

        // An earlier version had saved the year.
        Saved.SetWorldTimer("World_Green", -31_000_000);
        stage.Reload();
        Assert.InRange(Chests.timer, 0, 600);

        static double SecondsToPallet() => Current.pallets!.pallets[0].Require<PalletTimer>().SecondsLeft;
    }

    [Fact]
    public void The_time_waited_for_a_chest_is_on_the_disk_when_the_window_closes()
    {
        using var folder = new ScratchFolder();
        using (var first = Enter(userFolder: folder.Path))
        {
            RoomNamed("classroom").OpenRoom();
            // With its active chest gone, the world has a wait to count.
            Chests.chests.Single(chest => chest.isActivated).DeactivateChest();
            PlayerHealth.instance.Protect(this);
            first.Run(20.5);
            first.CloseWindow();
        }

        var waited = 0f;
        // The second game is entered only for its save callback, which reads the timer as it was
        // loaded. Of the 20.5 seconds played, 20 are expected.
        Enter(userFolder: folder.Path, save: _ => waited = Saved.GetWorldTimer("World_1")).Dispose();

        Assert.Equal(20, waited);
    }

    [Fact]
    public void The_first_chest_is_free_and_whole_and_stays_taken()
    {
        using var stage = EnterLawn();
        Open(stage, coins: 30);
        Assert.Equal(["Free"], Buttons());

        Take(stage, "Free");
        Assert.Equal(60, CoinsInSight);

        stage.Reload();
        Assert.Equal(0, Chests.currentActiveChestsCount);
    }

    /// <summary>
    /// The chest holds 30 coins of 2, so 60 in all. Part gives half of that for nothing, and Loot
    /// gives the whole for the 20 gems.
    /// </summary>
    [Theory]
    [InlineData("Part", false, 30, 20)]
    [InlineData("Loot", false, 60, 0)]
    [InlineData("Video", true, 40, 20)]
    public void A_later_chest_gives_what_its_way_is_worth(string way, bool isVip, int coins, int gemsLeft)
    {
        using var stage = EnterLawn(save: data => data.Get<CoreGameChestDataContainer>().IsFirstChestOpened = true);
        (AdsController.instance.isVIPActive, Menu.freeCollectPerc, Menu.gemsCollectPrice) = (isVip, 0.5f, 20);
        Give(Gem_1, 20);
        Open(stage, coins: 30);
        Assert.Equal(isVip ? ["Video"] : ["Loot", "Video", "Part"], Buttons());

        Take(stage, way);

        Assert.Equal((coins, gemsLeft), (CoinsInSight, Owned(Gem_1)));
        Assert.Equal(1, CountOf(GameEvent.OpenChest));
    }

    [Fact]
    public void While_the_menu_lingers_after_a_ticket_no_other_way_is_open()
    {
        using var stage = EnterLawn(save: data => data.Get<CoreGameChestDataContainer>().IsFirstChestOpened = true);
        DataManager.Instance.Get<SkipItsIntroductionDataContainer>().IsSkipItsIntroduced = true;
        Give(Gem_1, 100);
        Open(stage, coins: 30);

        stage.Press(ButtonNamed("Video"));
        Assert.NotNull(ButtonNamed("Video").Object.FindChild("Spent"));
        // The ticket has already paid for the whole chest, so this press and the one on Part must
        // change nothing: the 100 gems stay and the opening is counted once.
        stage.Press(ButtonNamed("Loot"));
        Take(stage, "Part");

        Assert.Equal((60, 100), (CoinsInSight, Owned(Gem_1)));
        Assert.Equal((1, 1), (CountOf(GameEvent.OpenChest), CountOf(GameEvent.OpenChest_SkipIt)));
    }

    [Fact]
    public void A_chest_that_is_left_stays_and_a_new_one_does_not_pop_up_under_the_hero()
    {
        using var stage = EnterLawn();
        var chest = Open(stage, coins: 1);
        Take(stage, "Close");
        Assert.True(chest.isActivated && !Saved.IsFirstChestOpened);

        var other = Chests.chests.Single(it => it != chest);
        // The hero stands on the spot before the chest is activated, so its body has to stay
        // hidden until he has walked away.
        stage.StandAt(other);
        Chests.ActivateChest(other);
        stage.Run(2);
        Assert.False(other.chestBody.IsActive);

        stage.StandAt(Vector3.Zero, seconds: 1.1);
        Assert.True(other.chestBody.IsActive);
    }

    [Fact]
    public void A_chest_opens_only_after_the_fight_with_a_boss()
    {
        using var stage = EnterLawn();
        EnemiesController.instance.IsBossFightOn = true;
        Open(stage, coins: 1);
        Assert.False(Menu.menu.isActive);

        EnemiesController.instance.IsBossFightOn = false;
        // The hero has not moved since the fight, so the menu must open without a second approach.
        stage.Run(2);
        Assert.True(Menu.menu.isActive);
    }

    [Fact]
    public void A_poor_player_sees_the_price_and_the_video_offer_counts_once()
    {
        using var stage = EnterLawn(save: data => data.Get<CoreGameChestDataContainer>().IsFirstChestOpened = true);
        Menu.gemsCollectPrice = 20;

        Open(stage, coins: 30);

        Assert.Equal(["Loot", "Video", "Part"], Buttons());
        Assert.Single(
            ZentarKit.Events,
            sent => sent.Name == "rewarded_button_shown" && sent.Values.Values.Contains(AdsPlaces.takeFullChest));
    }

    [Fact]
    public void The_first_chest_stays_free_when_gems_arrive_while_its_menu_is_open()
    {
        using var stage = EnterLawn();
        Open(stage, coins: 1);

        // The menu is open when the gems arrive, and a refresh must not turn the free offer into a
        // paid one.
        Give(Gem_1, 1000);

        Assert.Equal(["Free"], Buttons());
    }

    /// <summary>
    /// Needs exactly one active chest, or Single throws. The loot is replaced before the hero
    /// arrives, and both ranges have equal ends, so the chest holds exactly twice the given coins.
    /// </summary>
    private static Chest Open(Stage stage, int coins)
    {
        var chest = Chests.chests.Single(it => it.isActivated);
        chest.dropLootDatas = [new() { dropCountRange = new(coins, coins), amountRange = new(2, 2) }];
        stage.StandAt(chest.Transform.Position - Vector3.Forward, seconds: 2);
        return chest;
    }

    private static void Take(Stage stage, string button)
    {
        stage.Press(ButtonNamed(button));
        stage.RunUntil(() => !Menu.menu.isActive);
        // The coins leave the chest after the menu has closed, so they get two more seconds.
        stage.Run(2);
    }

    private static string[] Buttons() => [.. Menu.menu.FindAllBelow<PurchaseButton>().Select(it => it.Object.Name)];

    private static Button ButtonNamed(string name) =>
        Menu.menu.FindAllBelow<Button>().Single(it => it.Object.Name == name);
}
