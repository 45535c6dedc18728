namespace Grimhold.Engine.Typesetting;

/// <summary>
/// Draws an arranged text. All outlines and shadows come first, so that no letter cuts into the next.
/// </summary>
internal static class TextPainter
{
    /// <param name="corner">The upper left corner of the text.</param>
    public static void Write(CanvasPainter painter, TextBlock text, Vector2 corner, in TextStyle style)
    {
        var ink = style.Ink.Faded(style.Color.A);
        var drop = new Vector2(0, MathF.Round(style.Drop * text.Scale * painter.Density) / painter.Density);

        if (style.Drop > 0) WriteInk(painter, text, corner - drop, style.Outline, ink.Faded(style.DropOpacity));
        if (style.Outline > 0) WriteInk(painter, text, corner, style.Outline, ink);

        var lower = style.LowerColor ?? Color.White;
        foreach (ref readonly var letter in text.Placed)
        {
            var color = letter.Emphasis.Color?.Faded(style.Color.A) ?? style.Color;

            if (letter.Picture is null) WriteGlyph(painter, text, letter, corner, 0, color, color * lower);
            else painter.Draw(letter.Picture, BoxOf(letter, text, corner), Color.White.WithAlpha(style.Color.A));
        }
    }

    /// <summary>The space of a letter on its line, which an inline picture fills.</summary>
    public static Box2 BoxOf(in Letter letter, TextBlock text, Vector2 corner)
    {
        var size = letter.Emphasis.Size;
        var middle = letter.Place + new Vector2(letter.Advance / 2, size * TextBlock.CapitalMiddle);

        return Box2.Around(
            corner + middle * text.Scale, new Vector2(letter.Advance, size * Typesetter.PictureHeight) * text.Scale);
    }

    private static void WriteInk(CanvasPainter painter, TextBlock text, Vector2 corner, float outline, Color ink)
    {
        foreach (ref readonly var letter in text.Placed) WriteGlyph(painter, text, letter, corner, outline, ink, ink);
    }

    private static void WriteGlyph(
        CanvasPainter painter, TextBlock text, in Letter letter, Vector2 corner, float outline, Color top, Color bottom)
    {
        if (letter.Face is null || letter.IsSpace) return;

        var pixels = painter.Density * text.Scale;
        var size = ToQuarters(letter.Emphasis.Size * pixels);
        var region = painter.Glyphs.Get(letter.Face, letter.Glyph, size, ToQuarters(outline * pixels));
        if (region.IsEmpty) return;

        // Only the line is put on a whole pixel: letters moved sideways would stand unevenly.
        var foot = corner + (letter.Place + letter.Offset) * text.Scale;
        foot.Y = painter.Snap(foot).Y;

        var lowerLeft = foot + new Vector2(region.OffsetX, -region.OffsetY - region.Height) / painter.Density;
        var area = new Box2(lowerLeft, lowerLeft + new Vector2(region.Width, region.Height) / painter.Density);
        painter.Draw(region.Area, area, top, bottom);
    }

    private static float ToQuarters(float pixels) => MathF.Round(pixels * 4) / 4;
}
