/*
 * Holds the look of the ten leagues and the table of what earns stars. Tier joins a league's name,
 * top percentage, colours and emblem, and the emblem calls one of the drawing methods on a canvas
 * of 100 by 100. DrawShield is the shared piece: two leagues use it directly, and the winged and
 * immortal emblems draw it smaller over their own background. Other code takes skins by their
 * place in the array, so the order from lowest to highest has to stay.
 */
using Meta.Leagues.Configuration;
using SkiaSharp;
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content;

/// <summary>The emblems and colours of the leagues, and the pictures of what earns stars.</summary>
public static class LeagueLooks
{
    private const string ShieldPath = "M50 12 L80 21 V50 Q80 77 50 92 Q20 77 20 50 V21 Z";
    /// <summary>
    /// Only the left wing; DrawWinged adds its mirror image.
    /// </summary>
    private const string WingPath = "M30 32 L4 20 Q3 34 12 40 L7 42 Q10 53 19 56 L16 60 Q22 69 34 66 Z";

    /// <summary>
    /// The first argument of each entry equals its place here, so Skins[3] is the league with index
    /// 3. LeagueNames needs a name for each index from 0 to 9, because it is read while this class
    /// is initialised, and a missing one would make the whole class unusable.
    /// </summary>
    public static readonly LeagueTierSkin[] Skins =
    [
        Tier(0, 90, Palette.Wood, DrawWood),
        Tier(1, 75, 0xD9814A, (canvas, color) => DrawMedal(canvas, color, Palette.Teal)),
        Tier(2, 60, 0xC3CEE6, (canvas, color) => DrawShield(canvas, color, Palette.Navy, Chevrons())),
        Tier(3, 45, Palette.Gold, (canvas, color) => DrawShield(canvas, color, Palette.Red, StarOf(17))),
        Tier(4, 35, 0x8FE3DA, DrawPlatinum),
        Tier(5, 25, 0x62C4FF, DrawDiamond),
        Tier(6, 20, Palette.Violet, (canvas, color) => DrawWinged(canvas, color, Palette.Steel, crowned: false)),
        Tier(7, 15, Palette.Red, (canvas, color) => DrawWinged(canvas, color, Palette.Cream, crowned: true)),
        Tier(8, 12, Palette.Orange, DrawImmortal),
        Tier(9, 10, 0xFF7BD0, DrawGodlike),
    ];

    /// <summary>
    /// The rules popup looks up its lines here and does not expect a source to be missing. The
    /// plates of the league widget use the same table, so a changed icon or key shows in both.
    /// </summary>
    public static readonly StarTasksData Tasks = new(
    [
        new(StarUpgradeType.KillMob, Icons.Skull, "league_task_kills"),
        new(StarUpgradeType.Level, Icons.Flag, "league_task_world"),
        new(StarUpgradeType.Boss, Icons.Boss, "league_task_boss"),
        new(StarUpgradeType.Upgrade, Icons.Upgrade, "league_task_weapon"),
        new(StarUpgradeType.Hat, Icons.Hat, "league_task_hat"),
        new(StarUpgradeType.Helpers, Icons.Helper, "league_task_helper"),
        new(StarUpgradeType.BaseUpgrade, Icons.Cogwheel, "league_task_base"),
        new(StarUpgradeType.BaseInvasion, RaidWidgets.Swords, "league_task_raid"),
        new(StarUpgradeType.Piggy, Icons.Trophy, "league_task_race"),
    ]);

    private static LeagueTierSkin Tier(int index, int topPercentage, Color color, Action<SKCanvas, Color> draw)
    {
        var id = LeagueConfiguration.LeagueNames[index];
        var widgetColor = new Gradient(color.Towards(Color.White, 0.3f), color.Towards(Palette.Ink, 0.2f));
        var emblem = new Sprite(100, 100, canvas => draw(canvas, color));
        return new LeagueTierSkin(id, emblem, topPercentage, $"league_{id.ToLowerInvariant()}", widgetColor);
    }

    /// <summary>
    /// The inner radius is half the outer one, so StarOf(17) has its notches at 8.5. The star
    /// stands in the middle unless y is given.
    /// </summary>
    private static SKPath StarOf(float radius, float y = 50) => Shape.Star(50, y, radius, radius / 2).Rounded(3);

    /// <summary>
    /// The open lines are turned into an outline 7 wide, because DrawShield fills its sign and does
    /// not stroke it.
    /// </summary>
    private static SKPath Chevrons() => Path("M37 46 L50 35 L63 46 M37 63 L50 52 L63 63").Stroked(7);

    private static void DrawWood(SKCanvas canvas, Color color)
    {
        var disc = Circle(50, 50, 35);
        canvas.DrawSolid(disc, color);
        // The grain runs from 10 to 90, but the disc only from 15 to 85, so the lines are cut to
        // the disc. The rim drawn next covers their ends.
        canvas.DrawFlat(Path("M32 10 V90 M50 10 V90 M68 10 V90").Stroked(2.5f).Within(disc), Palette.DarkWood);
        canvas.DrawStroke(Circle(50, 50, 34), Palette.DarkWood, 6);
        canvas.DrawSolid(Circle(50, 50, 8), Palette.Steel, outline: 6, lip: 3);
    }

    private static void DrawMedal(SKCanvas canvas, Color color, Color ribbon)
    {
        // One ribbon tail, on the left; its mirror image makes the other. Both are drawn before
        // the medal, which hides their upper ends.
        var tail = Polygon((33, 58), (48, 66), (38, 92), (32, 83), (21, 85));
        canvas.DrawSolid(tail.With(tail.Mirrored()), ribbon, rounding: 2, lip: 3);
        canvas.DrawSolid(Shape.Star(50, 42, 32, 28, tips: 12), color, rounding: 3);
        canvas.DrawFlat(Circle(50, 42, 21), color.Towards(Palette.Ink, 0.3f));
        canvas.DrawFlat(StarOf(13, y: 43), 0xFFE0C0);
    }

    /// <summary>
    /// The scale applies to the shield, its field and the glint, but not to the sign, which the
    /// caller must size itself: radius 17 at full size, 13 at 0.82 and 10 at 0.62. At scale 0.82
    /// the glint moves from (30, 24) to about (33.6, 28.7).
    /// </summary>
    private static void DrawShield(SKCanvas canvas, Color rim, Color field, SKPath sign, float scale = 1)
    {
        canvas.DrawSolid(Path(ShieldPath).Scaled(scale), rim, rounding: 3, lip: 4);
        canvas.DrawFlat(Path(ShieldPath).Scaled(scale * 0.76f), field);
        canvas.DrawFlat(sign, rim.Towards(Color.White, 0.6f));
        canvas.DrawGlint(50 - 20 * scale, 50 - 26 * scale, 3.5f);
    }

    private static void DrawPlatinum(SKCanvas canvas, Color color)
    {
        // A star of three tips whose two radii are equal has six corners at the same distance,
        // which makes a hexagon.
        var hexagon = Shape.Star(50, 50, 40, 40, tips: 3);
        canvas.DrawSolid(hexagon, color, rounding: 4, lip: 5);
        canvas.DrawFlat(hexagon.Scaled(0.74f), 0x1F7F8C);
        canvas.DrawFlat(Shape.Star(50, 50, 23, 7, tips: 4).Rounded(3), Color.White);
    }

    private static void DrawDiamond(SKCanvas canvas, Color color)
    {
        // The facets below repeat the corners of this outline and meet at (33, 41) and (67, 41).
        // Move a corner in one polygon and it has to move in the others too. Areas without a facet
        // show the plain colour.
        canvas.DrawSolid(Polygon((28, 18), (72, 18), (91, 41), (50, 90), (9, 41)), color, rounding: 3, lip: 0);
        canvas.DrawFlat(Polygon((50, 18), (67, 41), (33, 41)), Color.White, 0.6f);
        canvas.DrawFlat(Polygon((28, 18), (33, 41), (9, 41)), Color.White, 0.4f);
        canvas.DrawFlat(Polygon((33, 41), (67, 41), (50, 90)), Color.White, 0.25f);
        canvas.DrawFlat(Polygon((72, 18), (91, 41), (50, 90), (67, 41)), Palette.Navy, 0.35f);
        canvas.DrawFlat(Shape.Star(27, 25, 13, 3, tips: 4), Color.White);
    }

    private static void DrawWinged(SKCanvas canvas, Color field, Color wings, bool crowned)
    {
        var wing = Path(WingPath).Moved(1, 5);
        canvas.DrawSolid(wing.With(wing.Mirrored()), wings, rounding: 2, lip: 3);
        // The wings are drawn before the shift and stay in place, while shield and crown move
        // down. The crown needs this room: its tip at -2 lands at 6, inside the picture. The shift
        // is not undone here, so whatever is drawn later moves as well.
        canvas.Translate(0, crowned ? 8 : 2);
        DrawShield(canvas, Palette.Gold, field, StarOf(13), scale: 0.82f);
        if (!crowned) return;

        var crown = Polygon((35, 21), (31, 3), (42, 11), (50, -2), (58, 11), (69, 3), (65, 21));
        canvas.DrawSolid(crown, Palette.Gold, outline: 7, rounding: 2, lip: 3);
    }

    private static void DrawImmortal(SKCanvas canvas, Color color)
    {
        var flame = Path("M50 5 Q58 20 66 24 Q72 20 74 12 Q92 36 88 60 Q84 90 50 93 Q16 90 12 60 Q8 36 26 12 "
            + "Q28 20 34 24 Q42 20 50 5 Z");
        canvas.DrawSolid(flame, color, rounding: 2, lip: 4);
        // The inner flame is the outer one at 0.8 of its size, moved down by 5 so that more of the
        // outer colour shows at the top.
        canvas.DrawFlat(flame.Scaled(0.8f).Moved(0, 5), Palette.Gold);
        canvas.Translate(0, 8);
        DrawShield(canvas, Palette.Cream, Palette.Navy, StarOf(10), scale: 0.62f);
    }

    private static void DrawGodlike(SKCanvas canvas, Color color)
    {
        canvas.DrawSolid(Shape.Star(50, 50, 44, 30, tips: 12), Palette.Gold, outline: 8, rounding: 2, lip: 3);
        canvas.DrawSolid(Circle(50, 50, 25), color, outline: 6, lip: 4);
        // The crown has to fit the disc of radius 25: its furthest corners, such as (32, 41), lie
        // about 20 from the centre.
        var crown = Polygon((36, 61), (32, 41), (42, 49), (50, 35), (58, 49), (68, 41), (64, 61));
        canvas.DrawSolid(crown, 0xFFF6C8, outline: 5, rounding: 2, lip: 0);
    }
}
