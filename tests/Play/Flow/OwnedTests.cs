/*
 * Lets the player pay for something, ends the game at many moments while the goods are still being
 * handed over, and compares his holdings at the next start with those before and after the deed.
 * Deeds are looked up by name and Holdings puts everything countable into one line of text, so a
 * mixture of old and new shows as a text that matches neither. Start builds the same lawn for the
 * first game and for each folder left behind, but arranges saved data only for the first. Two
 * further tests cover loot dropped by a boss and a building whose window is closed while the exit
 * is held up.
 */
using Gameplay.Core.Chests;
using Grimhold.Content;
using static Grimhold.Economy.LootType;
using static Grimhold.Tests.Lawn;

namespace Grimhold.Tests;

/// <summary>
/// What the player pays for is his with the price: wherever the game is closed or killed while the goods are still
/// shown on their way, the next start finds the whole deed or none of it.
/// </summary>
public sealed class OwnedTests : IDisposable
{
    /// <summary>
    /// Attribute arguments have to be constants, so the theory names its deed and finds the action
    /// here.
    /// </summary>
    private static readonly Dictionary<string, Action<Stage>> Deeds = new()
    {
        ["a chest for gems"] = stage => OpenChest(stage, PurchaseType.Loot),
        ["a chest for a ticket"] = stage => OpenChest(stage, PurchaseType.RewardedVideo),
        ["a pallet"] = BuyPallet,
        ["a bed"] = PickBed,
        ["a helper for gems"] = stage => Recruit(stage, PurchaseType.Loot),
        ["a helper for a ticket"] = stage => Recruit(stage, PurchaseType.RewardedVideo),
    };

    private readonly KilledGame _killed = new();

    /// <summary>
    /// Counts of 0 are left out and the order is fixed, so equal holdings give equal texts.
    /// </summary>
    private static string Holdings => string.Join(", ", new (int Count, string Name)[]
    {
        (Owned(Gem_1), "gems"), (Owned(Coin_1), "coins"), (Owned(Plank_1), "planks"), (Owned(Tube_1), "tubes"),
        ((int)DataManager.Instance.Get<CurrencyData>().Skipits, "tickets"),
        (Current.worldChests!.currentActiveChestsCount, "chests"),
        (HelpersController.instance.helperDatas.Count(data => data.helper.isActive), "helpers"),
    }.Where(item => item.Count > 0).Select(item => $"{item.Count} {item.Name}"));

    public void Dispose() => _killed.Dispose();

    [Theory]
    [InlineData("a chest for gems", "80 gems, 60 coins, 1 tickets")]
    [InlineData("a chest for a ticket", "100 gems, 60 coins")]
    [InlineData("a pallet", "70 gems, 50 planks, 1 tickets, 2 chests")]
    [InlineData("a bed", "100 gems, 6 tubes, 1 tickets, 1 chests")]
    [InlineData("a helper for gems", "80 gems, 1 tickets, 1 chests, 1 helpers")]
    [InlineData("a helper for a ticket", "100 gems, 1 chests, 1 helpers")]
    public void A_paid_deed_is_whole_wherever_the_game_ends(string deed, string after)
    {
        string before;
        using (var stage = Start())
        {
            Give(Gem_1, 100);
            stage.Suspend(TimeSpan.Zero);
            stage.Run(1);
            before = Holdings;

            Deeds[deed](stage);
            // Kills cover the first moments after payment, ordinary closings the longer time in
            // which the goods are shown.
            _killed.KillDuring(stage, seconds: 0.2);
            _killed.CloseDuring(stage, seconds: 2.5);
        }

        var found = new List<string>();
        foreach (var folder in _killed.Folders)
        {
            using var stage = Start(folder);
            found.Add(Holdings);
        }

        // Goods without the price, or the price without the goods, match neither text. The last
        // folder must hold the whole deed, so a game that never saves it fails too.
        Assert.All(found, holdings => Assert.Contains(holdings, new[] { before, after }));
        Assert.Equal(after, found[^1]);
    }

    [Theory]
    [InlineData(EnemieType.Enemie_L10_Alien_Boss, false, 5)]
    [InlineData(EnemieType.Enemie_L10_Alien_Boss, true, 5)]
    [InlineData(EnemyArena.Walker, false, 0)]
    public void A_boss_pays_also_what_is_left_lying(EnemieType type, bool isAbandoned, int gems)
    {
        using var arena = new EnemyArena();
        var enemie = EnemyArena.Add(type, new(15, 0, 15), data =>
            data.dropLootDatas = [new() { lootType = Gem_1, dropCountRange = new(5, 5) }]);
        enemie.Require<Health>().SetNewCurrHealth(1);
        EnemyArena.Kill(enemie);
        arena.Stage.Run(5);
        // None is collected yet and all 5 lie there, so what arrives later can only come from the
        // ground.
        Assert.Equal((0, 5), (Gems, LootYard.Lying.Sum(loot => loot.lootType == Gem_1 ? (int)loot.amount : 0)));

        // The boss's gems must come to him both when the world is left and when he just waits;
        // those of the ordinary enemy stay where they are.
        if (isAbandoned) arena.Stage.RestartWorld();
        else arena.Stage.Run(45);

        Assert.Equal(gems, Gems);
    }

    [Fact]
    public void A_building_is_not_paid_for_while_a_closed_window_waits_for_an_upload()
    {
        const int coins = 1_000_000;
        string wanted;
        using var folder = new ScratchFolder();
        using (var stage = WorldPlay.Enter(HubPlay.SwitchBaseOn, folder.Path, save: HubPlay.SkipTutorial))
        {
            stage.GoHome();
            RoomNamed("garden").OpenRoom();
            stage.GoHome();
            Give(Coin_1, coins - Owned(Coin_1));
            wanted = Plot().buildingName;
            var zone = Plot().openerlootDropArea!;
            stage.StandAt(zone.Transform.Position);
            // Stops as soon as the zone is paid up, before the building counts as open.
            stage.RunUntil(() => zone.GetReqLootData()[0] is var price && price.currAmountForCheck == price.ReqAmount);

            // Declared after the stage, so it is released before the stage is closed: the window
            // closes while the exit is still held.
            using var upload = App.HoldExit();
            stage.CloseWindow();
        }

        using var next = WorldPlay.Enter(HubPlay.SwitchBaseOn, folder.Path);
        next.GoHome();
        var paid = Plot().openerlootDropArea!.GetReqLootData()[0].currAmount;
        // Plot returns the first building not open, so the same name means that it was not opened
        // meanwhile. Coins in hand and coins in the zone must still make up the million.
        Assert.Equal((wanted, coins), (Plot().buildingName, Owned(Coin_1) + paid));

        static Building Plot() => Current.FindAllBelow<Building>().First(building => !building.isOpen);
    }

    private static Stage Start(string? folder = null) => EnterLawn(
        world =>
        {
            var planter = world.Entry<BedDescription>("planter");
            (planter.Slots, planter.Delay, planter.Amount) = (3, 1000, 2);
        },
        data =>
        {
            // A folder brings its own save. Writing the grown count of 3 over it would refill a
            // bed already picked and hide what the kill left.
            if (folder is not null) return;

            data.Get<CoreGameChestDataContainer>().IsFirstChestOpened = true;
            data.Get<CoreGameplayDataContainer>().SetGrowingLootCount("World_Green_garden_GLO_0_count", 3);
        },
        () => Setting<GemsRVConfig>().LootPaletteGemsPrice = 30,
        folder);

    private static void OpenChest(Stage stage, PurchaseType payment)
    {
        // Fails unless exactly one chest is active, so the deed cannot open another than the one
        // counted in Holdings.
        var chest = Current.worldChests!.chests.Single(it => it.isActivated);
        chest.dropLootDatas = [new() { dropCountRange = new(30, 30), amountRange = new(2, 2) }];
        stage.StandAt(chest.Transform.Position - Vector3.Forward, seconds: 2);
        Pay(stage, ChestsCollectController.instance.menu, payment);
    }

    private static void BuyPallet(Stage stage)
    {
        var pallet = Current.pallets!.pallets[0];
        stage.Suspend(TimeSpan.FromHours(1));
        stage.StandAt(pallet.Transform.Position - Vector3.Forward * 2, seconds: 1);
        stage.Press(pallet.Require<PalleteUI>().getButton);
        stage.Run(1);
        stage.Press(Scenes.Find<LootPalletScreen>()!.purchaseButton);
    }

    private static void PickBed(Stage stage) =>
        stage.StandAt(Thing<GrowingLootObject>("planter").Transform.Position + Vector3.Forward * 1.4f, seconds: 0.4);

    private static void Recruit(Stage stage, PurchaseType payment)
    {
        HelpersController.instance.ActivateRandomHelper();
        stage.RunUntil(() => HelpersCollectUI.instance.open);
        // Waits until just past the screen's reading time before pressing the button.
        stage.Run(UIScreenBase.TimeToRead + 0.1);
        Pay(stage, HelpersCollectUI.instance.uIMenu, payment);
    }

    /// <summary>
    /// Insists on exactly one button for the way of paying, so a missing or doubled offer fails
    /// here and not in the holdings.
    /// </summary>
    private static void Pay(Stage stage, UIMenu menu, PurchaseType payment) =>
        stage.Press(menu.FindAllBelow<PurchaseButton>().Single(it => it.PurchaseOption.PurchaseType == payment));
}
