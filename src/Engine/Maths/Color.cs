using System.Globalization;

namespace Grimhold.Engine;

/// <summary>Red, green, blue and opacity, each from 0 to 1 and not premultiplied.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = default;

    /// <summary>Reads the usual six digits, 0xRRGGBB.</summary>
    public static implicit operator Color(uint digits) =>
        new((digits >> 16 & 0xFF) / 255f, (digits >> 8 & 0xFF) / 255f, (digits & 0xFF) / 255f);

    /// <summary>Multiplies the colours channel by channel.</summary>
    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color Of(uint digits, float opacity) => ((Color)digits).WithAlpha(opacity);

    public static Color Lerp(Color from, Color to, float share) =>
        From(Vector4.Lerp(from.ToVector(), to.ToVector(), Math.Clamp(share, 0, 1)));

    public static Color From(Vector4 channels) => new(channels.X, channels.Y, channels.Z, channels.W);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA"; the "#" may be left out.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = default;
        text = text.TrimStart('#');
        if (text.Length is not (6 or 8)) return false;
        if (!uint.TryParse(text, NumberStyles.AllowHexSpecifier, null, out var digits)) return false;

        color = text.Length == 6 ? digits : Of(digits >> 8, (digits & 0xFF) / 255f);
        return true;
    }

    public Color WithAlpha(float opacity) => this with { A = opacity };

    /// <summary>The same colour with only a share of its opacity left.</summary>
    public Color Faded(float share) => this with { A = A * share };

    /// <summary>A mixture that holds a share of another colour, from 0 to 1.</summary>
    public Color Towards(Color other, float share) => Lerp(this, other, share);

    public Vector4 ToVector() => new(R, G, B, A);
}
