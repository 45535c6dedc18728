namespace ZentarKitIntegration.Load;

/// <summary>Which languages the game chooses by itself.</summary>
public sealed class LocalizationConfiguration : DeserializedConfiguration<LocaConfigDeserialized>
{
    /// <summary>Until the player picks a language, the device's is taken.</summary>
    public bool LocalizationEnabled = true;

    /// <summary>A JSON array of language codes that replaces the shipped one.</summary>
    public string? AllowedLocalesJson;
}

/// <summary>The codes of the languages that may be chosen, in any letter case.</summary>
public sealed class LocaConfigDeserialized
{
    [ConfigJsonProvider(nameof(LocalizationConfiguration.AllowedLocalesJson))]
    public string[] AllowedLocales = [];
}
