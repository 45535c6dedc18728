/*
 * Draws the meshes of a loot bed: a base and a small shoot for each look. BaseOf and ShootOf read
 * caches keyed by the look, whose builders call AddBase or AddShoot. BedDescription uses the base
 * once and puts a shoot at every slot.
 */
namespace Grimhold.Content.Art;

/// <summary>What loot grows on, and the small part under each piece that shrinks when it is picked.</summary>
internal static class BedMeshes
{
    private static readonly Cache<BedLook, Mesh> Bases = new(look => MeshBuilder.Build(mesh => AddBase(mesh, look)));
    private static readonly Cache<BedLook, Mesh> Shoots = new(look => MeshBuilder.Build(mesh => AddShoot(mesh, look)));

    public static Mesh BaseOf(BedLook look) => Bases[look];

    public static Mesh ShootOf(BedLook look) => Shoots[look];

    /// <summary>
    /// Slots lie at height 0.5 whatever the look, so a base has to come up to about there. A look
    /// without a case here gets no shapes.
    /// </summary>
    private static void AddBase(MeshBuilder mesh, BedLook look)
    {
        switch (look)
        {
            case BedLook.Planter:
                mesh.Solid(0xD9774E, foot: 0.6f)
                    .Lathe(14, (0.78f, 0), (0.92f, 0.38f), (1, 0.4f), (1, 0.52f), (0.86f, 0.52f));
                mesh.Ornament(0x6A4430).Lathe(14, (0.86f, 0.52f), (0.84f, 0.45f), (0, 0.5f));
                break;
            case BedLook.Crystal:
                mesh.Solid(0x5A5880).Facets(7, (0.95f, 0), (1, 0.25f), (0.82f, 0.5f), (0, 0.52f));
                mesh.Solid(PropParts.Ice, glow: 0.7f).At(0, 0.45f).Crystal(0.18f, 0.75f);
                break;
            case BedLook.Driftwood:
                mesh.Solid(0xE4C0A0, foot: 0.8f).Lathe(12, (1.05f, 0), (0.85f, 0.16f), (0, 0.24f));
                AddLog(mesh, 0xB8AC9C, -0.2f, 0.36f, yaw: 30);
                AddLog(mesh, 0x9C9080, 0.3f, 0.32f, yaw: -40);
                break;
            case BedLook.Logs:
                // Four logs lie at x -0.63, -0.21, 0.21 and 0.63; the three above, at -0.42, 0 and
                // 0.42, lie over the gaps.
                for (var log = 0; log < 4; log++) AddLog(mesh, Palette.DarkWood, (log - 1.5f) * 0.42f, 0.18f, yaw: 0);
                for (var log = 0; log < 3; log++) AddLog(mesh, Palette.Wood, (log - 1) * 0.42f, 0.4f, yaw: 0);
                break;
        }
    }

    private static void AddLog(MeshBuilder mesh, Color bark, float x, float y, float yaw)
    {
        mesh.Solid(bark, foot: 0.8f).At(x, y, pitch: 90, yaw: yaw).Cylinder(0.19f, 0.19f, -0.8f, 0.8f, sides: 8);
        // This keeps the place set for the bark. It is thinner but 0.015 longer at each end, so
        // only the pale cut faces show.
        mesh.Ornament(0xF0D0A0).Cylinder(0.14f, 0.14f, -0.815f, 0.815f, sides: 8);
    }

    private static void AddShoot(MeshBuilder mesh, BedLook look)
    {
        var color = look switch
        {
            BedLook.Crystal => PropParts.Ice,
            BedLook.Logs => Palette.PaleWood,
            _ => Palette.Leaf,
        };
        for (var leaf = 0; leaf < 4; leaf++)
            mesh.Ornament(color, glow: 0.2f).Around(leaf * 90 + 20, 0.04f, 0, pitch: 55).Spike(0.1f, 0.38f, sides: 4);
    }
}
