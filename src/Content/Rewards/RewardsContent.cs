namespace Grimhold.Content;

/// <summary>Reward cards and the icons that fly to their counters.</summary>
public sealed class RewardsContent : IFeatureContent;
