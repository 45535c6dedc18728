using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Grimhold.Engine.Typesetting;

/// <summary>One font: which letters it has, how they join and follow one another, and their shapes.</summary>
internal sealed class FontFace
{
    /// <summary>The shaper works in integers, with this many units per em.</summary>
    public const int StepsPerEm = 2048;

    private readonly SKFont _shapes;
    private readonly Font _shaper;

    /// <param name="isThin">Thickens the letters, so that they do not look frail beside those of our own font.</param>
    public FontFace(SKTypeface typeface, bool isThin = false)
    {
        _shapes = new SKFont(typeface) { Subpixel = true, Hinting = SKFontHinting.None, Embolden = isThin };

        using var file = typeface.OpenStream(out var index).ToHarfBuzzBlob();
        using var face = new Face(file, index);
        _shaper = new Font(face);
        _shaper.SetScale(StepsPerEm, StepsPerEm);
    }

    public bool Has(int character) => _shaper.TryGetNominalGlyph(character, out _);

    /// <summary>Turns the characters in the buffer into glyphs with their places.</summary>
    public void Shape(Buffer buffer) => _shaper.Shape(buffer);

    /// <summary>The glyph standing on the origin, y pointing down.</summary>
    public SKPath? PathOf(ushort glyph, float size)
    {
        _shapes.Size = size;
        return _shapes.GetGlyphPath(glyph);
    }
}
