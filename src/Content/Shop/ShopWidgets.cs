namespace Grimhold.Content;

/// <summary>An upright card: a picture on a coloured ground, a line under it, and a button.</summary>
public sealed record GoodsCard(Image Card, Rect Stage, Label Caption);

/// <summary>The parts that the sections of the shop share.</summary>
public static class ShopWidgets
{
    public const float CardHeight = 430;

    /// <summary>Where the icons of a heap lie, the hindmost first, in shares of an icon's size.</summary>
    private static readonly Vector2[][] Heaps =
    [
        [new(0, 0)],
        [new(0.26f, 0.1f), new(-0.22f, -0.08f)],
        [new(0, 0.26f), new(-0.34f, -0.2f), new(0.34f, -0.2f)],
        [new(0, 0.36f), new(-0.52f, -0.06f), new(0.52f, -0.06f), new(0, -0.32f)],
        [new(-0.32f, 0.3f), new(0.32f, 0.3f), new(-0.62f, -0.24f), new(0.62f, -0.24f), new(0, -0.3f)],
        [
            new(0, 0.54f), new(-0.36f, 0.08f), new(0.36f, 0.08f), new(-0.7f, -0.42f), new(0.7f, -0.42f),
            new(0, -0.46f),
        ],
    ];

    /// <summary>A column of a section's width that is as high as its children.</summary>
    public static Column AddStack(this SceneComponent parent, string name)
    {
        var column = parent.Put(name, new Column { Spacing = Widgets.Gap, Align = Anchor.Top, FillsAcross = true });
        column.Object.Add(new FitSize { FitsWidth = false });
        return column.Sized(ShopSection.Width, 0);
    }

    /// <summary>The title of a section. Its parent is a strip with space on the right for a counter.</summary>
    public static Label AddShopHeading(this SceneComponent parent, string title)
    {
        var strip = parent.AddImage("Heading", Skin.Pill).Sized(ShopSection.Width, 96);
        return strip.AddLabel("Title", title, TextStyles.Button, Anchor.Left).Stretch(40, 6, 340, 10);
    }

    /// <summary>The strip of a section's heading.</summary>
    public static Rect Heading(this Column section) => section.Object.ChildAt(0).Rect;

    /// <summary>A row whose cards share its width.</summary>
    public static Row AddCardRow(this SceneComponent parent, string name, float height = CardHeight)
    {
        var row = parent.AddRow(name).Sized(ShopSection.Width, height);
        (row.FillsAlong, row.FillsAcross) = (true, true);
        return row;
    }

    public static GoodsCard AddGoodsCard(this SceneComponent parent, string name, Color ground)
    {
        var card = parent.AddCard(name).Sized(320, CardHeight);
        var stage = card.AddGround(ground).Stretch(18, 16, 18, 142);
        var caption = stage.AddLabel("Caption", "", TextStyles.Button).AlongBottom(68, 6, sides: 12);
        return new(card, stage.Rect.AddElement("Picture").Stretch(new Padding(0, 0, 0, 60)), caption);
    }

    /// <summary>A rounded area of colour with light in its middle, for a picture to stand on.</summary>
    public static Image AddGround(this SceneComponent parent, Color color)
    {
        var ground = parent.AddImage("Ground", Skin.Plate, color.Towards(Color.White, 0.25f));
        ground.LowerColor = color.Towards(Palette.Ink, 0.15f);
        ground.AddImage("Light", Skin.Rays, Color.White.WithAlpha(0.55f)).Sized(220).At(Anchor.Center, 0, 16);
        return ground;
    }

    /// <summary>The button along the foot of an upright card. The rules write its price.</summary>
    public static TextButton AddFootButton(this Image card, ButtonColor color)
    {
        var button = card.AddButton("Buy", "", color).AlongBottom(118, 20, sides: 16);
        button.Label.Style = TextStyles.Amount with { Size = 44 };
        return button;
    }

    /// <param name="count">From 1 to 6. The icons shrink as the heap grows.</param>
    public static Image[] AddHeap(this Rect stage, Sprite? icon, int count)
    {
        var size = 162 - 11 * count;
        return Array.ConvertAll(Heaps[count - 1], place =>
            stage.AddIcon("Icon", icon, size).At(Anchor.Center, place.X * size, place.Y * size));
    }
}
