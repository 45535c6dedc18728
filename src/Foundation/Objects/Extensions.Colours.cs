using System.Globalization;

namespace ExtensionsLibrary;

public static partial class Extensions
{
    /// <summary>Darker or lighter by a factor, with the same alpha.</summary>
    public static Color ShadeColor(this Color color, float ratio) =>
        Color.From(color.ToVector() * MathF.Max(ratio, 0)).WithAlpha(color.A);

    public static Color SetAlpha(this Color color, float a) => color.WithAlpha(a);

    public static Color Rgb2Gray(this Color color)
    {
        var grey = 0.2989f * color.R + 0.587f * color.G + 0.114f * color.B;
        return new Color(grey, grey, grey);
    }

    /// <summary>Reads three or six digits. From the first channel that fails on, all are 0.</summary>
    public static bool HexToColor(this string hexColor, out Color color, float alpha = 1)
    {
        var digits = hexColor.Replace("#", "");
        if (digits.Length == 3) digits = string.Concat(digits.Select(digit => new string(digit, 2)));

        var channels = new Vector4(0, 0, 0, Mathf.Clamp01(alpha));
        var read = 0;
        while (digits.Length == 6 && read < 3
            && byte.TryParse(digits.AsSpan(2 * read, 2), NumberStyles.AllowHexSpecifier, null, out var channel))
            channels[read++] = channel / 255f;

        color = Color.From(channels);
        return read == 3;
    }
}
