namespace Grimhold.Content;

/// <summary>
/// The parts from which all screens are put together, so that they share one look. Each is added below any
/// element, has a sensible size, and is placed by the methods of <see cref="Placing"/>:
/// <c>popup.Body.AddButton("Collect", "Collect").At(Anchor.Bottom)</c>.
/// This file has the plain ones: texts, pictures, rows and columns.
/// </summary>
public static partial class Widgets
{
    /// <summary>The usual gap between two things, in units.</summary>
    public const float Gap = 16;

    /// <summary>Translations are longer: a text may shrink to this share of its size before it overflows.</summary>
    private const float SmallestText = 0.55f;

    /// <summary>One line that shrinks to fit.</summary>
    /// <param name="text">
    /// Here and in every widget, a key such as "shop_buy" is shown translated, through every change of language.
    /// Anything else is shown as it is: a number, or nothing until the rules fill the label.
    /// </param>
    public static Label AddLabel(
        this SceneComponent parent, string name, string text, TextStyle style, Vector2? align = null)
    {
        var label = parent.Put(name, new Label
        {
            Text = text,
            Style = style,
            Align = align ?? Anchor.Center,
            MinSize = style.Size * SmallestText,
        });
        if (IsTextKey(text)) label.Object.Add(new Translator { key = text });
        return label.Sized(600, style.Size * 1.5f);
    }

    /// <summary>Whether a text is a key or, being words joined by underscores, is meant to be one.</summary>
    public static bool IsTextKey(string text) => Localization.KeyExist(text)
        || (text.Contains('_') && text.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-' or '.'));

    /// <summary>Several lines on paper.</summary>
    public static Label AddParagraph(this SceneComponent parent, string name, string text, Vector2? align = null)
    {
        var label = parent.AddLabel(name, text, TextStyles.Note, align).Sized(760, 180);
        label.Wraps = true;
        return label;
    }

    /// <summary>A picture that is stretched, and lets presses through. Without a sprite it is a plain area.</summary>
    public static Image AddImage(this SceneComponent parent, string name, Sprite? sprite, Color? color = null) =>
        parent.Put(name, new Image { Sprite = sprite, Color = color ?? Color.White, CatchesInput = false });

    public static Image AddIcon(this SceneComponent parent, string name, Sprite? icon, float size = 100)
    {
        var image = parent.AddImage(name, icon).Sized(size);
        image.KeepAspect = true;
        return image;
    }

    /// <summary>Light that turns slowly behind a prize.</summary>
    public static Image AddRays(this SceneComponent parent, float size = 900)
    {
        var rays = parent.AddImage("Rays", Skin.Rays, 0xFFD98A).Sized(size);
        return rays.Turning(18);
    }

    /// <summary>Lets an element turn clockwise, by this many degrees per second of real time.</summary>
    public static T Turning<T>(this T element, float speed) where T : Element
    {
        element.Object.Add(
            new Rotator { dir = new Vector3(0, 0, -speed), space = Space.Self, updateMode = UpdateMode.RealTime });
        return element;
    }

    public static Row AddRow(this SceneComponent parent, string name, float spacing = Gap, Vector2? align = null) =>
        parent.Put(name, new Row { Spacing = spacing, Align = align ?? Anchor.Center }).Sized(800, 140);

    /// <summary>Stacks its children from the top and makes them as wide as itself.</summary>
    public static Column AddColumn(this SceneComponent parent, string name, float spacing = Gap) =>
        parent.Put(name, new Column { Spacing = spacing, Align = Anchor.Top, FillsAcross = true }).Stretch();

    public static Grid AddGrid(this SceneComponent parent, string name, int columns, float cell = SlotSize) =>
        parent.Put(name, new GridLayoutGroupExtension { Columns = columns, CellSize = new(cell), Spacing = new(Gap) })
            .Stretch();

    /// <summary>Adds a child that carries an element.</summary>
    public static T Put<T>(this SceneComponent parent, string name, T element) where T : Element =>
        parent.Object.AddElement(name).Object.Add(element);
}
