namespace Grimhold.Engine;

/// <summary>Colours that fade into each other between 0 and 1. It never changes.</summary>
public sealed class Gradient
{
    private readonly (float Time, Color Color)[] _keys;

    /// <summary>Without keys it is white.</summary>
    public Gradient(params (float Time, Color Color)[] keys) => _keys = [.. keys.OrderBy(key => key.Time)];

    public Gradient(Color from, Color to)
        : this((0f, from), (1f, to))
    {
    }

    /// <summary>Outside the keys the nearest one holds.</summary>
    public Color Evaluate(float time)
    {
        if (_keys.Length == 0) return Color.White;

        for (var i = 1; i < _keys.Length; i++)
        {
            var (from, to) = (_keys[i - 1], _keys[i]);
            if (time < to.Time) return Color.Lerp(from.Color, to.Color, Mathf.InverseLerp(from.Time, to.Time, time));
        }

        return _keys[^1].Color;
    }
}
