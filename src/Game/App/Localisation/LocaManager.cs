namespace LocalizationUtility;

/// <summary>Chooses the language once the configuration says which ones are allowed.</summary>
public sealed class LocaManager(FontContainer fontContainer) : IRequireInit, IInitializableAfter<ConfigManager>
{
    /// <summary>The preference that holds the player's own choice, which wins over everything here.</summary>
    public const string LanguageKey = "Language";

    public const string LocaOverrideActiveKey = "loca_override";
    public const string LocaOverrideLanguageKey = "loca_override_language";

    private static readonly string[] DeviceLanguages = ["FR", "DE", "JA", "KO", "PT", "RU", "ES", "TR"];

    static LocaManager() => Statics.OnNewRun(() => Fonts.Language = "en");

    public bool InitFinished { get; private set; }

    public static string GetLanguageCode() =>
        Array.Find(DeviceLanguages, code => code.Equals(Device.Language, StringComparison.OrdinalIgnoreCase))
        ?? LocalizationLanguageCode.English;

    /// <summary>Whether this machine has a font for it. Without one, all texts would be rows of boxes.</summary>
    public static bool IsLegible(string code) => Fonts.CanWrite(LocaHelper.GetText(code));

    public void OnInitFinishedFor(ConfigManager source) => InitAsync(source).Forget(this);

    public async Task SetLanguage(string code)
    {
        await SetUpFonts(Localization.forcedLanguage ?? code);
        Localization.SetLanguage(code);
    }

    /// <summary>Makes the language's own font the first fallback for characters that the game's font lacks.</summary>
    public async Task SetUpFonts(string languageCode)
    {
        if (fontContainer.GetFontByLanguage(languageCode) is not { Addressable: true, IsFallback: true } font) return;

        try
        {
            Fonts.Language = (await font.GetFontAsset()).Script;
        }
        catch (Exception error)
        {
            Log.Error($"Error setting up fonts: {error.Message}");
        }
    }

    private async Task InitAsync(ConfigManager config)
    {
        try
        {
            if (Prefs.GetBool(LocaOverrideActiveKey))
                await SetLanguage(Prefs.GetString(LocaOverrideLanguageKey, LocalizationLanguageCode.English));
            else
                await SelectLanguage(config.Get<LocalizationConfiguration>());
        }
        finally
        {
            InitFinished = true;
        }
    }

    private async Task SelectLanguage(LocalizationConfiguration configuration)
    {
        var code = GetLanguageCode();
        if (configuration.LocalizationEnabled
            && configuration.GetDeserialized().AllowedLocales.Contains(code, StringComparer.OrdinalIgnoreCase)
            && IsLegible(code))
        {
            await SetLanguage(code);
        }
        else
        {
            // The language stays, but it may be the player's own choice and need its font.
            await SetUpFonts(Localization.LanguageCode);
        }
    }
}
