/*
 * Lays out the hat station's popup and fills in the fields of its screen. AsBench comes first,
 * since the group view and its single row, the lining, are read right after it. The next hat is
 * the group's main upgrade, shown on the showcase, where a states handler swaps the offer, the buy
 * button and two notices. The wardrobe strip and the celebration follow. WornHat collects two
 * portraits, one on the showcase and one in the celebration.
 */
using static Grimhold.Progression.GenericStatesHandler;

namespace Grimhold.Content;

/// <summary>The hat station: the worn hat beside the next one, and the lining below them.</summary>
internal static class HatStationScreen
{
    private const float ShowcaseHeight = 560;
    private const float WardrobeHeight = 220;
    private const float PortraitWidth = 370;

    public static void Build(HatsNewUpgradePopup screen)
    {
        // The body is 780 high: 560 for the showcase and 220 for the wardrobe under it.
        var popup = screen.AsBench("hats_station", ShowcaseHeight + WardrobeHeight, rows: 1);
        var view = screen.UpgradeGroupView;
        var lining = view.UpgradeElements[0];
        lining.MoreLaterKey = "hats_more_later";

        // A hat opens its lock, not a numbered level.
        lining.LockedLevel!.Object.Add(new Translator { key = "hats_first" });
        lining.LockedLevel.Style = lining.MaxedNote!.Style;
        // The label stays on the screen with its fixed text. Clearing the field, after the style
        // has been set through it, leaves the lining no reference by which to write a level number
        // over that text.
        lining.LockedLevel = null;

        var showcase = popup.Body.AddImage("Showcase", Skin.Plate, UpgradeWidgets.Velvet)
            .AlongTop(ShowcaseHeight, sides: 4);
        var main = view.MainUpgradeElement = showcase.Object.Add(new NewUpgradeElement { NewUpgradeGroupView = view });

        // Groups the next hat and the arrow, so that one entry in the states below shows or hides
        // both.
        var offer = showcase.Rect.AddElement("Offer").Stretch();
        screen.NextHat = AddPortrait(offer, "Next", x: 215, shines: true);
        offer.AddIcon("Arrow", Icons.ArrowRight, 90).On(Anchor.Top, 0, -180);
        // The worn hat hangs on the showcase and not on the offer, so it stays when the offer
        // goes. At 370 wide and 215 off centre, the portraits leave a gap of 60, and the arrow of
        // 90 overlaps each by 15.
        screen.WornHat.Add(AddPortrait(showcase.Rect, "Worn", x: -215, shines: false));

        popup.Body.AddLeagueHat().At(Anchor.Top, 0, -12);

        var buy = showcase.AddBuyButton(main, ButtonColor.Orange).Sized(400, 140).At(Anchor.Bottom, 0, 18);
        buy.Label.Style = TextStyles.Button;
        main.NewUpgradeCostsLayout!.Notification = buy.AddBadge().Object;

        // The offer is listed under two states: a locked hat is still shown, with a notice where
        // the button would be. Once all is bought, only the completion notice is left.
        main.GenericStatesHandler = showcase.Object.Add(new GenericStatesHandler
        {
            StateObjects =
            [
                State.Available.Shows(offer, buy),
                State.Locked.Shows(offer, AddNotice(showcase, "Locked", Icons.Lock, "hats_unlock_hint")),
                State.Maxed.Shows(AddNotice(showcase, "Complete", Icons.Crown, "hats_complete")),
            ],
        });
        AddWardrobe(popup.Body);
        main.UpgradePopupWindow = AddCelebration(screen);
    }

    /// <summary>The hats that the player owns, to change between.</summary>
    private static void AddWardrobe(Rect body)
    {
        var (list, bars) = WeaponChoice.AddStrip(body);
        // The strip starts 12 below the showcase, at 572, which leaves 208 of the wardrobe's 220.
        list.At(Anchor.Top, 0, -ShowcaseHeight - 12);
        var card = bars.AddCard("Hat").Sized(180);
        // One bar is built and given to the list as its first entry. Pressing the card calls
        // OnSelect on this very bar.
        var bar = card.Object.Add(new HatSelectorBar
        {
            hatImage = card.AddIcon("Icon", null, 140),
            selectedObj = card.AddImage("Selection", Skin.Outline, Palette.Green).Stretch().Object,
        });
        card.Pressable().OnClick.Wire(bar, it => it.OnSelect());
        var none = list.AddIcon("None", Icons.Hat, 110);
        none.Color = Color.White.WithAlpha(0.3f);
        list.Object.Add(new GearPopupHatList { HatVisuals = [bar], EmptyMark = none.Object });
    }

    private static HatPortrait AddPortrait(Rect parent, string name, float x, bool shines)
    {
        var frame = parent.AddElement(name).Sized(PortraitWidth, 370).At(Anchor.Top, x, -12);
        // The rays share the icon's centre, 168 below the top of the frame, so moving one means
        // moving the other.
        if (shines) frame.AddRays(PortraitWidth).On(Anchor.Top, 0, -168);

        return frame.Add(new HatPortrait
        {
            Icon = frame.AddIcon("Icon", null, shines ? 260 : 220).On(Anchor.Top, 0, -168),
            Name = frame.AddLabel("Name", "", TextStyles.Amount).AlongBottom(56, sides: 10),
        });
    }

    /// <summary>Stands in the button's place.</summary>
    private static Rect AddNotice(Image showcase, string name, Sprite icon, string textKey)
    {
        // It has the buy button's height of 140 and its distance of 18 from the bottom, so the
        // layout does not jump when the state changes.
        var notice = showcase.Rect.AddElement(name).AlongBottom(140, 18, sides: 40);
        notice.AddIcon("Icon", icon, 80).At(Anchor.Top);
        notice.AddLabel("Text", textKey, TextStyles.Caption).AlongBottom(48, 6);
        return notice;
    }

    private static UpgradePopup AddCelebration(HatsNewUpgradePopup screen)
    {
        var celebration = screen.AddCelebration(UpgradePopup.UpgradeType.Hat, "hats_new", "hats_wear");
        var name = celebration.AddLabel("Name", "", UpgradeWidgets.PrizeName).Sized(980, 120)
            .On(Anchor.Center, 0, -130);
        // This portrait reuses the celebration's own item icon and adds only the name. Being in
        // WornHat, it is updated together with the one on the showcase.
        screen.WornHat.Add(celebration.Object.Add(new HatPortrait { Icon = celebration.ItemIcon, Name = name }));
        return celebration;
    }
}
