using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content;

/// <summary>What the screens of raids share: the name block of a base, stars, and the dot for a revenge.</summary>
public static class RaidWidgets
{
    public static readonly Color Loss = 0xFF9C8E;

    /// <summary>Two crossed swords.</summary>
    public static readonly Sprite Swords = new(100, 100, canvas =>
    {
        foreach (var angle in new[] { -42, 42 })
        {
            canvas.Save();
            canvas.RotateDegrees(angle, 50, 52);
            canvas.DrawSolid(Polygon((50, 0), (57, 12), (57, 68), (43, 68), (43, 12)), 0xDCE6F8, outline: 6, lip: 0);
            canvas.DrawSolid(RoundBox(46, 72, 8, 24, 4), Palette.DarkWood, outline: 6, lip: 0);
            canvas.DrawSolid(RoundBox(35, 68, 30, 8, 4), Palette.Gold, outline: 6, lip: 0);
            canvas.Restore();
        }
    });

    private static readonly Sprite UnlitStar = new(100, 100, canvas =>
        canvas.DrawSolid(Star(50, 53, 42, 22), Palette.Grey, rounding: 9));

    /// <summary>A base's picture, name, score and level in the first 132 units of height of a rectangle.</summary>
    /// <param name="isOnPaper">Otherwise its letters are light, for a dark ground.</param>
    public static BasePlayerProfile AsBaseProfile(this Rect place, bool isOnPaper = true)
    {
        const float left = 148;

        var name = isOnPaper ? TextStyles.Heading with { Size = 38 } : TextStyles.Amount;
        var note = isOnPaper ? TextStyles.Note with { Size = 30 } : TextStyles.Caption;
        place.AddSlot("Slot", HubIcons.Station).Sized(132).At(Anchor.TopLeft);
        place.AddIcon("Orb", Icons.Of(LootType.BrainOrb), 48).At(Anchor.TopLeft, left, -72);
        return place.Add(new BasePlayerProfile
        {
            _nameLabel = place.AddLabel("Name", "", name, Anchor.Left).Stretch(left, 6, 0, place.Size.Y - 66),
            _countLabel = place.AddLabel("Score", "", name with { Size = 36 }, Anchor.Left).Sized(112, 56)
                .At(Anchor.TopLeft, left + 54, -68),
            _baseLevelLabel = place.AddLabel("Level", "", note, Anchor.Left)
                .Stretch(left + 176, 68, 0, place.Size.Y - 124),
        });
    }

    /// <summary>Three stars in a row, of which a rating lights some.</summary>
    public static InvasionRatingUI AsStars(this Row row, float size) => row.Object.Add(
        new InvasionRatingUI { _milestoneIcons = [.. Enumerable.Range(1, 3).Select(star => row.AddStar(star, size))] });

    public static StateItemUI AddStar(this SceneComponent parent, int number, float size, string? sound = null)
    {
        var star = parent.AddIcon($"Star {number}", UnlitStar, size);
        var lit = star.AddIcon("Lit", Icons.Star).Stretch().Hidden();
        lit.Object.Add(new PopIn { From = 0.2f, Sound = sound });
        return star.Object.Add(new StateItemUI { onEnabled = [lit.Object] });
    }

    /// <summary>A red dot on the corner of its parent, shown while an attack can be avenged.</summary>
    public static Image AddRevengeDot(this SceneComponent parent, bool onlyOutsideOfBase = false)
    {
        var dot = parent.AddBadge("").Sized(60).Hidden();
        dot.AddIcon("Swords", Icons.Fight, 60);
        parent.Object.Add(new BaseDefenceNotification { _view = dot.Object, _onlyOutsideOfBase = onlyOutsideOfBase });
        return dot;
    }

    /// <summary>Fills a page with a list for these rows, and a note for when it is empty.</summary>
    internal static void AddRows<TRow, TSignal>(
        this Rect page, BaseRowsUI<TRow, TSignal> rows, Func<Rect, TRow> addRow, string emptyKey,
        Padding margin = default) where TRow : SceneComponent
    {
        var list = page.AddList("List").Stretch(margin);
        (rows._itemsContainer, rows._itemPrefab) = (list.Content.Object, addRow(page));
        rows._itemPrefab.Object.SetActive(false);
        rows._emptyView = list.AddParagraph("Empty", emptyKey).Sized(640, 240).Object;
        page.Add(rows);
    }
}
