/*
 * Paints the gear pictures and hands them out by id. Of and ChestOf look in tables filled when the
 * class initialises, and give null for an unknown id. Icon wraps a paint routine as a sprite 100
 * units square, so all coordinates here lie in that square. Shard repaints a finished gear sprite
 * on a coloured stone, and Chest pairs a closed with an open picture. Static fields initialise
 * from top to bottom, so the tables must stay above the fields that read them.
 */
using SkiaSharp;
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content;

/// <summary>The pictures of gear, of its shards and of its chests.</summary>
public static partial class GearIcons
{
    private static readonly Color Glass = 0xBFE9FF;

    private static readonly Dictionary<string, Sprite> Designs = new()
    {
        ["specs"] = Icon(Specs),
        ["shades"] = Icon(Shades),
        ["goggles"] = Icon(Goggles),
        ["cinema"] = Icon(CinemaGlasses),
        ["monocle"] = Icon(Monocle),
        ["visor"] = Icon(Visor),
        ["wellies"] = Icon(Wellies),
        ["sneakers"] = Icon(Sneakers),
        ["cowboy"] = Icon(CowboyBoots),
        ["skates"] = Icon(Skates),
        ["stompers"] = Icon(Stompers),
        ["wings"] = Icon(WingedBoots),
        ["wristwatch"] = Icon(Wristwatch),
        ["digital"] = Icon(DigitalWatch),
        ["stopwatch"] = Icon(Stopwatch),
        ["pulse"] = Icon(PulseWatch),
        ["pocket"] = Icon(PocketWatch),
        ["hourglass"] = Icon(Hourglass),
    };

    private static readonly Dictionary<string, (Sprite Closed, Sprite Open)> Chests = new()
    {
        ["silver"] = Chest(0xC07A45, trim: 0xD5DEF0, jewel: null),
        ["epic"] = Chest(Palette.Violet, trim: Palette.Gold, jewel: Palette.Mint),
        ["ultimate"] = Chest(0xE23B5A, trim: Palette.Gold, jewel: Palette.Sky, crowned: true),
    };

    /// <summary>
    /// Stands for its whole kind in the gear config. The indexer throws on a missing key, so
    /// dropping specs from the table would make the whole class fail to initialise.
    /// </summary>
    public static readonly Sprite Glasses = Designs["specs"];
    public static readonly Sprite Boots = Designs["wellies"];
    public static readonly Sprite Watch = Designs["wristwatch"];
    public static readonly Sprite GlassesShard = Shard(Palette.Coral, Glasses);
    public static readonly Sprite BootsShard = Shard(Palette.Mint, Boots);
    public static readonly Sprite WatchShard = Shard(Palette.Violet, Watch);

    /// <summary>
    /// GearTable.Read counts on the null to reject a design without a picture, and GearRow.ToConfig
    /// then uses the result unchecked.
    /// </summary>
    public static Sprite? Of(string design) => Designs.GetValueOrDefault(design);

    public static Sprite? ChestOf(string id, bool isOpen) =>
        Chests.TryGetValue(id, out var chest) ? isOpen ? chest.Open : chest.Closed : null;

    private static Sprite Icon(Action<SKCanvas> paint) => new(100, 100, paint);

    private static Sprite Shard(Color color, Sprite kind) => Icon(canvas =>
    {
        canvas.DrawSolid(Polygon((44, 8), (82, 22), (91, 60), (58, 92), (16, 76), (9, 34)), color, rounding: 3);
        // Shrinks about the centre, so the gear's edges at 0 and 100 land at 17 and 83. It must
        // follow the stone, or the stone would shrink too.
        canvas.Scale(0.66f, 0.66f, 50, 50);
        kind.Paint(canvas);
    });

    private static (Sprite Closed, Sprite Open) Chest(Color wood, Color trim, Color? jewel, bool crowned = false)
    {
        return (Icon(Closed), Icon(Open));

        void Closed(SKCanvas canvas)
        {
            var lid = Path("M12 52 C12 14 88 14 88 52 Z");
            var crown = Polygon((36, 26), (33, 9), (43, 16), (50, 6), (57, 16), (67, 9), (64, 26));
            // Drawn first, so that the lid, whose top reaches about y 23.5, hides the crown's base
            // at y 26.
            if (crowned) canvas.DrawSolid(crown, trim, outline: 6, rounding: 2, lip: 3);
            Box(canvas);
            canvas.DrawSolid(lid, wood.Towards(Color.White, 0.12f), outline: 6, rounding: 3, lip: 4);
            canvas.DrawFlat(Bands().Within(lid.Rounded(3)), trim);
            canvas.DrawGlint(38, 33, 3);
            Lock(canvas);
        }

        void Open(SKCanvas canvas)
        {
            canvas.DrawSolid(Path("M15 52 L11 20 C11 8 89 8 89 20 L85 52 Z"), wood, outline: 6, rounding: 3, lip: 3);
            canvas.DrawFlat(Path("M21 52 L18 23 C18 15 82 15 82 23 L79 52 Z"), wood.Towards(Palette.Ink, 0.6f));
            // Centred just above the box, which starts at y 51 and is drawn next, so mainly the
            // upper half of the glow shows.
            canvas.DrawCircle(50, 50, 40, Brush.Halo(50, 50, 40, 0xFFF3B0, (0, 1), (0.35f, 0.85f), (1, 0)));
            Box(canvas);
            Lock(canvas);
        }

        void Box(SKCanvas canvas)
        {
            var box = RoundBox(13, 51, 74, 36, 5);
            canvas.DrawSolid(box, wood, outline: 6, rounding: 3, lip: 4);
            canvas.DrawFlat(Bands().Within(box.Rounded(3)), trim);
        }

        void Lock(SKCanvas canvas)
        {
            canvas.DrawSolid(RoundBox(40, 46, 20, 22, 6), trim, outline: 5, rounding: 1, lip: 3);
            if (jewel is { } stone) canvas.DrawSolid(Polygon((50, 50), (56, 57), (50, 64), (44, 57)), stone, 3, 1, 0);
            else canvas.DrawFlat(Circle(50, 55, 3.4f).With(RoundBox(48.5f, 55, 3, 8, 1.5f)), Palette.Ink);
        }

        // Two strips, mirrored about x 50, run the full height. Within cuts them to the lid or the
        // box, so the bands of both line up.
        static SKPath Bands() => RoundBox(21, 0, 9, 100, 0).With(RoundBox(70, 0, 9, 100, 0));
    }
}
