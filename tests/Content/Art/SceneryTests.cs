/*
 * Checks the geometry of loot, weapons, bullets, props, walls and gates: indices, size, winding
 * and bounds. Meshes and walls are measured as they are built, without a stage; only the gate
 * needs a running one, since its animator has to move the parts.
 */
using Grimhold.Content.Art;

namespace Grimhold.Tests;

public sealed class SceneryTests
{
    [Fact]
    public void Every_loot_weapon_bullet_and_prop_has_a_sound_mesh_in_both_qualities()
    {
        IEnumerable<Mesh> meshes =
        [
            .. Enum.GetValues<LootType>().Select(LootMeshes.For),
            .. Enum.GetValues<WeaponType>().Select(WeaponMeshes.For),
            .. Enum.GetValues<BulletType>().Select(BulletMeshes.For),
            .. Props.Keys.Concat(Themes.All.SelectMany(theme => theme.RoomProps.Concat(theme.OutdoorProps)))
                .Concat(Themes.All.SelectMany(theme => theme.GroundCover.Append(theme.SpawnProp)))
                .Select(Props.MeshOf),
        ];

        Assert.All(meshes.SelectMany(mesh => new[] { mesh, mesh.Plain }), mesh =>
        {
            Assert.NotEqual(0, mesh.Triangles);
            // The shadow indices point into the same vertices as the visible ones, so both have to
            // stay below that count.
            Assert.True(mesh.Indices.Concat(mesh.ShadowIndices).Max() < mesh.Vertices.Length);
            Assert.InRange(mesh.Bounds.Size.Length(), 0.2f, 20);
        });
    }

    [Fact]
    public void A_mirrored_pair_is_the_same_as_two_shapes_placed_by_hand()
    {
        // Triangles of equal normal and area on the same side of x = 0 are added up, so a flat
        // face compares equal whichever diagonal splits it. For a rectangle a, b, c, d the corners
        // sum to 2a + b + 2c + d or to a + 2b + c + 2d, which is the same because a + c = b + d.
        static IEnumerable<(Vector3, Vector3)> Faces(Mesh mesh) => mesh.Indices.Chunk(3)
            .Select(corners => Array.ConvertAll(corners, corner => mesh.Vertices[corner].Position))
            .Select(at => (Side: Vector3.Cross(at[1] - at[0], at[2] - at[0]), Middle: at[0] + at[1] + at[2]))
            .GroupBy(face => (face.Side, face.Middle.X > 0), face => face.Middle)
            .Select(face => (face.Key.Side, face.Aggregate(Vector3.Add)));

        var mirrored = MeshBuilder.Build(mesh => mesh.Solid(Color.White).Pair(2).Box(1, 1, 1, bevel: 0));
        var placed = MeshBuilder.Build(mesh => mesh.Solid(Color.White).At(2).Box(1, 1, 1, 0).At(-2).Box(1, 1, 1, 0));

        Assert.Equal(Faces(placed).ToHashSet(), Faces(mirrored).ToHashSet());
        Assert.Equal(placed.Vertices.ToHashSet(), mirrored.Vertices.ToHashSet());
    }

    [Fact]
    public void A_box_comes_out_the_same_once_the_runtime_has_optimised_its_builder()
    {
        static Mesh Build() => MeshBuilder.Build(mesh => mesh.Solid(Color.White).Box(1, 2, 3, 0.1f).Box(1, 2, 3, 0));

        for (var round = 0; round < 15; round++)
        {
            // Hot code is compiled anew in the background, after a quiet moment.
            Thread.Sleep(110);
            // The diagonal of a 1 x 2 x 3 box is the root of 14, about 3.742, with or without a
            // bevel.
            for (var i = 0; i < 100; i++) Assert.InRange(Build().Bounds.Size.Length(), 3.74f, 3.75f);
        }
    }

    [Theory]
    [InlineData(0, 30)]
    [InlineData(90, 44)]
    public void A_box_with_narrow_edges_keeps_its_size_and_shows_only_outsides(float pitch, int triangles)
    {
        var box = MeshBuilder.Build(mesh => mesh.Solid(Color.White).At(pitch: pitch).Box(1, 1, 1, bevel: 0.05f));

        // A full bevelled box has 44: two for each of 6 faces and 12 edges, and one for each of 8
        // corners. 30 is 14 fewer, as many as one face takes with its 4 edges and 4 corners.
        Assert.Equal(triangles, box.Triangles);
        Assert.Equal(0, Vector3.Distance(Vector3.One, box.Bounds.Size), tolerance: 1e-4);
        Assert.All(box.Indices.Chunk(3), triangle =>
        {
            var corners = Array.ConvertAll(triangle, index => box.Vertices[index].Position);
            // The box is centred on the origin, so an outward normal has a positive product with a
            // corner of its triangle. The order of the operands matters: swapped, the normal would
            // point inwards.
            var outwards = Vector3.Cross(corners[2] - corners[0], corners[1] - corners[0]);
            Assert.True(Vector3.Dot(outwards, corners[0]) > 0);
        });
    }

    [Fact]
    public void A_tree_blocks_with_its_trunk_and_not_with_its_crown()
    {
        Assert.InRange(Props.FootprintOf("tree").Size.X, 0.4f, 0.8f);
        Assert.True(Props.MeshOf("tree").Bounds.Size.X > 1.5f);
    }

    [Theory]
    [InlineData(0.7f)]
    [InlineData(13.3f)]
    public void A_wall_is_as_long_as_it_was_asked_to_be(float length) => Assert.All(Themes.All, theme =>
        Assert.Equal(length, Renderer.BoundsOf(theme.Wall(length), includeInactive: true)!.Value.Size.X, 0.01f));

    [Fact]
    public void An_open_gate_leaves_the_way_free_and_closes_again()
    {
        using var stage = Stage.Start();
        var gate = Themes.School.Gate(4).Copy();
        // The probe reaches from -1.75 to 1.75 across a gate made with 4, so open parts may still
        // stand at the outer edges.
        bool IsInTheWay(Renderer part) => part.Bounds.Touches(Bounds.FromCenter(Vector3.Up, new(3.5f, 1, 1)));

        gate.Require<Animator>().Trigger("Open");
        stage.Run(1);
        Assert.DoesNotContain(gate.FindAllBelow<Renderer>(), IsInTheWay);

        gate.Require<Animator>().Trigger("Close");
        stage.Run(1);
        Assert.Equal(2, gate.FindAllBelow<Renderer>().Count(IsInTheWay));
    }
}
