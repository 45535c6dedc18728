/*
 * Draws the coins, gems and other lasting treasures, along with two builders the rewards use:
 * Token for perks and Ticket for skips. Key takes its shape from KeyOf and differs from the reward
 * keys only in colour. DrawBrain paints straight onto a canvas, so that Brain can show it at full
 * size and BrainOrb can shrink it inside a ball. Where a method scales the canvas, whatever is
 * drawn afterwards shrinks too, unless the canvas is restored first.
 */
using SkiaSharp;
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content.Art;

/// <summary>What is kept from one world to the next.</summary>
public static partial class Icons
{
    public static readonly Sprite Coin = Icon(canvas =>
    {
        var star = Shape.Star(50, 51, 19, 9.5f);

        canvas.DrawSolid(Circle(50, 50, 37), 0xFFB61F);
        canvas.DrawStroke(Circle(50, 50, 27), 0xC9740E, 4, 0.75f);
        // The star's shadow, moved right and down; it has to be painted before the star itself.
        canvas.DrawFlat(star.Moved(1.5f, 3), 0xB8620A, 0.8f);
        canvas.DrawPath(star, Brush.ThickFill(0xFFF0A6, 4));
        canvas.DrawGlint(29, 27, 4.5f);
    });

    public static readonly Sprite Gem = Icon(canvas =>
    {
        canvas.DrawSolid(Polygon((30, 20), (70, 20), (90, 43), (50, 88), (10, 43)), 0xF0529C, lip: 0);

        // Six facets fill the whole stone: three above y = 43 and three below that meet at (50,
        // 88). Neighbours share their corners, so a corner must be moved in all of them or a gap
        // opens.
        canvas.DrawFlat(Polygon((30, 20), (50, 20), (36, 43), (10, 43)), 0xFF9CC8);
        canvas.DrawFlat(Polygon((50, 20), (70, 20), (64, 43), (36, 43)), 0xFFD0E4);
        canvas.DrawFlat(Polygon((70, 20), (90, 43), (64, 43)), 0xF772B0);
        canvas.DrawFlat(Polygon((10, 43), (36, 43), (50, 88)), 0xF2609F);
        canvas.DrawFlat(Polygon((36, 43), (64, 43), (50, 88)), 0xFF82BA);
        canvas.DrawFlat(Polygon((64, 43), (90, 43), (50, 88)), 0xC2327F);
        canvas.DrawGlint(36, 30);
    });

    public static readonly Sprite Key = KeyOf(0x3EC6E8);

    public static readonly Sprite Medal = Icon(canvas =>
    {
        canvas.DrawSolid(Polygon((22, 11), (78, 11), (60, 48), (40, 48)), Palette.Sky, rounding: 2, lip: 0);
        canvas.DrawFlat(Polygon((42, 10), (58, 10), (53, 48), (47, 48)), Color.White);
        // The disc starts at y = 39 and covers the ribbon's lower end at 48.
        canvas.DrawSolid(Circle(50, 64, 25), Palette.Gold, rounding: 2, lip: 5);
        canvas.DrawPath(Shape.Star(50, 65, 13, 6.5f), Brush.ThickFill(0xFFF6C8, 3));
    });

    private static Sprite Banknotes() => Icon(canvas =>
    {
        canvas.DrawBlock(0x58BE4A, 58, 17, right: 33, left: 49, height: 18, slope: 0.55f);
        // One bent strip: across the top of the stack to the edge between (73, 45) and (60, 52),
        // then straight down the side by 20.
        canvas.DrawFlat(Polygon((40, 26), (73, 45), (73, 65), (60, 72), (60, 52), (27, 33)), Palette.Cream);
    });

    private static Sprite Chip() => Icon(canvas =>
    {
        // The lines run right across, but the body hides them between 24 and 76, which leaves
        // twelve pins, three on each side.
        var legs = Path("M35 13 V87 M50 13 V87 M65 13 V87 M13 35 H87 M13 50 H87 M13 65 H87");

        canvas.DrawWire(legs, Palette.Gold, 6);
        canvas.DrawSolid(RoundBox(24, 24, 52, 52, 8), Palette.Teal, rounding: 2);
        canvas.DrawFlat(RoundBox(39, 39, 22, 22, 4), Palette.Navy);
    });

    private static Sprite Brain() => Icon(canvas => canvas.DrawBrain());

    private static Sprite BrainOrb() => Icon(canvas =>
    {
        canvas.DrawSolid(Circle(50, 50, 39), Palette.Violet, rounding: 2);
        // Save and Restore keep the shrinking to the brain, so the glint after them has its normal
        // size and place. At 0.66 the brain is about 53 wide, inside a ball of 78.
        canvas.Save();
        canvas.Scale(0.66f, 0.66f, 50, 52);
        canvas.DrawBrain();
        canvas.Restore();
        canvas.DrawGlint(29, 25, 5);
    });

    private static Sprite Blueprint() => Icon(canvas =>
    {
        canvas.RotateDegrees(-10, 50, 50);
        canvas.DrawSolid(Path("M21 15 H63 L79 31 V85 H21 Z"), Palette.Sky, rounding: 4);
        canvas.DrawFlat(Polygon((62, 14), (80, 32), (62, 32)), Color.White, 0.7f);
        // The gear is shrunk first and then moved, so the 6 units down are full units of the
        // field.
        canvas.DrawFlat(Gear(26, hole: 12, RoundBox(43, 13, 14, 20, 3)).Scaled(0.55f).Moved(0, 6), Color.White);
    });

    /// <summary>A coin of another metal, stamped with a sign.</summary>
    private static Sprite Token(Color color, Action<SKCanvas> stamp) => Icon(canvas =>
    {
        canvas.DrawSolid(Circle(50, 50, 38), color, rounding: 2);
        canvas.DrawFlat(Circle(50, 50, 29), Dark(color), 0.5f);
        // Stays in force to the end, so the stamp must be the last thing drawn. A full field of
        // 100 becomes 56 wide, just within the darker disc of 58.
        canvas.Scale(0.56f, 0.56f, 50, 50);
        stamp(canvas);
    });

    /// <summary>Spares the player a wait.</summary>
    private static Sprite Ticket(Color color) => Slanted(
        canvas =>
        {
            // The circles' middles lie 2 outside the ticket's ends, so each bites a notch 8 deep.
            var ticket = RoundBox(10, 27, 80, 46, 6).Without(Circle(8, 50, 10)).Without(Circle(92, 50, 10));

            canvas.DrawSolid(ticket, color, rounding: 2);
            canvas.DrawPath(Path("M33 39 L49 50 L33 61 Z M53 39 L69 50 L53 61 Z"), Brush.ThickFill(Color.White, 3));
        },
        degrees: -20);

    private static void DrawBrain(this SKCanvas canvas)
    {
        // Only the left half is described. Three of its circles reach past x = 50, so it overlaps
        // its mirror image and the two join into one shape without a gap.
        var half = Circle(38, 33, 16).With(Circle(25, 50, 15)).With(Circle(36, 66, 17)).With(Circle(45, 50, 16));
        var folds = Path("M26 40 C34 40 38 44 38 50 M24 62 C30 58 36 60 39 66");

        canvas.DrawSolid(half.With(half.Mirrored()), 0xFF8FB8, rounding: 2);
        // Redraws the parting between the halves, which is lost when they are joined.
        canvas.DrawStroke(Path("M50 24 V76"), 0xB83C78, 4.5f);
        canvas.DrawStroke(folds, 0xB83C78, 4);
        canvas.DrawStroke(folds.Mirrored(), 0xB83C78, 4);
    }
}
