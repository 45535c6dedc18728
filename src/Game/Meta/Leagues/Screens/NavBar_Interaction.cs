namespace Grimhold.Meta;

/// <summary>The parts of a button of a <see cref="NavBar_Interaction"/>.</summary>
public sealed class ButtonHelper : SceneComponent
{
    [Authored] public Image icon = null!;
    [Authored] public Label text = null!;
    [Authored] public Image bgImage = null!;
}

/// <summary>A row of tabs in which the chosen one is wide and lit, and alone shows its name.</summary>
public sealed class NavBar_Interaction : SceneComponent
{
    [Authored] public List<Button> buttons = [];

    /// <summary>The gradients run from top to bottom.</summary>
    [Authored] public Gradient activeGradient = new(), inactiveGradient = new();

    [Authored] public float activeWidth = 550, inactiveWidth = 300;
    [Authored] public float punchScale = 0.1f;

    /// <summary>In real seconds, also of the change of width.</summary>
    [Authored] public float punchDuration = 0.3f;

    public void SetActiveButton(Button chosen)
    {
        foreach (var button in buttons)
        {
            if (button.Object.Get<ButtonHelper>() is { } parts) Show(button.Rect, parts, button == chosen);
        }
    }

    protected override void OnWake()
    {
        foreach (var button in buttons) button.OnClick.Add(() => SetActiveButton(button));
    }

    protected override void OnStarted()
    {
        if (buttons is [var first, ..]) SetActiveButton(first);
    }

    private void Show(Rect tab, ButtonHelper parts, bool isActive)
    {
        var gradient = isActive ? activeGradient : inactiveGradient;
        (parts.bgImage.Color, parts.bgImage.LowerColor) = (gradient.Evaluate(0), gradient.Evaluate(1));
        parts.icon.Object.SetActive(true);
        parts.text.Object.SetActive(isActive);

        Tween.Finish(tab.Transform);
        tab.TweenSize(tab.Size with { X = isActive ? activeWidth : inactiveWidth }, punchDuration).InRealTime();
        if (isActive) tab.Transform.PunchScale(new Vector3(punchScale, 0, 0), punchDuration, 1, 0.5f).InRealTime();
    }
}
