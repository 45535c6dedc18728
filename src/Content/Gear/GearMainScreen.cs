/*
 * Lays out the main gear screen and fills the fields of GearsGlobalView with the widgets it makes.
 * Build works downwards: the showcase with the worn pieces and totals, the shards, the grid of
 * spare pieces, then the buttons and the weapon list. AddSlot and AddSpareCard give each card a
 * view component of its own and send its clicks there, while the weapon card and the lower buttons
 * call the screen itself.
 */
using static Grimhold.Progression.GearsGlobalConfig;

namespace Grimhold.Content;

/// <summary>The main gear screen: the worn pieces on velvet, and the spare ones below.</summary>
internal static class GearMainScreen
{
    public static void Build(GearsGlobalView screen)
    {
        var body = screen.AsScenePopup("hud_gear", 1700).Body;
        var showcase = body.AddImage("Showcase", Skin.Plate, UpgradeWidgets.Velvet).AlongTop(370, sides: 4);
        var slots = showcase.AddRow("Slots", spacing: 14).AlongTop(GearWidgets.CardSize, 26);
        screen.DefaultSkin = Icons.Outfit;
        // The hero picture and the weapon card both stand ahead of the slots and carry opposite
        // markers: OnlyInUpgradeSystem here, DisableInUpgradeSystem on the card.
        screen.SkinImage = slots.AddIcon("Hero", null, 170);
        screen.SkinImage.Object.Add<OnlyInUpgradeSystem>();
        screen.Weapon = AddWeapon(slots, screen);
        screen.GearSelectionElements =
        [
            AddSlot(slots, GearTypeEnum.Glasses),
            AddSlot(slots, GearTypeEnum.Boots),
            AddSlot(slots, GearTypeEnum.Watch),
        ];

        var totals = showcase.AddRow("Totals", spacing: 4).AlongBottom(120, 18);
        screen.AttackText = AddTotal(totals, ShopBonusType.Damage);
        screen.HealthText = AddTotal(totals, ShopBonusType.Health);
        screen.SpeedText = AddTotal(totals, ShopBonusType.Speed);
        screen.ResourcesText = AddTotal(totals, ShopBonusType.Resources);

        var shards = body.AddRow("Shards").AlongTop(88, 386);
        screen.ShardsListView = shards.Object.Add(new ShardsListView { ShardItems = [shards.AddShardCounter()] });

        // The insets follow the neighbours: the shards end at 386 + 88 = 474, and 16 more gives
        // 490; the buttons are 130 high, and 16 more gives 146. A change to either height has to
        // be carried over here.
        var grid = body.AddElement("Spare").Stretch(0, 490, 0, 146).AddGearGrid("gear_none_spare", AddSpareCard);
        screen.GearTypeView = grid.Object.Add(new GearTypeView { Grid = grid });

        var sort = body.AddButton("Sort", "", ButtonColor.Blue, Icons.Menu).Sized(410, 130).At(Anchor.BottomLeft);
        sort.OnClick.Wire(screen, it => it.OnSortClicked());
        var merge = body.AddButton("Merge", "gear_merge", ButtonColor.Orange).Sized(410, 130).At(Anchor.BottomRight);
        merge.OnClick.Wire(screen, it => it.OnMergeClicked());
        (screen.SortText, screen.MergeNotif) = (sort.Label, merge.AddBadge().Object);

        var (list, bar) = WeaponChoice.AddBars(body);
        // The list starts hidden. The weapon card and the bar both lead to OnWeaponClicked, so the
        // two clicks act alike.
        list.At(Anchor.TopLeft, 10, -224).Hidden();
        screen.WeaponList = list.Object.Add(new GearPopupWeaponList { ScrollRect = list, WeaponVisuals = [bar] });
        bar.Require<Button>().OnClick.Wire(screen, it => it.OnWeaponClicked());
    }

    private static GearPopupWeapon AddWeapon(Row slots, GearsGlobalView screen)
    {
        var card = slots.AddCard("Weapon").Sized(GearWidgets.CardSize);
        card.Object.Add<DisableInUpgradeSystem>();
        card.Pressable().OnClick.Wire(screen, it => it.OnWeaponClicked());
        return card.Object.Add(new GearPopupWeapon
        {
            Icon = card.AddIcon("Icon", null, 120).At(Anchor.Top, 0, -8),
            Stats = card.AddLabel("Power", "", TextStyles.Amount).AlongBottom(56, 14, sides: 10),
            UpgradeArrow = card.AddIcon("Stronger", Icons.Upgrade, 64).On(Anchor.TopRight, -20, -24).Object,
        });
    }

    private static GearSelectionElement AddSlot(Row slots, GearTypeEnum kind)
    {
        var (place, button) = slots.AddCardPlace($"{kind}");
        var hint = place.AddEmptyPlace(null);
        // The hint is only the icon of the empty place. Its parent is the whole place, so Empty
        // can be switched without touching the card.
        var slot = place.Object.Add(new GearSelectionElement
        {
            TypeEnum = kind,
            Empty = hint.Object.Parent!,
            TypeEmptyIcon = hint,
            GearView = place.AddGearCard("Card"),
            Notification = place.AddBadge().Object,
            SelectFX = place.Rect.AddEffect("Burst", Effects.ScreenBurst),
        });
        button.OnClick.Wire(slot, it => it.OnClicked());
        return slot;
    }

    /// <summary>
    /// Returns just the value's label, which starts blank for the screen to fill. The title is a
    /// text key made from the stat, so Damage gives l_damage; invariant lowering keeps the key the
    /// same under any culture.
    /// </summary>
    private static Label AddTotal(Row totals, ShopBonusType stat)
    {
        var total = totals.Rect.AddElement($"{stat}").Sized(200, 120);
        total.AddIcon("Icon", GearWidgets.IconOf(stat), 60).At(Anchor.TopLeft, 8, -6);
        var small = TextStyles.Note with { Size = 28, Color = Palette.Cream };
        total.AddLabel("Title", $"l_{stat}".ToLowerInvariant(), small).AlongBottom(44, 6, sides: 6);
        // The left inset clears the icon, which ends at 8 + 60 = 68, and the bottom inset clears
        // the title, which ends at 6 + 44 = 50.
        return total.AddLabel("Value", "", TextStyles.Amount, Anchor.Left).Stretch(74, 6, 0, 54);
    }

    private static void AddSpareCard(Row row)
    {
        var (place, button) = row.AddCardPlace("Piece");
        var visual = place.Object.Add(new GearUpgradeVisual
        {
            GearView = place.AddGearCard("Card"),
            BetterMark = place.AddIcon("Better", Icons.Upgrade, 64).On(Anchor.TopRight, -28, -30).Object,
        });
        button.OnClick.Wire(visual, it => it.OnGearClicked());
    }
}
