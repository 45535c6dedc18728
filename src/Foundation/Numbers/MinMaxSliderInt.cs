namespace Grimhold.Foundation;

/// <summary>An authored range of whole numbers, both ends included.</summary>
public sealed class MinMaxSliderInt(int minVal = 0, int maxVal = 0)
{
    [Authored] public int minVal = minVal;
    [Authored] public int maxVal = maxVal;

    public int GetRandomValue() => Rng.Shared.Int(minVal, maxVal + 1);

    public bool IsBetweenRange(int value) => value >= minVal && value <= maxVal;
}
