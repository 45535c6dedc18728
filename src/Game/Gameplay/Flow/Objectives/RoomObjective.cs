namespace Grimhold.Gameplay;

/// <summary>Shows a newcomer one deposit zone: the camera looks at it, and an arrow stays over it.</summary>
public sealed class RoomObjective : SceneComponent
{
    [Authored] public HelpArrow arrow = null!;
    [Authored] public CameraFocuser focuser = null!;

    public void Show()
    {
        focuser.StopFocus();
        focuser.BeginFocus();
        arrow.Object.SetActive(true);
    }

    public void StopFocus() => focuser.StopFocus();

    public void Hide()
    {
        StopFocus();
        arrow.Object.SetActive(false);
    }
}
