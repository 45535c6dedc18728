/*
 * Defines the button signs as single shapes, all passed through Sign to DrawSign so that they
 * share one look. Lines are turned into outlines with Stroked, which lets them be joined with
 * filled shapes by With. Sign takes a function instead of a finished path, so a shape is built
 * inside the painting lambda and not while the fields are being set up.
 */
using SkiaSharp;
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content.Art;

/// <summary>White signs for buttons.</summary>
public static partial class Icons
{
    public static readonly Sprite Pause = Sign(() => RoundBox(26, 20, 17, 56, 7).With(RoundBox(57, 20, 17, 56, 7)));

    public static readonly Sprite Play = Sign(() => Polygon((34, 24), (76, 49), (34, 74)).Rounded(12));

    public static readonly Sprite Close = Sign(() => Path("M31 30 L69 68 M69 30 L31 68").Stroked(15));

    public static readonly Sprite Settings = Sign(() => Gear(26, hole: 11, RoundBox(43, 13, 14, 20, 4)));

    public static readonly Sprite Menu = Sign(() => Path("M27 29 H73 M27 50 H73 M27 71 H73").Stroked(11));

    public static readonly Sprite Tick = Sign(() => Path("M23 51 L42 69 L77 29").Stroked(16));

    public static readonly Sprite Plus = Sign(() => Path("M50 23 V75 M24 49 H76").Stroked(17));

    public static readonly Sprite Cloud = Sign(CloudShape);

    /// <summary>Crossed swords that can still be told at the size of a badge.</summary>
    public static readonly Sprite Fight = Sign(() =>
        Path("M27 24 L73 76 M73 24 L27 76").Stroked(10).With(Path("M22 55 L42 73 M78 55 L58 73").Stroked(8)));

    /// <summary>
    /// The foot starts at y = 66, inside the frame's stroke, which reaches 68, so screen and stand
    /// become one piece.
    /// </summary>
    public static readonly Sprite Monitor = Sign(() =>
        RoundBox(19, 24, 62, 40, 5).Stroked(8).With(Path("M50 66 V79 M36 79 H64").Stroked(8)));

    /// <summary>
    /// The lid's stroke ends at 34.5 and the bin starts at 42; the gap between is what makes the
    /// lid readable.
    /// </summary>
    public static readonly Sprite Bin = Sign(() =>
        Polygon((31, 42), (69, 42), (65, 79), (35, 79)).Rounded(6).With(Path("M25 30 H75 M44 22 H56").Stroked(9)));

    public static readonly Sprite ArrowLeft = Sign(() => Path("M60 22 L33 49 L60 76").Stroked(17));

    public static readonly Sprite ArrowRight = Sign(() => Path("M40 22 L67 49 L40 76").Stroked(17));

    public static readonly Sprite ArrowUp = Sign(() => Path("M23 61 L50 34 L77 61").Stroked(17));

    public static readonly Sprite ArrowDown = Sign(() => Path("M23 37 L50 64 L77 37").Stroked(17));

    public static readonly Sprite Info = Sign(() => Circle(50, 23, 9).With(Path("M50 46 V74").Stroked(16)));

    /// <summary>
    /// Tip, shaft and end are three closed outlines in one path, with narrow gaps between them in
    /// place of inner lines.
    /// </summary>
    public static readonly Sprite Pencil = Sign(() =>
        Path("M22 77 L27 57 L42 72 Z M32 52 L55 29 L70 44 L47 67 Z M60 24 L66 18 L81 33 L75 39 Z").Rounded(3));

    public static readonly Sprite Home = Sign(() =>
        Path("M50 17 L84 48 H74 V78 H59 V56 H41 V78 H26 V48 H16 Z").Rounded(6));

    /// <summary>
    /// The arc's flags ask for the long way round, clockwise, from the lower right to the upper
    /// right, where the arrowhead sits on its end.
    /// </summary>
    public static readonly Sprite Restart = Sign(() =>
        Path("M75 58 A26 26 0 1 1 66 30").Stroked(13).With(Polygon((81, 16), (81, 42), (55, 42)).Rounded(4)));

    public static readonly Sprite Sound = Sign(() =>
        Path("M15 38 H29 L47 22 V76 L29 60 H15 Z").Rounded(6)
            .With(Path("M61 37 C68 44 68 54 61 61 M73 25 C87 39 87 59 73 73").Stroked(8)));

    public static readonly Sprite Music = Sign(() =>
        Path("M39 68 V26 L76 18 V61 M39 34 L76 26").Stroked(9).With(Circle(30, 69, 13)).With(Circle(67, 62, 13)));

    /// <summary>
    /// The screen is cut out before the waves are joined on, so the cut touches the phone alone.
    /// </summary>
    public static readonly Sprite Vibration = Sign(() =>
        RoundBox(32, 15, 36, 68, 9).Without(RoundBox(39, 24, 22, 44, 3))
            .With(Path("M21 31 L14 40 L21 49 L14 58 L21 67 M79 31 L86 40 L79 49 L86 58 L79 67").Stroked(6)));

    public static readonly Sprite Quality = Sign(() =>
        Shape.Star(42, 55, 31, 10, tips: 4).With(Shape.Star(73, 27, 15, 5, tips: 4)).Rounded(5));

    /// <summary>
    /// The curves meet at y = 17 and 81, the top and bottom of the circle of radius 32 around (50,
    /// 49). The cross lines end under its stroke.
    /// </summary>
    public static readonly Sprite Language = Sign(() =>
        Circle(50, 49, 32).Stroked(7)
            .With(Path("M50 17 C28 34 28 64 50 81 C72 64 72 34 50 17 M21 38 H79 M21 60 H79").Stroked(5.5f)));

    /// <summary>
    /// A corner radius of 15 on a height of 30 makes the base fully round at its ends. Both puffs
    /// end at y = 64, above the base's lower edge at 76, so the underside stays flat.
    /// </summary>
    private static SKPath CloudShape() => RoundBox(12, 46, 76, 30, 15).With(Circle(43, 43, 21)).With(Circle(65, 49, 15));

    private static Sprite Sign(Func<SKPath> shape) => Icon(canvas => canvas.DrawSign(shape()));
}
