namespace Grimhold.Ui;

/// <summary>Blends a colour of its own material towards the first colour, the second, or their mixture.</summary>
public sealed class TwoColorsPropertyChange : SceneComponent
{
    /// <summary>The name of the material's colour.</summary>
    [Authored] public string propertyKey = nameof(Material.Tint);

    [Authored] public Color color1;
    [Authored] public bool color1Active;
    [Authored] public Color color2;
    [Authored] public bool color2Active;

    /// <summary>The colour while both are active.</summary>
    [Authored] public Color resultColor;

    /// <summary>Colour units a second.</summary>
    [Authored] public float changeSpeed;

    private Material material = null!;

    public void ActivateColor_1() => color1Active = true;

    public void ActivateColor_2() => color2Active = true;

    protected override void OnStarted() => material = Require<Renderer>().OwnMaterial;

    protected override void OnUpdate()
    {
        if (!color1Active && !color2Active) return;

        var target = color1Active && color2Active ? resultColor : color1Active ? color1 : color2;
        var current = material.GetColor(propertyKey);
        var distance = Vector4.Distance(AsVector(current), AsVector(target));
        var step = changeSpeed * Time.Delta;
        material.SetColor(propertyKey, distance <= step ? target : Color.Lerp(current, target, step / distance));
    }

    private static Vector4 AsVector(Color color) => new(color.R, color.G, color.B, color.A);
}
