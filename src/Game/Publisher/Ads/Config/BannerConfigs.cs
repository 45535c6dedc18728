namespace Grimhold.Publisher;

/// <summary>Whether the banner may be shown.</summary>
public sealed class BannerConfigs
{
    public bool bannerEnabled;
}
