/*
 * Holds each end in its own BigInt and reads it through Value, so authored text is parsed on first
 * use and a missing or unreadable end counts as 0.
 */
namespace Grimhold.Foundation;

/// <summary>An authored range of amounts, both ends included.</summary>
public sealed class MinMaxSliderBigInt
{
    [Authored] public BigInt minVal = new();
    [Authored] public BigInt maxVal = new();

    public MinMaxSliderBigInt()
    {
    }

    public MinMaxSliderBigInt(BigInteger min, BigInteger max) => (minVal.Value, maxVal.Value) = (min, max);

    public BigInteger GetRandomValue() => BigIntExtensions.Random(minVal.Value, maxVal.Value);

    public bool IsBetweenRange(BigInteger value) => value >= minVal.Value && value <= maxVal.Value;
}
