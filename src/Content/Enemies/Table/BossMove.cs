using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>The ways in which a boss attacks. Each is also the state of its animator.</summary>
public enum BossMoveKind
{
    /// <summary>One blow on an area that begins at its feet.</summary>
    Slam,

    /// <summary>Strikes that rain down around the hero.</summary>
    Barrage,

    /// <summary>Leaps onto the place where the hero stands.</summary>
    Jump,
}

/// <summary>One attack of a boss, as a designer describes it.</summary>
public sealed record BossMove
{
    [JsonProperty("kind", Required = Required.Always)] public BossMoveKind Kind { get; init; }

    /// <summary>Metres from the hero at which the boss begins it.</summary>
    [JsonProperty("reach", Required = Required.Always)] public float Reach { get; init; }

    /// <summary>Metres to the edge of the marked area.</summary>
    [JsonProperty("radius", Required = Required.Always)] public float Radius { get; init; }

    /// <summary>Degrees of a cone. Without it the area is round, and has no gap at the back either.</summary>
    [JsonProperty("angle")] public float Angle { get; init; } = 361;

    /// <summary>The safe middle as a share of the radius.</summary>
    [JsonProperty("hole")] public float Hole { get; init; }

    /// <summary>Seconds from the mark on the ground to the strike.</summary>
    [JsonProperty("warning")] public float Warning { get; init; } = 1;

    /// <summary>Strikes of a barrage, or jumps in a row.</summary>
    [JsonProperty("count")] public int Count { get; init; } = 1;

    /// <summary>Seconds between two of them.</summary>
    [JsonProperty("interval")] public float Interval { get; init; } = 0.4f;

    /// <summary>Metres around the hero within which a barrage falls.</summary>
    [JsonProperty("scatter")] public float Scatter { get; init; }

    /// <summary>Seconds that the boss stands still afterwards.</summary>
    [JsonProperty("rest")] public float Rest { get; init; } = 0.5f;
}
