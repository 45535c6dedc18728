/*
 * Turns the running seasonal event into sprites for the loading screen. A load takes a name from
 * that event, looks it up in the matching provider and passes the sprite to the callback.
 * SetConfiguration has to come first: until then both providers are null and loads deliver
 * nothing.
 */
namespace Grimhold.Ui;

/// <summary>Finds the background and the logo that the season asks for.</summary>
public sealed class SplashScreenEventService(ITimeProvider timeProvider)
{
    private SplashScreenEventConfiguration? _configuration;

    public LoadingSplashProvider? SplashProvider => _configuration?.SplashProvider;

    public LoadingLogoProvider? LogoProvider => _configuration?.LogoProvider;

    public void SetConfiguration(SplashScreenEventConfiguration? configuration) => _configuration = configuration;

    public SplashScreenEventReference? GetActiveEventReference() => _configuration?.EventReferences
        .FirstOrDefault(reference => reference.IsRunning(timeProvider));

    /// <summary>
    /// With no running event, or one whose SplashReference is "", the pattern fails and the
    /// fallback is returned.
    /// </summary>
    public string? GetActiveSplashAssetName(string? fallbackAssetName) =>
        GetActiveEventReference()?.SplashReference is { Length: > 0 } name ? name : fallbackAssetName;

    /// <summary>
    /// The logo has no fallback: null or an empty name makes Load skip the callback, which leaves
    /// the present logo in place.
    /// </summary>
    public string? GetActiveLogoAssetName() => GetActiveEventReference()?.LogoReference;

    /// <summary>Delivers the sprite synchronously, or nothing if there is none.</summary>
    public void LoadSplashSprite(object requester, string? fallbackAssetName, Action<Sprite>? onLoaded) =>
        Load(SplashProvider, requester, GetActiveSplashAssetName(fallbackAssetName), onLoaded);

    public void LoadLogoSprite(object requester, Action<Sprite>? onLoaded) =>
        Load(LogoProvider, requester, GetActiveLogoAssetName(), onLoaded);

    private static void Load(
        KeyedAssets<StringAssetPair<Sprite>, Sprite>? provider, object requester, string? name,
        Action<Sprite>? onLoaded)
    {
        if (!string.IsNullOrEmpty(name) && provider?.GetAsset(requester, name) is { } sprite) onLoaded?.Invoke(sprite);
    }
}
