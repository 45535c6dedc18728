namespace Grimhold.Debug;

/// <summary>The scripted player buys nothing in the hub: he walks to its portal.</summary>
internal static class HubVisit
{
    /// <summary>Null in every other world.</summary>
    public static Errand? Decide(World world) =>
        GameModeController.isInBaseMode && world.FindBelow<TeleportBuilding>() is { } portal
            ? new(Purpose.Leaving, portal.Transform.Position, 0.3f)
            : null;
}
