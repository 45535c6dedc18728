namespace Grimhold.Ui;

/// <summary>The backgrounds of the loading screen, by name.</summary>
public sealed class LoadingSplashProvider : AssetReferenceContainer<StringAssetPair<Sprite>, Sprite>;

/// <summary>The logos of the seasons, by name.</summary>
public sealed class LoadingLogoProvider : AssetReferenceContainer<StringAssetPair<Sprite>, Sprite>;

/// <summary>The artwork of one seasonal event. An empty name leaves that picture as it is.</summary>
public sealed record SplashScreenEventReference(string EventID, string SplashReference = "", string LogoReference = "")
    : GlobalEventReference(EventID);

/// <summary>Which pictures the loading screen has, and which of them belong to an event.</summary>
public sealed class SplashScreenEventConfiguration : DataAsset
{
    public LoadingSplashProvider SplashProvider { get; } = new();

    public LoadingLogoProvider LogoProvider { get; } = new();

    /// <summary>Of two events that run together the earlier one is shown.</summary>
    public SplashScreenEventReference[] EventReferences { get; set; } = [];

    public void ReleaseAll()
    {
        SplashProvider.ReleaseAll();
        LogoProvider.ReleaseAll();
    }
}
