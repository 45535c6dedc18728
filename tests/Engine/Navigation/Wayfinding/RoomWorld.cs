/*
 * Builds a large, repeatable test world on a Surface: the constructor walks over the room corners
 * and AddRoom adds floor, walls and crates for each. What is added or removed counts from the
 * caller's next Surface.Step, both after construction and after OpenRoom. Home and RandomPlace ask
 * the surface and need that step first.
 */
using Grimhold.Engine.Wayfinding;

namespace Grimhold.Tests;

/// <summary>
/// 8 x 8 rooms of 15 m with crates in them and doors of 2 m between them. One room has no floor and locked doors until
/// it is opened.
/// </summary>
internal sealed class RoomWorld
{
    private const int Rooms = 8;
    private const float RoomSize = 15;
    private const float Edge = Rooms * RoomSize / 2;

    /// <summary>
    /// The fixed seed makes two worlds alike as long as they draw the same numbers in the same
    /// order. One more draw while building changes the layout from there on.
    /// </summary>
    private readonly Random _random = new(7);
    private readonly List<Obstacle> _lockedDoors = [];
    private readonly List<Vector3> _way = [];

    public RoomWorld()
    {
        for (var x = -Edge; x < Edge; x += RoomSize)
        {
            for (var z = -Edge; z < Edge; z += RoomSize) AddRoom(new Vector3(x, 0, z));
        }
    }

    public Surface Surface { get; } = new(new Area(-Edge, -Edge, Edge, Edge));

    /// <summary>The middle of the room that is closed at first.</summary>
    public Vector3 ClosedRoom { get; } = new(-RoomSize / 2, 0, -RoomSize / 2);

    /// <summary>A place in the middle of the world.</summary>
    public Vector3 Home =>
        Surface.TryNearest(new Vector3(RoomSize / 2, 0, RoomSize / 2), 5, out var home) ? home : default;

    public void OpenRoom()
    {
        Surface.Add(FloorAround(ClosedRoom));
        // These are the same obstacles that AddWall put on the surface.
        foreach (var door in _lockedDoors) Surface.Remove(door);
    }

    /// <summary>A random place with a path to <see cref="Home"/>.</summary>
    public Vector3 RandomPlace()
    {
        // Tries until a place fits. On a surface that has not been stepped no place does, and the
        // loop would not end.
        while (true)
        {
            var place = new Vector3(Between(-Edge, Edge), 0, Between(-Edge, Edge));
            if (Surface.Contains(place) && Surface.FindPath(place, Home, _way) == PathKind.Complete) return place;
        }
    }

    private static FloorPatch FloorAround(Vector3 center)
    {
        const float half = RoomSize / 2;
        return new FloorPatch(new Area(center.X - half, center.Z - half, center.X + half, center.Z + half));
    }

    private void AddRoom(Vector3 corner)
    {
        var center = corner + new Vector3(RoomSize / 2, 0, RoomSize / 2);
        if (center != ClosedRoom) Surface.Add(FloorAround(center));

        // A room brings its two walls at the low x and low z side. Its neighbours bring the
        // others, so no wall is built twice.
        AddWall(corner, Vector3.UnitX);
        AddWall(corner, Vector3.UnitZ);
        for (var crate = 0; crate < 3; crate++)
        {
            var place = corner + new Vector3(Between(3, RoomSize - 3), 0, Between(3, RoomSize - 3));
            var size = new Vector3(Between(0.6f, 2.5f), 1, Between(0.6f, 2.5f));
            Surface.Add(Obstacle.Box(place, size, yaw: crate * 30));
        }
    }

    private void AddWall(Vector3 start, Vector3 direction)
    {
        const float halfDoor = 1;

        var door = Between(3, RoomSize - 3);
        Surface.Add(Piece(0, door - halfDoor));
        Surface.Add(Piece(door + halfDoor, RoomSize));

        var middle = start + direction * (RoomSize / 2);
        // The middles of the four walls around the closed room are exactly 7.5 from its middle;
        // the next nearest are 16.8 away. Two of the four belong to neighbouring rooms, so the
        // distance decides and not the corner.
        var isLocked = Vector3.Distance(middle, ClosedRoom) <= RoomSize / 2;
        if (!isLocked) return;

        _lockedDoors.Add(Piece(door - halfDoor, door + halfDoor));
        Surface.Add(_lockedDoors[^1]);

        Obstacle Piece(float from, float to)
        {
            // The thickness is wiped out along the wall and the length put in its place: for UnitX
            // and 4 m that gives (0, 1, 0.5) + (4, 0, 0) = (4, 1, 0.5).
            var width = new Vector3(0.5f, 1, 0.5f) * (Vector3.One - direction);
            return Obstacle.Box(start + direction * ((from + to) / 2), direction * (to - from) + width);
        }
    }

    private float Between(float low, float high) => low + (high - low) * _random.NextSingle();
}
