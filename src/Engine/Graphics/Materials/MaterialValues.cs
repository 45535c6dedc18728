namespace Grimhold.Engine;

/// <summary>How something is coloured. A renderer applies its material's values and its own on top of them.</summary>
public class MaterialValues
{
    [Authored] private Dictionary<string, float>? _floats;
    [Authored] private Dictionary<string, Color>? _colors;

    /// <summary>Multiplies every colour.</summary>
    [Authored] public Color Tint { get; set; } = Color.White;

    /// <summary>Multiplies only the parts of a mesh that ask for it: one mesh serves many outfits.</summary>
    [Authored] public Color Paint { get; set; } = Color.White;

    /// <summary>From 0, invisible, to 1, opaque.</summary>
    [Authored] public float Opacity { get; set; } = 1;

    /// <summary>How far <see cref="FlashColor"/> covers a model, from 0 to 1.</summary>
    [Authored] public float Flash { get; set; }

    [Authored] public Color FlashColor { get; set; } = Color.White;

    /// <summary>
    /// A number by its name, 0 if it was never set. "Opacity" and "Flash" are the values above;
    /// other names are kept for renderers that ask for them.
    /// </summary>
    public float GetFloat(string name) => name switch
    {
        nameof(Opacity) => Opacity,
        nameof(Flash) => Flash,
        _ => _floats?.GetValueOrDefault(name) ?? 0,
    };

    public void SetFloat(string name, float value)
    {
        if (name == nameof(Opacity)) Opacity = value;
        else if (name == nameof(Flash)) Flash = value;
        else (_floats ??= [])[name] = value;
    }

    /// <summary>
    /// A colour by its name, white if it was never set. "Tint", "Paint" and "FlashColor" are those above.
    /// </summary>
    public Color GetColor(string name) => name switch
    {
        nameof(Tint) => Tint,
        nameof(Paint) => Paint,
        nameof(FlashColor) => FlashColor,
        _ => _colors?.GetValueOrDefault(name, Color.White) ?? Color.White,
    };

    public void SetColor(string name, Color value)
    {
        if (name == nameof(Tint)) Tint = value;
        else if (name == nameof(Paint)) Paint = value;
        else if (name == nameof(FlashColor)) FlashColor = value;
        else (_colors ??= [])[name] = value;
    }

    /// <summary>Takes back every change, as before an object returns to its pool.</summary>
    public void Clear()
    {
        (Tint, Paint, FlashColor, Opacity, Flash) = (Color.White, Color.White, Color.White, 1, 0);
        _floats?.Clear();
        _colors?.Clear();
    }

    private protected MaterialValues Duplicate()
    {
        var copy = (MaterialValues)MemberwiseClone();
        copy._floats = _floats?.ToDictionary();
        copy._colors = _colors?.ToDictionary();
        return copy;
    }
}
