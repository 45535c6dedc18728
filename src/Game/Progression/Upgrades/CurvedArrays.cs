namespace Grimhold.Progression;

/// <summary>One value for each level from 0. Higher levels keep the last one.</summary>
public abstract class CurvedArray<T>(T[] values) where T : struct
{
    public T[] Array { get; } = values;

    /// <summary>0 while the list is empty.</summary>
    public T this[int level] => Array.Length == 0 ? default : Array[Math.Clamp(level, 0, Array.Length - 1)];
}

/// <summary>A stat's value at each level.</summary>
public sealed class CurvedDoubleArray(params double[] values) : CurvedArray<double>(values);

/// <summary>The price of leaving each level.</summary>
public sealed class CurvedBigIntArray(params BigInteger[] values) : CurvedArray<BigInteger>(values);
