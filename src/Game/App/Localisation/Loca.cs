namespace HelperSystems;

/// <summary>A source of texts by key.</summary>
public interface ILocaProvider : IDisposable
{
    string[] Keys { get; }

    string GetText(string key);
}

/// <summary>The look-up of texts through a provider, where an unknown key gives the empty text.</summary>
public static class Loca
{
    private static ILocaProvider? _provider;

    static Loca() => Statics.OnNewRun(() => (_provider, OnChanged) = (null, null));

    /// <summary>Raised after a change of language, from the first use of <see cref="Provider"/> on.</summary>
    public static event Action? OnChanged;

    public static ILocaProvider Provider => _provider ??= new TranslatorLocaProvider();

    public static void HandleLanguageChange() => OnChanged?.Invoke();
}

/// <summary>The texts of the localisation module.</summary>
public sealed class TranslatorLocaProvider : ILocaProvider
{
    public TranslatorLocaProvider() => Localization.languageChanged += Loca.HandleLanguageChange;

    public string[] Keys => Localization.TranslationKeys;

    public string GetText(string key) => Localization.GetTranslation(key);

    public void Dispose() => Localization.Dispose();
}
