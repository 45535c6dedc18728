namespace Grimhold.Engine;

/// <summary>How a text looks. Lengths are units of the canvas. Vary one with <c>style with { Size = 60 }</c>.</summary>
public readonly record struct TextStyle()
{
    public float Size { get; init; } = 40;

    public Color Color { get; init; } = Color.White;

    /// <summary>Tints the lower end of the letters, whatever their colour.</summary>
    public Color? LowerColor { get; init; }

    /// <summary>The colour of outline and shadow.</summary>
    public Color Ink { get; init; } = Color.Black;

    /// <summary>Width of the outline. Text on paper has none.</summary>
    public float Outline { get; init; }

    /// <summary>How far the shadow falls.</summary>
    public float Drop { get; init; }

    public float DropOpacity { get; init; } = 0.55f;

    /// <summary>From one line to the next, as a multiple of the size.</summary>
    public float LineHeight { get; init; } = 1.2f;
}
