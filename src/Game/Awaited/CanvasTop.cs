/*
 * Holds the loading menu's widgets, which are null until something assigns them.
 */
namespace Grimhold.Ui;

public sealed class CanvasTop : SceneComponent
{
    public SceneObject loadingMenu = null!;
    public Label loadingText = null!;
    public Slider loadingSlider = null!;
    public void SetPreLoading(bool value) { }
}
