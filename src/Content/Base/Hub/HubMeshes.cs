using static Grimhold.Content.Art.PropParts;

namespace Grimhold.Content;

/// <summary>The buildings of the hub. Each is built with its front forward, and turned to the viewer.</summary>
internal static class HubMeshes
{
    private static readonly Color Stone = 0xB9BFDC, DarkStone = 0x8890BC, Soil = 0x7A5238, Pane = 0xFFE08A;

    private static readonly Cache<BuildingType, Mesh> Buildings = new(type => MeshBuilder.BuildFacingViewer(type switch
    {
        BuildingType.Farm => Farm,
        BuildingType.Lottery => Lottery,
        BuildingType.Stall => mesh => AddBooth(mesh, Palette.Coral),
        BuildingType.Wardrobe => Wardrobe,
        BuildingType.Forge => Forge,
        BuildingType.GearShop => GearShop,
        BuildingType.WarRoom => WarRoom,
        BuildingType.Workshop => Workshop,
        _ => Depot,
    }));

    private static readonly Cache<int, Mesh> Crops = new(farm => MeshBuilder.Build(mesh => AddCrop(mesh, farm)));

    public static Mesh Portal => field ??= MeshBuilder.BuildFacingViewer(mesh =>
    {
        mesh.Solid(DarkStone).Cylinder(1.3f, 1.25f, 0, 0.05f, sides: 20);
        mesh.Solid(Stone, foot: 0.6f).At(0, 1.45f, -0.85f).Ring(1.2f, 0.2f)
            .Pair(0.95f, 0.25f, -0.85f).Box(0.7f, 0.5f, 0.6f);
        mesh.Ornament(Palette.Mint, glow: 0.9f).At(0, 1.45f, -0.9f).Dome(1.08f, 0.06f, sides: 18);
        mesh.Ornament(Palette.Gold, glow: 0.5f).At(0, 2.6f, -0.85f).Crystal(0.2f, 0.55f)
            .Pair(1.2f, 1.45f, -0.68f).Dome(0.13f, 0.08f);
    });

    public static Mesh Die => field ??= MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Palette.Cream, gloss: 0.5f).Box(0.9f, 0.9f, 0.9f, 0.14f);
        mesh.Ornament(Palette.Ink).At(0, 0.45f, pitch: -90).Dome(0.11f, 0.02f)
            .At(0, -0.45f, pitch: 90).Dome(0.11f, 0.02f);
        for (var side = 0; side < 4; side++)
        {
            for (var pip = 0; pip <= side % 3; pip++)
                mesh.Around(side * 90, 0.45f, (pip - side % 3 / 2f) * 0.24f).Dome(0.09f, 0.02f);
        }
    });

    public static Mesh Wares => field ??= MeshBuilder.BuildFacingViewer(mesh =>
    {
        var gifts = new[] { (-0.8f, 0.5f, Palette.Sky), (0, 0.66f, Palette.Violet), (0.8f, 0.5f, Palette.Green) };
        foreach (var (x, side, paint) in gifts)
        {
            mesh.Solid(paint).At(x, 0.9f + side / 2, 0.7f, yaw: x * 20).Box(side, side, side);
            mesh.Ornament(Palette.Gold).Box(side + 0.03f, side + 0.03f, 0.12f, 0)
                .Box(0.12f, side + 0.03f, side + 0.03f, 0);
        }
    });

    public static Mesh Shutter => field ??= MeshBuilder.BuildFacingViewer(mesh =>
    {
        for (var plank = 0; plank < 4; plank++)
            mesh.Solid(plank % 2 == 0 ? Palette.Wood : Palette.PaleWood)
                .At(0, 1.05f + plank * 0.3f, 0.5f).Box(2.7f, 0.28f, 0.08f);
    });

    public static Mesh Of(BuildingType type) => Buildings[type];

    public static Mesh CropOf(int farm) => Crops[farm];

    /// <summary>A gabled roof whose ridge runs from side to side.</summary>
    private static void AddRoof(MeshBuilder mesh, Color color, float width, float depth, float eaves, float x = 0)
    {
        mesh.Solid(color, foot: 0.8f).At(x, eaves + 0.45f).Box(width, 0.9f, depth, 0.06f, top: 0.86f, topDepth: 0.08f);
        mesh.Ornament(color.Towards(Palette.Ink, 0.3f)).At(x, eaves + 0.9f).Box(width * 0.9f, 0.12f, 0.24f);
    }

    private static void AddCottage(MeshBuilder mesh, Color wall, Color roof)
    {
        mesh.Solid(DarkStone, foot: 0.6f).At(0, 0.12f).Box(3.1f, 0.24f, 2.1f);
        mesh.Solid(wall, foot: 0.7f).At(0, 1.1f).Box(2.9f, 1.8f, 1.9f);
        mesh.Ornament(Palette.DarkWood).At(0, 0.85f, 0.95f).Box(0.8f, 1.25f, 0.1f)
            .Pair(1.42f, 1.1f, 0.92f).Box(0.16f, 1.8f, 0.16f);
        mesh.Ornament(Pane, glow: 0.7f).Pair(0.92f, 1.1f, 0.95f).Box(0.5f, 0.55f, 0.08f);
        AddRoof(mesh, roof, 3.3f, 2.2f, eaves: 2);
    }

    private static void AddBooth(MeshBuilder mesh, Color awning)
    {
        mesh.Solid(Palette.Wood, foot: 0.6f).At(0, 0.4f, 0.6f).Box(2.9f, 0.8f, 0.9f)
            .At(0, 1.1f, -0.95f).Box(2.9f, 2.2f, 0.16f);
        mesh.Solid(Palette.PaleWood).At(0, 0.85f, 0.6f).Box(3.1f, 0.12f, 1.05f);
        mesh.Solid(Palette.DarkWood).Pair(1.42f, 0, 0.3f).Rod(0.08f, 2.3f);
        for (var stripe = 0; stripe < 7; stripe++)
        {
            mesh.Solid(stripe % 2 == 0 ? awning : Palette.Cream).At((stripe - 3) * 0.46f, 2.45f, -0.35f, pitch: 14)
                .Box(0.46f, 0.1f, 1.6f, 0.02f).At((stripe - 3) * 0.46f, 2.2f, 0.42f).Dome(0.22f, 0.05f);
        }
    }

    private static void AddCrate(MeshBuilder mesh, Color paint, float x, float y, float z, float side, float yaw = 0)
    {
        mesh.Solid(paint, foot: 0.7f).At(x, y + side / 2, z, yaw: yaw).Box(side, side, side, 0.06f);
        mesh.Ornament(Palette.Gold, gloss: 0.5f).Box(side + 0.04f, 0.12f, side + 0.04f, 0.02f)
            .Box(0.2f, 0.28f, side + 0.08f, 0.02f);
    }

    private static void Farm(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Wood, foot: 0.6f).At(-0.6f, 0.14f).Box(3.3f, 0.28f, 2.4f);
        mesh.Ornament(Soil).At(-0.6f, 0.2f, 0.5f).Box(3.05f, 0.26f, 0.9f, 0.1f)
            .At(-0.6f, 0.2f, -0.5f).Box(3.05f, 0.26f, 0.9f, 0.1f);
        mesh.Solid(Palette.Cream, foot: 0.6f).At(1.65f, 0, -0.2f).Cylinder(0.62f, 0.58f, 0, 2.1f, sides: 14);
        mesh.Ornament(Palette.Teal).Cylinder(0.64f, 0.64f, 0.45f, 0.6f, sides: 14)
            .Cylinder(0.62f, 0.62f, 1.75f, 1.9f, sides: 14);
        mesh.Solid(Palette.Coral).At(1.65f, 2.1f, -0.2f).Spike(0.76f, 0.8f, sides: 14);
        mesh.Solid(Palette.PaleWood);
        for (var post = 0; post < 7; post++)
            mesh.At(post * 0.5f - 2.15f, 0.45f, -1.22f).Box(0.2f, 0.9f, 0.07f, 0.03f, top: 0.6f);
    }

    private static void AddCrop(MeshBuilder mesh, int farm)
    {
        mesh.Solid(Palette.Leaf).Rod(0.04f, 0.4f).Pair(0.04f, 0.05f, roll: -55).Spike(0.1f, 0.36f);
        if (farm == 1)
        {
            mesh.Solid(LootColors.Of(LootType.BaseComponent2), glow: 0.4f, gloss: 0.8f)
                .At(0, 0.15f).Crystal(0.17f, 0.75f)
                .Pair(0.08f, 0.15f, roll: -28).Crystal(0.1f, 0.45f);
            return;
        }

        mesh.Solid(farm == 0 ? 0x7FD66A : Palette.Navy, gloss: 0.4f)
            .At(0, 0.55f, pitch: -25).Box(0.52f, 0.16f, 0.36f, 0.03f);
        mesh.Ornament(farm == 0 ? Palette.Cream : Palette.Gold, glow: 0.3f)
            .Box(0.16f, 0.19f, farm == 0 ? 0.38f : 0.16f, 0.02f);
    }

    private static void Lottery(MeshBuilder mesh)
    {
        mesh.Solid(DarkStone, foot: 0.6f).At(0, 0.12f).Box(3, 0.24f, 2.1f, 0.08f);
        mesh.Solid(Palette.Violet, gloss: 0.4f, foot: 0.6f)
            .At().Lathe(14, (0.9f, 0.2f), (0.5f, 0.7f), (0.85f, 1.2f), (0, 1.2f));
        mesh.Ornament(Palette.Mint, glow: 0.9f).Lathe(14, (0.7f, 1.22f), (0, 1.22f));
        mesh.Solid(Palette.Gold, gloss: 0.6f).At(0, 2, -0.7f).Ring(1.1f, 0.09f).Pair(1.2f, 0.2f, -0.7f).Rod(0.1f, 1.9f);
        mesh.Ornament(Palette.Coral, glow: 0.6f).Pair(1.2f, 2.2f, -0.7f).Ball(0.2f).At(0, 3.15f, -0.7f).Ball(0.2f);
    }

    private static void Wardrobe(MeshBuilder mesh)
    {
        mesh.Solid(Palette.DarkWood, foot: 0.6f).At(0, 1.25f, -0.6f).Box(3, 2.5f, 0.9f);
        mesh.Ornament(Palette.PaleWood).Pair(1, 1.3f, -0.14f).Box(0.8f, 2, 0.08f)
            .At(0, 2.55f, -0.6f).Box(3.2f, 0.16f, 1.05f);
        mesh.Ornament(Ice, glow: 0.4f, gloss: 1).At(0, 1.4f, -0.14f).Box(0.9f, 1.7f, 0.06f);
        mesh.Solid(DarkStone).At(0, 0, 0.55f).Cylinder(0.5f, 0.45f, 0, 0.2f).Rod(0.07f, 0.9f);
        mesh.Solid(Palette.Steel, gloss: 0.8f).At(0, 1.1f, 0.55f).Box(0.7f, 0.7f, 0.42f, 0.14f, bottom: 0.7f)
            .At(0, 1.72f, 0.55f).Ball(0.26f).Pair(0.42f, 1.36f, 0.55f).Ball(0.18f);
        mesh.Ornament(Palette.Red).At(0, 1.92f, 0.55f).Spike(0.09f, 0.35f);
    }

    private static void Forge(MeshBuilder mesh)
    {
        mesh.Solid(Rust, foot: 0.6f).At(0, 0.8f, -0.45f).Box(2.8f, 1.6f, 1.2f, 0.1f)
            .At(0, 2.2f, -0.55f).Box(1.5f, 1.3f, 0.9f, 0.08f, top: 0.6f);
        mesh.Ornament(Palette.Ink).At(0, 0.8f, 0.14f).Box(1.5f, 0.9f, 0.08f)
            .At(0, 2.84f, -0.55f).Box(0.6f, 0.06f, 0.36f);
        mesh.Ornament(Palette.Orange, glow: 1).At(0, 0.62f, 0.17f).Box(1.25f, 0.42f, 0.08f);
        mesh.Solid(Palette.DarkWood).At(0.8f, 0, 0.65f).Cylinder(0.36f, 0.34f, 0, 0.4f);
        mesh.Solid(Iron, gloss: 0.7f).At(0.8f, 0.62f, 0.65f).Box(0.8f, 0.4f, 0.36f, 0.05f, bottom: 0.5f)
            .At(0.42f, 0.72f, 0.65f, roll: 90).Spike(0.11f, 0.36f);
        mesh.At(-1, 0, 0.62f).AddDrum(Palette.Wood, Iron);
    }

    private static void GearShop(MeshBuilder mesh)
    {
        AddBooth(mesh, Palette.Sky);
        AddCrate(mesh, Palette.Steel, -0.7f, 0.9f, 0.7f, 0.55f, yaw: -10);
        AddCrate(mesh, Palette.Violet, 0.6f, 0.9f, 0.7f, 0.65f, yaw: 12);
    }

    private static void WarRoom(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Cream, foot: 0.6f).Lathe(8, (1.45f, 0), (1.35f, 1.4f), (0, 1.4f));
        mesh.Solid(Palette.Red, foot: 0.8f).Lathe(8, (1.6f, 1.3f), (1.6f, 1.5f), (0.6f, 2.2f), (0, 3));
        mesh.Ornament(Palette.Ink).At(0, 0.6f, 1.36f).Box(1, 1.2f, 0.2f, top: 0.3f);
        mesh.Solid(Palette.DarkWood).At(0, 2.8f).Rod(0.05f, 0.9f).Pair(1.3f, 0, 1, roll: -8).Rod(0.04f, 1.8f);
        mesh.Ornament(Palette.Gold).At(0.34f, 3.48f).Box(0.64f, 0.38f, 0.05f, 0.02f);
        mesh.Ornament(Palette.Steel, gloss: 0.7f).Pair(1.55f, 1.76f, 1, roll: -8).Spike(0.1f, 0.4f);
    }

    private static void Workshop(MeshBuilder mesh)
    {
        AddCottage(mesh, Palette.Cream, Palette.Orange);
        mesh.Solid(DarkStone).At(-0.95f, 2.8f, -0.3f).Box(0.42f, 0.9f, 0.42f);
        mesh.Solid(Palette.Steel, gloss: 0.7f).At(0.3f, 2.55f, 0.8f, pitch: -30).Ring(0.34f, 0.13f);
        for (var tooth = 0; tooth < 3; tooth++)
            mesh.At(0.3f, 2.55f, 0.8f, pitch: -30, roll: tooth * 60).Box(1.15f, 0.2f, 0.16f);
        mesh.Ornament(Palette.Gold).At(0.3f, 2.58f, 0.86f, pitch: -30).Dome(0.18f, 0.08f);
    }

    private static void Depot(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Wood, foot: 0.6f).At(0, 0.1f).Box(3.1f, 0.2f, 2.1f).At(0, 1.1f, -0.95f).Box(2.9f, 2, 0.14f);
        mesh.Solid(Palette.DarkWood).Pair(1.4f, 0, 0.1f).Rod(0.09f, 2.2f);
        mesh.Solid(Palette.Teal).At(0, 2.35f, -0.45f, pitch: 12).Box(3.3f, 0.16f, 1.4f);
        AddCrate(mesh, Palette.PaleWood, -0.85f, 0.2f, 0.45f, 0.85f, yaw: -8);
        AddCrate(mesh, Palette.Sky, 0.75f, 0.2f, 0.4f, 0.95f, yaw: 10);
        AddCrate(mesh, Palette.Violet, 0.7f, 1.15f, 0.4f, 0.62f, yaw: -16);
    }
}
