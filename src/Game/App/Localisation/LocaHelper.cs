namespace LocalizationUtility;

/// <summary>
/// The text of a key in the current language. An unknown key is shown as it is, so that it gets noticed.
/// </summary>
public static class LocaHelper
{
    /// <summary>Currency signs that the fonts lack, and what is written in their place.</summary>
    private static readonly Dictionary<string, string> CurrencyRemap = new() { ["₽"] = "RUB " };

    public static bool HasKey(string key) => Localization.KeyExist(key);

    public static string GetText(string key) => HasKey(key) ? Localization.GetTranslation(key) : key;

    public static string GetText(string key, object? value) =>
        string.Format(ScreenNumbers.Marks, GetText(key), value);

    public static string GetText(string key, object? value1, object? value2) =>
        string.Format(ScreenNumbers.Marks, GetText(key), value1, value2);

    public static string GetText(string key, params object?[] values) =>
        string.Format(ScreenNumbers.Marks, GetText(key), values);

    /// <summary>In lower case, except in German, where that would be a spelling mistake.</summary>
    public static string LowerNoun(string noun) => Localization.LanguageCode == "DE" ? noun : noun.ToLowerInvariant();

    /// <summary>What parts a caption from its value, with the spaces that the language sets around a colon.</summary>
    public static string Colon(bool isSpaced = true) => Localization.LanguageCode switch
    {
        "FR" => isSpaced ? "\u00A0: " : "\u00A0:",
        "JA" => "：",
        _ => isSpaced ? ": " : ":",
    };

    public static string RemapCurrencyIcon(string? input)
    {
        if (input is null) return "";

        foreach (var (sign, letters) in CurrencyRemap)
        {
            if (input.Contains(sign)) return input.Replace(sign, letters);
        }

        return input;
    }

    public static (string Title, string Body) GetPurchaseSuccessTexts() => (
        Localization.GetTranslation("shop_purchase_complete_success_title"),
        Localization.GetTranslation("shop_purchase_complete_success_content"));

    public static (string Title, string Body) GetPurchaseFailureTexts() => (
        Localization.GetTranslation("shop_purchase_complete_fail_title"),
        Localization.GetTranslation("shop_purchase_complete_fail_content"));
}
