using SkiaSharp;
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content.Art;

/// <summary>The parts of the interface: cream paper on dark rims, and buttons that ask to be pressed.</summary>
public static class Skin
{
    private static readonly Color PaperEdge = 0xC9A97C;

    /// <summary>The ground of a scrolling list, into which its upper and lower edges fade.</summary>
    public static readonly Color HollowFloor = 0xF6E3C2;

    public static readonly Sprite Panel = Part(112, 112, border: 46, canvas =>
    {
        canvas.DrawBox(14, 20, 84, 82, 26, Brush.Blurred(Palette.Dusk, 7, 0.55f));
        canvas.DrawBox(10, 8, 92, 92, 30, Brush.Fill(Palette.Ink));
        canvas.DrawBox(14, 12, 84, 84, 26, Brush.Fill(0xE2C79C));
        canvas.DrawBox(14, 12, 84, 78, 26, Brush.Gradient(12, 92, 0xFFFBF0, 0xFFEFD2));
        canvas.DrawBox(17, 15, 78, 72, 23, Brush.Line(Color.White, 2.5f));
    });

    /// <summary>The hollow in which a list scrolls.</summary>
    public static readonly Sprite Hollow = Part(48, 48, border: 20, canvas =>
    {
        canvas.DrawBox(0, 0, 48, 48, 18, Brush.Fill(0xE9D2AC));
        canvas.DrawBox(0, 3, 48, 45, 18, Brush.Fill(Color.White, 0.8f));
        canvas.DrawBox(0, 3, 48, 43, 17, Brush.Fill(HollowFloor));
    });

    public static readonly Sprite Slot = Part(64, 64, border: 22, canvas =>
    {
        canvas.DrawBox(2, 2, 60, 60, 16, Brush.Fill(PaperEdge));
        canvas.DrawBox(2, 5, 60, 57, 15, Brush.Gradient(2, 62, 0xEACFA4, 0xF7E3BF));
    });

    public static readonly Sprite Card = CardOf(Color.White, 0xFFF6E6);

    /// <summary>A card that holds a prize.</summary>
    public static readonly Sprite GoldCard = CardOf(0xFFF3B8, 0xFFD765);

    public static readonly Sprite Ribbon = Part(120, 84, border: 34, canvas =>
    {
        canvas.DrawBox(8, 14, 104, 58, 20, Brush.Blurred(Palette.Dusk, 4, 0.4f));
        canvas.DrawBox(6, 4, 108, 68, 24, Brush.Fill(Palette.Ink));
        canvas.DrawBox(10, 8, 100, 60, 20, Brush.Fill(0xB8323F));
        canvas.DrawBox(10, 8, 100, 54, 20, Brush.Gradient(8, 62, 0xFF8A6B, 0xF1544F));
        canvas.DrawBox(13, 11, 94, 48, 17, Brush.Line(Color.White, 2.5f, 0.45f));
    });

    /// <summary>Dark and see-through: for numbers that lie over the game.</summary>
    public static readonly Sprite Pill = Part(64, 44, border: 20, canvas =>
    {
        canvas.DrawBox(4, 6, 56, 34, 17, Brush.Blurred(Palette.Dusk, 3, 0.35f));
        canvas.DrawBox(3, 3, 58, 36, 18, Brush.Fill(Palette.Ink, 0.88f));
        canvas.DrawBox(5, 5, 54, 32, 16, Brush.Line(Color.White, 2, 0.2f));
    });

    /// <summary>The dark groove of a bar or a slider.</summary>
    public static readonly Sprite Groove = Part(36, 26, border: 12.5f, canvas =>
    {
        canvas.DrawBox(0, 0, 36, 26, 13, Brush.Fill(Palette.Ink));
        canvas.DrawBox(3, 3, 30, 20, 10, Brush.Gradient(3, 23, Palette.Night, 0x4A4280));
    });

    /// <summary>What lies in a groove. It is pale and takes its colour when it is drawn.</summary>
    public static readonly Sprite Filling = Part(36, 20, border: 9.5f, canvas =>
        canvas.DrawBox(0, 0, 36, 20, 10, Brush.Gradient(6, 20, Color.White, 0xE8D4D8)));

    /// <summary>Lies on a filling and stays white.</summary>
    public static readonly Sprite Gloss = Part(36, 20, border: 9.5f, canvas =>
        canvas.DrawBox(5, 2.5f, 26, 4.5f, 2.25f, Brush.Fill(Color.White, 0.45f)));

    /// <summary>White with round corners, for plates of any colour.</summary>
    public static readonly Sprite Plate = Part(40, 40, border: 16, canvas =>
        canvas.DrawBox(0, 0, 40, 40, 15, Brush.Fill(Color.White)));

    /// <summary>Marks the chosen card.</summary>
    public static readonly Sprite Outline = Part(64, 64, border: 22, canvas =>
        canvas.DrawBox(2.5f, 2.5f, 59, 59, 17, Brush.Line(Color.White, 5)));

    public static readonly Sprite Disc = Part(64, 64, border: 0, canvas =>
        canvas.DrawCircle(32, 32, 31, Brush.Fill(Color.White)));

    /// <summary>Shows with a round fill how much time is left.</summary>
    public static readonly Sprite Ring = Part(64, 64, border: 0, canvas =>
        canvas.DrawCircle(32, 32, 27, Brush.Line(Color.White, 8)));

    /// <summary>The handle of a switch or a slider.</summary>
    public static readonly Sprite Knob = Part(44, 44, border: 0, canvas =>
    {
        canvas.DrawCircle(22, 22, 21, Brush.Fill(Palette.Ink));
        canvas.DrawCircle(22, 22, 18, Brush.Fill(0xB9C4EA));
        canvas.DrawCircle(22, 20.5f, 16.5f, Brush.Gradient(4, 38, Color.White, 0xE6ECFF));
    });

    /// <summary>Turns behind a prize.</summary>
    public static readonly Sprite Rays = new Sprite(256, 256, canvas =>
    {
        const int rays = 12;
        var light = Brush.Halo(128, 128, 126, Color.White, (0, 0.7f), (0.5f, 0.25f), (1, 0));

        for (var ray = 0; ray < rays; ray++)
        {
            canvas.DrawPath(Polygon((128, 128), (112, 0), (144, 0)), light);
            canvas.RotateDegrees(360f / rays, 128, 128);
        }
    })
    { IsBlurry = true }.Scaled(2);

    public static readonly Sprite Badge = Part(40, 40, border: 0, canvas =>
    {
        canvas.DrawCircle(20, 20, 19, Brush.Fill(Palette.Ink));
        canvas.DrawCircle(20, 20, 15.5f, Brush.Gradient(5, 35, 0xFF7B6B, 0xE8384F));
    });

    public static readonly Sprite GreenButton = Button(Palette.Green);
    public static readonly Sprite OrangeButton = Button(0xFF9A2E);
    public static readonly Sprite BlueButton = Button(Palette.Sky);
    public static readonly Sprite RedButton = Button(Palette.Red);
    public static readonly Sprite VioletButton = Button(Palette.Violet);
    public static readonly Sprite GreyButton = Button(Palette.Grey);

    public static readonly Sprite Joystick = Part(160, 160, border: 0, canvas =>
    {
        canvas.DrawCircle(80, 80, 75, Brush.Halo(80, 80, 76, Palette.Ink, (0, 0.1f), (0.8f, 0.32f), (1, 0.42f)));
        canvas.DrawCircle(80, 80, 74, Brush.Line(Color.White, 4, 0.62f));

        for (var direction = 0; direction < 4; direction++)
        {
            canvas.DrawFlat(Polygon((80, 14), (90, 26), (70, 26)), Color.White, 0.65f);
            canvas.RotateDegrees(90, 80, 80);
        }
    });

    public static readonly Sprite JoystickKnob = Part(84, 84, border: 0, canvas =>
    {
        canvas.DrawCircle(42, 46, 33, Brush.Blurred(Palette.Dusk, 4, 0.5f));
        canvas.DrawCircle(42, 42, 34, Brush.Fill(0xB9C4EA));
        canvas.DrawCircle(42, 40, 33, Brush.Gradient(8, 72, Color.White, 0xDCE4FF));
        canvas.DrawCircle(42, 40, 21, Brush.Gradient(18, 62, 0xC9D4F8, 0xF4F7FF));
    });

    public static Sprite RoundButton(Color color) => Button(78, 80, radius: 35, border: 0, color);

    private static Sprite CardOf(Color upper, Color lower) => Part(64, 64, border: 22, canvas =>
    {
        canvas.DrawBox(1, 1, 62, 59, 18, Brush.Fill(PaperEdge, 0.5f));
        canvas.DrawBox(2, 4, 60, 58, 17, Brush.Fill(PaperEdge, 0.8f));
        canvas.DrawBox(2, 2, 60, 57, 17, Brush.Gradient(2, 60, upper, lower));
    });

    private static Sprite Button(Color color) => Button(64, 64, radius: 20, border: 26, color);

    /// <summary>A raised button: soft shadow, ink rim, dark lip, bright face, gloss on its upper half.</summary>
    private static Sprite Button(float width, float height, float radius, float border, Color color) =>
        Part(width, height, border, canvas =>
        {
            var face = Brush.Gradient(7, height - 16, color.Towards(Color.White, 0.22f), color);

            canvas.DrawBox(8, 11, width - 16, height - 15.5f, radius, Brush.Blurred(Palette.Dusk, 2, 0.5f));
            canvas.DrawBox(4, 4, width - 8, height - 10, radius, Brush.Fill(Palette.Ink));
            canvas.DrawBox(7, 7, width - 14, height - 16, radius - 3, Brush.Fill(color.Towards(0x1E1450, 0.42f)));
            canvas.DrawBox(7, 7, width - 14, height - 22, radius - 3, face);

            // The white line shows at the upper rim alone: a second face covers the rest of it.
            canvas.DrawBox(9, 9, width - 18, height - 26, radius - 5, Brush.Line(Color.White, 2, 0.55f));
            canvas.DrawBox(8.5f, 11, width - 17, height - 27, radius - 5, face);

            canvas.DrawBox(11, 11, width - 22, (height - 26) * 0.46f, radius - 7, Brush.Fill(Color.White, 0.2f));
        });

    /// <summary>Parts are drawn in the pixels of the usual window, each of which is two units of the canvas.</summary>
    private static Sprite Part(float width, float height, float border, Action<SKCanvas> paint) =>
        new Sprite(width, height, border, paint).Scaled(2);
}
