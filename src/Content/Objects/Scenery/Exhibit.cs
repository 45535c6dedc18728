namespace Grimhold.Content;

/// <summary>Shows the variant of a <see cref="DemoObject"/> that its buttons have chosen.</summary>
internal sealed class Exhibit : SceneComponent
{
    [Authored] public DemoObject Demo = null!;

    /// <summary>On a canvas of the screen, since the joystick takes every press that would reach the world.</summary>
    [Authored] public SceneObject Panel = null!;

    /// <summary>One for each variant.</summary>
    [Authored] public Button[] Choices = [];

    [Authored] public DemoButton TrailButton = null!;
    [Authored] public Trail Trail = null!;
    [Authored] public RageAnimator Swell = null!;

    public void SetOpen(bool isOpen)
    {
        Panel.SetActive(isOpen);
        Swell.Enabled = isOpen;
    }

    protected override void OnWake()
    {
        foreach (var (index, button) in Choices.Index()) button.OnClick.Add(() => Show(index));
        TrailButton.SetState(Demo.TrailMode);
        Show(Demo.ViewMode);
    }

    protected override void OnUpdate() => Trail.IsEmitting = Demo.TrailMode = TrailButton.IsOn;

    protected override void OnDisabled() => SetOpen(false);

    private void Show(int chosen)
    {
        Demo.ViewMode = chosen;
        foreach (var (index, variant) in Demo.ColorVariants.Index()) variant.Prefab.SetActive(index == chosen);
    }
}
