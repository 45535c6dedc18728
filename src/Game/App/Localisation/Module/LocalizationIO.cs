/*
 * Supplies the translation sheet in use to callers that need its language codes, keys and
 * translation set. The first read of Data caches either the asset or a one-sheet fallback built
 * from ShippedTexts, and everything else reads through that cache. SelectSheet moves the index and
 * then raises sheetChanged, while a new run drops the cache so that the next read loads again.
 */
namespace Zentar.Distribution;

/// <summary>Finds the translation sheets and selects among them.</summary>
public static class LocalizationIO
{
    /// <summary>An asset under this key takes the place of the shipped texts.</summary>
    public const string AssetName = "LocData";

    private static LocalizationData? _data;

    static LocalizationIO() => Statics.OnNewRun(Dispose);

    public static event Action? sheetChanged;

    public static LocalizationData Data => _data ??= Assets.TryGet<LocalizationData>(AssetName, out var data)
        ? data
        : new LocalizationData { selectedSheetIndex = 0, sheetVersions = [ShippedTexts.Sheet] };

    public static bool HasData => Data.sheetVersions.Count > 0;

    public static LocalizationSheet? Sheet => Data.SelectedSheet;

    public static void SetupSheet(out string[] codes, out string[] keys, out LocalizationSet? set)
    {
        codes = Sheet?.languageCodes ?? [];
        keys = Array.ConvertAll(Sheet?.translationRows ?? [], row => row.key);
        set = Sheet?.GetLocalizationSet();
    }

    public static void SelectSheet(int index)
    {
        // SheetIndexOf gives -1 for an unknown name, which ends here without raising the event.
        if (index < 0 || index >= Data.sheetVersions.Count) return;

        Data.selectedSheetIndex = index;
        sheetChanged?.Invoke();
    }

    public static int SheetIndexOf(string name) => Data.sheetVersions.FindIndex(sheet => sheet.name == name);

    public static string[] GetSheetNames() => [.. Data.sheetVersions.Select(sheet => sheet.name)];

    public static void Dispose() => _data = null;
}
