/*
 * Builds the fortress's walls, pillars and barriers into the mesh builder it is given. High walls
 * get a snowy battlement and then, by variant, either a banner or a pair of lit windows. The
 * pillars are small towers from FortressProps, which also lends the colours of stone and snow.
 */
namespace Grimhold.Content.Art;

/// <summary>Ink-blue battlements under deep snow, with lit windows.</summary>
internal sealed class FortressMasonry : Masonry
{
    public override Color Frame => 0xC84840;

    public override Color Door => 0x9C6844;

    public override void AddWall(MeshBuilder mesh, float height, int variant)
    {
        AddCourse(mesh, height, FortressProps.InkBlue, 0x202C58, FortressProps.Drift);
        if (!IsHigh(height)) return;

        mesh.Solid(FortressProps.InkBlue).At(0, height + 0.22f).Box(1, 0.36f, Thickness + 0.08f, 0);
        // The snow starts 0.01 below the top of the stone, so that no gap opens.
        mesh.Ornament(FortressProps.Drift).At(0, height + 0.46f).Box(1.1f, 0.14f, Thickness + 0.16f, 0, top: 0.85f);
        if (variant == 1)
        {
            mesh.Ornament(0xC84840).At(0, 0.95f).Box(0.6f, 1, Thickness + 0.08f, 0);
            // Is 0.02 deeper than the cloth, so the emblem shows on both faces.
            mesh.Ornament(Palette.Gold).At(0, 1, roll: 45).Box(0.24f, 0.24f, Thickness + 0.1f, 0);
            return;
        }

        // Variant 0 has its windows 0.3 from the middle, variant 2 has them at 0.5.
        mesh.Ornament(0xFFB850, glow: 1).Pair(0.3f + variant * 0.1f, 0.9f).Box(0.14f, 0.48f, Thickness + 0.04f, 0);
    }

    public override void AddPillar(MeshBuilder mesh, float height) => mesh.AddTower(0.42f, height);

    public override void AddBarrier(MeshBuilder mesh)
    {
        mesh.Solid(Palette.DarkWood).At(-1, 0.5f, roll: -90).Rod(0.13f, Piece);
        mesh.Ornament(FortressProps.Drift).At(0, 0.64f).Box(1.9f, 0.07f, 0.18f, 0.03f);
        for (var stake = 0; stake < 6; stake++)
        {
            // Gives -1 and 1 in turn. A stake starts 0.3 to one side and leans 30 degrees to the
            // other, so it crosses the log at about half a metre.
            var side = stake % 2 * 2 - 1;
            mesh.Solid(Palette.Wood, foot: 0.6f).At(stake * 0.33f - 0.83f, 0, side * -0.3f, pitch: side * 30)
                .Lathe(5, (0.09f, 0), (0.09f, 1), (0, 1.3f));
        }
    }
}
