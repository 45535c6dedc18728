/*
 * Builds the seasonal models from simple solids in code. Each property builds its mesh on first
 * use and keeps it, so later reads share one mesh. AddPresent, AddPumpkin and AddEgg add a whole
 * object to a builder that the caller is filling. The builder carries state between calls: a new
 * colour keeps the last place, and a new place keeps the last colour, so the order of the calls
 * matters.
 */
using static Grimhold.Content.Art.PropParts;

namespace Grimhold.Content;

/// <summary>What stands for each season, in the hub and on its pictures. All are about 1.4 m wide.</summary>
internal static class SeasonMeshes
{
    private static readonly Color Fir = 0x2F9E5B, Pink = 0xFF9CC8, Candlelight = 0xFFE36A, Sand = 0xF6DFA0;

    public static Mesh Presents => field ??= MeshBuilder.Build(mesh =>
    {
        AddPresent(mesh, Palette.Violet, 0, 0, -0.1f, 0.85f);
        AddPresent(mesh, Palette.Coral, -0.55f, 0, 0.45f, 0.5f);
        AddPresent(mesh, Palette.Sky, 0.6f, 0, 0.4f, 0.42f);
    });

    public static Mesh Pumpkins => field ??= MeshBuilder.Build(mesh =>
    {
        AddPumpkin(mesh, 0, 0, 0, 0.6f);
        // The upper pumpkin starts at 0.92, slightly sunk into the lower one, so that no gap shows
        // between them.
        AddPumpkin(mesh, 0.08f, 0.92f, 0, 0.36f);
        mesh.Solid(Palette.Cream).Pair(0.62f, 0, 0.52f).Rod(0.08f, 0.3f);
        mesh.Ornament(Candlelight, glow: 1).Pair(0.62f, 0.32f, 0.52f).Spike(0.06f, 0.18f);
    });

    public static Mesh Tree => field ??= MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Palette.DarkWood).Rod(0.14f, 0.5f);
        Color[] baubles = [Palette.Red, Palette.Gold, Palette.Sky];
        for (var tier = 0; tier < 3; tier++)
        {
            // The cones narrow from 0.78 to 0.6 and 0.42 and start at 0.35, 0.8 and 1.25. Each is
            // 0.85 high, so it reaches 0.4 into the next.
            var (radius, y) = (0.78f - tier * 0.18f, 0.35f + tier * 0.45f);
            mesh.Solid(Fir, foot: 0.7f).At(0, y).Lathe(10, (0, 0), (radius, 0), (0, 0.85f));
            for (var bauble = 0; bauble < 6; bauble++)
            {
                // At 0.13 up, a cone has shrunk to about 0.85 of its radius, so 0.86 sets the
                // baubles on its surface. Each tier turns by 30 degrees and shifts the colours by
                // one: the second starts with gold at 30 degrees.
                mesh.Ornament(baubles[(bauble + tier) % 3], glow: 0.6f)
                    .Around(bauble * 60 + tier * 30, radius * 0.86f, y + 0.13f).Ball(0.09f, sides: 8);
            }
        }

        mesh.Ornament(Palette.Gold, glow: 1).At(0, 1.98f).Crystal(0.15f, 0.36f);
        AddPresent(mesh, Palette.Red, -0.55f, 0, 0.62f, 0.36f);
        AddPresent(mesh, Palette.Sky, 0.5f, 0, 0.68f, 0.28f);
    });

    public static Mesh Eggs => field ??= MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Palette.PaleWood, foot: 0.7f).Cylinder(0.58f, 0.74f, 0, 0.4f, sides: 14);
        mesh.Ornament(Palette.Leaf).Cylinder(0.7f, 0.66f, 0.36f, 0.46f, sides: 14);
        mesh.Solid(Palette.Wood).At(0, 0.72f, -0.2f).Ring(0.7f, 0.06f);
        // The eggs start at 0.3, below the top of the leaves at 0.46, and so look nested.
        AddEgg(mesh.Solid(Pink, gloss: 0.5f).At(0, 0.3f, -0.05f), 0.36f, Palette.Cream);
        AddEgg(mesh.Solid(Palette.Sky, gloss: 0.5f).At(0.34f, 0.3f, 0.34f, roll: -18), 0.22f, Palette.Gold);
        AddEgg(mesh.Solid(Palette.Gold, gloss: 0.5f).At(-0.34f, 0.3f, 0.34f, roll: 18), 0.22f, Palette.Violet);
    });

    public static Mesh Parasol => field ??= MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Sand).Lathe(12, (0.8f, 0), (0.55f, 0.12f), (0, 0.18f));
        mesh.Solid(Palette.Cream).At(0, 0, -0.1f).Rod(0.05f, 1.85f);
        (float Radius, float Y)[] rims = [(0.95f, 1.3f), (0.75f, 1.52f), (0.5f, 1.67f), (0.25f, 1.75f), (0, 1.78f)];
        // Five rims make four stripes, since each stripe runs from its own rim to the next. Its
        // profile starts on the axis, which closes it from below.
        for (var stripe = 0; stripe < rims.Length - 1; stripe++)
        {
            mesh.Solid(stripe % 2 == 0 ? Palette.Coral : Palette.Cream).At(0, 0, -0.1f)
                .Lathe(10, (0, rims[stripe].Y), rims[stripe], rims[stripe + 1]);
        }

        mesh.Solid(Palette.Sky, gloss: 0.6f).At(0.38f, 0.38f, 0.4f, yaw: 60, roll: 30).Ball(0.3f);
        mesh.Ornament(Palette.Gold).Ring(0.26f, 0.07f);
        mesh.Solid(Palette.Red).At(-0.42f, 0.08f, 0.35f).Cylinder(0.14f, 0.19f, 0, 0.3f);
    });

    public static Mesh Rockets => field ??= MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Palette.Wood, foot: 0.7f).At(0, 0.2f).Box(1.1f, 0.4f, 0.6f);
        foreach (var (x, paint) in new[] { (-0.32f, Palette.Sky), (0, Palette.Red), (0.32f, Palette.Sky) })
        {
            // The middle rocket stands upright and 0.2 taller; the outer two roll by 17.6 degrees
            // in opposite directions.
            var top = x == 0 ? 1.05f : 0.85f;
            mesh.Solid(Snow).At(x, 0.3f, roll: -x * 55).Rod(0.04f, 0.3f).Cylinder(0.17f, 0.17f, 0.25f, top);
            // No place is given, so the nose and bands follow the body's position and roll. The
            // bands have a radius of 0.18 against the body's 0.17, which keeps them visible.
            mesh.Solid(paint, gloss: 0.5f).Lathe(12, (0, top), (0.24f, top), (0, top + 0.42f))
                .Cylinder(0.18f, 0.18f, 0.35f, 0.47f).Cylinder(0.18f, 0.18f, 0.6f, 0.72f);
        }
    });

    private static void AddPresent(MeshBuilder mesh, Color paper, float x, float y, float z, float side)
    {
        // The box is placed by its middle, so half a side is added to stand it on y.
        mesh.Solid(paper, foot: 0.75f).At(x, y + side / 2, z, yaw: x * 30).Box(side, side, side);
        // The ribbons are 0.03 larger than the box and stand 0.015 out on each face; at equal size
        // the surfaces would coincide.
        mesh.Ornament(Palette.Gold).Box(side + 0.03f, side + 0.03f, side * 0.2f, 0)
            .Box(side * 0.2f, side + 0.03f, side + 0.03f, 0);
        foreach (var loop in new[] { -side, side })
            mesh.At(x + loop * 0.19f, y + side * 1.14f, z).Ring(side * 0.16f, side * 0.06f);
    }

    private static void AddPumpkin(MeshBuilder mesh, float x, float foot, float z, float radius)
    {
        // The ribs are balls of 0.68 radius stretched by 1.2, about 0.82 from middle to end, so a
        // middle at 0.8 rests them on the foot.
        var middle = foot + radius * 0.8f;
        for (var rib = 0; rib < 7; rib++)
        {
            // The first rib, with sine 0 and cosine 1, points along positive z, the side that
            // carries the face. Ribs reach 0.36 + 0.68 = 1.04 of the radius.
            var (across, along) = MathF.SinCos(rib * MathF.Tau / 7);
            mesh.Solid(Palette.Orange, foot: 0.75f)
                .At(x + across * radius * 0.36f, middle, z + along * radius * 0.36f, stretch: 1.2f)
                .Ball(radius * 0.68f);
        }

        mesh.Solid(Palette.Leaf).At(x, middle + radius * 0.65f, z, roll: 14).Rod(radius * 0.13f, radius * 0.45f);
        // This glow also colours the mouth below, so no other colour may be set in between.
        mesh.Ornament(Candlelight, glow: 1);
        foreach (var side in new[] { -radius, radius })
        {
            mesh.At(x + side * 0.36f, middle + radius * 0.24f, z + radius * 0.9f)
                .Box(radius * 0.34f, radius * 0.3f, radius * 0.22f, 0, top: 0.1f, topDepth: 1);
        }

        mesh.At(x, middle - radius * 0.2f, z + radius * 0.9f)
            .Box(radius * 0.9f, radius * 0.22f, radius * 0.3f, 0, bottom: 0.6f);
    }

    private static void AddEgg(MeshBuilder mesh, float radius, Color band)
    {
        // The caller sets the shell's colour and place beforehand. The egg is 2.6 radii high and
        // widest at one radius: 0.36 gives a height of about 0.94.
        mesh.Lathe(
            12, (0, 0), (radius * 0.7f, radius * 0.3f), (radius, radius), (radius * 0.9f, radius * 1.7f),
            (radius * 0.5f, radius * 2.35f), (0, radius * 2.6f));
        // Both bands lie 0.03 to 0.05 of the radius outside the shell at their heights, so the
        // shell does not cover them.
        mesh.Ornament(band).Lathe(12, (radius * 1.03f, radius * 1.1f), (radius * 0.97f, radius * 1.45f))
            .Lathe(12, (radius * 0.88f, radius * 1.8f), (radius * 0.76f, radius * 2));
    }
}
