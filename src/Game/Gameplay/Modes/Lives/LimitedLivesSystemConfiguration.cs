namespace ZentarKitIntegration.Load;

/// <summary>Lives that deaths take and time gives back, and the health that enemies drop where lives count.</summary>
public sealed class LimitedLivesSystemConfiguration
{
    public bool IsEnabled;

    /// <summary>A mode starts with so many, and time refills it no further. Rewards may exceed it.</summary>
    public int LifeCountCap = 5;

    public int LifeRecoverDurationInSeconds = 3600;

    /// <summary>Lives for a video, and for the smaller of the two gem prices.</summary>
    public int RvLifeReward = 1;

    /// <summary>Lives for the full refill, which costs <see cref="GemPricePerLife"/> times the cap.</summary>
    public int GemsLifeReward = 5;

    public int GemPricePerLife = 100;
    public int RvOptionCooldownInSeconds = 1800;

    /// <summary>Names of game modes. Others are ignored.</summary>
    public string[]? EnabledGameModes = [nameof(GameMode.Story)];

    /// <summary>The chance per kill while the hero is hurt, from 0 to 1.</summary>
    public float HealthDropChance = 0.06f;

    public float HealthDropChanceWhenFullHp = 0.03f;

    /// <summary>The share of his total health that a drop gives back.</summary>
    public float HealthRestoreRatio = 0.25f;

    public float HealthDropLifeTimeSeconds = 60;

    public bool IsModeEnabled(GameMode mode) =>
        IsEnabled && EnabledGameModes is { } names && Array.IndexOf(names, Enum.GetName(mode)) >= 0;
}
