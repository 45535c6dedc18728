namespace UI.Legacy;

/// <summary>The canvas of the button that shows and hides the choice of weapons.</summary>
public sealed class CanvasWeaponSelect : SceneComponent
{
    public void SwitchOpen() => WeaponsSelectorMenuController.instance?.SwitchOpen();
}
