namespace Grimhold.Engine;

/// <summary>Seeded random numbers: the same seed gives the same sequence on every machine and runtime.</summary>
public sealed class Rng(int seed)
{
    private ulong _state = (ulong)seed;

    /// <summary>For everything that decides how the game goes.</summary>
    public static Rng Shared { get; internal set; } = new(Environment.TickCount);

    /// <summary>For what is only seen or heard, so that the window changes no outcome.</summary>
    public static Rng Looks { get; internal set; } = new(Environment.TickCount + 1);

    /// <summary>From 0 to 1, both inclusive.</summary>
    public float Float() => (Next() >> 40) / (float)0xFFFFFF;

    public float Float(float from, float to) => from + (to - from) * Float();

    /// <summary>From 0 to just below 1.</summary>
    public double Double() => (Next() >> 11) / (double)(1UL << 53);

    /// <summary>Never gives the upper end, unless both ends are equal.</summary>
    public int Int(int from, int below) => (int)(from + (long)(((long)below - from) * Double()));

    public bool Chance(float probability) => Double() < probability;

    /// <summary>Anywhere within a width around 0.</summary>
    public float Spread(float width) => (Float() - 0.5f) * width;

    public T Pick<T>(IReadOnlyList<T> choices) => choices[Int(0, choices.Count)];

    public Vector2 OnCircle()
    {
        var (sin, cos) = MathF.SinCos(Float() * MathF.Tau);
        return new Vector2(cos, sin);
    }

    public Vector2 InCircle() => OnCircle() * MathF.Sqrt(Float());

    public Vector3 OnSphere()
    {
        var height = Float(-1, 1);
        var ring = OnCircle() * MathF.Sqrt(1 - height * height);
        return new Vector3(ring.X, height, ring.Y);
    }

    /// <summary>A counter with an odd stride, hashed so that neighbouring seeds have nothing in common.</summary>
    private ulong Next()
    {
        var mixed = _state += 0x9E3779B97F4A7C15;
        mixed = (mixed ^ mixed >> 30) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ mixed >> 27) * 0x94D049BB133111EB;
        return mixed ^ mixed >> 31;
    }
}
