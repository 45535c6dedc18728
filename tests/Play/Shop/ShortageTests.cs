/*
 * Plays out what happens when a player cannot pay a price, and what stray taps do around the
 * screens that then appear. Most tests start a request through Spend, which leaves its task
 * pending while a shortage screen is open, then give loot, press or close something, and await the
 * task for the result. The later tests press the same place repeatedly at measured intervals, to
 * pin down how long a sale stays shut after a screen appears or a tap lands. The tests work on the
 * stage that the field below enters and Dispose ends.
 */
using static Grimhold.Economy.LootType;

namespace Grimhold.Tests;

public sealed class ShortageTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance for each case, theory rows included, so balances and open
    /// screens do not carry over from one case to the next.
    /// </summary>
    private readonly Stage _stage = Enter();

    private static UIManager Ui => TestGame.Service<UIManager>();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Buying_a_pack_pays_it_once_closes_the_screen_and_lets_the_price_be_taken()
    {
        _stage.OpenShop();
        Give(Gem_1, 100);
        // The balance of 100 is too small for 600, so the task stays open until the pack is paid.
        // The purchase adds 1000 gems: 100 + 1000 - 600 leaves the 500 asserted at the end.
        var spending = Spend(Gem_1, 600);
        Assert.Equal([1, 2, 5], ShownPacks());

        _stage.Press(Scenes.Find<NoGemsScreen>()!.shopGemsButtons[1].purchaseButton);
        _stage.AnswerStore();
        _stage.Press(Scenes.Find<OneButtonPopupV2>()!.FindBelow<Button>()!);

        // Tuple elements are evaluated from left to right, so Await lets the payment finish before
        // the balance is read. Swapping them would read the gems too early.
        Assert.Equal((true, 500), (_stage.Await(spending).Result, Owned(Gem_1)));
    }

    /// <summary>
    /// The window of packs moves up with the price but stops at 3, where 3, 4 and 5 are the last
    /// three. That is why 50,000 gives the same kind of row as a price that a pack covers.
    /// </summary>
    [Theory]
    [InlineData(160, false, 0)]
    [InlineData(2400, false, 2)]
    [InlineData(50_000, false, 3)]
    [InlineData(1000, true, 0)]
    [InlineData(1500, true, 1)]
    public void The_two_smallest_packs_that_cover_the_price_are_shown_with_the_largest(
        int price, bool anyPurchaseEndsAds, int first)
    {
        TestGame.Setting<CustomAdsConfig>().ShouldDisableAdsAfterAnyPurchase = anyPurchaseEndsAds;
        Spend(Gem_1, price);

        Assert.Equal([first, first + 1, 5], ShownPacks());
    }

    /// <summary>
    /// Starting from 10 gems, a price of 11 with 5 bought leaves 10 + 5 - 11 = 4. If the buyer
    /// gives up, the 5 stay his and nothing is taken, which leaves 15. Without resupply no screen
    /// opens, so the 5 in that row are not handed out.
    /// </summary>
    [Theory]
    [InlineData(10, true, 0, false, true, 0)]
    [InlineData(11, false, 5, false, false, 10)]
    [InlineData(11, true, 0, false, false, 10)]
    [InlineData(11, true, 5, false, true, 4)]
    [InlineData(11, true, 5, true, false, 15)]
    public void A_price_is_taken_whole_or_not_at_all_after_one_chance_to_get_more(
        int price, bool mayResupply, int bought, bool givesUp, bool isPaid, int left)
    {
        using var buyer = new CancellationTokenSource();
        Give(Gem_1, 10);
        var request = LootUtility.GetSpendRequest(Gem_1, price, new(Placement.shop, "abc"), useResupply: mayResupply);
        var spending = TestGame.Service<LootSpendRequestHandler>().RequestSpend(request, buyer.Token);

        // No time runs between the request and this search, so the screen has to open within the
        // request itself.
        if (Scenes.Find<NoGemsScreen>() is { } screen)
        {
            Assert.Equal(new(Placement.resupply, "shop_abc"), screen.Properties.Placement);
            Give(Gem_1, bought);
            // The cancellation comes before the close, so the request is already given up when the
            // screen returns, although 15 gems would cover the price.
            if (givesUp) buyer.Cancel();
            screen.UI_Close();
        }

        Assert.Equal((isPaid, left), (_stage.Await(spending).Result, Owned(Gem_1)));
    }

    [Fact]
    public void The_loot_screen_closes_as_soon_as_there_is_enough()
    {
        // The 50 gems do not count towards a price in coins: at 49 coins the screen must still be
        // open, and one coin more closes it without a press.
        var spending = Spend(Coin_1, 50);
        Give(Coin_1, 49);
        Give(Gem_1, 50);
        _stage.Run(1);
        Assert.True(Ui.IsOpen<INoLootScreen>());

        Give(Coin_1, 1);

        Assert.Equal((true, 0, false), (_stage.Await(spending).Result, Owned(Coin_1), Time.IsPaused));
    }

    [Fact]
    public void The_shelf_sells_nothing_to_the_second_tap_on_a_price_that_it_has_come_to_cover()
    {
        Give(Gem_1, 1000);
        Spend(Coin_1, 50);
        // The place is kept as a point on the screen, so that both presses land where a finger
        // would, whatever lies there by then.
        var pack = Scenes.Find<NoLootScreen>()!.shopResourcesShelf.shopResourceButtons[1].button.Rect.ScreenBox.Center;

        _stage.Press(pack);
        Assert.Equal((1000, 0), (Owned(Gem_1), Owned(Coin_1)));

        // The first press came half a second after the request and sold nothing. After one more
        // second the same press must sell, so the shelf is shut only for a while.
        _stage.Run(1);
        _stage.Press(pack);
        Assert.True(Owned(Gem_1) < 1000);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nor_does_the_shop_that_comes_to_cover_a_price(bool isOpen)
    {
        if (isOpen) _stage.OpenShop();

        Shortage.Answer(Coin_1, scrollValue: 1);
        _stage.Run(0.5);
        var pack = Scenes.Find<ShopUICanvas>()!.FindBelow<ShopResourceButton>()!.button;

        // Levels are often bought in a quick row of taps, which does not end with the coins.
        for (var tap = 0; tap < 4; tap++)
        {
            Assert.False(pack.IsInteractable);
            _stage.Press(pack.Rect.ScreenBox.Center);
            _stage.Run(0.4);
        }

        // The pack was still shut at the fourth check, about 0.5 + 3 x 0.4 = 1.7 seconds in, yet
        // it opens 0.4 + 0.2 = 0.6 seconds after the last tap. The wait therefore counts from the
        // last tap and not from the opening.
        _stage.Run(0.2);
        Assert.True(pack.IsInteractable);
    }

    [Theory]
    [InlineData(0.2)]
    [InlineData(0.7)]
    public void A_second_tap_on_the_way_to_the_shelves_buys_nothing_there(double interval)
    {
        Give(Gem_1, 1000);
        // The shop is opened once only to learn where the pack will lie, then closed, so that the
        // first press lands there before the shop returns.
        var shop = _stage.OpenShop(ShopSubMenu.Resource, scroll: 0);
        var pack = shop.FindBelow<ShopResourcesShelf>()!.shopResourceButtons[1].button.Rect.ScreenBox.Center;
        shop.CloseUI();

        _stage.Press(pack);
        ShopMenuController.instance.OpenShop(ShopSubMenu.Resource, scrollValue: 0);
        _stage.Run(interval);
        _stage.Press(pack);

        // The shop must be active, or unchanged gems would prove nothing.
        Assert.Equal((true, 1000), (shop.IsActive, Owned(Gem_1)));
    }

    [Fact]
    public void The_second_click_on_a_message_buys_nothing_behind_it()
    {
        Give(Gem_1, 1000);
        Ui.Open<IOneButtonPopup>(new OneButtonPopupProperties("", ""));
        _stage.Run(0.5);

        var place = Scenes.Find<OneButtonPopupV2>()!.okayButton.Rect.ScreenBox.Center;
        _stage.Press(place);
        _stage.RunUntil(() => !Ui.IsOpen<IOneButtonPopup>() && !Input.IsBlocked);
        _stage.Run(0.4);
        _stage.Press(place);
        // The balance of 1000 covers 10 easily, so a false result means that the request was
        // turned down because it followed the click so closely.
        Assert.False(_stage.Await(Spend(Gem_1, 10)).Result);

        _stage.Run(0.6);
        _stage.Press(place);
        Assert.True(_stage.Await(Spend(Gem_1, 10)).Result);
    }

    /// <summary>
    /// Clicks 0.3 seconds apart count as one purchase of 50 gems. The next press comes 0.3 + 0.5 =
    /// 0.8 seconds after the last click and is paid again.
    /// </summary>
    [Fact]
    public void A_triple_click_on_a_pack_pays_for_one()
    {
        Give(Gem_1, 1000);
        var shelf = _stage.OpenShop(ShopSubMenu.Resource, scroll: 0).FindBelow<ShopResourcesShelf>()!;
        var pack = shelf.shopResourceButtons[1].button;

        for (var click = 0; click < 3; click++)
        {
            _stage.Press(pack);
            _stage.Run(0.3);
        }

        Assert.Equal(950, Owned(Gem_1));

        _stage.Run(0.5);
        _stage.Press(pack);
        Assert.Equal(900, Owned(Gem_1));
    }

    [Fact]
    public void Loot_that_is_on_no_shelf_is_refused_with_a_toast_every_time()
    {
        // The second attempt shows that the first refusal leaves nothing behind that would change
        // the answer.
        for (var attempt = 0; attempt < 2; attempt++)
        {
            var spending = Spend(HelperMedal_1, 5);

            Assert.Equal((true, false), (spending.IsCompleted, _stage.Await(spending).Result));
            Assert.Equal((true, false, false), (Ui.IsOpen<IToastPopup>(), Time.IsPaused, Input.IsBlocked));
        }
    }

    [Fact]
    public void The_shop_covers_the_screens_that_led_to_it_and_lies_under_those_that_it_opens()
    {
        Ui.Open<IOneButtonPopup>(new OneButtonPopupProperties("", ""));
        var spending = Spend(Gem_1, 1);

        Scenes.Find<NoGemsScreen>()!.OpenShop();
        // Going on to the shop ends the request unpaid; the price is not taken later from what is
        // bought there.
        Assert.False(_stage.Await(spending).Result);
        _stage.Run(0.5);
        var shop = Topmost<ShopUICanvas>()!;
        Assert.Equal(ShopSubMenu.Store, shop.currSubShopMenu!.type);
        var page = shop.currSubShopMenu.shopMenu;
        Assert.Equal(0, page.scrollRect.VerticalPosition, 0.01);
        page.ResetScrollRect();
        Assert.Equal(1, page.scrollRect.VerticalPosition, 0.01);

        // A second shortage, now raised from within the shop, has to lie above it. The two presses
        // of Escape then peel off the gem screen and the shop, which uncovers the message opened
        // first.
        Spend(Gem_1, 1);
        Assert.NotNull(Topmost<NoGemsScreen>());
        _stage.Press(Key.Escape);
        _stage.Run(0.6);
        _stage.Press(Key.Escape);
        _stage.Step(2);

        Assert.Null(Topmost<OneButtonPopupV2>()!.Get<Canvas>());
    }

    /// <summary>
    /// Takes the first object hit in the middle of the screen and searches upwards from it, so the
    /// result is null if something other than a T lies on top.
    /// </summary>
    private static T? Topmost<T>() where T : class => Pointers.HitsAt(Screen.Size / 2)[0].Object.FindAbove<T>();

    private static IEnumerable<int> ShownPacks() =>
        Scenes.Find<NoGemsScreen>()!.FindAllBelow<ShopGemsButton>().Select(pack => pack.amountID);

    /// <summary>
    /// Returns the task without awaiting it, since it may need the player's answer. The half second
    /// lets a shortage screen open first.
    /// </summary>
    private Task<LootSpendResult> Spend(LootType type, int price)
    {
        var spending = TestGame.Service<LootSpendRequestHandler>()
            .RequestSpend(LootUtility.GetSpendRequest(type, price, Gift), CancellationToken.None);
        _stage.Run(0.5);
        return spending;
    }
}
