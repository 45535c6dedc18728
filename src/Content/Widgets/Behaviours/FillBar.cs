namespace Grimhold.Content;

/// <summary>
/// A groove that fills from the left. The game sets the fill of the filling, and the gloss follows it.
/// </summary>
public sealed class FillBar : Element
{
    [Authored] public Image Filling = null!;
    [Authored] public Image Gloss = null!;
    [Authored] public Label Label = null!;

    protected override void OnLateUpdate() => Gloss.Fill = Filling.Fill;
}
