/*
 * Builds the skin cards in rows of three and leaves their changing content to components. AddCard
 * makes a title, a coloured ground with the picture and bonus pill, and a foot with four faces
 * laid over each other. It then hands all these parts to a ShopSkinsButton, which also receives
 * the press on the foot. Texts and pictures left empty here are references for those components to
 * fill.
 */
namespace Grimhold.Content;

/// <summary>The cards of the shop's skins page.</summary>
internal static class SkinCards
{
    private const int Columns = 3;

    private static readonly Vector2 Size = new(322, 600);

    /// <summary>
    /// Resources and any bonus type added later fall through to gold. AddCard asks only for skins
    /// with a bonus above zero.
    /// </summary>
    public static Color GroundOf(ShopSkinBonusType bonus) => bonus switch
    {
        ShopSkinBonusType.Damage => Palette.Coral,
        ShopSkinBonusType.Speed => Palette.Sky,
        _ => Palette.Gold,
    };

    /// <summary>
    /// Keeps the order of the list. Seven skins give rows of 3, 3 and 1, the last one aligned left,
    /// and an empty list leaves just the hint.
    /// </summary>
    public static void Fill(Column section, List<ShopSkin> skins)
    {
        section.AddLabel("Hint", "skins_hint", TextStyles.Caption).Sized(ShopSection.Width, 50);
        foreach (var line in skins.Chunk(Columns))
        {
            var row = section.AddRow("Skins", align: Anchor.Left).Sized(ShopSection.Width, Size.Y);
            foreach (var skin in line) AddCard(row, skin);
        }
    }

    /// <summary>A dark pill with the stat's picture, its name and the per cent.</summary>
    public static Image AddBonusBar(this SceneComponent parent)
    {
        var pill = parent.AddImage("Bonus", Skin.Pill).AlongBottom(88, 8, sides: 8);
        var name = TextStyles.Caption with { Size = 25, Outline = 3 };
        // The bar sits on the pill's own object, where AddCard looks for it. Both texts start at
        // 82, just past the icon, which begins at 18 and is 62 wide.
        pill.Object.Add(new ShopSkinBonusDescriptionBar
        {
            bonusIcoImage = pill.AddIcon("Icon", null, 62).At(Anchor.Left, 18),
            titleText = pill.AddLabel("Stat", "", name).Stretch(82, 8, 22, 48),
            bonusValueText = pill.AddLabel("Value", "", TextStyles.Amount with { Size = 36 }).Stretch(82, 34, 22, 6),
        });
        return pill;
    }

    private static void AddCard(Row row, ShopSkin skin)
    {
        var card = row.AddCard(skin.key).Sized(Size.X, Size.Y);
        var hasBonus = skin.bonusValue > 0;
        // The margins clear the neighbours by 4: the title ends at 16 + 56 = 72 from the top, and
        // the foot at 22 + 112 = 134 from the bottom.
        var ground = card.AddGround(hasBonus ? GroundOf(skin.shopSkinBonusType) : Palette.Mint)
            .Stretch(18, 76, 18, 138);
        var picture = ground.AddIcon("Picture", null, 280).At(Anchor.Top, 0, hasBonus ? -8 : -50);
        var bonus = ground.AddBonusBar();
        // Without a bonus the pill is hidden but still built, because the button below requires
        // its component. The picture then hangs lower, at -50 instead of -8, to use the free
        // space.
        bonus.Object.SetActive(hasBonus);

        // The picture sells nothing, since a player taps it to see more.
        var foot = card.Put("Foot", new Group()).AlongBottom(112, 22, sides: 16);
        var owned = AddFace(foot, "Owned", ButtonColor.Blue, "skins_wear");
        var worn = AddFace(foot, "Worn", ButtonColor.Green, "skins_worn");
        var price = AddFace(foot, "Price", skin.skinType == SkinType.Normal ? ButtonColor.Orange : ButtonColor.Violet);
        var locked = AddFace(foot, "Locked", ButtonColor.Grey, skin.skinType == SkinType.Manual ? "skins_prize" : "");
        // Moves the label's left edge from 26 to 84 to make room for the lock, which ends at 22 +
        // 58 = 80.
        locked.Label.Stretch(84, 14, 24, 30);
        locked.Face.AddIcon("Lock", Icons.Lock, 58).At(Anchor.Left, 22, 8);

        // The price label serves twice, as the amount's text and as PriceParent, so the price can
        // be switched apart from the face behind it.
        var entry = card.Object.Add(new ShopSkinsButton
        {
            skin = skin,
            skinIcoImage = picture,
            titleText = card.AddLabel("Title", "", TextStyles.Heading with { Size = 36 }).AlongTop(56, 16, sides: 22),
            shopSkinBonusDescriptionBar = bonus.Require<ShopSkinBonusDescriptionBar>(),
            priceLootBarUI = price.Face.Object.Add(
                new CustomLootBarUI { amountText = price.Label, prefixString = TmpSpriteHelper.Gem }),
            PriceParent = price.Label.Object,
            BGUnlocked = price.Face.Object,
            BGPurchased = owned.Face.Object,
            BGLocked = locked.Face.Object,
            unlockLevel = locked.Label,
            selectedObject = worn.Face.Object,
        });
        foot.Pressable().OnClick.Wire(entry, it => it.OnPressed());
    }

    /// <summary>Only looks like a button: the foot takes the press, whichever face it shows.</summary>
    private static (Image Face, Label Label) AddFace(Group foot, string name, ButtonColor color, string text = "")
    {
        var face = foot.AddImage(name, color.Face()).Stretch();
        return (face, face.AddLabel("Label", text, TextStyles.Amount).Stretch(26, 14, 26, 30));
    }
}
