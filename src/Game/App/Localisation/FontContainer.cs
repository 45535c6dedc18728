namespace HelperSystems.FontSystem;

/// <summary>A font, named by the script under which the engine finds it among the system's, such as "ja".</summary>
public sealed record FontAsset(string Script);

/// <summary>One font of the game and the language that it serves.</summary>
public sealed class FontData
{
    /// <summary>A language code; blank for the built-in font.</summary>
    public string Language = "";

    /// <summary>The font supplies the letters that the built-in one lacks.</summary>
    public bool IsFallback;

    /// <summary>The font, if it is built in.</summary>
    internal FontAsset? _fontAsset = null;

    /// <summary>The key of the font, if it is loaded on demand.</summary>
    internal string? _fontAssetRef = null;

    public bool Addressable => _fontAssetRef is not null;

    public async Task<FontAsset> GetFontAsset()
    {
        if (_fontAssetRef is null) return _fontAsset!;

        await Wait.NextFrame();
        return Assets.Get<FontAsset>(_fontAssetRef);
    }
}

/// <summary>The fonts of all languages.</summary>
public sealed class FontContainer(params FontData[] fonts) : DataAsset
{
    /// <summary>The option that stands for a blank language.</summary>
    public const string BuiltInOption = "Latin Extended";

    public IReadOnlyList<FontData> Fonts => fonts;

    /// <summary>What a font may serve: no language in particular, or one of those that have texts.</summary>
    public static string[] GetLanguageOptions() => [BuiltInOption, .. Localization.LanguageCodes];

    public FontData? GetFontByLanguage(string? code) => string.IsNullOrWhiteSpace(code)
        ? null
        : Array.Find(fonts, font => font.Language.Equals(code, StringComparison.OrdinalIgnoreCase));
}
