/*
 * Builds the shop's loot box section: a card for each entry of Boxes, then a heading button that
 * opens the drop rates of the same boxes. Fill makes the cards first, because the button takes its
 * list of boxes from them. AddCard looks up the box, lays out its picture, texts, keys and ways to
 * open, and hands these controls to a ShopLootBoxCard on the card's own object. No state is kept
 * between calls, so each call of Fill makes a separate set of cards.
 */
using Meta.Probabilties;
using UI;

namespace Grimhold.Content;

/// <summary>The shop's section of loot boxes: a wide card for each, with the player's keys for it.</summary>
internal static class LootBoxCards
{
    private const float Height = 300;
    private const float TextLeft = 310;

    private static readonly Vector2 ButtonSize = new(310, 124);

    /// <summary>
    /// The order here is the order of the cards, so the first entry is the card that Fill returns.
    /// An Id is both the box's identifier and a part of its text key: "rare" leads to
    /// loot_box_rare_note.
    /// </summary>
    private static readonly (string Id, CurrencyType Key, Color Ground)[] Boxes =
    [
        ("basic", CurrencyType.KeyBasic, Palette.Green),
        ("rare", CurrencyType.KeyRare, Palette.Teal),
        ("legendary", CurrencyType.KeyLegendary, Palette.Gold),
    ];

    /// <summary>Returns the first card.</summary>
    /// <param name="withSkipIts">Whether this copy of the section is the one for a game with skip-its.</param>
    public static ShopLootBoxCard Fill(Column section, ShopUICanvas shop, bool withSkipIts)
    {
        section.Object.Add(new SkipItsAbObjectToggler { shouldEnable = withSkipIts });
        section.Object.Add<ShopLootboxesCategory>();
        shop.conditionalParts.Add(section.Object);

        var cards = Array.ConvertAll(Boxes, box => AddCard(section, box.Id, box.Key, box.Ground));

        var rates = section.Heading().AddButton("Drop rates", "loot_box_drop_rates", ButtonColor.Blue)
            .Sized(310, 104).At(Anchor.Right, -6, -2);
        rates.Label.Style = TextStyles.Caption with { Size = 34 };
        var opener = new OpenLootboxesProbabilitiesButton { lootboxes = [.. cards.Select(c => c._lootBoxRewardable)] };
        rates.OnClick.Wire(rates.Object.Add(opener), o => o.Select());
        return cards[0];
    }

    private static ShopLootBoxCard AddCard(Column section, string id, CurrencyType key, Color color)
    {
        // The cast and the ! take for granted that a loot box is registered under this id: its
        // name and its picture's card depend on it below.
        var box = (LootBoxRewardable)RewardableContainer.Shared.GetByIdentifier(new(RewardType.LootBox, id))!;
        var card = section.AddCard($"{id} box").Sized(ShopSection.Width, Height);
        var picture = card.AddGround(color).Sized(262).At(Anchor.Left, 18, 3).AddIcon("Box", null, 220);
        // The insets run left, top, right, bottom. Of the height of 300, 24 above and 210 below
        // leave the title 66; the note gets 300 - 100 - 154 = 46.
        card.AddLabel("Title", box.RewardCardNameLocKey, TextStyles.Heading with { Size = 46 }, Anchor.Left)
            .Stretch(TextLeft, 24, 300, Height - 90);
        card.AddLabel("Note", $"loot_box_{id}_note", TextStyles.Note with { Size = 32 }, Anchor.Left)
            .Stretch(TextLeft, 100, 30, Height - 146);
        AddKeys(card, key);

        // 300 - 152 - 22 leaves a row of 126, just enough for buttons of 124. A change to Height
        // or ButtonSize has to keep this sum.
        var buttons = card.AddRow("Buttons", align: Anchor.Right).Stretch(TextLeft - 10, 152, 20, 22);
        var wait = buttons.AddRow("Next claim", spacing: 6).Sized(ButtonSize.X, ButtonSize.Y);
        wait.AddIcon("Gift", Icons.Gift, 72);
        var time = wait.AddLabel("Time", "", TextStyles.Heading).Sized(220, 70);

        var free = buttons.AddButton("Free", "l_free").Sized(ButtonSize.X, ButtonSize.Y);
        free.AddBadge();
        var video = buttons.AddVideoPurchase("Video", AdsPlacementType.ShopShardLootbox);
        var prices = buttons.AddPurchaseOptions("Prices", ButtonSize);
        prices.Object.Add(new FitSize { FitsHeight = false });

        return card.Object.Add(new ShopLootBoxCard
        {
            _lootBoxRewardable = box,
            _picture = picture.Object.Add(new LootboxVariantUi { _lootboxImage = picture }),
            _freeButton = free,
            rvButton = video.Sized(ButtonSize.X, ButtonSize.Y),
            _countdownView = wait.Object.Add(new CountdownView { _text = time }),
            _purchaseOptionsHandler = prices,
        });
    }

    private static void AddKeys(Image card, CurrencyType key)
    {
        card.AddCurrencyView(key).Require<Image>().Sized(170, 70).At(Anchor.TopRight, -106, -24);
        var more = card.AddRoundButton("More keys", Icons.Plus, ButtonColor.Green, 80).At(Anchor.TopRight, -22, -20);
        // The component that opens the resupply lies on the plus button itself and carries this
        // card's currency, so each card leads to its own kind of key.
        more.OnClick.Wire(more.Object.Add(new KeyResupplyButton { currencyType = key }), b => b.Open());
    }
}
