namespace Grimhold.Content;

/// <summary>The beam of a torch, which lights the floor ahead of the hero.</summary>
public sealed class TorchDescription : ObjectDescription
{
    private const float Degrees = 48;

    /// <summary>Metres that the beam reaches.</summary>
    public float Reach = 5.5f;

    public override bool NeedsSpot => false;

    public override void Build(ObjectSite site)
    {
        site.Expect(Reach > HeroTemplate.Radius, "a reach beyond the hero");

        var carrier = site.Root.AddChild("Carrier");
        var beam = carrier.AddChild("Beam");
        site.Root.Add(new Torch
        {
            Place = carrier.Add(new CopyTransform { followPosition = true }),
            Heading = beam.Add(new CopyRotation()),

            // The light stays on the floor while a lift or the portal raises him.
            Height = beam.Add(new YUpdater { speed = 20, maxStepHeight = 3 }),
            Light = beam.Add(new GroundSector
            {
                InnerRadius = HeroTemplate.Radius,
                Radius = Reach,
                Fill = Degrees / 360,
                Color = Color.Of(0xFFF0B0, 0.02f),
                InnerOpacity = 28,
            }),
        });
    }
}

/// <summary>Attaches a beam to the hero, who is no part of the world's template. It is off while he is down.</summary>
internal sealed class Torch : SceneComponent
{
    [Authored] public CopyTransform Place = null!;
    [Authored] public CopyRotation Heading = null!;
    [Authored] public YUpdater Height = null!;
    [Authored] public Renderer Light = null!;

    protected override void OnStarted()
    {
        var hero = PlayerController.instance;
        (Place.targetTransform, Heading.target) = (hero.Transform, hero.rotateTransform);
        Height.roomChecker = hero.roomChecker;
    }

    protected override void OnLateUpdate() =>
        Light.Visible = !PlayerHealth.instance.IsDown && !PlayerFinishActions.instance.isOnFinish;
}
