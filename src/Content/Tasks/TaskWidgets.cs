namespace Grimhold.Content;

/// <summary>What the pages of the tasks have in common.</summary>
internal static class TaskWidgets
{
    /// <summary>Where the text of a row begins, and how much it leaves free on the right.</summary>
    private const float TextLeft = 166, TextRight = 236;

    /// <summary>The hidden template of a row: a picture, a text over a bar, and free space on the right.</summary>
    public static (Image Card, Image Icon, Label Text, FillBar Bar) AddGoalRow(this Rect page)
    {
        var card = page.AddCard("Goal").Hidden();
        return (
            card,
            card.AddSlot("Slot", null).Sized(132).At(Anchor.Left, 20, 3).Icon,
            card.AddLabel("Text", "", TextStyles.Heading with { Size = 32 }, Anchor.Left)
                .Stretch(TextLeft, 22, TextRight, 90),
            card.AddBar("Bar", Palette.Green, height: 48).Stretch(TextLeft, 90, TextRight, 34));
    }

    /// <summary>A dark plate for a bar with chests.</summary>
    public static Image AddChestPlate(this Rect page, float height) =>
        page.AddImage("Chests", Skin.Plate, UpgradeWidgets.Velvet).AlongTop(height, sides: 4);

    /// <summary>One stretch of such a bar, with a chest over its end and a number on it.</summary>
    public static (Image Filling, Label Number) AddStretch(
        this Rect bar, int index, int count, ChestDocks chest, float size)
    {
        var stretch = bar.AddBar($"Stretch {index + 1}", Palette.Gold, fill: 0, height: 36);
        stretch.Rect.Between(new Vector2((float)index / count, 0), new Vector2((index + 1f) / count, 1));

        // Later stretches lie behind the numbers of earlier ones.
        stretch.Object.SiblingIndex = 0;
        var place = stretch.Rect.AddElement($"Chest {index + 1}").Sized(size).On(Anchor.Right, 0, size / 2 + 26);
        place.Add(chest);
        AddDocks(place, chest, size);

        var mark = stretch.AddImage("Mark", Skin.Plate, Palette.Night).Sized(72, 48).On(Anchor.Right);
        mark.BorderScale = 0.7f;
        var number = mark.AddLabel("Number", "", TextStyles.Caption with { Outline = 0 }).Stretch(4, 0, 4, 2);
        return (stretch.Filling, number);
    }

    private static void AddDocks(Rect place, ChestDocks chest, float size)
    {
        var locked = AddDock("Locked", isOpen: false);
        locked.Pressable().OnClick.Wire(chest, it => it.OnShowRewards());

        var available = AddDock("Available", isOpen: false);
        available.AddRays(size * 1.6f).Object.SiblingIndex = 0;
        available.AddBadge().Sized(46);
        available.Pressable().OnClick.Wire(chest, it => it.OnCollect());

        var claimed = AddDock("Claimed", isOpen: true);
        claimed.AddIcon("Tick", Icons.Check, size * 0.55f).On(Anchor.Center, size * 0.25f, -size * 0.2f);
        claimed.Pressable().OnClick.Wire(chest, it => it.OnShowRewards());
        (chest._lockedDock, chest._availableDock, chest._claimedDock) =
            (locked.Object, available.Object, claimed.Object);

        Image AddDock(string name, bool isOpen)
        {
            var dock = place.AddImage(name, null, Color.Clear).Stretch().Hidden();
            dock.AddIcon("Picture", GearIcons.ChestOf("silver", isOpen), size).Alpha = isOpen ? 0.6f : 1;
            return dock;
        }
    }
}
