using R3;

namespace Grimhold.Gameplay;

/// <summary>How every mission ends, won or lost.</summary>
internal static class MissionEnd
{
    /// <summary>
    /// Lets a window that is closed in the fight keep what the exit would. The focus changes before the save.
    /// </summary>
    public static void KeepWhenClosed(SceneComponent mission, Action keep) =>
        App.HasFocus.Skip(1).Subscribe(_ => keep()).RegisterTo(mission.LifeToken);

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
