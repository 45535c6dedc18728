namespace Grimhold.Publisher;

/// <summary>The two kinds of ad that cover the screen.</summary>
public enum AdFormat
{
    Interstitial,
    RewardedVideo,
}

/// <summary>The steps in the life of an ad, in their order.</summary>
public enum AdStep
{
    LoadRequest,
    Loaded,
    Shown,
    Review,
    Impression,
    Clicked,
    Closed,
}

/// <summary>Something that the SDK tells its ad network about.</summary>
public abstract record SdkEvent;

/// <summary>One step of one ad. Each step fills only the members that it knows.</summary>
public sealed record AdEvent(AdFormat Format, AdStep Step, string ImpressionId) : SdkEvent
{
    public string? AdNetwork { get; init; }

    public string? CreativeId { get; init; }

    /// <summary>The cost per mille of a loaded ad; the revenue of an impression.</summary>
    public double? Amount { get; init; }

    public int DurationMs { get; init; }

    public bool? IsRewardGranted { get; init; }
}

/// <summary>A world or a raid has ended.</summary>
public sealed record GameFinishedEvent(bool IsWon, int DurationMs) : SdkEvent;

/// <summary>The slow frames of the game that has just ended.</summary>
public sealed record PerformanceMetricsEvent(int BadFrames, int TerribleFrames) : SdkEvent;

/// <summary>It has become known which campaign brought the player.</summary>
public sealed record AttributionChangedEvent(AttributionData Data) : SdkEvent;

/// <summary>Passes the SDK's events to their listeners, on the main thread, for the whole run.</summary>
public sealed class SdkEvents
{
    static SdkEvents() => Statics.OnNewRun(() => Instance = new SdkEvents());

    public event Action<SdkEvent>? Raised;

    public static SdkEvents Instance { get; private set; } = new();

    internal void Raise(SdkEvent sdkEvent) => Log.GuardEach(Raised, sdkEvent);
}
