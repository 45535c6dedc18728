namespace Zentar.Distribution;

/// <summary>The translation tables and the current language. They load on first use and outlive a reload.</summary>
public static class Localization
{
    private static string _languageCode = LocalizationLanguageCode.English;
    private static string[] _languageCodes = [];
    private static string[] _translationKeys = [];
    private static LocalizationSet? _set;
    private static bool _isMounted;

    static Localization()
    {
        LocalizationIO.sheetChanged += Mount;
        Statics.OnNewRun(() =>
        {
            Dispose();
            (_languageCode, forcedLanguage, languageChanged) = (LocalizationLanguageCode.English, null, null);
        });
    }

    public static event Action? languageChanged;

    /// <summary>When set, it wins over every language that is chosen later.</summary>
    public static string? forcedLanguage
    {
        get;
        set
        {
            field = value;
            SetMarks();
        }
    }

    public static string LanguageCode => string.IsNullOrEmpty(forcedLanguage) ? _languageCode : forcedLanguage;

    public static bool IsRightToLeftLanguage => LanguageCode == LocalizationLanguageCode.Hebrew;

    public static LocalizationSet? Set
    {
        get
        {
            if (!_isMounted) Mount();
            return _set;
        }
    }

    public static bool IsValid => Set is not null;

    public static string[] LanguageCodes => IsValid ? _languageCodes : [];

    public static string[] TranslationKeys => IsValid ? _translationKeys : [];

    public static void Initialize()
    {
        if (Set is not { } set) return;

        SetLanguage(LocalizationLanguageCode.GetLanguageCode(set));
    }

    public static void Mount()
    {
        _isMounted = true;
        LocalizationIO.SetupSheet(out _languageCodes, out _translationKeys, out _set);
        if (_set is null) Log.Error("No valid Localization dataset could be load.");
    }

    public static void SetLanguage(string langCode)
    {
        _languageCode = langCode;
        TranslateAll();
    }

    /// <summary>Every <see cref="Translator"/> listens to the event, so raising it translates them all.</summary>
    public static void TranslateAll()
    {
        SetMarks();
        languageChanged?.Invoke();
    }

    /// <summary>Every language's table has every key, so checking the first one is enough.</summary>
    public static bool KeyExist(string? key) =>
        key is not null && Set is { languages.Count: > 0 } set
            && set.languages.GetAt(0).Value.translations.ContainsKey(key);

    /// <summary>Empty for an unknown key. A language that the sheet lacks falls back to English as a whole.</summary>
    public static string GetTranslation(string key, string? languageCode = null, bool logError = true)
    {
        if (!KeyExist(key)) return "";
        if (LocalizationDebugger.IsInLongestStringMode) return GetLongestString(key);

        var languages = Set!.languages;
        return languages.TryGetValue(languageCode ?? LanguageCode, out var registry)
            || languages.TryGetValue(LocalizationLanguageCode.English, out registry)
            ? registry.translations[key]
            : "";
    }

    /// <summary>The widest translation of a key, for seeing whether all of them fit a label.</summary>
    public static string GetLongestString(string key) =>
        Set?.languages.Values.Select(r => r.translations.GetValueOrDefault(key, "")).MaxBy(GetRoughLength) ?? "";

    public static int GetRoughLength(string word) => word.Sum(letter => letter switch
    {
        'M' or 'W' or 'm' or 'w' => 4,
        'I' or 'i' or 'l' => 1,
        _ => 2,
    });

    public static void Dispose()
    {
        _set?.Dispose();
        (_set, _languageCodes, _translationKeys, _isMounted) = (null, [], [], false);
    }

    private static void SetMarks() => ScreenNumbers.Marks = LocalizationLanguageCode.UsesDecimalComma(LanguageCode)
        ? ScreenNumbers.WithComma
        : ScreenNumbers.WithPoint;
}
