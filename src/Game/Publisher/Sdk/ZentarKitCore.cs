namespace Grimhold.Publisher;

/// <summary>What the player has said about being tracked.</summary>
public enum TrackingAuthorization
{
    NotDetermined,
    Restricted,
    Denied,
    Authorized,
}

/// <summary>The player's consents and the ids that would identify the device.</summary>
public sealed record Privacy(
    bool HasAdsConsent, bool HasAnalyticsConsent, bool IsAttributionEnforced, bool IsCcpaApplicable,
    bool LimitAdTracking, string AdvertisingId, string VendorId, TrackingAuthorization Authorization);

/// <summary>Which campaign brought the player. Nothing is known of one who came by himself.</summary>
public sealed record AttributionData(
    string? UserId = null, string? Network = null, string? Campaign = null, string? CostType = null,
    double? CostAmount = null, string? CostCurrency = null);

/// <summary>Privacy and attribution. Nobody is asked for consent, so none is given and the ids are zero.</summary>
public static class ZentarKitCore
{
    private static readonly Privacy NoConsent = new(
        HasAdsConsent: false, HasAnalyticsConsent: false, IsAttributionEnforced: true, IsCcpaApplicable: false,
        LimitAdTracking: true, $"{Guid.Empty}", $"{Guid.Empty}", TrackingAuthorization.NotDetermined);

    public static Privacy GetPrivacy() => NoConsent;

    public static AttributionData GetAttributionData() => new();
}
