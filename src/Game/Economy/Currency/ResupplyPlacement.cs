namespace Grimhold.Economy;

/// <summary>Lets a purchase on a resupply screen be traced to the place where the player ran short.</summary>
public static class ResupplyPlacement
{
    public static AnalyticsPlacement ForResupply(this AnalyticsPlacement shortage) =>
        new(Placement.resupply, $"{shortage.PlacementType}_{shortage.SubPlacement}");
}
