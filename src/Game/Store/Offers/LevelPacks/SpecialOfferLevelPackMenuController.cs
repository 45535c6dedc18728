namespace Grimhold.Store;

/// <summary>Opens and closes the menu that shows the current level pack.</summary>
public sealed class SpecialOfferLevelPackMenuController : SceneService<SpecialOfferLevelPackMenuController>
{
    [Authored] public CanvasSpecialOfferLevelPack Canvas = null!;

    public void OpenMenu() => Canvas.Open();

    public void CloseMenu() => Canvas.Close();
}
