/*
 * Checks what a Frame gathers from a scene for drawing: models in batches, ground decals as quads,
 * and the world's lighting. xUnit builds a new instance of the class for each case, so each starts
 * with its own stage, frame and camera. Tests place objects through AddCube or AddDecal, usually
 * step the stage so that they start, change something, and then read the result of Gather. No
 * image is rendered; the assertions read instance rows, tints and quad corners.
 */
namespace Grimhold.Tests;

public sealed class RendererTests : IDisposable
{
    /// <summary>
    /// Two opposite corners and one triangle without area are enough, since only gathered instances
    /// are examined.
    /// </summary>
    private static readonly Mesh Cube =
        new([new() { Position = -Vector3.One }, new() { Position = Vector3.One }], [0, 1, 1], []);

    private readonly Stage _stage = Stage.Start();
    private readonly Frame _frame = new();

    /// <summary>
    /// Field initializers run before this body, so the stage has already started when the camera is
    /// made.
    /// </summary>
    public RendererTests() => new SceneObject("Camera").Add<Camera>().LookDownAt(Vector3.Zero, 57, 25);

    public static TheoryData<string, Action<Renderer>> WaysToVanish => new()
    {
        { "hidden", renderer => renderer.Visible = false },
        { "switched off", renderer => renderer.Enabled = false },
        { "destroyed", renderer => renderer.Object.Destroy() },
        { "faded out", renderer => renderer.Values.Opacity = 0 },
        { "far aside", renderer => renderer.Transform.Position = new Vector3(9, 0, 0) },
        { "behind the camera", renderer => renderer.Transform.Position = new Vector3(0, 42, -27) },
    };

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Nothing_is_drawn_before_it_has_started()
    {
        AddCube();
        Assert.Equal(0, Gather().Models.Count);

        _stage.Step();
        Assert.Equal(1, Gather().Models.Count);
    }

    /// <summary>
    /// Discovery enumeration is off because an Action cannot be serialized into separate test
    /// cases.
    /// </summary>
    [Theory]
    [MemberData(nameof(WaysToVanish), DisableDiscoveryEnumeration = true)]
    public void A_renderer_leaves_the_picture_at_once_and_takes_no_other_along(string way, Action<Renderer> vanish)
    {
        var leaving = AddCube();
        // The x of 5 marks the cube that must stay: it comes back as RowX.W in its instance.
        AddCube().Transform.Position = new Vector3(5, 0, 0);
        _stage.Step();

        // No step follows, so the change has to show in the very next gathering.
        vanish(leaving);

        // The pattern demands exactly one batch with exactly one instance; the name of the way is
        // printed on failure.
        Assert.True(Gather().Models.Batches is [{ Instances: [{ RowX.W: 5 }] }], way);
    }

    [Fact]
    public void A_shared_material_colours_all_who_wear_it_and_an_own_one_only_its_wearer()
    {
        var template = SceneObject.Template("Enemy").Add(new MeshRenderer { Mesh = Cube, Material = new Material() });
        var (plain, own, tinted) = (template.Copy(), template.Copy(), template.Copy());
        _stage.Step();

        // The shared tint is set last, which proves that the own material is already separate. The
        // third copy multiplies its value with the shared tint: (0, 1, 1) times (1, 0, 1) gives
        // (0, 0, 1).
        own.OwnMaterial.SetColor("Tint", new Color(0, 1, 0));
        tinted.Values.Tint = new Color(0, 1, 1);
        plain.Material!.Tint = new Color(1, 0, 1);

        PackedColor[] expected = [new Color(1, 0, 1), new Color(0, 1, 0), new Color(0, 0, 1)];
        Assert.Equal(expected, Gather().Models.Batches[0].Instances.ToArray().Select(model => model.Coat.Tint));
    }

    [Fact]
    public void Decals_keep_their_order_when_another_one_goes()
    {
        // Each decal's x is its number. With number 0 off, 2 and 3 remain at order 0 in their old
        // sequence, and 1 follows with order 1.
        var decals = new[] { 0, 1, 0, 0 }.Select((order, number) => AddDecal(x: number, order)).ToArray();
        _stage.Step();

        decals[0].Enabled = false;

        var drawn = Gather().GroundQuads.Corners.ToArray().Chunk(4).Select(quad => quad.Average(c => c.Position.X));
        Assert.Equal([2, 3, 1], drawn);
    }

    /// <summary>
    /// The decal covers one unit square around the origin. Upwards at 0.25 leaves a strip from z
    /// -0.5 to -0.25, hence the middle at -0.375; Outwards at 0.5 halves both sides, hence the area
    /// of 0.25.
    /// </summary>
    [Theory]
    [InlineData(SpriteFill.Upwards, 0.25f, 0.25f, 0, -0.375f)]
    [InlineData(SpriteFill.Rightwards, 0.5f, 0.5f, -0.25f, 0)]
    [InlineData(SpriteFill.Round, 0.25f, 0.25f, 0.25f, 0.25f)]
    [InlineData(SpriteFill.Fan, 0.5f, 0.5f, 0, 0.25f)]
    [InlineData(SpriteFill.Outwards, 0.5f, 0.25f, 0, 0)]
    public void A_fill_covers_its_share_on_the_right_side(SpriteFill kind, float fill, float area, float x, float z)
    {
        var decal = AddDecal(x: 0, order: 0);
        (decal.FillKind, decal.Fill) = (kind, fill);
        _stage.Step();

        var corners = Gather().GroundQuads.Corners.ToArray().Select(corner => corner.Position).ToArray();
        // Half the cross product of the diagonals is a quad's area, even if two corners coincide.
        // For the unit square that is 2 / 2 = 1.
        var covered = corners.Chunk(4).Sum(quad => Vector3.Cross(quad[2] - quad[0], quad[3] - quad[1]).Length() / 2);
        // This is the middle of the bounding box, not the centre of mass.
        var middle = (corners.Aggregate(Vector3.Min) + corners.Aggregate(Vector3.Max)) / 2;

        Assert.Equal(area, covered, 0.001f);
        AssertNear(new Vector3(x, 0, z), middle.Flat(), 0.001f);
    }

    [Fact]
    public void The_light_of_the_world_enabled_last_counts_until_it_goes()
    {
        var (day, night) = (new Lighting(), new Lighting { SunStrength = 0.2f });
        new SceneObject("Day").Add(new SceneLighting { Lighting = day });
        var later = new SceneObject("Night").Add(new SceneLighting { Lighting = night });
        Assert.Same(night, Gather().Lighting);

        later.Object.Destroy();
        Assert.Same(day, Gather().Lighting);
    }

    [Fact]
    public void Gathering_a_steady_frame_allocates_nothing()
    {
        // Several kinds of renderer, one with a shade and one partly filled, put their different
        // paths under the same measurement.
        AddCube().ShadeRadius = 1;
        AddDecal(x: 0, order: 0).Fill = 0.3f;
        new SceneObject("Warning").Add<GroundSector>();
        new SceneObject("Floor").Add(new FloorRenderer { Tiles = Sprite.White });
        _stage.Step();

        Assert.Equal(0, Garbage.Of(() => Gather()));
    }

    private static MeshRenderer AddCube() => new SceneObject("Cube").Add(new MeshRenderer { Mesh = Cube });

    private static GroundDecal AddDecal(float x, int order)
    {
        var decal = new SceneObject("Decal").Add(new GroundDecal { Sprite = Sprite.White, Order = order });
        decal.Transform.Position = new Vector3(x, 0, 0);
        return decal;
    }

    /// <summary>
    /// Refills and returns the one shared frame, so read a result before gathering again.
    /// </summary>
    private Frame Gather()
    {
        _frame.Gather(QualityLevel.High);
        return _frame;
    }
}
