namespace Grimhold.Content;

/// <summary>A room with its place in the world and all its doors worked out.</summary>
public sealed class RoomPlan(RoomDescription description, Vector3 center)
{
    public RoomDescription Description => description;

    public string Name => description.Name;

    /// <summary>Its middle, in the world.</summary>
    public Vector3 Center => center;

    /// <summary>Between the middles of its walls.</summary>
    public Vector3 Size => new(description.Width, 0, description.Length);

    /// <summary>The floor that it covers in the world.</summary>
    public Bounds Area => Bounds.FromCenter(Center, Size);

    /// <summary>The openings in its walls. Except in the first room, the first is its entrance.</summary>
    public List<Door> Doors { get; } = [];

    public Door? Entrance => description.Entrance is null ? null : Doors[0];

    public Vector3 BossPlace => new(0, 0, description.Length / 5);

    /// <summary>From its middle to the middle of a wall.</summary>
    public Vector3 ToWall(Side side) => side.Outwards * Size / 2;

    /// <summary>Whether it can only be opened after the other room.</summary>
    public bool LiesBehind(RoomPlan other) =>
        Entrance?.Other is { } before && (before == other || before.LiesBehind(other));
}

/// <summary>An opening in a room's wall, with a short passage behind it.</summary>
/// <param name="Position">Its middle, counted from the middle of the room.</param>
/// <param name="Other">The room at the other end.</param>
/// <param name="LeadsOn">The other room opens later than this one: until then a barrier stands here.</param>
public sealed record Door(Side Side, Vector3 Position, RoomPlan Other, bool LeadsOn, float PassageLength)
{
    public const float Width = 3.4f;

    /// <summary>From a door to the middle of the zone in front of it.</summary>
    private const float ZoneDistance = 2.3f;

    private const float LockDistance = 1.6f;

    /// <summary>Water lies behind it, and no passage.</summary>
    public bool IsWater { get; init; }

    /// <summary>The middle of the same passage's other opening.</summary>
    public Vector3 FarEnd => Position + Side.Outwards * PassageLength;

    /// <summary>Where a lock lies on the plot, as long as the room with this entrance is closed.</summary>
    public Vector3 LockPlace => Position - Side.Outwards * LockDistance;

    /// <summary>Where the zone that pays for the other room lies.</summary>
    public Vector3 ZonePlace => Position - Side.Outwards * ZoneDistance;
}

/// <summary>The directions of a room's walls.</summary>
public static class Sides
{
    extension(Side side)
    {
        public Vector3 Outwards => side switch
        {
            Side.North => Vector3.UnitZ,
            Side.East => Vector3.UnitX,
            Side.South => -Vector3.UnitZ,
            _ => -Vector3.UnitX,
        };

        /// <summary>Along the wall, to the east or north.</summary>
        public Vector3 Along => side is Side.North or Side.South ? Vector3.UnitX : Vector3.UnitZ;

        public Side Opposite => (Side)(((int)side + 2) % 4);

        /// <summary>Degrees that turn a piece to run along the wall and look out of the room.</summary>
        public float Yaw => (int)side * 90;
    }
}
