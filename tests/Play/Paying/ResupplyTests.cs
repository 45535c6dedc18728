/*
 * Checks what happens when a price in currency exceeds the balance. Requests travel as signals:
 * they are answered at once when resupply is off, while a button that is short opens the resupply
 * screen and waits. Tests then buy a pack, leave the screen, destroy the button or prevent the
 * screen from opening, and check that the waiting purchase ends correctly. Ask brings a button
 * into that waiting state, and Screen reads the screen that it opened.
 */
using Grimhold.Content;
using static Grimhold.Economy.CurrencyType;

namespace Grimhold.Tests;

public sealed class ResupplyTests : Counter
{
    /// <summary>
    /// Cast to the concrete class to reach its cards and texts. It is valid once the screen has
    /// been opened, so call Ask first.
    /// </summary>
    private static CurrencyResupplyScreen Screen => (CurrencyResupplyScreen)Ui.GetScreen<ICurrencyResupplyScreen>()!;

    /// <summary>
    /// The wallet holds 7. A price of 5 leaves 2, and 0 succeeds and takes nothing. A price of 8 is
    /// refused whole, and -1 is refused too, where a plain subtraction would add a key.
    /// </summary>
    [Theory]
    [InlineData(5, true, 2)]
    [InlineData(0, true, 7)]
    [InlineData(8, false, 7)]
    [InlineData(-1, false, 7)]
    public void Without_resupply_a_request_is_answered_within_the_call(int price, bool isPaid, int left)
    {
        var signals = TestGame.Service<SignalBus>();
        signals.Subscribe<CurrencySpendRequestResultSignal>(result => Events.Add($"signal {result.IsSuccess}"));
        Currencies.Add(KeyBasic, 7, Gift);

        signals.Fire(new CurrencySpendRequestSignal(KeyBasic, price, Shop, paid => Events.Add($"callback {paid}"))
        {
            UseResupply = false,
        });

        // No step runs between Fire and this check, so both answers come within the call, the
        // signal before the callback.
        Assert.Equal([$"signal {isPaid}", $"callback {isPaid}"], Events);
        Assert.Equal(left, Currencies.GetAmount(KeyBasic));
    }

    [Fact]
    public void A_player_who_is_short_buys_a_pack_and_then_gets_what_he_came_for_each_time()
    {
        Currencies.Add(KeyBasic, 2, Gift);
        var button = Sell(Canvas.AddCurrencyPurchase("Buy"), new(PurchaseType.Currency, "KeyBasic", 5));

        // Each round starts with 2 keys against a price of 5, so 3 are missing. The pack of 5
        // makes 7 and the purchase takes 5, which leaves 2 again. The second round shows that
        // nothing of the first lingers.
        for (var round = 1; round <= 2; round++)
        {
            Ask(button);
            Assert.Equal(new AnalyticsPlacement(Placement.resupply, "shop_x"), Screen.Properties.Placement);
            Assert.Contains(">3<", Screen._requiredText.Text);
            Assert.Equal(["x5", "x1,200"], Screen.FindAllBelow<ShopCard>().Select(card => card._countText.Text));
            Screen.Properties.OnAnyOptionBought = () => Events.Add("bought");

            Stage.Press(Screen._smallCards[0].button);
            Stage.AnswerStore();
            Stage.Run(3);
            Stage.Press(new Vector2(20, 400));
            Stage.RunUntil(() => !button.IsPurchasing);
        }

        Assert.Equal(["bought", "complete with 1", "bought", "complete with 2"], Events);
        Assert.Equal((2, false, false), (Currencies.GetAmount(KeyBasic), Time.IsPaused, Input.IsBlocked));
    }

    [Fact]
    public void The_success_of_another_request_is_not_taken_for_payment()
    {
        var button = Sell(Canvas.AddCurrencyPurchase("Buy"), new(PurchaseType.Currency, "KeyBasic", 5));
        Ask(button);

        // This free request succeeds at once and announces a success while the button still waits
        // for its own. Taking that for payment would deliver the goods, so closing the screen must
        // still end in "failed".
        TestGame.Service<SignalBus>().Fire(new CurrencySpendRequestSignal(KeyBasic, 0, Shop));
        Stage.Press(Key.Escape);
        Stage.Run(1);

        Assert.Equal(("failed", 0), (Assert.Single(Events), Goods));
    }

    [Fact]
    public void A_button_that_has_gone_meanwhile_takes_nothing()
    {
        var button = Sell(Canvas.AddCurrencyPurchase("Buy"), new(PurchaseType.Currency, "KeyBasic", 5));
        Ask(button);

        button.Object.Destroy();
        // The balance now covers the price, so a purchase that was still alive could take the 5
        // keys when the screen closes. The destroyed button must neither spend nor report.
        Currencies.Add(KeyBasic, 5, Gift);
        Screen.UI_Close();
        Stage.Run(1);

        Assert.Equal((5, 0, 0), (Currencies.GetAmount(KeyBasic), Goods, Events.Count));
    }

    [Fact]
    public void A_screen_that_cannot_open_leaves_nobody_waiting()
    {
        // Without its registration the screen cannot open, so no closing of it could ever end the
        // wait; the purchase has to fail by itself.
        TestGame.Service<UIFrame>().RemoveScreenInfo(typeof(CurrencyResupplyScreen));

        Ask(Sell(Canvas.AddCurrencyPurchase("Buy"), new(PurchaseType.Currency, "KeyBasic", 5)));

        Assert.Equal("failed", Assert.Single(Events));
    }

    private void Ask(PurchaseButton button)
    {
        Stage.Press(button);
        Stage.Run(1);
    }
}
