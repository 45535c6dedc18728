namespace Grimhold.Publisher;

/// <summary>What the publisher has set up for this game. The addresses are placeholders.</summary>
public static class ZentarSettings
{
    public const string NoAdsBundleId = "no_ads";
    public const string BannerAdUnitId = "grimhold-banner";
    public const string PrivacyPolicyUrl = "https://example.com/grimhold/privacy";
    public const string TermsOfUseUrl = "https://example.com/grimhold/terms";
}
