/*
 * Gives the hero's measures and the meshes of his standard look. Plan carries the torso and face
 * as callbacks, while the cap is kept apart from it, so that headwear can be built as a mesh of
 * its own. HeroSkins takes the plan as the base of every skin and reuses AddFace and AddCap.
 */
namespace Grimhold.Content.Art;

/// <summary>A kid in a cap with a backpack, warm against the cool rooms.</summary>
internal static class HeroPlan
{
    public static readonly BodyPlan Plan = new()
    {
        Scale = 1.2f,
        HipHeight = 0.52f,
        Neck = new(0, 0.5f, 0),
        Outfits = [new(Palette.Skin, Palette.Orange, Palette.Navy)],
        Torso = AddTorso,
        Head = AddFace,
    };

    private static void AddTorso(MeshBuilder mesh)
    {
        // The box spans y 0 to 0.5 and so meets Neck at 0.5. Chest in HeroSkins repeats these
        // numbers; change both together.
        mesh.Dyed().At(0, 0.25f).Box(0.56f, 0.5f, 0.4f, 0.13f, top: 0.86f, topDepth: 0.9f);
        mesh.Ornament(Palette.Cream)
            .At(0, 0.3f, 0.185f).Box(0.16f, 0.3f, 0.05f, 0.02f)
            .At(0, 0.49f).Box(0.34f, 0.08f, 0.3f, 0.035f);

        // Belt and buckle.
        mesh.Ornament(Palette.Navy).At(0, 0.045f).Box(0.57f, 0.1f, 0.41f, 0.04f);
        mesh.Ornament(Palette.Gold, gloss: 0.5f).At(0, 0.045f, 0.205f).Box(0.12f, 0.09f, 0.04f, 0.02f);

        // Backpack with flap, clasp and pocket: the side of the hero that the player sees most.
        mesh.Solid(Palette.Teal, foot: 0.8f).At(0, 0.27f, -0.27f).Box(0.44f, 0.44f, 0.22f, 0.09f, top: 0.9f);
        // Each layer of the backpack ends further back than the one it lies on: bag at z -0.38,
        // flap at -0.4, clasp at -0.42.
        mesh.Ornament(Palette.Mint).At(0, 0.39f, -0.3f).Box(0.4f, 0.16f, 0.2f, 0.06f);
        mesh.Ornament(Palette.Gold).At(0, 0.3f, -0.4f).Box(0.1f, 0.1f, 0.04f, 0.02f);
        mesh.Ornament(0x1F7F7A).At(0, 0.2f, -0.385f).Box(0.26f, 0.14f, 0.04f, 0.02f);
    }

    public static void AddFace(MeshBuilder mesh)
    {
        mesh.Dyed(1).At(0, 0.23f).Box(0.48f, 0.44f, 0.45f, 0.17f, top: 0.96f, bottom: 0.94f, smooth: true);
        // The hair is wider than the head but ends at z 0.16 in front, so the face at 0.225 stays
        // free.
        mesh.Ornament(0x6B3F2E).At(0, 0.25f, -0.05f).Box(0.52f, 0.34f, 0.42f, 0.15f, smooth: true);

        // Eyes, each with a spark of light, then cheeks and mouth.
        mesh.Ornament(Palette.Ink).Pair(0.105f, 0.2f, 0.215f, stretch: 1.5f).Dome(0.05f, 0.03f);
        // Placed singly rather than with Pair: both sparks sit 0.015 to the same side of their
        // eyes at -0.105 and 0.105, as light from one source would.
        mesh.Ornament(Color.White, glow: 0.6f)
            .At(-0.09f, 0.232f, 0.24f).Dome(0.019f, 0.01f, sides: 6)
            .At(0.12f, 0.232f, 0.24f).Dome(0.019f, 0.01f, sides: 6);
        mesh.Ornament(0xF29A84).Pair(0.15f, 0.125f, 0.195f).Dome(0.036f, 0.012f, sides: 8);
        mesh.Ornament(0x8E3B45).At(0, 0.105f, 0.205f).Box(0.1f, 0.028f, 0.02f, 0.01f);
    }

    public static void AddCap(MeshBuilder mesh)
    {
        // The outline shrinks to radius 0 at height 0.27, which closes the cap at y 0.62, where
        // the button sits.
        mesh.Solid(Palette.Cream).At(0, 0.35f, -0.01f)
            .Lathe(14, (0.285f, 0), (0.292f, 0.06f), (0.27f, 0.15f), (0.2f, 0.225f), (0.1f, 0.262f), (0, 0.27f));
        mesh.Ornament(Palette.Coral)
            .At(0, 0.405f, 0.28f, pitch: -12).Box(0.4f, 0.05f, 0.24f, 0.024f, topDepth: 0.9f)
            .At(0, 0.615f, -0.01f).Ball(0.045f, sides: 8)
            .At(0, 0.365f, -0.01f).Cylinder(0.3f, 0.3f, 0, 0.06f, 0.015f, sides: 14);
    }
}
