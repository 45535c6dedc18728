/*
 * Builds a ghost from one generated mesh, with a pale glow on the floor beneath it, and leaves the
 * floating and fading to components on the two. Near and Far go to both faders, so body and glow
 * change over the same stretch of the hero's approach.
 */
namespace Grimhold.Content;

/// <summary>A harmless ghost that hovers over its spot, and fades away as the hero comes near.</summary>
public sealed class GhostDescription : ObjectDescription
{
    private const float Opacity = 0.8f;

    private static readonly Color Pale = 0xCFF4FF;

    /// <summary>Metres from the hero at which it is gone, and at which it is fully there.</summary>
    public float Near = 2, Far = 5;

    private static Mesh Sheet => field ??= MeshBuilder.BuildFacingViewer(mesh =>
    {
        mesh.Ornament(Pale, glow: 0.7f).At(0, 0.05f)
            .Lathe(14, (0, 0), (0.46f, 0), (0.38f, 0.4f), (0.36f, 0.75f), (0.29f, 0.96f), (0.15f, 1.08f), (0, 1.11f));
        // Seven balls, 360 / 7 or about 51 degrees apart, give the sheet a wavy hem.
        for (var fold = 0; fold < 7; fold++) mesh.Around(fold * 360f / 7, 0.33f, 0.04f).Ball(0.14f, sides: 8);
        mesh.Pair(0.43f, 0.6f, 0.1f).Ball(0.12f, sides: 8);
        mesh.Ornament(Palette.Ink).Pair(0.13f, 0.9f, 0.26f).Ball(0.08f, sides: 8);
        mesh.At(0, 0.7f, 0.32f).Ball(0.07f, sides: 8);
    });

    public override void Build(ObjectSite site)
    {
        // Far must be the greater, or the fade would have no distance to run over. The defaults 2
        // and 5 give it 3 metres.
        site.Expect(Near >= 0 && Far > Near, "\"far\" above \"near\"");

        var body = site.Root.AddModel("Ghost", Sheet, Vector3.Up * 0.6f);
        body.Require<Renderer>().Values.Opacity = Opacity;
        body.Add(new WaterFloat
        {
            MovingDistances = new Vector3(0, 0.15f, 0),
            speed = 1.8f,
            WaveRotations = new Vector3(0, 25, 6),
            WaveRotationsSpeed = 0.9f,
        });
        // Distance is taken from the root, which stays put, and not from the body, which
        // WaterFloat moves.
        body.Add(new MaterialValueByPlayerDistance
        {
            myTargetTransform = site.Root.Transform,
            distanceRange = new(Near, Far),
        });

        var glow = site.Root.Add(new GroundDecal { Sprite = Specks.Dot, Size = new(2), Color = Pale });
        glow.Values.Opacity = Opacity / 2;
        site.Root.Add(new SpriteAlphaByPlayerDistance { targetSpriteRenderer = glow, distanceRange = new(Near, Far) });
    }
}
