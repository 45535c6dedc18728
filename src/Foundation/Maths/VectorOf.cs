namespace Util.Helpers;

/// <summary>Two values of any type, one for each axis.</summary>
public record struct Vector2<T>(T x, T y)
{
    public T this[int index]
    {
        readonly get => index switch { 0 => x, 1 => y, _ => throw new IndexOutOfRangeException() };
        set => this = index switch
        {
            0 => new(value, y),
            1 => new(x, value),
            _ => throw new IndexOutOfRangeException(),
        };
    }
}

/// <summary>Three values of any type, one for each axis.</summary>
public record struct Vector3<T>(T x, T y, T z)
{
    public T this[int index]
    {
        readonly get => index switch { 0 => x, 1 => y, 2 => z, _ => throw new IndexOutOfRangeException() };
        set => this = index switch
        {
            0 => new(value, y, z),
            1 => new(x, value, z),
            2 => new(x, y, value),
            _ => throw new IndexOutOfRangeException(),
        };
    }
}
