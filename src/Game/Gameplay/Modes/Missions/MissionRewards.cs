namespace Grimhold.Gameplay;

/// <summary>What the missions have in common when they pay.</summary>
internal static class MissionRewards
{
    public static bool IsUpdateOn => Update.IsEnabled;

    /// <summary>The factor on the gems of the protector and the boss attack.</summary>
    public static float GemFactor => IsUpdateOn ? Update.GemMultiplicationFactor : 1;

    public static LootContainer Wallet => PlayerLootCollector.instance.lootContainer;

    private static MissionsRewardUIUpdateConfig Update => ConfigManager.Instance.Get<MissionsRewardUIUpdateConfig>();

    public static AnalyticsPlacement PlacementOf(MissionMode mission) =>
        new(Placement.mission_daily_weekly, ZKAnalytics.GetTrackingIdForMission(mission));

    public static LootPackData Pack(LootType type, BigInteger amount) =>
        new() { lootType = type, amount = new(amount) };

    /// <summary>A copy of a configured reward, with the amount that a win pays.</summary>
    public static LootPackData Paid(LootPackData reward) => Pack(
        reward.lootType,
        reward.lootType == LootType.Gem_1 ? reward.amount.MulByDouble(GemFactor) : reward.amount.Value);
}
