/*
 * Paints portraits on a canvas of 100 by 100 from tables of colours and SVG paths. Numbered splits
 * a portrait's number into a character and a variant, and picks colours and mood by fixed sums, so
 * a number gives the same picture every time. Draw then lays the parts over each other from back
 * to front. Since nothing but the number is kept, a change to the length or order of a table
 * changes portraits that players already have.
 */
using SkiaSharp;
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content;

/// <summary>
/// The built-in portraits: sixteen characters in eight variants each. A list paints new ones while it scrolls, so they
/// are made of plain fills and strokes, without the costly shading of the icons.
/// </summary>
public static class AvatarPictures
{
    private static readonly Color[] Backgrounds =
        [0x7CC6FF, 0xFFD66B, 0x8FE0A0, 0xFFA8B8, 0xC3A6FF, 0x6FE0D4, 0xFFB27A, 0xAEBBE8];

    private static readonly Color[] Clothes =
    [
        Palette.Red, Palette.Navy, Palette.Violet, Palette.Teal, Palette.Orange, Palette.Coral, Palette.Sky,
        Palette.Leaf,
    ];

    /// <summary>
    /// Draw recognises human characters by comparing their Faces with this very array, by
    /// reference. A copy with the same colours would not count. The colour arrays must also stay
    /// above Characters, which reads them while the static fields are initialised from top to
    /// bottom; below it they would still be null.
    /// </summary>
    private static readonly Color[] Skins = [Palette.Skin, 0xE0A173, 0xA86B45, 0xFFDCC0, 0x7A4B32];
    private static readonly Color[] Hair = [0x5B3A29, 0xF5C542, 0x38304A, 0xD8572A, 0xE9E6F2, 0xF06FB0, 0x3E8FE0];
    private static readonly Color[] Fur = [0xF29A48, 0xB9B4CC, 0xA9744B, 0xFFF0DC, 0x7D76A8];
    private static readonly Color[] Hides = [0x86D157, 0x5FC9E0, 0xC48CF0, 0xF5857A];

    /// <summary>
    /// The place in this list is the character's kind, and its length is the divisor in Numbered. A
    /// seventeenth entry would therefore give most numbers from 16 on another character. Hero takes
    /// entry 4, the one with the cap.
    /// </summary>
    private static readonly Character[] Characters =
    [
        new(Skins, Hair, Front: "M22 50 Q18 16 50 16 Q82 16 78 50 Q72 36 62 33 Q48 42 28 39 Z"),
        new(Fur, Fur, Behind: "M24 42 L21 12 L44 26 Z M76 42 L79 12 L56 26 Z", HasSnout: true),
        new(Skins, Hair, "M16 86 Q10 14 50 14 Q90 14 84 86 Z",
            "M22 52 Q20 18 50 18 Q80 18 78 52 Q58 44 50 29 Q42 44 22 52 Z"),
        new(Hides, Hair, "M28 44 L4 36 Q10 60 28 62 Z M72 44 L96 36 Q90 60 72 62 Z",
            "M42 27 L44 11 L51 18 L58 9 L59 27 Z"),
        new(Skins, Clothes, Front: "M23 40 Q23 15 50 15 Q77 15 77 35 L92 37 Q93 43 86 43 L23 42 Z"),
        new(Fur, Fur, "M16 26 A11 11 0 1 1 38 26 A11 11 0 1 1 16 26 M62 26 A11 11 0 1 1 84 26 A11 11 0 1 1 62 26",
            HasSnout: true),
        new(Skins, Hair,
            Front: "M22 48 L17 28 L29 29 L29 13 L42 21 L51 6 L59 21 L73 13 L71 29 L84 29 L78 48 L68 36 H32 Z"),
        new([Palette.Steel, 0xE8C070], Clothes, "M14 44 H86 V62 H14 Z M48 26 V12 H52 V26 Z",
            "M44 11 A6 6 0 1 1 56 11 A6 6 0 1 1 44 11", IsSquare: true),
        new(Skins, Clothes, Front: "M10 40 Q50 30 90 40 Q50 47 10 40 M29 36 L54 3 L71 36 Z"),
        new(Fur, Fur, "M30 34 Q22 2 36 2 Q48 2 45 30 Z M70 34 Q78 2 64 2 Q52 2 55 30 Z", HasSnout: true),
        new(Skins, Hair, "M37 16 A13 12 0 1 1 63 16 A13 12 0 1 1 37 16",
            "M22 50 Q20 21 50 21 Q80 21 78 50 Q72 35 50 36 Q28 35 22 50 Z"),
        new(Hides, [Palette.Cream], Front: "M28 36 Q12 28 17 9 Q24 23 39 27 Z M72 36 Q88 28 83 9 Q76 23 61 27 Z"),
        new(Skins, [Palette.Steel], Front: "M22 42 Q22 16 50 16 Q78 16 78 42 Z M24 34 Q7 30 9 11 Q15 23 29 24 Z "
            + "M76 34 Q93 30 91 11 Q85 23 71 24 Z"),
        new(Fur, Hair, Front: "M34 26 Q10 22 11 60 Q26 62 34 26 Z M66 26 Q90 22 89 60 Q74 62 66 26 Z", HasSnout: true),
        new(Skins, Clothes, Front: "M22 44 Q22 18 50 18 Q78 18 78 44 Q50 34 22 44 Z M77 38 L92 33 L89 52 Z"),
        new(Skins, [Palette.Gold], Front: "M27 36 L22 11 L38 22 L50 6 L62 22 L78 11 L73 36 Z"),
    ];

    /// <summary>For a player whose portrait is not known.</summary>
    public static readonly Sprite Nobody = new(100, 100, canvas =>
    {
        canvas.DrawRect(0, 0, 100, 100, Brush.Fill(0xC9CBE6));
        canvas.DrawFlat(Circle(50, 42, 20), Palette.Grey);
        canvas.DrawFlat(Oval(50, 100, 36, 32), Palette.Grey);
    });

    /// <summary>For the player himself, until he brings a picture of his own.</summary>
    public static readonly Sprite Hero = new(100, 100, canvas =>
        Draw(canvas, Characters[4], Backgrounds[1], Palette.Skin, Palette.Red, Palette.Teal, mood: 1));

    /// <summary>
    /// The place in the array is the portrait's number, from 0 to AvatarsAmount - 1, and the
    /// sprite's name is the id for that number.
    /// </summary>
    public static readonly Sprite[] All = [.. Enumerable.Range(0, BotAvatarsUtil.AvatarsAmount).Select(Numbered)];

    private static Sprite Numbered(int number) => new(100, 100, canvas =>
    {
        // Number 20 gives variant 1 of kind 4, as 20 = 1 * 16 + 4. Its background is entry 13 % 8
        // = 5, its face 5 % 5 = 0, its cap 7 % 8 = 7, its clothes 9 % 8 = 1, and its mood (1 + 2)
        // % 4 = 3. The steps 1 and 5 share no factor with the eight backgrounds and clothes, so
        // the eight variants of a character differ in both.
        var (variant, kind) = int.DivRem(number, Characters.Length);
        var character = Characters[kind];
        Draw(
            canvas, character, Pick(Backgrounds, variant + kind * 3), Pick(character.Faces, variant + kind),
            Pick(character.Tops, variant * 3 + kind), Pick(Clothes, variant * 5 + kind),
                mood: (variant + kind / 2) % 4);
    })
    { Name = BotAvatarsUtil.GetBotAvatarId(number) };

    /// <summary>
    /// Wraps round at the end of the list: number 7 in five colours gives entry 2. A list of one
    /// colour gives that colour for any number. The number must not be negative and the list not
    /// empty.
    /// </summary>
    private static Color Pick(Color[] colors, int number) => colors[number % colors.Length];

    private static void Draw(
        SKCanvas canvas, Character character, Color background, Color face, Color top, Color clothes, int mood)
    {
        // From here on the order of the calls is the order of the layers. The front part comes
        // last, so that hair, caps and crowns cover the top of the head.
        canvas.DrawRect(0, 0, 100, 100, Brush.Gradient(0, 100, background.Towards(Color.White, 0.35f), background));
        // Behind a human head lies hair, which takes the colour of the top. Behind the others lie
        // ears and the like, which take the colour of the face.
        if (character.Behind is { } behind) DrawPart(canvas, Path(behind), character.Faces == Skins ? top : face);
        DrawPart(canvas, Oval(50, 104, 32, 25), clothes);
        DrawPart(canvas, character.IsSquare ? RoundBox(22, 26, 56, 54, 11) : Oval(50, 53, 28, 28), face);
        // A snout brings its own mouth, so for these characters the mood shows in the eyes only.
        if (character.HasSnout) DrawSnout(canvas);
        else DrawMouth(canvas, mood);

        DrawEyes(canvas, mood);
        if (character.Front is { } front) DrawPart(canvas, Path(front), top);
    }

    /// <summary>
    /// The outline is drawn first and the fill over it, which hides the inner half of the stroke:
    /// of its width of 6, about 3 remain visible round the shape. The gradient runs over the part's
    /// own bounds, so large and small parts are shaded alike.
    /// </summary>
    private static void DrawPart(SKCanvas canvas, SKPath shape, Color color)
    {
        canvas.DrawStroke(shape, Palette.Ink, 6);
        canvas.DrawPath(
            shape, Brush.Gradient(shape.Bounds.Top, shape.Bounds.Bottom, color.Towards(Color.White, 0.2f), color));
    }

    private static void DrawEyes(SKCanvas canvas, int mood)
    {
        // Mood 3 wears dark glasses. They cover the eyes, so the method ends here, and the cheeks
        // are left out too.
        if (mood == 3)
        {
            canvas.DrawFlat(
                Path("M27 48 H73 V55 Q72 61 62 61 Q54 61 52 53 H48 Q46 61 38 61 Q28 61 27 55 Z"), Palette.Ink);
            canvas.DrawStroke(Path("M33 52 H39 M57 52 H63"), Color.White, 2, 0.7f);
            return;
        }

        foreach (var x in (ReadOnlySpan<float>)[39, 61])
        {
            // The cheeks lie further out than the eyes: for x = 39 the centre is 39 - 11 * 0.6 =
            // 32.4, and for x = 61 it is 67.6.
            canvas.DrawFlat(Oval(x + (x - 50) * 0.6f, 63, 5, 3), Palette.Coral, 0.35f);
            // Mood 2 winks: the eye on the right becomes an arc, while the left one stays open.
            if (mood == 2 && x > 50) canvas.DrawStroke(Path("M56 55 Q61 49 66 55"), Palette.Ink, 3);
            else
            {
                canvas.DrawFlat(Oval(x, 53, 4, 5), Palette.Ink);
                canvas.DrawFlat(Circle(x - 1.2f, 51, 1.5f), Color.White);
            }
        }
    }

    private static void DrawMouth(SKCanvas canvas, int mood)
    {
        // Mood 1 has an open mouth with a tongue. Mood 0 gets an even smile, and moods 2 and 3
        // share a crooked one that ends higher on the right, at 65 against 69, as y grows
        // downwards.
        if (mood != 1)
        {
            canvas.DrawStroke(Path(mood == 0 ? "M42 66 Q50 73 58 66" : "M43 69 Q53 72 59 65"), Palette.Ink, 3);
            return;
        }

        canvas.DrawPath(Path("M41 65 H59 Q58 75 50 75 Q42 75 41 65 Z"), Brush.ThickFill(Palette.Ink, 2));
        canvas.DrawFlat(Oval(50, 72, 4.5f, 2.5f), Palette.Coral);
    }

    private static void DrawSnout(SKCanvas canvas)
    {
        // The white is partly transparent, so the muzzle takes on a tint of the fur below it.
        canvas.DrawFlat(Oval(50, 68, 13, 10), Color.White, 0.75f);
        canvas.DrawFlat(Oval(50, 63, 4.5f, 3), Palette.Ink);
        canvas.DrawStroke(Path("M43 70 Q47 74 50 69 Q53 74 57 70 M50 64 V69"), Palette.Ink, 2.2f);
    }

    /// <summary>What lies behind and in front of the head, as SVG paths, and the colours of face and top.</summary>
    private sealed record Character(
        Color[] Faces, Color[] Tops, string? Behind = null, string? Front = null, bool HasSnout = false,
        bool IsSquare = false);
}
