namespace Grimhold.Gameplay;

public interface IOnMissionScreen : IScreen;

/// <summary>The exit button, which is on screen for as long as a mission runs.</summary>
public sealed class CanvasOnMission : UIScreen, IOnMissionScreen
{
    public void EnableExitMissionPopup() => MissionsController.instance.EnableExitMissionPopup();
}
