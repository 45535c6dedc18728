namespace Grimhold.Progression;

/// <summary>Shows an arrow at each end of the list of weapons beyond which there are more.</summary>
public sealed class WeaponsSelectorMenuScrollArrowsController : SceneComponent
{
    [Authored] public ScrollView list = null!;
    [Authored] public SceneObject leftArrow = null!;
    [Authored] public SceneObject rightArrow = null!;

    /// <summary>How many units must be out of sight.</summary>
    [Authored] public float distToShow;

    protected override void OnUpdate()
    {
        var hiddenLeft = list.HorizontalPosition * list.Range.X;
        leftArrow.SetActive(hiddenLeft > distToShow);
        rightArrow.SetActive(list.Range.X - hiddenLeft > distToShow);
    }
}
