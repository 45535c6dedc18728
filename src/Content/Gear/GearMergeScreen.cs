/*
 * Lays out the merge screen and fills the fields of GearsMergeView. The bench holds the result and
 * its stats above the row of chosen places, and the grid below it offers the pieces.
 * AddChosenPlace and AddCard each attach a view component that receives the clicks on its own
 * card, while the merge button calls the screen.
 */
namespace Grimhold.Content;

/// <summary>The merge screen: the chosen pieces lead to their result, above all that could be chosen.</summary>
internal static class GearMergeScreen
{
    private const int Places = 3;

    public static void Build(GearsMergeView screen)
    {
        var body = screen.AsScenePopup("gear_merge", 1700).Body;
        var bench = body.AddImage("Bench", Skin.Plate, UpgradeWidgets.Velvet).AlongTop(590, sides: 4);

        var result = bench.Rect.AddElement("Result").Sized(230).At(Anchor.TopLeft, 30, -90);
        screen.EmptyRoot = result.AddEmptyPlace(Icons.Surprise).Object.Parent!;
        screen.FinalItemView = result.AddGearCard("Card", 230);
        screen.Caption = bench.AddLabel("Caption", "", TextStyles.Amount).AlongTop(60, 16, sides: 24);
        var lines = bench.AddColumn("Stats", spacing: 4).Stretch(266, 90, 10, 270);
        lines.Align = Anchor.Center;
        screen.StatInfo = [lines.AddStatLine(Palette.Cream, 0x9BF07A)];

        // Centred on the result, which starts at 30 and is 230 wide: 30 + 115 = 145. It points up
        // from the chosen pieces to what they become.
        bench.AddIcon("Arrow", Icons.ArrowUp, 60).On(Anchor.TopLeft, 145, -348).Color = Palette.Gold;
        var chosen = bench.AddRow("Chosen", spacing: 12).AlongBottom(GearWidgets.CardSize, 22);
        for (var place = 0; place < Places; place++)
        {
            // Skipping the first place puts signs only between places: three places get two.
            if (place > 0) chosen.AddIcon("Plus", Icons.Plus, 66);
            // SelectedElements must already hold a list when Build runs; it is filled from left to
            // right.
            screen.SelectedElements.Add(AddChosenPlace(chosen));
        }

        // Begins 16 below the bench, 590 high, and stops 16 above the merge button, 140 high.
        screen.Grid = body.AddElement("All").Stretch(0, 606, 0, 156).AddGearGrid("gear_none_to_merge", AddCard);
        screen.MergeButton =
            body.AddButton("Merge", "gear_merge", ButtonColor.Orange).Sized(480, 140).At(Anchor.Bottom);
        screen.MergeButton.OnClick.Wire(screen, it => it.OnMergeClicked());
    }

    private static GearSelectedMergeElement AddChosenPlace(Row chosen)
    {
        var (place, button) = chosen.AddCardPlace("Place");
        var element = place.Object.Add(new GearSelectedMergeElement
        {
            EmptyRoot = place.AddEmptyPlace(Icons.Hand).Object.Parent!,
            GearView = place.AddGearCard("Card"),
            EquippedRoot = place.AddWornMark(),
        });
        button.OnClick.Wire(element, it => it.OnGearClicked());
        return element;
    }

    private static void AddCard(Row row)
    {
        var (place, button) = row.AddCardPlace("Piece");
        var visual = place.Object.Add(new GearMergeVisual
        {
            GearView = place.AddGearCard("Card"),
            EquippedRoot = place.AddWornMark(),
            SelectedRoot = AddCover(place, "Chosen", Palette.Green.Faded(0.45f), Icons.Check),
            LockedRoot = AddCover(place, "Locked", Palette.Night.Faded(0.6f), Icons.Lock),
        });
        button.OnClick.Wire(visual, it => it.OnGearClicked());
    }

    /// <summary>
    /// The sign is a child of the tinted plate, so switching the returned object shows or hides
    /// both. Both covers are added after the card they tint.
    /// </summary>
    private static SceneObject AddCover(Image place, string name, Color color, Sprite sign)
    {
        var cover = place.AddImage(name, Skin.Plate, color).Stretch(3);
        cover.AddIcon("Sign", sign, 70).On(Anchor.BottomRight, -42, 66);
        return cover.Object;
    }
}
