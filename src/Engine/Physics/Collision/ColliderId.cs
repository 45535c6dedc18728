namespace Grimhold.Engine.Collision;

/// <summary>
/// Identifies one collider permanently. Slots in the world's list are reused, but serial numbers never are: an old id
/// cannot refer to a newer collider, and ids sort in order of creation.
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
