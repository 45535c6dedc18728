/*
 * Builds the chest and deal cards in any column and width, so that different pages can share them.
 * BuildHallShop puts them into a popup of its own, with the balances on the sheet below. AddChests
 * and AddDeals both size their cards with CardWidth, and AddCardButton gives the buttons a common
 * look. AddChest and AddDeal attach a view component to each card, hand it the widgets and only
 * then wire the clicks, since the handlers need that component.
 */
namespace Grimhold.Content;

/// <summary>The chests and the deals, as both the gear hall and the shop's page show them.</summary>
internal static class GearShopCards
{
    private const int Columns = 3;
    private const float ChestHeight = 590;
    private const float DealHeight = 340;
    private const float CardGap = 8;

    public static void BuildHallShop(CanvasGearsShop screen)
    {
        var popup = screen.AsScenePopup("gear_shop", 1640);
        var column = popup.Body.AddColumn("Goods", spacing: 12);
        AddChests(column, width: 840);
        column.AddLabel("Deals", "shop_gear_deals", TextStyles.Heading);
        AddDeals(column, width: 840, TextStyles.Note);
        AddBalances(popup.Sheet).On(Anchor.Bottom, 0, -36);
    }

    /// <summary>
    /// Returns the row unplaced, so that the caller decides where it sits.
    /// </summary>
    public static Row AddBalances(SceneComponent parent)
    {
        var wallet = parent.AddRow("Wallet").Sized(800, 90);
        wallet.AddBalance(LootType.BaseComponent3);
        wallet.AddBalance(GearDailyDealsController.Currency);
        return wallet;
    }

    public static void AddChests(Column column, float width)
    {
        var row = column.AddRow("Chests", CardGap).Sized(width, ChestHeight);
        for (var index = 0; index < Columns; index++) AddChest(row, index, CardWidth(width));
    }

    public static void AddDeals(Column column, float width, TextStyle timerStyle)
    {
        var timer = column.AddLabel("Reset", "", timerStyle).Sized(width, 44);
        timer.Object.Add(new DailyDealResetTimer { Text = timer });

        // Room for two rows of three cards: 2 * 340 + 8 = 688 high.
        var grid = column.AddGrid("Deals", Columns).At(Anchor.Top).Sized(width, 2 * DealHeight + CardGap);
        (grid.CellSize, grid.Spacing) = (new(CardWidth(width), DealHeight), new(CardGap));
        grid.Object.Add(new GearDealsView { DailyDeals = [AddDeal(grid, CardWidth(width))] });
    }

    /// <summary>
    /// Shares out what the gaps leave. For a width of 840 that is (840 - 2 * 8) / 3, about 274.7.
    /// </summary>
    private static float CardWidth(float width) => (width - (Columns - 1) * CardGap) / Columns;

    private static void AddChest(Row row, int index, float width)
    {
        var card = row.AddCard($"Chest {index}").Sized(width, ChestHeight);
        // Added before the chest icon, so that the rays lie behind it.
        card.AddRays(250).On(Anchor.Top, 0, -170);
        var title = card.AddLabel("Title", "", TextStyles.Heading with { Size = 34 }).AlongTop(50, 18, sides: 16);
        var icon = card.AddIcon("Chest", null, 190).On(Anchor.Top, 0, -160);
        var description = card.AddParagraph("Description", "").AlongTop(84, 256, sides: 18);
        // Spans 140 to 230 from the bottom, where the free buttons, from 132 to 240, also lie. The
        // timer and the free offer therefore cannot be read together.
        var timer = card.AddParagraph("Timer", "").AlongBottom(90, 140, sides: 22);
        (description.Size, timer.Size) = (26, 28);

        // Fills the card without a look of its own. It groups both free buttons, so that FreeOffer
        // can switch them as one while the switcher picks between them.
        var offer = card.Object.AddElement("Offer").Stretch(0, 0, 0, 0);
        var free = AddCardButton(offer, "Free", Icons.Ads, ButtonColor.Orange, width, "gear_free")
            .At(Anchor.Bottom, 0, 132);
        var vip = AddCardButton(offer, "VIP", Icons.Crown, ButtonColor.Orange, width, "gear_free")
            .At(Anchor.Bottom, 0, 132);
        free.Object.Add<AdsButton>();
        offer.Object.Add(new AdsFreeButtonSwitcher { adsButton = free.Object, freeButton = vip.Object });
        // The buy and key buttons share one place at the card's bottom, so only one of them can be
        // used at a time.
        var pay = AddCardButton(card, "Buy", Icons.Gem, ButtonColor.Green, width);
        var key = AddCardButton(card, "Key", Icons.Key, ButtonColor.Blue, width);

        var chest = card.Object.Add(new GearChestShopUI
        {
            ChestIndex = index,
            Title = title,
            Icon = icon,
            Description = description,
            TimerText = timer,
            FreeButton = free,
            FreeOffer = offer.Object,
            PayButton = pay,
            PriceFace = AddPriceFace(pay),
            PriceText = pay.Label,
            CurrencyIcon = pay.Icon,
            KeyButton = key,
            KeyText = key.Label,
            KeyIcon = key.Icon,
        });
        free.OnClick.Wire(chest, it => it.OnFreeClicked());
        vip.OnClick.Wire(chest, it => it.OnFreeClicked());
        pay.OnClick.Wire(chest, it => it.OnPayClicked());
        key.OnClick.Wire(chest, it => it.OnKeyClicked());
    }

    /// <summary>
    /// Builds every state of a deal at once. The shard and the gear card share the top, and the
    /// three buttons share the bottom, so the view has to show one of each.
    /// </summary>
    private static GearDailyShopUI AddDeal(Grid grid, float width)
    {
        var card = grid.AddCard("Deal");
        var shard = card.AddIcon("Shards", null, 150).At(Anchor.Top, 0, -18);
        var video = AddCardButton(card, "Video", Icons.Ads, ButtonColor.Orange, width, "gear_free");
        var free = AddCardButton(card, "Free", null, ButtonColor.Green, width, "gear_free");
        var buy = AddCardButton(card, "Buy", Icons.Of(GearDailyDealsController.Currency), ButtonColor.Green, width);

        var deal = card.Object.Add(new GearDailyShopUI
        {
            ShardItemView = shard.Object.Add(new GearShardItemView { TypeIcon = shard }),
            GearItemView = card.AddGearCard("Gear", 150).At(Anchor.Top, 0, -18),
            Amount = card.AddLabel("Amount", "", TextStyles.Heading with { Size = 34 }).AlongTop(46, 168, sides: 16),
            PriceText = buy.Label,
            PriceFace = AddPriceFace(buy),
            RVParent = video.Object,
            FreeParent = free.Object,
            GemParent = buy.Object,
            PurchasedParent = card.AddIcon("Taken", Icons.Check, 90).At(Anchor.Bottom, 0, 30).Object,
            PurchaseFX = card.Rect.AddEffect("Burst", Effects.ScreenBurst),
        });
        // All three buttons call the same handler, so the view must know from the deal itself how
        // it is paid. The cast gives the list a type to loop over.
        foreach (var button in (Button[])[video, free, buy]) button.OnClick.Wire(deal, it => it.OnClicked());
        return deal;
    }

    /// <summary>
    /// Holds both looks of a price button, green for a price within reach and grey for one too
    /// dear, for the view to choose from.
    /// </summary>
    private static GearPriceFace AddPriceFace(TextButton button) => button.Object.Add(new GearPriceFace
    {
        Face = button.Face,
        AffordableSprite = Skin.GreenButton,
        TooDearSprite = Skin.GreyButton,
    });

    /// <summary>
    /// The width leaves 14 free on each side of the card. An empty text is meant for labels that
    /// the view fills in later.
    /// </summary>
    private static TextButton AddCardButton(
        SceneComponent card, string name, Sprite? icon, ButtonColor color, float cardWidth, string text = "")
    {
        var button = card.AddButton(name, text, color, icon).Sized(cardWidth - 28, 108).At(Anchor.Bottom, 0, 20);
        button.Icon.Sized(54);
        button.Label.Style = TextStyles.Amount with { Size = 36 };
        // With an icon the label starts at 86 to clear it; without one it keeps its usual place.
        if (icon is not null) button.Label.Stretch(86, 16, 22, 32);
        return button;
    }
}
