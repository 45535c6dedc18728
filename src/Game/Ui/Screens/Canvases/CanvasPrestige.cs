namespace UI.Legacy;

/// <summary>The canvas of the prestige button.</summary>
public sealed class CanvasPrestige : SceneComponent
{
    public void OnPrestige() => PrestigeController.instance.OnPrestiege();
}
