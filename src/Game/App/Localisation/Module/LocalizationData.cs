namespace Zentar.Distribution;

/// <summary>A text key with its translations, in the order of the sheet's languages.</summary>
public sealed record LocalizationRow(string key, string[] translations);

/// <summary>The versions of the translation sheet, and which of them is in use.</summary>
public sealed class LocalizationData
{
    public int selectedSheetIndex = -1;
    public List<LocalizationSheet> sheetVersions = [];

    public LocalizationSheet? SelectedSheet => selectedSheetIndex < 0 || sheetVersions.Count == 0
        ? null
        : sheetVersions[Math.Min(selectedSheetIndex, sheetVersions.Count - 1)];
}

/// <summary>All texts of the game: a column for each language, a row for each key.</summary>
public sealed record LocalizationSheet(string name, string[] languageCodes, LocalizationRow[] translationRows)
{
    public LocalizationSet GetLocalizationSet()
    {
        var set = new LocalizationSet();
        for (var column = 0; column < languageCodes.Length; column++)
        {
            var registry = new LanguageRegistry();
            foreach (var (key, translations) in translationRows)
            {
                if (!registry.translations.TryAdd(key, column < translations.Length ? translations[column] : ""))
                    Log.Warning($"Ignoring, You already have a key called [{key}] in your google sheet!");
            }

            var code = languageCodes[column].ToUpperInvariant();
            if (!set.languages.TryAdd(code, registry))
            {
                Log.Warning(
                    $"Ignoring, You already have a language called [{code}] in your google sheet (check row 3)!");
            }
        }

        return set;
    }
}

/// <summary>The tables of a sheet, by upper-case language code, in the order of its columns.</summary>
public sealed class LocalizationSet : IDisposable
{
    public readonly OrderedDictionary<string, LanguageRegistry> languages = [];

    public void Dispose()
    {
        foreach (var registry in languages.Values) registry.Dispose();
        languages.Clear();
    }
}

/// <summary>The texts of one language, by key.</summary>
public sealed class LanguageRegistry : IDisposable
{
    public readonly Dictionary<string, string> translations = [];

    public void Dispose() => translations.Clear();
}
