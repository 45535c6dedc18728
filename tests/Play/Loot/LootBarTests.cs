/*
 * Checks how the interface shows loot: the row of bars at the top, a single bar, the icons that
 * fly to a bar, and a text bound to a balance. The tests change the wallet with Give and then read
 * the bars that LootBarsController holds, or count icons as they arrive at an attractor. Time has
 * to run in between wherever something counts up or flies.
 */
using Grimhold.Content;
using static Grimhold.Economy.LootType;

namespace Grimhold.Tests;

public sealed class LootBarTests : IDisposable
{
    private readonly LootYard _yard = new();

    private Stage Stage => _yard.Stage;

    private static IEnumerable<LootType> Shown =>
        LootBarsController.instance!.FindAllBelow<LootBar>().Select(bar => bar.lootType);

    public void Dispose() => _yard.Dispose();

    [Fact]
    public void Bars_show_what_is_carried_of_this_worlds_loot_with_coins_and_gems_first()
    {
        foreach (var type in new[] { Brick_1, Coin_1, Tube_2, Gem_1, Screw_1, Plank_1 }) Give(type, 3);
        // Planks drop out because nothing is left of them, and screws because they are not loot of
        // this world.
        Carried.RemoveLoot(Plank_1);
        Assert.Equal([Coin_1, Gem_1, Tube_2, Brick_1], Shown);

        Stage.RestartWorld();
        Assert.Equal([Coin_1, Gem_1, Tube_2, Brick_1], Shown);
    }

    [Fact]
    public void Eight_kinds_fit_side_by_side_and_a_ninth_takes_the_bar_that_changed_least_recently()
    {
        LootType[] kinds = [Brick_1, Tube_1, Izo_1, Izo_2, Coin_1, Gem_1, Plank_1, Tube_2];
        foreach (var type in kinds) Give(type, 3);
        Stage.Step(2);
        // Compared in sorted form, since only the set of kinds matters here; the order on screen
        // is checked at the end.
        Assert.Equal(kinds.Order(), Shown.Order());
        var places = LootBarsController.instance!.FindAllBelow<LootBar>().ConvertAll(bar => bar.Rect.ScreenBox);
        // The settings button goes last in the list, so the row of bars must also end before it
        // begins.
        places.Add(Scenes.FindAll<Button>().Single(button => button.Object.Name == "Settings").Rect.ScreenBox);
        Assert.All(places.Zip(places.Skip(1)), pair => Assert.True(pair.First.Max.X < pair.Second.Min.X));

        // Renewing the bricks makes Tube_1 the bar that changed longest ago, and the battery takes
        // its place.
        foreach (var type in new[] { Brick_1, Battery_1 }) Give(type, 3);
        Assert.Equal([Coin_1, Gem_1, Plank_1, Izo_2, Tube_2, Izo_1, Battery_1, Brick_1], Shown);
    }

    [Fact]
    public void A_bar_on_its_own_counts_up_the_gems_even_in_a_paused_hardcore_game()
    {
        GameModeController.currentGameMode = GameMode.Hardcore;
        Give(Gem_1, 5);
        var bar = Scenes.Find<CanvasMain>()!.AddLootBar(Gem_1);
        Stage.Step(2);
        Time.Pause(bar);

        Give(Gem_1, 100);
        Stage.Step(2);
        // Strictly between the old 5 and the new 105: the count has started in spite of the pause,
        // and has not jumped to the end.
        Assert.InRange(int.Parse(bar.amountText.Text), 6, 104);

        Stage.Run(0.5);
        Assert.Equal("105", bar.amountText.Text);
    }

    [Theory]
    [InlineData(Coin_1, true, 20)]
    [InlineData(Coin_1, false, 150)]
    [InlineData(Gem_1, true, 0)]
    public void A_burst_flies_to_its_bar_and_calls_back_even_without_one(LootType type, bool isLimited, int icons)
    {
        Give(Coin_1, 1);
        // The -1 tells a callback that never came from one that came with no icon arrived.
        var (arrived, arrivedAtCallback) = (0, -1);
        // Only coins are owned, so there is a bar for coins and none for gems. The gem burst sends
        // no icon but must still call back.
        LootBarsController.instance!.GetLootBarByLootType(Coin_1)!.lootAttractor.OnArrived.Add(() => arrived++);

        // The callback notes how many icons had landed by then, which shows that it waits for the
        // last one: 20 when limited, 150 when not.
        UILootDropController.instance.DropLoot(type, 150, () => arrivedAtCallback = arrived, isLimited);
        Stage.Run(2);

        Assert.Equal(icons, arrivedAtCallback);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(uint.MaxValue, 7)]
    public void A_spray_of_any_icon_has_at_least_one_and_no_more_than_the_limit(uint amount, int icons)
    {
        var (flights, arrived) = (UILootDropController.instance, 0);
        flights.maxAmount = 7;
        flights.defaultAttractor.OnArrived.Add(() => arrived++);

        new UI.Vfx.UiLootDropCaller { sprite = Coin_1.Icon(), amount = amount }.MakeItRain();
        Stage.Run(2);

        Assert.Equal(icons, arrived);
    }

    [Fact]
    public void In_hardcore_a_price_in_gems_is_paid_from_the_story_wallet_and_a_text_follows_the_balance()
    {
        GameModeController.currentGameMode = GameMode.Hardcore;
        Give(Gem_1, 5);
        var label = Scenes.Find<CanvasMain>()!.AddLabel("Gems", "", TextStyles.Button);
        // Shows the prefix and the balance, or the zero text alone when nothing is left.
        var text = label.Object.Add(new CustomLootBarUI { amountText = label, prefixString = "x", zeroText = "none" });
        label.Object.Add(new CustomLootBar { lootType = Gem_1, customLootBarUI = text });
        var button = label.AddLootPurchase("Buy");
        button.Initialize(new(new(PurchaseType.Loot, "Gem_1", 5), Gift));
        Stage.Step();
        Assert.Equal("x5", label.Text);

        button.Purchase();

        // Read without a frame in between, so the text must be told of the change by the wallet
        // itself.
        Assert.Equal(("none", 0), (label.Text, Owned(Gem_1)));
    }
}
