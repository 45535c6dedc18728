namespace Grimhold.Engine.Collision;

/// <summary>
/// Names one collider for good. Places in the world's list are used again, birth numbers never are: an old id reaches
/// no newer collider, and the order of ids is the order of creation.
/// </summary>
public readonly record struct ColliderId : IComparable<ColliderId>
{
    internal readonly uint Birth;
    internal readonly int Slot;

    internal ColliderId(uint birth, int slot)
    {
        Birth = birth;
        Slot = slot;
    }

    public int CompareTo(ColliderId other) => Birth.CompareTo(other.Birth);
}
