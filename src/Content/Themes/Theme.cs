namespace Grimhold.Content.Art;

/// <summary>
/// All that a world is built from. Each piece stands on its origin, is centred on it, runs along x and has no
/// collider: whoever builds the world adds those, from the measures given here.
/// </summary>
public sealed class Theme
{
    public const float WallThickness = 0.4f;
    public const float WallHeight = 1.5f;

    /// <summary>Walls towards the viewer are low, or they would hide the hero.</summary>
    public const float LowWallHeight = 0.45f;

    private const float PillarRise = 0.25f;

    private static readonly StateMachine GateMachine = new StateMachine()
        .State("Close")
        .State("Open", new TransformClip(0.5f)
            .Turn("Left", (0, Vector3.Zero), (0.7f, new(0, -100, 0)), (1, new(0, -90, 0)))
            .Turn("Right", (0, Vector3.Zero), (0.7f, new(0, 100, 0)), (1, new(0, 90, 0))))
        .OnTrigger("Open", "Open", fade: 0)
        .OnTrigger("Close", "Close", fade: 0.3f);

    private readonly Cache<(bool Low, int Variant), Mesh> _walls;
    private readonly Cache<bool, Mesh> _pillars;
    private readonly Cache<Action<MeshBuilder>, Mesh> _pieces = new(shape => MeshBuilder.Build(shape));
    private readonly Masonry _masonry;

    internal Theme(Masonry masonry)
    {
        _masonry = masonry;
        _walls = new(wall => MeshBuilder.Build(mesh => masonry.AddWall(mesh, HeightOf(wall.Low), wall.Variant)));
        _pillars = new(low => MeshBuilder.Build(mesh => masonry.AddPillar(mesh, HeightOf(low) + PillarRise)));
    }

    public required string Key { get; init; }

    public required Lighting Lighting { get; init; }

    /// <summary>The patterns for the floors of rooms, by name.</summary>
    public required IReadOnlyDictionary<string, Sprite> Floors { get; init; }

    public required Sprite GroundPattern { get; init; }

    /// <summary>The props that come with it. Other themes may use them too.</summary>
    public required Prop[] OwnProps { get; init; }

    /// <summary>Keys of the <see cref="Props"/> that suit its rooms.</summary>
    public required IReadOnlyList<string> RoomProps { get; init; }

    /// <summary>Keys of the <see cref="Props"/> that suit the ground outside.</summary>
    public required IReadOnlyList<string> OutdoorProps { get; init; }

    /// <summary>Keys of the small <see cref="Props"/> that lie between those.</summary>
    public required IReadOnlyList<string> GroundCover { get; init; }

    /// <summary>Key of the prop out of which enemies climb.</summary>
    public required string SpawnProp { get; init; }

    public required Emission[] Weather { get; init; }

    /// <summary>The seam around a rug.</summary>
    public required Color Seam { get; init; }

    public static float HeightOf(bool low) => low ? LowWallHeight : WallHeight;

    /// <param name="edgeShade">1 between walls, 0 in a doorway.</param>
    public SceneObject Floor(string pattern, Vector2 size, float edgeShade = 1)
    {
        var tiles = Floors.GetValueOrDefault(pattern)
            ?? throw new ArgumentException($"{Key} has no floor \"{pattern}\".");
        var floor = SceneObject.Template("Floor");
        floor.Add(new FloorRenderer { Tiles = tiles, Size = size, EdgeShade = edgeShade });
        return floor;
    }

    /// <summary>A patch of another floor, with a seam around it.</summary>
    public SceneObject Rug(string pattern, Vector2 size)
    {
        var rug = SceneObject.Template("Rug");
        rug.Adopt(Floor(pattern, size, edgeShade: 0.2f));
        rug.AddModel("Seam", MeshBuilder.Build(mesh => mesh.Paint(Seam).AddOutline(size.X, size.Y, 0.12f)));
        return rug;
    }

    /// <summary>Stakes and a ribbon where a room is going to stand.</summary>
    public static SceneObject Plot(Vector2 size)
    {
        var plot = SceneObject.Template("Plot");
        for (var yaw = 0; yaw < 360; yaw += 90)
        {
            var (length, depth) = yaw % 180 == 0 ? (size.X, size.Y) : (size.Y, size.X);
            var place = Quaternion.Euler(0, yaw, 0).Rotate(Vector3.Forward * depth / 2);
            plot.Place(Row("Ribbon", length, _ => Props.MeshOf("ribbon")), place, yaw);
        }

        return plot;
    }

    /// <summary>What lies around the rooms, a little below their floors.</summary>
    public SceneObject Ground(Vector2 size)
    {
        var ground = SceneObject.Template("Ground");
        ground.AddChild("Surface", new(0, -0.04f, 0))
            .Add(new FloorRenderer { Tiles = GroundPattern, Size = size, EdgeShade = 0 });
        return ground;
    }

    public SceneObject Wall(float length, bool low = false) => Row("Wall", length, piece => _walls[(low, piece % 3)]);

    /// <summary>For corners and ends of walls, about 0.7 m across.</summary>
    public SceneObject Pillar(bool low = false) => Models.Create("Pillar", _pillars[low]);

    /// <summary>Closes a way that is not open yet; about 0.6 m deep.</summary>
    public SceneObject Barrier(float width) => Row("Barrier", width, _ => _pieces[_masonry.AddBarrier]);

    /// <summary>Two posts on either side of an opening.</summary>
    public SceneObject Doorway(float width)
    {
        var doorway = SceneObject.Template("Doorway");
        foreach (var side in new[] { -1, 1 })
        {
            doorway.AddModel("Post", _pieces[_masonry.AddGatePost], new(side * (width / 2 + 0.2f), 0, 0));
        }

        return doorway;
    }

    /// <summary>
    /// A doorway with the wings "Left" and "Right", each turning on its hinge. The triggers "Open" and "Close" of its
    /// animator swing them forward and back.
    /// </summary>
    public SceneObject Gate(float width)
    {
        var gate = Doorway(width);
        foreach (var (name, side) in new[] { ("Left", -1), ("Right", 1) })
        {
            var wing = gate.AddModel(name, _pieces[_masonry.AddDoorWing], new(side * width / 2, 0, 0));
            wing.Transform.LocalScale = new(side * width / 2, 1, side);
        }

        gate.Name = "Gate";
        gate.Add(new Animator { Machine = GateMachine });
        return gate;
    }

    private static SceneObject Row(string name, float length, Func<int, Mesh> meshOf)
    {
        var row = SceneObject.Template(name);
        var count = Math.Max(1, Mathf.RoundToInt(length / Masonry.Piece));
        var step = length / count;

        for (var i = 0; i < count; i++)
        {
            var piece = row.AddModel("Piece", meshOf(i), new((i + 0.5f) * step - length / 2, 0, 0));
            piece.Transform.LocalScale = new(step / Masonry.Piece, 1, 1);
        }

        return row;
    }
}
