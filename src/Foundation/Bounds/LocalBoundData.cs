namespace Grimhold.Foundation;

/// <summary>A box in an object's own coordinates. All zero stands for an object in which nothing was found.</summary>
public readonly record struct LocalBoundData(Vector3 Center, Vector3 Size)
{
    public Vector3 Extents => Size / 2;

    public Bounds Bounds => Bounds.FromCenter(Center, Size);
}
