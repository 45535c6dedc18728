namespace Zentar.Distribution;

/// <summary>The codes of the languages that the module knows.</summary>
public static class LocalizationLanguageCode
{
    public const string English = "EN";
    public const string Hebrew = "HE";
    public const string Arabic = "AR";
    public const string Chinese = "ZH-CN";
    public const string ChineseSimplified = Chinese;
    public const string ChineseTraditional = "ZH-TW";
    public const string French = "FR";
    public const string German = "DE";
    public const string Indonesian = "ID";
    public const string Italian = "IT";
    public const string Japanese = "JA";
    public const string Korean = "KO";
    public const string Portuguese = "PT";
    public const string Russian = "RU";
    public const string Spanish = "ES";
    public const string Thai = "TH";

    public static bool UsesDecimalComma(string code) =>
        code is French or German or Indonesian or Italian or Portuguese or Russian or Spanish;

    /// <summary>The language that the module starts in.</summary>
    public static string GetLanguageCode(LocalizationSet set)
    {
        var code = SystemLanguageToLanguageCode();
        if (!set.languages.ContainsKey(code))
            Log.Error($"{code} is not defined in the localization registry. Switching to English as default.");
        return English;
    }

    /// <summary>
    /// Always English: the game chooses the device's language itself, once it knows which are allowed.
    /// </summary>
    public static string SystemLanguageToLanguageCode() => English;
}
