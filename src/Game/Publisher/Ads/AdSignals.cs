namespace Grimhold.Publisher;

/// <summary>The forms of ad.</summary>
public enum AdType
{
    Banner,
    Interstitial,
    Rewarded,
}

/// <summary>How the request for an ad ended.</summary>
public enum AdResult
{
    Completed,
    Skipped,
    Failed,
}

/// <summary>A rewarded video has become ready, or is ready no longer.</summary>
public sealed record RewardedAvailabilityChangedSignal(bool Available);

/// <summary>An ad was asked for.</summary>
public sealed record AdShowSignal(AdType AdType, AdsPlacementType PlacementType);

/// <summary>The request for an ad has ended.</summary>
public sealed record AdResultSignal(AdType AdType, AdsPlacementType PlacementType, AdResult Result);

/// <summary>A reward was granted for an ad, or for the ticket that skips one.</summary>
public sealed record AdRewardGrantedSignal(AdsPlacementType PlacementType, bool UsedSkipit);
