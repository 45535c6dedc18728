using Grimhold.Engine.Typesetting;
using SkiaSharp;

namespace Grimhold.Engine;

/// <summary>
/// The fonts in the order in which they are asked for a letter: the game's own, which has Latin, Greek and Cyrillic,
/// then the system's font for the language, then the system's for other scripts. Each is loaded when first needed.
/// </summary>
public static class Fonts
{
    private static readonly Lazy<FontFace> Own = new(LoadOwn);

    private static readonly (string Language, Lazy<FontFace?> Face)[] Installed =
    [
        ("ja", Find("Noto Sans CJK JP", "Noto Sans JP", "Yu Gothic UI", "Meiryo", "Hiragino Sans")),
        ("ko", Find("Noto Sans CJK KR", "Noto Sans KR", "Malgun Gothic", "Apple SD Gothic Neo")),
        ("zh", Find("Noto Sans CJK SC", "Noto Sans SC", "Microsoft YaHei UI", "PingFang SC", "Droid Sans Fallback")),
        ("ar", Find("Noto Sans Arabic", "Segoe UI", "Geeza Pro")),
        ("th", Find("Noto Sans Thai", "Leelawadee UI", "Thonburi")),
        ("hi", Find("Noto Sans Devanagari", "Nirmala UI", "Kohinoor Devanagari")),
        ("", Find("DejaVu Sans", "Segoe UI Symbol", "Apple Symbols")),
    ];

    private static readonly Dictionary<int, FontFace> Chosen = [];
    private static bool _hasToldOfMissingLetter;

    /// <summary>A code such as "ja" or "zh-CN". It decides the look of the characters that languages share.</summary>
    public static string Language
    {
        get;
        set
        {
            if (field == value) return;

            field = value;
            Chosen.Clear();
            Version++;
        }
    } = "en";

    /// <summary>Changes when texts have to be laid out again.</summary>
    internal static int Version { get; private set; }

    /// <summary>Lists the system's fonts on another thread. The first drawing would otherwise wait for that.</summary>
    public static Task WarmUp() => Task.Run(() => SKFontManager.Default);

    /// <summary>Whether this machine has fonts for all letters of a text.</summary>
    public static bool CanWrite(string text) => text.EnumerateRunes().All(rune => FaceFor(rune.Value).Has(rune.Value));

    /// <summary>A letter that no font has is left to our own, which shows a box.</summary>
    internal static FontFace FaceFor(int character)
    {
        if (!Chosen.TryGetValue(character, out var face)) face = Chosen[character] = Choose(character);
        return face;
    }

    private static FontFace Choose(int character)
    {
        if (character < ' ' || Own.Value.Has(character)) return Own.Value;

        var inOrder = Installed.OrderByDescending(font =>
            font.Language != "" && Language.StartsWith(font.Language, StringComparison.OrdinalIgnoreCase));
        foreach (var font in inOrder)
        {
            if (font.Face.Value is { } face && face.Has(character)) return face;
        }

        if (!_hasToldOfMissingLetter) Log.Warning($"No font has the letter U+{character:X4}; a box is shown for it.");
        _hasToldOfMissingLetter = true;
        return Own.Value;
    }

    private static FontFace LoadOwn()
    {
        var typeface = SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "Fonts", "OpenSans-ExtraBold.ttf"));
        if (typeface is not null) return new FontFace(typeface);

        Log.Warning("The game's font is missing from the folder Fonts; a font of the system is used instead.");
        return Find("Open Sans", "Segoe UI", "Helvetica", "DejaVu Sans").Value ?? new FontFace(SKTypeface.Default);
    }

    // Skia's own search for a letter finds nothing in the build without dependencies, so fonts are asked for by name.
    private static Lazy<FontFace?> Find(params string[] families) => new(() => families
        .Select(family => SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold))
        .OfType<SKTypeface>()
        .Select(typeface => new FontFace(typeface, isThin: !typeface.IsBold))
        .FirstOrDefault());
}
