namespace Zentar.Distribution;

/// <summary>
/// Joins the files of <c>data/texts</c> into one sheet. Each file holds the keys of one area of the game:
/// <c>{ "key": { "EN": "…", "DE": "…" } }</c>.
/// </summary>
public static class ShippedTexts
{
    public const string Folder = "texts";

    public static readonly string[] Languages = ["EN", "DE", "FR", "ES", "RU", "JA"];

    private static readonly Lazy<LocalizationSheet> Joined = new(() =>
        new LocalizationSheet("Shipped", Languages, [.. DataFiles.List(Folder).SelectMany(RowsOf)]));

    public static LocalizationSheet Sheet => Joined.Value;

    private static IEnumerable<LocalizationRow> RowsOf(string file) =>
        DataFiles.Read<Dictionary<string, Dictionary<string, string>>>(file).Select(row =>
            new LocalizationRow(row.Key, Array.ConvertAll(Languages, code => row.Value.GetValueOrDefault(code) ?? "")));
}
