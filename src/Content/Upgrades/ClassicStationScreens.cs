/*
 * Builds the three screens on which weapons, a helper upgrade and hats are bought from cards. Each
 * Build method frames its screen with AsStation, makes its cards through AddUpgradeCard or
 * AddHatCard, and stores them in the fields of the screen it was given. Both kinds of card take
 * their name, icon, value and buy button from AddFace. Weapon and hat cards come from a loop over
 * table rows, so a new row brings a new card, while the helper screen has a single card outside
 * any grid. AddUpgradeCard leaves its button unwired, and its callers connect it.
 */
namespace Grimhold.Content;

/// <summary>The stations' screens without the upgrade system: cards that are bought one by one.</summary>
internal static class ClassicStationScreens
{
    /// <summary>
    /// Also sets the width of the buttons on a card: 264 - 28 = 236 units, which leaves 14 free at
    /// each side.
    /// </summary>
    private const float CardWidth = 264;
    private const float CardHeight = 380;

    public static void BuildWeapons(CanvasWeaponsUpgrades screen)
    {
        var popup = screen.AsStation("bench_weapons", 1420, LootType.Coin_1);
        (screen.list, var grid) = AddCards(popup.Body);
        foreach (var row in Assets.Get<WeaponPriceRow[]>())
        {
            var card = AddUpgradeCard(grid.AddCard($"{row.type}"), WeaponNames.KeyOf(row.type), iconSize: 130);
            (card.weaponType, card.availableOnLevel) = (row.type, row.world);
            // The click goes to the card, so BuyWeapon runs on the one whose type and level were
            // set just above.
            card.upgradeButton.OnClick.Wire(card, it => it.BuyWeapon());
            screen.upgradeButtons.Add(card);
        }
    }

    public static void BuildHelpers(CanvasHelpersUpgrades screen)
    {
        var popup = screen.AsStation("stats_helpers", 760, LootType.HelperMedal_1);
        // This card is 620 units wide, yet its button keeps the 236 units that AddButton derives
        // from CardWidth. AddFace leaves the icon without a sprite, so it is set here.
        var card = screen.upgradeButton =
            AddUpgradeCard(popup.Body.AddCard("Time").Sized(620, 540), "classic_helper_time", iconSize: 280);
        (card.icoImage.Sprite, card.priceText.Sprites) = (Icons.Helper, [Icons.Medal]);
        // Unlike a weapon card, this one sends its click to the screen, which makes the request
        // itself.
        card.upgradeButton.OnClick.Wire(screen, it => it.SendUpgradeRequest());
    }

    public static void BuildHats(CanvasHatsUpgrades screen)
    {
        var popup = screen.AsStation("hats_station", 1520, LootType.Coin_1);
        // The plate takes the upper 90 units and the list of hats starts at 104, so a higher plate
        // needs a larger inset below.
        var head = popup.Body.AddImage("Health", Skin.Plate, UpgradeWidgets.Velvet).AlongTop(90, sides: 4);
        head.AddIcon("Heart", Icons.Heart, 70).At(Anchor.Left, 24);
        screen.bonusText = head.AddLabel("Total", "", TextStyles.Amount).Stretch(100, 6, 100, 10);

        (screen.list, var grid) = AddCards(popup.Body.AddElement("Hats").Stretch(0, 104, 0, 0));
        // A hat's position in the table becomes its skinID, so a row inserted before others shifts
        // the ids after it: hat 2 turns into hat 3.
        foreach (var (id, row) in Assets.Get<HatTable>().hats.Index()) screen.hatButtons.Add(AddHatCard(grid, id, row));
    }

    private static PopupFrame AsStation(this UIScreenBase screen, string title, float height, LootType currency)
    {
        var popup = screen.AsScenePopup(title, height);
        // The balance hangs on the sheet and not in the body, so the cards need not leave room for
        // it.
        popup.Sheet.AddBalance(currency).On(Anchor.Bottom, 0, -36);
        return popup;
    }

    private static (ScrollView List, Grid Cards) AddCards(Rect place)
    {
        var list = place.AddList("List");
        var grid = list.Content.AddGrid("Cards", CardLists.Columns);
        (grid.CellSize, grid.Spacing) = (new(CardWidth, CardHeight), new(8));
        // Only the height follows the cards, so the grid grows downwards as rows are added and its
        // width stays as laid out.
        grid.Object.Add(new FitSize { FitsWidth = false });
        return (list, grid);
    }

    private static UpgradeButton AddUpgradeCard(Image card, string nameKey, float iconSize)
    {
        var (icon, value, buy) = AddFace(card, nameKey, iconSize);
        // This text covers 24 to 124 units from the card's lower edge, and the button 20 to 128.
        // The check mark lies there too, so showing two of them at once would stack them.
        var later = card.AddParagraph("Later", "classic_later_world").AlongBottom(100, 24, sides: 20);
        later.Size = 28;
        return card.Object.Add(new UpgradeButton
        {
            icoImage = icon,
            topText = value,
            levelText = card.AddIcon("Star", Icons.Star, 66).At(Anchor.TopLeft, 10, -62)
                .AddLabel("Level", "", TextStyles.Caption).Stretch(0, 6, 0, 0),
            upgradeArrowObj = card.AddIcon("Arrow", Icons.Upgrade, 56).At(Anchor.TopRight, -12, -66).Object,
            upgradeButton = buy,
            priceText = buy.Label,
            buttonImage = buy.Face,
            buttonImageActiveSprite = Skin.GreenButton,
            buttonImageDActiveSprite = Skin.GreyButton,
            onNextStageObj = later.Object,
            maxedObj = card.AddIcon("Maxed", Icons.Check, 84).At(Anchor.Bottom, 0, 32).Object,
            upgradeEffect = icon.Rect.AddEffect("Burst", Effects.ScreenBurst),
        });
    }

    private static HatButton AddHatCard(Grid grid, int id, HatRow row)
    {
        var card = grid.AddCard($"Hat {id}");
        var (icon, value, buy) = AddFace(card, row.NameKey, iconSize: 140);
        icon.Sprite = HatMeshes.IconOf(row.key);
        // Both buttons come from AddButton with the same size and place, so they overlap.
        // HatButton gets the object of each, which lets it show them separately.
        var wear = AddButton(card, "Wear", "gear_equip", ButtonColor.Blue);
        var hat = card.Object.Add(new HatButton
        {
            skinID = id,
            icoImage = icon,
            statText = value,
            bgImage = card,
            bgImageActiveSprite = Skin.Card,
            bgImageDActiveSprite = Skin.Slot,
            upgradeButton = buy,
            upgradeButtonObj = buy.Object,
            priceText = buy.Label,
            buttonImage = buy.Face,
            buttonImageActiveSprite = Skin.GreenButton,
            buttonImageDActiveSprite = Skin.GreyButton,
            equipButtonObj = wear.Object,
            selectedObj = card.AddIcon("Worn", Icons.Check, 84).At(Anchor.Bottom, 0, 32).Object,
            rewardEventLockState = card.AddIcon("Prize", Icons.Trophy, 84).At(Anchor.Bottom, 0, 32).Object,
        });
        // The buttons are wired last because their target, the HatButton, is itself built from
        // them.
        buy.OnClick.Wire(hat, it => it.Buy());
        wear.OnClick.Wire(hat, it => it.Equip());
        return hat;
    }

    private static (Image Icon, Label Value, TextButton Buy) AddFace(Image card, string nameKey, float iconSize)
    {
        card.AddLabel("Name", nameKey, TextStyles.Heading with { Size = 32 }).AlongTop(46, 14, sides: 16);
        // The button reaches 20 + 108 = 128 units up, which is where the value's line begins. A
        // higher button needs that offset raised as well.
        return (
            card.AddIcon("Icon", null, iconSize).At(Anchor.Top, 0, -62),
            card.AddLabel("Value", "", TextStyles.Amount).AlongBottom(54, 128, sides: 16),
            AddButton(card, "Buy", "", ButtonColor.Green));
    }

    private static TextButton AddButton(Image card, string name, string text, ButtonColor color)
    {
        var button = card.AddButton(name, text, color).Sized(CardWidth - 28, 108).At(Anchor.Bottom, 0, 20);
        button.Label.Style = TextStyles.Amount with { Size = 36 };
        return button;
    }
}
