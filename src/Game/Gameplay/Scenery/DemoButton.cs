/*
 * Each click flips IsOn through SetState, which recolours the label and fades the picture; the
 * start goes the same way, so flag and looks agree.
 */
namespace Grimhold.Gameplay;

/// <summary>A button of a demo scene that is switched on and off by each click.</summary>
public sealed class DemoButton : SceneComponent
{
    private const float DisabledOpacity = 0.4f;

    [Authored] public Button Button = null!;
    [Authored] public Image Image = null!;
    [Authored] public Label Text = null!;
    [Authored] public Color EnabledTextColor = Color.White;
    [Authored] public Color DisabledTextColor = Color.Black;

    public bool IsOn { get; private set; } = true;

    public void SetState(bool isOn)
    {
        IsOn = isOn;
        Text.Color = isOn ? EnabledTextColor : DisabledTextColor;
        Image.Color = Color.White.WithAlpha(isOn ? 1 : DisabledOpacity);
    }

    protected override void OnStarted()
    {
        Button.OnClick.Add(() => SetState(!IsOn));
        // Shows the initial state, which would otherwise appear only after a click.
        SetState(IsOn);
    }
}
