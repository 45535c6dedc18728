using Grimhold.Debug;

namespace UI.Legacy;

/// <summary>Opens the cheat menu. It is shown only while the debug console is allowed.</summary>
public sealed class CMButton : SceneComponent
{
    public void OpenCMMenu() => CMMenuController.instance?.SetActiveMenu(true);

    protected override void OnEnabled() => Object.SetActive(CMMenuController.IsAllowed);
}
