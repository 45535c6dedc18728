namespace Grimhold.Gameplay;

/// <summary>How every mission ends, won or lost.</summary>
internal static class MissionEnd
{
    /// <summary>Takes the hero out of a fight that is decided.</summary>
    public static void StandDown(object owner)
    {
        ReviveController.instance.Withdraw();
        PlayerHealth.instance.Protect(owner);
    }

    /// <summary>Returns to the world from which the mission was entered.</summary>
    public static void Leave()
    {
        GameModeController.StopMission();
        GameController.instance.Restart();
    }
}
