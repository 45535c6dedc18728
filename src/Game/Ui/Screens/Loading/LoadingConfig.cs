namespace ZentarKitIntegration.Load;

/// <summary>The look of the loading screen.</summary>
public sealed class LoadingConfig
{
    /// <summary>The background when no seasonal event brings its own.</summary>
    public string BackgroundAssetName = "";
}
