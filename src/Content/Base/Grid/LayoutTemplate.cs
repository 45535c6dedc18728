using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content;

/// <summary>
/// Turns a ground plan into a layout: a sandy yard, walled in but for its near side, with flower beds on the tiles
/// that are switched off and the child "Brain" on its plinth in the middle. It brings no floor to walk on.
/// </summary>
internal static class LayoutTemplate
{
    /// <summary>Metres from the middle of one tile to that of the next.</summary>
    public const float Step = 1.075f;
    private const float WallThickness = 0.4f;
    private const float WallHeight = 0.9f;

    /// <summary>The yard lies a little above the floor of its world, and the tiles a little above the yard.</summary>
    private const float Lift = 0.012f;

    private static readonly Color Stone = 0xB9BFDC;
    private static readonly Color DarkStone = 0x8890BC;

    private static readonly Sprite Sand = new(256, 256, canvas =>
    {
        var scatter = new Rng(7);
        canvas.DrawFlat(RoundBox(0, 0, 256, 256, 0), 0xA8957C);
        for (var i = 0; i < 90; i++)
        {
            var grain = Oval(8 + scatter.Float() * 240, 8 + scatter.Float() * 240, 2 + scatter.Float() * 4, 2);
            canvas.DrawFlat(grain, i % 2 == 0 ? 0x97836Bu : 0xBBAA91u, 0.7f);
        }
    });

    public static BaseDefenceLayout Build(BaseLayoutRow plan)
    {
        var root = SceneObject.Template("Layout");
        var size = new Vector2(plan.Columns, plan.Rows) * Step;
        root.AddChild("Sand", Vector3.Up * Lift).Add(new FloorRenderer { Tiles = Sand, Size = size, EdgeShade = 0.5f });
        AddWalls(root, size);
        AddBrain(root);

        var bed = MeshBuilder.Build(FlowerBed);
        foreach (var tile in plan.Tiles.Where(tile => plan[tile] == BaseLayoutRow.Bed))
        {
            var offset = tile - plan.Middle;
            root.Place(Models.Create("Flower bed", bed), new Vector3(offset.y, 0, offset.x) * Step, yaw: tile.y * 90)
                .Obstructing(new Vector3(Step, 2, Step));
        }

        // Lying on its back and turned around, a grid has row 0 at the near side and column 0 on the left.
        var grid = root.AddChild("Grid A", Vector3.Up * 2 * Lift);
        grid.Transform.LocalEuler = new Vector3(-90, 180, 0);
        grid.Add(new GridMono
        {
            Identifier = "A",
            columnCount = (uint)plan.Columns,
            rowCount = (uint)plan.Rows,
            disabledCoordinates = [.. plan.Tiles.Where(tile => plan[tile] != BaseLayoutRow.Free)],
        });

        var wayIn = root.AddChild("Way in", new Vector3(0, 0, -size.Y / 2));
        var layout = root.Add(new BaseDefenceLayout { connectionPoint = wayIn.Transform });
        layout.InitReferences();
        return layout;
    }

    private static void AddWalls(SceneObject root, Vector2 size)
    {
        var reach = (size + new Vector2(WallThickness)) / 2;
        AddWall(root, new Vector3(0, 0, reach.Y), 2 * reach.X, yaw: 0);
        AddWall(root, new Vector3(-reach.X, 0, 0), 2 * reach.Y, yaw: 90);
        AddWall(root, new Vector3(reach.X, 0, 0), 2 * reach.Y, yaw: 90);

        var threshold = MeshBuilder.Build(mesh => mesh.Ornament(DarkStone).At().Box(size.X, 0.08f, WallThickness));
        root.AddModel("Threshold", threshold, new Vector3(0, 0, -reach.Y));

        var tower = MeshBuilder.Build(Tower);
        foreach (var (x, z) in new[] { (-1, -1), (1, -1), (-1, 1), (1, 1) })
            root.AddModel("Tower", tower, new Vector3(x * reach.X, 0, z * reach.Y));
    }

    private static void AddWall(SceneObject root, Vector3 middle, float length, float yaw)
    {
        var wall = MeshBuilder.Build(mesh =>
        {
            mesh.Solid(DarkStone, foot: 0.6f).At(0, 0.35f).Box(length, 0.7f, WallThickness);
            mesh.Ornament(Stone);
            for (var x = -length / 2 + Step; x < length / 2 - Step / 2; x += Step)
                mesh.At(x - WallThickness / 2 + 0.4f, WallHeight - 0.14f).Box(0.6f, 0.28f, WallThickness + 0.06f);
        });
        root.Place(Models.Create("Wall", wall), middle, yaw).Obstructing(new Vector3(length, 2, WallThickness));
    }

    private static void AddBrain(SceneObject root)
    {
        var brain = root.AddChild("Brain").Obstructing(new Vector3(2.6f, 2, 2.6f));
        brain.AddModel("Plinth", MeshBuilder.Build(Plinth));
        brain.AddModel("Mind", MeshBuilder.Build(Mind), Vector3.Up * 1.75f)
            .Add(new SinMovement { amplitude = new Vector3(0, 0.12f, 0), speed = 2 });
    }

    private static void Tower(MeshBuilder mesh)
    {
        mesh.Solid(Stone, foot: 0.6f).At().Cylinder(0.42f, 0.36f, 0, 1.25f);
        mesh.Solid(Palette.Coral).At(0, 1.25f).Spike(0.52f, 0.7f, sides: 10);
        mesh.Ornament(Palette.Gold).At(0, 1.98f).Ball(0.09f, sides: 8);
    }

    private static void FlowerBed(MeshBuilder mesh)
    {
        mesh.Solid(Stone, foot: 0.6f).At(0, 0.17f).Box(1.02f, 0.34f, 1.02f, 0.05f);
        mesh.Solid(Palette.Leaf, foot: 0.7f).At(0, 0.46f).Box(0.84f, 0.44f, 0.84f, 0.18f);
        mesh.Ornament(Palette.Cream).At(-0.18f, 0.68f, 0.14f).Ball(0.08f, sides: 6);
        mesh.Ornament(Palette.Coral).At(0.16f, 0.68f, -0.1f).Ball(0.08f, sides: 6);
    }

    private static void Plinth(MeshBuilder mesh)
    {
        // The slab is flat, so that the red marks of an object held over it can be seen.
        mesh.Ornament(DarkStone).At().Box(3.1f, 0.04f, 3.1f, 0.01f);
        mesh.Solid(Stone, foot: 0.6f).At().Cylinder(1.2f, 1.1f, 0, 0.55f, sides: 20);
        mesh.Solid(Palette.Navy).At().Cylinder(0.95f, 0.85f, 0.55f, 0.85f, sides: 20);
        mesh.Ornament(Palette.Mint, glow: 0.8f).At().Cylinder(0.72f, 0.72f, 0.85f, 0.9f, sides: 20);
        for (var angle = 45; angle < 360; angle += 90)
        {
            mesh.Solid(Palette.Navy).Around(angle, 1.62f, 0).Cylinder(0.2f, 0.13f, 0, 0.98f, sides: 8);
            mesh.Ornament(Palette.Mint, glow: 0.8f).Around(angle, 1.62f, 1.08f).Ball(0.16f, sides: 8);
        }
    }

    private static void Mind(MeshBuilder mesh)
    {
        mesh.Solid(0xE8669F, gloss: 0.4f).Pair(0.26f, 0, 0.2f).Ball(0.44f).Pair(0.26f, 0, -0.2f).Ball(0.44f);
        mesh.Ornament(0xFF9CC6, gloss: 0.5f);
        for (var fold = -2; fold <= 2; fold++)
        {
            var (z, sag) = (fold * 0.23f, fold * fold * 0.05f);
            mesh.Pair(0.19f, 0.33f - sag, z).Ball(0.18f, sides: 8);
            mesh.Pair(0.5f - sag / 2, 0.17f - sag, z * 0.9f).Ball(0.19f, sides: 8);
        }
    }
}
