namespace Grimhold.Debug;

/// <summary>
/// The scripted player buys nothing in the hub: he walks to its portal. The classic hub has none; there he follows the
/// arrows of the lessons, and then presses the button that leads back.
/// </summary>
internal static class HubVisit
{
    /// <summary>Null in every other world, and where only a button leads on.</summary>
    public static Errand? Decide(World world)
    {
        if (!GameModeController.isInBaseMode || BaseAttackController.IsInvasionState) return null;
        if (world.FindBelow<TeleportBuilding>() is { } portal) return new(Purpose.Leaving, portal.Transform.Position, 0.3f);

        return Scenes.Find<TutorialArrow>() is { } arrow ? new(Purpose.Travelling, arrow.Transform.Position, 0.3f) : null;
    }

    /// <summary>Hidden while the lessons run.</summary>
    public static Button? WayBack(World world) =>
        GameModeController.isInBaseMode && !BaseAttackController.IsInvasionState
        && world.FindBelow<TeleportBuilding>() is null
            ? Scenes.Find<BaseButton>()?.FindBelow<Button>()
            : null;
}
