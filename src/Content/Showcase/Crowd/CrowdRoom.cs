/*
 * Builds a walled room around the origin and gives out places in it. The constructor lays the
 * floor first, then the walls and the furniture through AddSolid, which makes a model block both
 * physics and navigation. Measures derive from half the floor's size, so the scale stretches the
 * layout while models and margins keep theirs.
 */
namespace Grimhold.Content;

/// <summary>The crowd's room: floor, walls and furniture, each as solid as it looks.</summary>
[Shared]
internal sealed class CrowdRoom
{
    private const float GateWidth = 2.6f;

    /// <summary>Metres along the side walls that belong to the furniture.</summary>
    private const float FurnishedMargin = 1.5f;

    private static readonly Theme Theme = Themes.School;

    private readonly Vector2 _half;

    /// <param name="scale">1 makes it 9 by 15 metres.</param>
    public CrowdRoom(SceneObject room, float scale)
    {
        (Object, _half) = (room, new Vector2(4.5f, 7.5f) * scale);

        room.Add(new SceneLighting { Lighting = Theme.Lighting });
        room.Add<NavSurface>();
        room.Adopt(Theme.Ground(new Vector2(80)));

        var floor = room.Adopt(Theme.Floor(Theme.Floors.Keys.First(), _half * 2));
        floor.Layer = Layers.Floor;
        // One metre thick and centred half a metre down, so its top lies at height 0, where things
        // stand.
        floor.Add(new BoxCollider { Size = new Vector3(_half.X * 2, 1, _half.Y * 2), Center = -Vector3.Up / 2 });

        AddWalls();
        AddFurniture();
    }

    public SceneObject Object { get; }

    public Vector3 Entrance => new(0, 0, _half.Y - 0.6f);

    public Vector3 AnyPlace(float fromZ = float.NegativeInfinity)
    {
        // The wider margin along x keeps places out of the strip where the furniture stands.
        var reach = _half - new Vector2(FurnishedMargin, 0.8f);
        return new(Rng.Shared.Float(-reach.X, reach.X), 0, Rng.Shared.Float(MathF.Max(fromZ, -reach.Y), reach.Y));
    }

    private void AddWalls()
    {
        // Wall centres lie half a thickness outside the floor, so their inner faces meet its edge.
        var (side, end) = (_half.X + Theme.WallThickness / 2, _half.Y + Theme.WallThickness / 2);
        var besideGate = side - GateWidth / 2;

        AddSolid(Theme.Gate(GateWidth), new Vector3(0, 0, end), 0);
        AddSolid(Theme.Wall(side * 2, low: true), new Vector3(0, 0, -end), 0);

        foreach (var sign in new[] { -1, 1 })
        {
            AddSolid(Theme.Wall(end * 2), new Vector3(sign * side, 0, 0), 90);
            // If side were 4.5, the piece would be 4.5 - 1.3 = 3.2 long with its middle at 2.9,
            // reaching from the gate's edge at 1.3 to the corner.
            AddSolid(Theme.Wall(besideGate), new Vector3(sign * (side - besideGate / 2), 0, end), 0);
            Object.Place(Theme.Pillar(), new Vector3(sign * side, 0, end));
            Object.Place(Theme.Pillar(low: true), new Vector3(sign * side, 0, -end));
        }
    }

    private void AddFurniture()
    {
        foreach (var (number, key) in Theme.RoomProps.Take(8).Index())
        {
            var sign = number % 2 * 2 - 1;
            // The prop is turned by 90 degrees, so its depth along z is what reaches into the room
            // along x. Even numbers go left, odd ones right.
            var x = sign * (_half.X - Props.FootprintOf(key).Extents.Z - 0.1f);
            AddSolid(Props.Create(key), new Vector3(x, 0, _half.Y * (0.8f - number * 0.22f)), sign * 90);
        }
    }

    private void AddSolid(SceneObject thing, Vector3 place, float yaw)
    {
        // Measured before the thing is placed and turned, so the box fits its own space.
        var box = Renderer.BoundsOf(thing, includeInactive: true)!.Value;

        thing.Layer = Layers.Wall;
        thing.Add(new BoxCollider { Center = box.Center, Size = box.Size });
        thing.Add(new NavObstacle { Center = box.Center, Size = box.Size });
        Object.Place(thing, place, yaw);
    }
}
