using Grimhold.Debug;

namespace UI.Legacy;

/// <summary>The way into the cheat menu. It is there only for those who are let into the debug console.</summary>
public sealed class CMButton : SceneComponent
{
    public void OpenCMMenu() => CMMenuController.instance?.SetActiveMenu(true);

    protected override void OnEnabled() => Object.SetActive(CMMenuController.IsAllowed);
}
