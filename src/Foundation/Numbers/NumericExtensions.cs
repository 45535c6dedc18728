namespace Grimhold.Foundation;

/// <summary>Narrows numbers without overflow.</summary>
public static class NumericExtensions
{
    public static int ToIntSafe(this long value) => int.CreateSaturating(value);
}
