/*
 * Builds the raider's page: a strip of weapons that scrolls sideways, and below it a list of
 * stats. AddTo makes both containers, takes one weapon card and one stat card from the private
 * builders and hands them to the page's component.
 */
namespace Grimhold.Content;

/// <summary>The raider's weapons and stats. The first weapon is in view at once, for the tutorial's hand.</summary>
internal static class RaiderPage
{
    private const float StripHeight = 420;

    public static UpgradePlayerUI AddTo(SceneComponent parent)
    {
        var page = parent.Object.AddElement("Raider").Stretch();

        // Three layers: the hollow carries the scrolling and its arrows, the window inside it
        // masks the cards, and the row is what moves. The row starts with no width.
        var hollow = page.Put("Weapons", new Image { Sprite = Skin.Hollow }).AlongTop(StripHeight);
        var strip = hollow.Put("Window", new Mask()).Stretch(8, 0, 8, 0).AddRow("Cards", 8, Anchor.Left).AlongLeft(0);
        strip.Padding = 10;
        // Gives the row its width from the cards, while its height stays that of the window.
        // Without it the row would keep the width of 0 set above.
        strip.Object.Add(new FitSize { FitsHeight = false });
        hollow.Object.Add(new ScrollView { Content = strip.Rect, Horizontal = true, Vertical = false }).WithArrows();

        var stats = page.AddList("Stats");
        stats.Stretch(0, StripHeight + 10, 0, 0);
        return page.Add(new UpgradePlayerUI { _weapons = [AddWeapon(strip)], _stats = [AddStat(stats.Content)] });
    }

    private static BaseWeaponUpgradeUI AddWeapon(Row strip)
    {
        // The card is 390 high. The name ends at 62 where the plate begins, the plate ends at 232,
        // and the buy button starts at 390 - 150 = 240.
        var card = strip.AddCard("Weapon").Sized(236, StripHeight - 30);
        var plate = card.AddImage("Plate", Skin.Plate, UpgradeWidgets.Velvet).AlongTop(170, 62, sides: 14);
        return card.Object.Add(new BaseWeaponUpgradeUI
        {
            _titleLabel = card.AddLabel("Name", "", TextStyles.Heading with { Size = 30 }).AlongTop(48, 14, sides: 14),
            _art = plate.AddIcon("Picture", null, 150),
            _levelLabel = plate.AddLabel("Level", "", TextStyles.Caption with { Size = 26 }, Anchor.Left)
                .AlongTop(40, 4, sides: 12),
            _lockedView = plate.AddIcon("Lock", Icons.Lock, 64).At(Anchor.BottomRight, -4, 4).Object,
            _upgradeButton = card.Rect.AddElement("Buy").Sized(216, 130).At(Anchor.Bottom, 0, 20)
                .AsUpgradeButton(obeysTutorial: true),
        });
    }

    private static BasePlayerUpgradeUI AddStat(Rect list)
    {
        var card = list.AddListCard("Stat", null, "", note: " ").Sized(800, 184);
        // The pill lies inside the blank note, so the value appears where a list card has its
        // small text. The buy button keeps the defaults: it has a timer and does not obey the
        // tutorial.
        var pill = card.Note.Rect.AddImage("Values", Skin.Pill).AlongLeft(290, 0);
        pill.BorderScale = 0.7f;
        return card.Object.Add(new BasePlayerUpgradeUI
        {
            _illustration = card.Icon,
            _titleLabel = card.Title,
            _valueLabel = pill.AddLabel("Text", "", TextStyles.Amount with { Size = 36 }).Stretch(20, 0, 20, 4),
            _upgradeButton = card.End.AddElement("Buy").Sized(250, 130).On(Anchor.Center, 0, -6).AsUpgradeButton(),
        });
    }
}
