namespace Util.Helpers;

/// <summary>An authored pair of a least and a greatest value.</summary>
public record struct ValueInterval(float minValue, float maxValue)
{
    [Newtonsoft.Json.JsonIgnore]
    public readonly Vector2 Interval => new(minValue, maxValue);

    /// <summary>Makes both finite, and lowers the least value if it lies above the greatest.</summary>
    public void Regulate()
    {
        maxValue = Math.Clamp(maxValue, float.MinValue, float.MaxValue);
        minValue = Math.Clamp(minValue, float.MinValue, maxValue);
    }
}
