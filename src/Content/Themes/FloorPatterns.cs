/*
 * Paints floor pictures that join with themselves at all four edges. The public methods each pass
 * a ground colour and a painter to Pattern, which fills the square and runs the painter with a
 * random source of fixed seed. Slabs go through DrawSlab and loose marks through Scatter. Where a
 * shape may cross an edge, it is drawn again on the far side with the same colour and form, and a
 * new pattern must do likewise.
 */
using SkiaSharp;

namespace Grimhold.Content.Art;

/// <summary>Floors as pictures of four by four metres that repeat without a seam. All of them are quiet.</summary>
internal static class FloorPatterns
{
    /// <summary>
    /// Pixels to the metre, which makes a picture 256 pixels wide.
    /// </summary>
    private const int Metre = 64;
    private const int Side = 4 * Metre;

    /// <summary>A chequerboard of slabs.</summary>
    public static Sprite Tiles(Color even, Color odd, int across = 4) => Pattern(Darker(even, 0.24f), (canvas, rng) =>
    {
        // A whole division: 4 gives 64 and 8 gives 32, but 5 would give 51 and leave a strip of
        // ground. The number must also be even, or equal colours would meet at the seam.
        var size = Side / across;
        for (var i = 0; i < across * across; i++)
        {
            var (row, column) = Math.DivRem(i, across);
            DrawSlab(canvas, column * size, row * size, size, size, Stained((row + column) % 2 == 0 ? even : odd, rng));
        }
    });

    /// <summary>Boards or paving stones in rows, each row shifted against the one before.</summary>
    public static Sprite Courses(Color color, int rows, int across) => Pattern(Darker(color, 0.24f), (canvas, rng) =>
    {
        var (width, height) = ((float)Side / across, (float)Side / rows);
        for (var i = 0; i < rows * across; i++)
        {
            var (row, column) = Math.DivRem(i, across);
            // Odd rows move by half a slab. An even number of rows keeps the shift alternating
            // across the seam.
            var x = (column + row % 2 * 0.5f) * width;
            // Chosen once for both drawings below, since they are two parts of one slab.
            var shade = Stained(color, rng, 0.07f);
            DrawSlab(canvas, x, row * height, width, height, shade);
            // With two slabs across, the last one in a shifted row runs from 192 to 320. This
            // copy, from -64 to 64, supplies the part that the right edge cuts off.
            DrawSlab(canvas, x - Side, row * height, width, height, shade);
        }
    });

    /// <summary>A carpet of diamonds with a dot in each.</summary>
    public static Sprite Carpet(Color ground, Color diamond) => Pattern(ground, (canvas, _) =>
    {
        for (var i = 0; i < 16; i++)
        {
            var (x, y) = (i % 4 * Metre + 32, i / 4 * Metre + 32);
            // The tips just touch the borders of a 64 pixel cell, so no diamond crosses the
            // picture's edge and no copies are needed.
            canvas.DrawPath(Shape.Polygon((x - 32, y), (x, y - 32), (x + 32, y), (x, y + 32)), Brush.Fill(diamond));
            canvas.DrawCircle(x, y, 4, Brush.Fill(Color.White, 0.16f));
        }
    });

    /// <summary>Large sheets of metal with a rivet in each corner, every other one with a tread.</summary>
    public static Sprite Plates(Color even, Color odd) => Pattern(Darker(even, 0.3f), (canvas, _) =>
    {
        const int size = Side / 2;
        for (var plate = 0; plate < 4; plate++)
        {
            // Plates 1 and 2 are the upper right and the lower left, so treads alternate over the
            // seam as well.
            var (x, y, hasTread) = (plate % 2 * size, plate / 2 * size, plate is 1 or 2);
            DrawSlab(canvas, x, y, size, size, hasTread ? odd : even);

            for (var corner = 0; corner < 4; corner++)
            {
                // Puts the rivets 12 pixels in from the edges, at 12 and 116 on a plate of 128.
                var rivet = new SKPoint(x + 12 + corner % 2 * (size - 24), y + 12 + corner / 2 * (size - 24));
                canvas.DrawCircle(rivet.X, rivet.Y + 1, 3.4f, Brush.Fill(Palette.Ink, 0.25f));
                canvas.DrawCircle(rivet, 2.8f, Brush.Fill(even.Towards(Color.White, 0.35f)));
            }

            if (hasTread) DrawTread(canvas, x, y);
        }
    });

    /// <summary>Sand or snow: soft patches, ripples and a few specks.</summary>
    public static Sprite Drifts(Color ground, Color speck) => Pattern(ground, (canvas, rng) =>
    {
        Scatter(canvas, rng, 7, i =>
            canvas.DrawOval(0, 0, 46, 26, Brush.Blurred(i % 2 == 0 ? Color.White : speck, 16, 0.08f)));
        Scatter(canvas, rng, 11, _ =>
        {
            var ripple = Shape.Path("M-20 0Q-10 -7 0 0T20 0");
            canvas.DrawPath(ripple, Brush.Line(speck, 2.2f, 0.3f));
            // The same ripple in white, 2 pixels higher, gives the dark line a lit crest.
            canvas.DrawPath(ripple.Moved(0, -2), Brush.Line(Color.White, 1.8f, 0.2f));
        });
        Scatter(
            canvas, rng, 22, i => canvas.DrawOval(0, 0, 1.6f + i % 3, 1.2f + i % 3 * 0.6f, Brush.Fill(speck, 0.45f)));
    });

    /// <summary>Grass: soft patches and small blades.</summary>
    public static Sprite Meadow(Color ground, Color blade) => Pattern(ground, (canvas, rng) =>
    {
        Scatter(canvas, rng, 8, _ => canvas.DrawOval(0, 0, 40, 28, Brush.Blurred(blade, 14, 0.2f)));
        Scatter(canvas, rng, 30, _ =>
            canvas.DrawPath(Shape.Path("M-3 0L-6 -6M0 0V-8M3 0L6 -6"), Brush.Line(blade, 2, 0.6f)));
    });

    /// <summary>Dry earth or ice, broken into uneven floes.</summary>
    public static Sprite Cracks(Color ground, Color crack) => Pattern(crack, (canvas, rng) =>
    {
        // Neighbouring corners are 64 apart, so shifts of this size cannot make them change
        // places. ToArray fixes the rolls; a lazy sequence would roll anew at each pass.
        var shifts = Enumerable.Range(0, 16).Select(_ => new Vector2(rng.Int(-19, 20), rng.Int(-19, 20))).ToArray();
        var shades = shifts.Select(_ => Stained(ground, rng, 0.06f)).ToArray();

        (float, float) Corner(int column, int row)
        {
            // The mask wraps both ways, -1 to 3 and 4 to 0, so corners on opposite edges share one
            // shift and the cracks meet.
            var shift = shifts[(row & 3) * 4 + (column & 3)];
            return (column * Metre + shift.X, row * Metre + shift.Y);
        }

        // Six by six floes, from -1 to 4, are one more on every side than the picture holds,
        // because shifted corners may pull the outer ones inwards.
        for (var i = 0; i < 36; i++)
        {
            var (x, y) = (i % 6 - 1, i / 6 - 1);
            var floe = Shape.Polygon(Corner(x, y), Corner(x + 1, y), Corner(x + 1, y + 1), Corner(x, y + 1));
            canvas.DrawPath(floe, Brush.Fill(shades[(y & 3) * 4 + (x & 3)]));
            canvas.DrawPath(floe, Brush.Line(crack, 2.4f));
        }
    });

    private static Sprite Pattern(Color ground, Action<SKCanvas, Rng> paint) => new(Side, Side, canvas =>
    {
        canvas.DrawPaint(Brush.Fill(ground));
        // The fixed seed gives the same picture at every drawing.
        paint(canvas, new Rng(7));
    });

    /// <summary>Draws around the origin at random places, and again beyond the edges so that nothing is cut.</summary>
    private static void Scatter(SKCanvas canvas, Rng rng, int count, Action<int> draw)
    {
        for (var i = 0; i < count; i++)
        {
            var (x, y) = (rng.Int(0, Side), rng.Int(0, Side));
            for (var copy = 0; copy < 9; copy++)
            {
                // Without saving and restoring, the moves of the copies would add up.
                canvas.Save();
                canvas.Translate(x + (copy % 3 - 1) * Side, y + (copy / 3 - 1) * Side);
                draw(i);
                canvas.Restore();
            }
        }
    }

    /// <summary>Three boxes, one over the other, leave a dark lower and a light upper edge.</summary>
    private static void DrawSlab(SKCanvas canvas, float x, float y, float width, float height, Color color)
    {
        // The light box shows for 1.4 pixels at the top and this dark one for 1.7 at the bottom.
        // The inset of 1 at the sides leaves a joint of ground 2 pixels wide between neighbours.
        canvas.DrawRoundRect(x + 1, y + 1.5f, width - 2, height - 2, 5, 5, Brush.Fill(Darker(color, 0.16f)));
        canvas.DrawRoundRect(
            x + 1, y + 1, width - 2, height - 3.2f, 5, 5, Brush.Fill(color.Towards(Color.White, 0.2f)));
        canvas.DrawRoundRect(x + 1.2f, y + 2.4f, width - 2.4f, height - 4.6f, 4.5f, 4.5f, Brush.Fill(color));
    }

    private static void DrawTread(SKCanvas canvas, float left, float top)
    {
        for (var i = 0; i < 16; i++)
        {
            var (x, y) = (left + 31 + i % 4 * 22, top + 31 + i / 4 * 22);
            // Adding the row number flips the pattern from row to row. With four strokes in a row,
            // the index alone would give columns of equal slant.
            var slant = (i + i / 4) % 2 == 0 ? 5 : -5;
            canvas.DrawLine(x - 5, y - slant, x + 5, y + slant, Brush.Line(Color.White, 3.5f, 0.15f));
        }
    }

    private static Color Darker(Color color, float share) => color.Towards(Palette.Ink, share);

    /// <summary>
    /// Moves the colour towards white or ink with even chances, by a random share below the given
    /// limit. It draws on the shared random source, so another call changes what is painted after
    /// it.
    /// </summary>
    private static Color Stained(Color color, Rng rng, float most = 0.035f) =>
        color.Towards(rng.Int(0, 2) == 0 ? Color.White : Palette.Ink, rng.Float() * most);
}
