/*
 * Lays out the screens of the drinks machine and the one that introduces the drinks bar. Each
 * Build method receives a screen, adds its pictures, texts and buttons, and leaves the behaviour
 * to the screen's own class. The offer has one card for each value of the drink enum, so a new
 * drink gets a card without a change here.
 */
namespace Grimhold.Content;

/// <summary>The layouts of a visit to the drinks machine.</summary>
internal static class DrinkScreens
{
    /// <summary>
    /// The text column lies between the plate, which ends at 22 + 210 = 232, and the purchase
    /// button, which takes 250 + 22 = 272 from the right.
    /// </summary>
    private const float ItemHeight = 270, TextLeft = 250, TextRight = 280;

    public static void BuildIntro(PowerUpDrinksIntroPanel screen)
    {
        var middle = screen.AsIntro("drinks_title", Icons.Of(PowerUpDrinkType.Fire), "drinks_intro").Picture;
        middle.AddIcon("Left", Icons.Of(PowerUpDrinkType.Adrenaline), 280).On(Anchor.Left, -50, -30);
        middle.AddIcon("Right", Icons.Of(PowerUpDrinkType.Magneto), 280).On(Anchor.Right, 50, -30);
    }

    public static void BuildOffer(PowerUpDrinksBuyPanel screen)
    {
        var body = screen.AsPopup("drinks_title").Stacked().Body;
        body.AddLootBar(LootType.Gem_1).Sized(220, 72);
        foreach (var drink in Enum.GetValues<PowerUpDrinkType>()) AddItem(body, drink);
    }

    public static void BuildBarIntro(PowerUpDrinksSelectAnimationPanel screen)
    {
        // Icon and colour are those of the toggle in the drinks bar, so that the player recognises
        // the button there.
        var intro = screen.AddButtonIntro(Icons.Potion, DrinksBar.Paint);
        intro.isDrinkSelector = true;
        // The intro and the screen share this one empty element, which has the size of a button on
        // the display.
        intro.targetElement = screen._target = screen.Object.Rect.AddElement("Target").Sized(HudLayout.ButtonSize);
        intro.button.OnClick.Wire(screen, s => s.UI_Close());

        // The hand becomes a child of the target and the hint a child of the hand, so both move
        // along with the target.
        screen._target.Object.Adopt(intro.tutorialHand).Rect.On(Anchor.Center, 0, -64);
        var hint = intro.tutorialHand.Rect.AddImage("Hint", Skin.Pill).Sized(640, 130).On(Anchor.Center, -400, -20);
        hint.AddLabel("Text", "drinks_bar_hint", TextStyles.Amount).Stretch(34, 12, 34, 16).Wraps = true;
        screen.Object.Add<WorldScreen>();
    }

    private static void AddItem(Rect items, PowerUpDrinkType drink)
    {
        var card = items.AddCard(drink.ToString()).Sized(840, ItemHeight);
        var plate = card.AddImage("Plate", Skin.Plate, DrinksContent.ColorOf(drink).Towards(Color.White, 0.55f))
            .Sized(210, 222).At(Anchor.Left, 22, 3);
        plate.AddIcon("Can", Icons.Of(drink), 200);
        // The text key contains the enum name, as in reward_drink_Fire, so renaming a drink also
        // changes the key that the texts must have.
        AddLine("Name", $"reward_drink_{drink}", TextStyles.Heading with { Size = 48 }, top: 20, height: 68);

        var stats = AddLine("Stats", "", TextStyles.Note, top: 86, height: 104);
        stats.Wraps = true;
        card.Object.Add(new PowerUpDrinkBuyItemPanel
        {
            _drinkType = drink,
            _countText = plate.AddLabel("Owned", "", TextStyles.Title).Sized(90, 76).At(Anchor.BottomRight),
            _statsText = stats,
            _durationText = AddLine("Duration", "", TextStyles.Note with { Color = Palette.Ink }, top: 190, height: 54),
            _waitText = card.AddLabel("Wait", "", TextStyles.Note with { Size = 28 })
                .Sized(270, 44).At(Anchor.BottomRight, -12, 26),
            _gemButton = Place(card.AddLootPurchase("Gems")),
            _rewardedButton = Place(card.AddVideoPurchase("Video", AdsPlacementType.PowerUpDrinks)),
            _freeButton = Place(card.AddFreePurchase("Free")),
            _buyEffect = plate.Rect.AddEffect("Bought", Effects.ScreenBurst),
        });

        // Turns a top and a height into the margins that Stretch wants. The name, with top 20 and
        // height 68, gets a bottom margin of 270 - 20 - 68 = 182.
        Label AddLine(string name, string text, TextStyle style, float top, float height) =>
            card.AddLabel(name, text, style, Anchor.Left).Stretch(TextLeft, top, TextRight, ItemHeight - top - height);
    }

    /// <summary>
    /// The gem, video and free buttons share one spot and start hidden, so one has to be shown
    /// before the drink can be had.
    /// </summary>
    private static T Place<T>(T button) where T : PurchaseButton =>
        button.Silent().Sized(250, 128).At(Anchor.Right, -22, 4).Hidden();
}
