/*
 * Shapes the school's walls, pillars and barriers, which Theme asks for through Masonry, caches as
 * meshes and stretches along x to fill a row. Theme hands out wall variants 0 to 2 in turn. The
 * shapes are overlapping boxes, and a place set with At holds for the shapes after it until
 * another is set.
 */
namespace Grimhold.Content.Art;

/// <summary>Painted plaster with windows and notice boards.</summary>
internal sealed class SchoolMasonry : Masonry
{
    public override Color Frame => Palette.Trim;

    public override Color Door => 0x4FB8C9;

    public override void AddWall(MeshBuilder mesh, float height, int variant)
    {
        AddCourse(mesh, height, Palette.WallFace, Palette.WallBase, 0xCCBCB4);
        // A low wall ends at 0.45, but the window reaches down to 0.92 - 0.37 = 0.55 and would
        // float above it.
        if (!IsHigh(height) || variant == 0) return;

        mesh.At(0, 0.92f);
        if (variant == 1)
        {
            // The boxes run through the wall and show on both faces. Depth ranks them: the bars
            // (0.12) stand out past the pane (0.09), and the pane past the frame (0.06).
            mesh.Ornament(Palette.Wood).Box(1.5f, 0.74f, Thickness + 0.06f, 0).Box(0.06f, 0.6f, Thickness + 0.12f, 0);
            mesh.Ornament(0xA8E6F2, glow: 0.35f).Box(1.3f, 0.56f, Thickness + 0.09f, 0);
            return;
        }

        mesh.Ornament(Palette.Trim).Box(1.3f, 0.62f, Thickness + 0.06f, 0);
        mesh.Ornament(0xFFD9B8).Box(1.14f, 0.48f, Thickness + 0.08f, 0);
        mesh.Ornament(Palette.Teal).At(-0.26f, 0.93f, roll: 8).Box(0.26f, 0.32f, Thickness + 0.1f, 0);
        mesh.Ornament(Color.White).At(0.2f, 0.9f, roll: -6).Box(0.34f, 0.28f, Thickness + 0.1f, 0);
    }

    public override void AddPillar(MeshBuilder mesh, float height)
    {
        mesh.Solid(0x7282BC, foot: 0.6f).At(0, height / 2).Box(0.62f, height, 0.62f, 0.04f);
        mesh.Ornament(Palette.WallBase).At(0, 0.16f).Box(0.7f, 0.32f, 0.7f, 0.03f);
        // Spans height - 0.03 to height + 0.15, so it sinks a little into the shaft and leaves no
        // gap.
        mesh.Ornament(Palette.Trim).At(0, height + 0.06f).Box(0.76f, 0.18f, 0.76f, 0.06f);
    }

    public override void AddBarrier(MeshBuilder mesh)
    {
        mesh.Solid(Palette.DarkWood, foot: 0.6f).Pair(0.78f, 0.6f).Box(0.16f, 1.2f, 0.16f, 0.03f)
            .Pair(0.78f, 0.06f).Box(0.2f, 0.12f, 0.66f, 0.03f);
        mesh.Solid(Palette.PaleWood).At(0, 0.45f, -0.1f, roll: 7).Box(1.94f, 0.24f, 0.07f, 0.02f);
        mesh.AddStripes(Palette.Cream, Palette.Coral, Piece, 0.98f, -0.1f);
    }
}
