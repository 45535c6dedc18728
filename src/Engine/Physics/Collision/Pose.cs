namespace Grimhold.Engine.Collision;

/// <summary>Where something is, in metres, and how it is turned.</summary>
public readonly record struct Pose(Vector3 Position, Quaternion Rotation)
{
    public Pose(Vector3 position)
        : this(position, Quaternion.Identity)
    {
    }
}
