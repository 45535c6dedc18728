namespace Grimhold.Content;

/// <summary>What the offers are made of.</summary>
internal static class OfferWidgets
{
    public const float BannerHeight = 270;

    public static readonly Color Purple = 0x7A4FE0;

    /// <summary>A coloured ground with turning light and sparks, for the best thing in an offer.</summary>
    public static Image AddShowcase(this SceneComponent parent, Color color, float raysSize, float raysX = 0)
    {
        var ground = parent.AddImage("Showcase", Skin.Plate, color.Towards(Color.White, 0.15f));
        ground.LowerColor = color.Towards(Palette.Ink, 0.4f);

        var window = ground.Put("Light", new Mask()).Stretch(2);
        window.AddRays(raysSize).On(Anchor.Center, raysX, 30);
        return ground;
    }

    /// <summary>The violet button that asks for money. The rules write its price.</summary>
    public static TextButton AddPriceTag(this SceneComponent parent) =>
        parent.AddButton("Buy", "", ButtonColor.Violet).AsPriceTag();

    public static TextButton AsPriceTag(this TextButton button)
    {
        button.Label.Style = TextStyles.Title;
        return button.Sized(520, 160).At(Anchor.Bottom);
    }

    /// <summary>A clock and the time that is left of the current offer's turn.</summary>
    public static Image AddOfferClock(this SceneComponent parent)
    {
        var pill = parent.AddRoundPill("Time left", 270, 68);
        pill.AddIcon("Clock", Icons.Clock, 72).On(Anchor.Left, 30);
        var label = pill.AddLabel("Time", "", TextStyles.Amount with { Size = 38 }).Stretch(70, 4, 18, 8);
        pill.Object.Add(new SpecialOfferCountdown { Label = label });
        return pill;
    }

    /// <summary>Piles of loot side by side; the list grows from its one entry.</summary>
    public static List<SpecialOfferLootDescription> AddPiles(this Row row)
    {
        (row.FillsAlong, row.FillsAcross, row.Spacing) = (true, true, 8);
        var slot = row.AddImage("Pile", Skin.Slot).Sized(150);
        return
        [
            slot.Object.Add(new SpecialOfferLootDescription
            {
                palletImage = slot.AddIcon("Behind", null, 84).At(Anchor.Top, 24, -14),
                lootImage = slot.AddIcon("Icon", null, 96).At(Anchor.Top, -16, -28),
                lootText = slot.AddLabel("Amount", "", TextStyles.Heading with { Size = 28 }).AlongBottom(50, 12, 10),
            }),
        ];
    }

    /// <summary>A strip that shows the skins and amounts of the current offer, and opens it.</summary>
    public static TextButton AddOfferBanner(this SceneComponent parent)
    {
        const float textLeft = 330, buttonWidth = 220;

        var card = parent.AddCard("Special offer").Sized(ShopSection.Width, BannerHeight).AlongBottom(BannerHeight);
        var ground = card.AddShowcase(Purple, raysSize: 520, raysX: -280).Stretch(14, 12, 14, 20);
        var skins = ground.AddRow("Skins", spacing: -118).AlongLeft(textLeft - 10, 6);
        var banner = card.Object.Add(new SpecialOfferBanner
        {
            SkinIcons = [skins.AddIcon("Skin", null, 200)],
            Title = ground.AddLabel("Title", "", TextStyles.Button, Anchor.Left).Stretch(textLeft, 10, 20, 156),
            Amounts = ground.AddLabel("Amounts", "", TextStyles.Amount, Anchor.Left)
                .Stretch(textLeft, 84, buttonWidth + 20, 94),
        });
        ground.AddOfferClock().At(Anchor.BottomLeft, textLeft, 18).Sized(250, 68);

        var view = ground.AddButton("View", "offer_view", ButtonColor.Orange).Sized(buttonWidth, 124)
            .At(Anchor.BottomRight, -14, 12);
        view.Label.Style = TextStyles.Amount;
        view.OnClick.Wire(banner, it => it.Open());
        return view;
    }
}
