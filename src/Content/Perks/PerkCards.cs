/*
 * Builds the cards that show a perk. AddPerkCard lays two choices from AddChoice over each other,
 * the perk and a coin reward that starts hidden, puts two doubling buttons on top and hands
 * everything to a RogueliteBuffView. AddSmallPerkCard makes just a plate with icon, name and
 * stars. Both give their parts to a RogueliteBuffFace, and both use AddStars for the star
 * template.
 */
namespace Grimhold.Content;

/// <summary>The cards of the perks: a wide one to choose, and a small one for a perk that is at stake.</summary>
internal static class PerkCards
{
    public const float Height = 290;

    /// <summary>
    /// Insets that keep the text off its neighbours. The plate ends at 22 + 240 = 262 from the
    /// left, the buttons at 22 + 236 = 258 from the right, and 980 - 280 - 270 = 430 units remain
    /// for the text.
    /// </summary>
    private const float TextLeft = 280, TextRight = 270;

    /// <summary>
    /// Two of these stand above each other on the card's right. The upper ends at 24 + 116 = 140
    /// from the top, the lower starts at 290 - 26 - 116 = 148.
    /// </summary>
    private static readonly Vector2 ButtonSize = new(236, 116);

    /// <summary>The whole card takes the perk; the button that doubles it lies on top.</summary>
    public static RogueliteBuffView AddPerkCard(this SceneComponent parent, string name)
    {
        var root = parent.Put(name, new Group()).Sized(980, Height);
        root.Object.Add(new PopIn { From = 0.5f, Sound = SoundKeys.CardDealt });

        var (card, plate, icon, take) = root.AddChoice("Take");
        var face = card.Object.Add(new RogueliteBuffFace
        {
            _bgImage = plate,
            _buffImage = icon,
            _buffNameText = card.AddLine("Name", "", TextStyles.Heading with { Size = 54 }, top: 20, height: 72),
            _buffDescText = card.AddLine("About", "", TextStyles.Note, top: 88, height: 96),
            _valueText = card.AddLine("Value", "", TextStyles.Title with { LowerColor = 0x9BF07A }, 184, height: 78),
            _rogueliteStar = plate.AddStars(size: 44),
            _newObject = AddNewTag(plate),
        });
        face._buffDescText!.Wraps = true;

        // It fills the same area as the perk's choice and is hidden further down, so that only one
        // of the two shows at first. The view holds both objects and both buttons.
        var (coins, gold, coin, takeCoins) = root.AddChoice("Coins");
        (gold.Color, coin.Sprite) = (Palette.Gold, Icons.Coin);
        coins.AddLine("Name", "perks_coins", TextStyles.Heading, top: 40, height: 100).Wraps = true;

        return root.Object.Add(new RogueliteBuffView
        {
            _canvasGroup = root,
            _face = face,
            _buffObject = card.Object,
            _buffButton = take,
            _goldObject = coins.Hidden().Object,
            _goldButton = takeCoins,
            _goldText = coins.AddLine("Amount", "", TextStyles.Title, top: 150, height: 90),
            _buffFreeVIPButton = Doubling(root.AddFreePurchase("Twice for VIP")),
            _buffRewardedButton = Doubling(root.AddVideoPurchase("Twice", AdsPlacementType.RogueliteDoubleBuff)),
        });
    }

    /// <summary>
    /// Description, value and "new" tag stay unset on this face, so code that fills a
    /// RogueliteBuffFace must allow for their absence.
    /// </summary>
    public static RogueliteBuffFace AddSmallPerkCard(this SceneComponent parent, string name)
    {
        var plate = parent.AddImage(name, Skin.Plate).Sized(Widgets.SlotSize);
        return plate.Object.Add(new RogueliteBuffFace
        {
            _bgImage = plate,
            _buffImage = plate.AddIcon("Icon", null, 108).At(Anchor.Center),
            _buffNameText = plate.AddLabel("Name", "", TextStyles.Caption with { Size = 26 }).AlongTop(42, 4, sides: 8),
            _rogueliteStar = plate.AddStars(size: 34),
        });
    }

    private static (Image Card, Image Plate, Image Icon, PurchaseButton Take) AddChoice(this Group root, string name)
    {
        var card = root.AddCard(name).Stretch();
        var plate = card.AddImage("Plate", Skin.Plate).Sized(240).At(Anchor.Left, 22, 3);
        plate.AddRays(240).Color = Color.White;
        var icon = plate.AddIcon("Icon", null, 160).At(Anchor.Center, 0, 18);

        // Only the picture of a button. The press is taken by the card itself, so a tap anywhere
        // on it counts.
        card.AddImage("Face", ButtonColor.Green.Face()).Sized(ButtonSize.X, ButtonSize.Y)
            .At(Anchor.BottomRight, -22, 26)
            .AddLabel("Label", "perks_take", TextStyles.Amount).Stretch(26, 12, 26, 28);
        var button = card.Pressable();
        // A white tint changes no colours, so the card does not turn grey while its button is
        // disabled.
        button.DisabledTint = Color.White;
        // Made directly and not through AddFreePurchase, so it gets neither a label in buttonTmp
        // nor the coin sound. Saying would fail on it for want of that label.
        return (card, plate, icon, card.Object.Add(new FreePurchaseButton { button = button }).Silent());
    }

    /// <summary>
    /// Stretch wants the distance to the lower edge, so the height is converted: a line at 184 that
    /// is 78 high ends 290 - 184 - 78 = 28 above it. This holds only on a card that is Height tall.
    /// </summary>
    private static Label AddLine(this Image card, string name, string text, TextStyle style, float top, float height) =>
        card.AddLabel(name, text, style, Anchor.Left).Stretch(TextLeft, top, TextRight, Height - top - height);

    /// <summary>
    /// Both doubling buttons get the same size and corner, so whichever the view shows appears in
    /// the same spot. They are added to the root after the choices, which keeps them above the
    /// pressable card.
    /// </summary>
    private static PurchaseButton Doubling(PurchaseButton button)
    {
        button.buttonTmp!.Size = 38;
        button.AddBadge("×2").Sized(80).On(Anchor.TopLeft, 4, -12);
        return button.Silent().Sized(ButtonSize.X, ButtonSize.Y).At(Anchor.TopRight, -22, -24);
    }

    private static SceneObject AddNewTag(Image plate)
    {
        var tag = plate.AddImage("New", Skin.Ribbon).Sized(150, 74).On(Anchor.TopLeft, 52, -10);
        tag.BorderScale = 0.44f;
        // The label is a child of the ribbon and tilts with it.
        tag.Transform.LocalEuler = new Vector3(0, 0, 8);
        tag.AddLabel("Label", "perks_new", TextStyles.Caption).Stretch(14, 4, 14, 16);
        return tag.Object;
    }

    /// <summary>Adds a row along the lower edge, and returns the template of its stars.</summary>
    private static RogueliteStarView AddStars(this Image plate, float size)
    {
        var row = plate.AddRow("Stars", spacing: 0).AlongBottom(size, 8);
        var star = row.Rect.AddElement("Star").Sized(size);
        // Switched off, so that the template does not show as a star of its own.
        star.Object.SetActive(false);

        var unlit = star.AddIcon("Unlit", Icons.Star, size);
        unlit.Color = Palette.Ink.Faded(0.45f);
        // Slightly larger than the unlit star, 50.6 against 44 on the wide card, so that it covers
        // it.
        var lit = star.AddIcon("Lit", Icons.Star, size * 1.15f).Object;
        // View and pulse share this group, so fading touches the lit star alone. The pulse starts
        // disabled, and runs on unscaled time because the level-up and loss screens pause the
        // game.
        var glow = lit.Add(new Group());
        return star.Add(new RogueliteStarView
        {
            _inactiveObject = unlit.Object,
            _activeObject = lit,
            _canvasGroup = glow,
            _pulse = lit.Add(new SinFader
            {
                _canvasGroup = glow,
                startAlpha = 0.65f,
                speed = 7,
                unscaledTime = true,
                isActive = true,
                Enabled = false,
            }),
            _shineParticle = star.AddEffect("Sparkle", Effects.ScreenBurst),
        });
    }
}
