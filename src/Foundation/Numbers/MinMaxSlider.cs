namespace Grimhold.Foundation;

/// <summary>An authored range of numbers, both ends included.</summary>
public sealed class MinMaxSlider(float minVal = 0, float maxVal = 0)
{
    [Authored] public float minVal = minVal;
    [Authored] public float maxVal = maxVal;

    public static implicit operator MinMaxSlider(ValueInterval interval) => new(interval.minValue, interval.maxValue);

    public float getRandomValue() => Rng.Shared.Float(minVal, maxVal);

    /// <summary>Draws through a curve from 0 to 1, which makes some values likelier than others.</summary>
    public float getRandomValueFromCurve(Curve curve) => Mathf.Lerp(minVal, maxVal, curve.Evaluate(Rng.Shared.Float()));

    public bool ValueIsInRange(float value) => value >= minVal && value <= maxVal;
}
