namespace Grimhold.Publisher;

/// <summary>Offers more time for a video when a helper is about to leave.</summary>
public sealed class RVOnHelpersExtensionConfig
{
    public bool Enabled;

    /// <summary>Seconds for which the offer stays on screen.</summary>
    public float OnScreenAppearanceDuration = 10;
}
