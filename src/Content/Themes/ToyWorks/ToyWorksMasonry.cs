/*
 * Builds the walls, pillars and barriers of one theme from toy bricks, candy bands and loose
 * blocks, drawn into the mesh that the caller passes in. The colours come from ToyWorksProps,
 * whose AddToyBlock also makes the barrier's blocks.
 */
namespace Grimhold.Content.Art;

/// <summary>Walls stacked from toy bricks, with candy-striped pillars.</summary>
internal sealed class ToyWorksMasonry : Masonry
{
    private static readonly Color[] Bricks = [ToyWorksProps.Cherry, ToyWorksProps.Butter, ToyWorksProps.Mint];

    public override Color Frame => ToyWorksProps.Cherry;

    public override Color Door => ToyWorksProps.Butter;

    public override void AddWall(MeshBuilder mesh, float height, int variant)
    {
        var courses = IsHigh(height) ? 2 : 1;
        for (var brick = 0; brick < 2 * courses; brick++)
        {
            var (course, x) = (brick / 2, brick % 2 - 0.5f);
            // Bricks that touch side by side or one above the other differ: variant 0 gives cherry
            // and butter below, butter and mint above. A negative variant could give a negative
            // index.
            var color = Bricks[(variant * 2 + brick % 2 + course) % Bricks.Length];
            mesh.Solid(color, gloss: 0.4f, foot: 0.75f)
                .At(x, (course + 0.5f) * height / courses).Box(1, height / courses, Thickness + 0.06f, 0);
            // Only the top course gets studs, as the one below it is covered.
            if (course < courses - 1) continue;

            mesh.Ornament(color.Towards(Color.White, 0.2f));
            foreach (var stud in new[] { x - 0.25f, x + 0.25f })
                mesh.At(stud, height).Lathe(6, (0.14f, 0), (0.14f, 0.1f), (0, 0.1f));
        }
    }

    public override void AddPillar(MeshBuilder mesh, float height)
    {
        for (var band = 0; band * 0.3f < height; band++)
        {
            // The last band is cut to fit: a height of 1 ends in a band of 0.1.
            mesh.Solid(band % 2 == 0 ? Palette.Cream : ToyWorksProps.Cherry, gloss: 0.4f)
                .At(0, band * 0.3f).Rod(0.34f, MathF.Min(0.3f, height - band * 0.3f), sides: 10);
        }

        mesh.Solid(ToyWorksProps.Butter, gloss: 0.6f).At(0, height + 0.08f).Ball(0.3f, 10);
    }

    public override void AddBarrier(MeshBuilder mesh)
    {
        for (var block = 0; block < 3; block++)
        {
            mesh.At(block * 0.66f - 0.66f, 0.3f, yaw: block * 9 - 9).AddToyBlock(Bricks[block], 0.6f);
        }

        mesh.At(0.3f, 0.88f, yaw: 14).AddToyBlock(Palette.Sky, 0.56f);
    }
}
