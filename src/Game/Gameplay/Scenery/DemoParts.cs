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
        SetState(IsOn);
    }
}

/// <summary>What a demo scene knows of one exhibit.</summary>
public sealed class DemoObject : SceneComponent
{
    [Authored] public int ViewMode;
    [Authored] public bool TrailMode;
    [Authored] public List<ColorVariant> ColorVariants = [];

    /// <summary>One colour of the exhibit, and the picture of the button that chooses it.</summary>
    public readonly record struct ColorVariant(Sprite UIButtonSprite, SceneObject Prefab);
}

/// <summary>Marks an object whose events come late. It does nothing itself.</summary>
public sealed class DelayedEvents : SceneComponent;

/// <summary>Marks an object whose data is to be cleared. It does nothing itself.</summary>
public sealed class ClearData : SceneComponent;

/// <summary>Takes damage and ignores it: a target for the damage events of what cannot be hurt.</summary>
public sealed class Damagable : SceneComponent
{
    public void GetDamage(int value) { }
}

/// <summary>Names a method that an editor may offer as a button. It has no effect in play.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class InspectorButtonAttribute(string methodName) : Attribute
{
    public string MethodName => methodName;
}
