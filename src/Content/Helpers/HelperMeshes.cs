/*
 * Models the helpers, their crate and station, and the caretaker. A helper's body is a common cub
 * to which the features of its kind are added at fixed places, so a change to the cub's head or
 * body means checking the four methods that add to it. BodyOf takes the result from a cache keyed
 * by type. Station differs from the other shapes in that it draws into a builder handed to it. As
 * with other props, a placement holds until the next At or Pair, also across a change of material.
 */
using static Grimhold.Content.Art.PropParts;

namespace Grimhold.Content;

/// <summary>The four helpers and what belongs to them. All stand on their origin and look forward.</summary>
internal static class HelperMeshes
{
    /// <summary>Takes the paint of its owner.</summary>
    public static readonly Mesh Foot = MeshBuilder.Build(mesh =>
        mesh.Solid(0xD8D4E4, tinted: true).At(0, 0.08f, 0.05f).Box(0.17f, 0.16f, 0.28f, 0.07f));

    /// <summary>A crate with a paw on it, from which somebody peeks out.</summary>
    public static readonly Mesh Crate = MeshBuilder.BuildFacingViewer(mesh =>
    {
        mesh.Solid(Palette.Teal, foot: 0.6f).At(0, 0.42f).Box(1.1f, 0.84f, 1, 0.07f);
        // The dark box stands for the inside. Its front is at 0.44, so the eyes at 0.45 lie just
        // before it, in the gap under the tilted lid.
        mesh.Ornament(Palette.Ink).At(0, 0.93f).Box(0.96f, 0.24f, 0.88f, 0.02f);
        mesh.Ornament(Color.White, glow: 1).Pair(0.17f, 0.96f, 0.45f).Dome(0.1f, 0.04f);
        mesh.Solid(Palette.Gold).At(0, 1.24f, -0.12f, pitch: -26).Box(1.24f, 0.16f, 1.12f, 0.06f);
        // Both bands keep the lid's placement and are 0.02 larger than it in thickness and length,
        // so they stand out 0.01 on either side instead of sharing its surface.
        mesh.Ornament(Palette.Coral).Box(0.22f, 0.18f, 1.14f, 0.02f).Box(1.26f, 0.18f, 0.22f, 0.02f);
        AddPaw(mesh, 0.42f, 0.5f, pitch: 0);
    });

    /// <summary>An old man in overalls, with a broom.</summary>
    public static readonly Mesh Caretaker = MeshBuilder.Build(mesh =>
    {
        // The underside is at 0.55 - 0.4 = 0.15, which leaves room for feet; the mesh itself has
        // none.
        mesh.Solid(Palette.Sky, foot: 0.6f).At(0, 0.55f).Box(0.62f, 0.8f, 0.46f, 0.16f, top: 0.85f);
        mesh.Solid(Palette.Cream).Pair(0.36f, 0.5f, 0.04f, roll: 14).Capsule(0.09f, 0.1f, 0, 0.32f);
        mesh.Solid(Palette.Skin).At(0, 1.17f).Box(0.52f, 0.5f, 0.48f, 0.18f, smooth: true);
        mesh.Ornament(Palette.Ink).Pair(0.11f, 1.22f, 0.24f).Dome(0.045f, 0.02f);
        mesh.Ornament(Color.White).Pair(0.09f, 1.07f, 0.25f, roll: -15).Box(0.2f, 0.09f, 0.08f, 0.035f);
        mesh.Solid(Palette.Navy).At(0, 1.43f, -0.02f, pitch: -14).Box(0.54f, 0.14f, 0.5f, 0.06f)
            .At(0, 1.44f, 0.28f, pitch: -14).Box(0.4f, 0.04f, 0.22f, 0.02f);
        // The broom is held upside down: the stick runs from 0.3 to 1.5 and the brush from 1.43 to
        // 1.77, widening upwards.
        mesh.Solid(Palette.Wood).At(0.46f, 0.3f, 0.14f).Rod(0.035f, 1.2f);
        mesh.Solid(Palette.Gold).At(0.46f, 1.6f, 0.14f).Box(0.2f, 0.34f, 0.12f, 0.03f, top: 1.8f);
    });

    /// <summary>
    /// The default arm serves Damage, as it does in FurOf, so a new type would look like a fox
    /// until both have an arm for it.
    /// </summary>
    private static readonly Cache<HelperType, Mesh> Bodies = new(type => MeshBuilder.Build(mesh =>
    {
        AddCub(mesh, FurOf(type));
        switch (type)
        {
            case HelperType.Coins: AddPig(mesh); break;
            case HelperType.Loot: AddBeaver(mesh); break;
            case HelperType.Speed: AddHare(mesh); break;
            default: AddFox(mesh); break;
        }
    }));

    /// <summary>A long kennel with a door for each helper.</summary>
    public static void Station(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Violet, foot: 0.55f).At(0, 0.3f).Box(2.2f, 0.6f, 0.9f, 0.06f);
        mesh.Solid(Palette.Cream).At(0, 0.64f).Box(2.4f, 0.12f, 1, 0.05f);
        // Two pairs, at 0.28 and 0.8 to either side, make the four doors. The last pair is the
        // posts of the board behind.
        mesh.Ornament(Palette.Navy).Pair(0.28f, 0.27f, 0.45f).Box(0.36f, 0.4f, 0.04f, 0.02f)
            .Pair(0.8f, 0.27f, 0.45f).Box(0.36f, 0.4f, 0.04f, 0.02f)
            .Pair(0.5f, 0.7f, -0.44f).Rod(0.05f, 0.9f);
        mesh.Solid(Palette.Cream).At(0, 1.85f, -0.4f, pitch: -25).Box(1.46f, 0.9f, 0.1f, 0.045f);
        mesh.Ornament(Palette.Violet, glow: 0.3f).Box(1.32f, 0.76f, 0.12f, 0.02f);
        // The paw has the board's pitch, and -0.33 is where the tilted front face lies at this
        // height.
        AddPaw(mesh, 1.86f, -0.33f, pitch: -25);
    }

    public static Mesh BodyOf(HelperType type) => Bodies[type];

    /// <summary>
    /// Also colours the faces in HelperIcons.
    /// </summary>
    public static Color FurOf(HelperType type) => type switch
    {
        HelperType.Coins => 0xFFA8C0,
        HelperType.Loot => 0xB87848,
        HelperType.Speed => 0x8FD0FF,
        _ => 0xFF7A34,
    };

    private static void AddCub(MeshBuilder mesh, Color fur)
    {
        // Sizes to which the features below are fitted: the body is a ball around 0.36, the head a
        // box around 0.76 that leans back by 12 degrees.
        mesh.Solid(fur, foot: 0.7f).At(0, 0.36f).Ball(0.27f)
            .At(0, 0.76f, 0.04f, pitch: -12).Box(0.62f, 0.5f, 0.52f, 0.21f, smooth: true)
            .Pair(0.27f, 0.36f, 0.08f).Ball(0.09f);
        mesh.Ornament(Palette.Cream).At(0, 0.34f, 0.235f).Dome(0.15f, 0.05f);
        mesh.Ornament(Palette.Ink, gloss: 0.9f).Pair(0.14f, 0.87f, 0.275f, pitch: -20, yaw: 10).Dome(0.062f, 0.04f);
        mesh.Ornament(Color.White, glow: 1).Pair(0.125f, 0.9f, 0.305f, pitch: -20).Dome(0.02f, 0.01f);
    }

    private static void AddPig(MeshBuilder mesh)
    {
        // The snout starts at z 0.26 and points forward for 0.13, so its end is near y 0.77 and z
        // 0.39, where the nostrils sit.
        mesh.Solid(0xF27BA0).At(0, 0.74f, 0.26f, pitch: 78).Cylinder(0.13f, 0.13f, 0, 0.13f)
            .Pair(0.22f, 0.94f, roll: -30).Spike(0.12f, 0.22f)
            .At(0, 0.36f, -0.3f, yaw: 90).Ring(0.07f, 0.025f);
        mesh.Ornament(Palette.Ink).Pair(0.05f, 0.77f, 0.39f, pitch: -12).Dome(0.025f, 0.01f);
        mesh.Solid(Palette.Gold, glow: 0.3f, gloss: 0.9f).At(0, 1.1f, -0.06f, pitch: 70)
            .Cylinder(0.17f, 0.17f, 0, 0.06f);
    }

    private static void AddBeaver(MeshBuilder mesh)
    {
        mesh.Solid(0x7A4A30).Pair(0.3f, 0.92f).Ball(0.08f)
            .At(0, 0.16f, -0.46f, pitch: 14).Box(0.3f, 0.07f, 0.46f, 0.03f);
        mesh.Ornament(Palette.Cream).Pair(0.07f, 0.73f, 0.29f).Ball(0.085f);
        mesh.Ornament(Color.White, glow: 0.4f).At(0, 0.63f, 0.33f).Box(0.13f, 0.12f, 0.03f, 0.01f);
        mesh.Ornament(Palette.Ink).At(0, 0.79f, 0.35f).Dome(0.045f, 0.03f);
        // The profile runs from the brim, 0.3 wide, over the crown to a closed top at 0.22.
        mesh.Solid(Palette.Gold, gloss: 0.6f).At(0, 0.97f, -0.04f, pitch: -16)
            .Lathe(12, (0.3f, 0), (0.22f, 0.04f), (0.17f, 0.17f), (0, 0.22f));
        mesh.Solid(Palette.Leaf).At(0, 0.46f, -0.3f).Box(0.4f, 0.38f, 0.24f, 0.08f);
    }

    private static void AddHare(MeshBuilder mesh)
    {
        mesh.Solid(FurOf(HelperType.Speed)).Pair(0.14f, 1, -0.06f, pitch: -18, roll: -12)
            .Capsule(0.075f, 0.1f, 0, 0.38f);
        // The pink sits about 0.25 up the ear, which leans outwards by 12 degrees: 0.14 + 0.25 *
        // sin 12 gives 0.19. It keeps the z of the ear's root while the ear leans back, so it
        // shows on the front.
        mesh.Ornament(0xFF9FC8).Pair(0.19f, 1.25f, -0.06f, pitch: -18, roll: -12).Box(0.08f, 0.3f, 0.04f, 0.02f)
            .At(0, 0.79f, 0.33f).Ball(0.045f);
        mesh.Solid(Color.White).At(0, 0.3f, -0.3f).Ball(0.12f).Pair(0.06f, 0.73f, 0.28f).Ball(0.075f);
        mesh.Solid(Palette.Gold).At(0, 0.53f, pitch: 90).Ring(0.21f, 0.055f);
    }

    private static void AddFox(MeshBuilder mesh)
    {
        var fur = FurOf(HelperType.Damage);
        mesh.Solid(fur).Pair(0.2f, 0.94f, roll: -16).Spike(0.14f, 0.34f)
            .At(0, 0.28f, -0.26f, pitch: -50).Capsule(0.09f, 0.16f, 0, 0.3f);
        // The tip has the tail's pitch and lies on its line, 0.39 from the root: 0.28 + 0.39 * cos
        // 50 gives 0.53. The second spike is the muzzle, which ends near z 0.46, where the nose
        // goes.
        mesh.Solid(Palette.Cream).At(0, 0.53f, -0.56f, pitch: -50).Spike(0.14f, 0.24f)
            .At(0, 0.72f, 0.24f, pitch: 82).Spike(0.14f, 0.22f);
        mesh.Ornament(Palette.Ink).At(0, 0.755f, 0.45f).Ball(0.04f);
        mesh.Ornament(Palette.Navy).At(0, 0.965f, 0.005f, pitch: -12).Box(0.56f, 0.07f, 0.48f, 0.03f);
    }

    private static void AddPaw(MeshBuilder mesh, float y, float z, float pitch)
    {
        // On a tilted face, z changes with the height by the tangent of the pitch. At -25 degrees
        // that is about -0.47, so toes 0.17 higher move back by 0.08 and the pad 0.1 lower comes
        // forward by 0.05. An upright face, with pitch 0, leaves z alone.
        var lean = MathF.Tan(pitch * Mathf.Deg2Rad);
        mesh.Ornament(Snow, glow: 0.6f).At(0, y - 0.1f, z - 0.1f * lean, pitch).Dome(0.17f, 0.04f)
            .Pair(0.09f, y + 0.17f, z + 0.17f * lean, pitch).Dome(0.075f, 0.03f)
            .Pair(0.24f, y + 0.05f, z + 0.05f * lean, pitch).Dome(0.07f, 0.03f);
    }
}
