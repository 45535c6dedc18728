/*
 * Builds the train set in a fixed order: the track, the engine that follows its curve, the signal
 * beside it, then the windmill and a figure that watches the engine. The curve from AddTrack gives
 * the engine both its starting place and its path. The signal does not know the engine: a sensor
 * on the engine meets a zone on the track, and the zone's enter and exit events switch the bell
 * and the light. Positions are local to the site's root, which is the centre of the circle.
 */
namespace Grimhold.Content;

/// <summary>A toy train that circles a windmill and sets off a signal as it passes. It blocks nothing.</summary>
public sealed class TrainDescription : ObjectDescription
{
    /// <summary>The length of a handle, in radii, with which four Bézier segments make a circle.</summary>
    private const float Roundness = 0.5523f;

    /// <summary>Of the track, in metres.</summary>
    public float Radius = 2;

    /// <summary>Seconds for one round.</summary>
    public float Seconds = 8;

    public override void Build(ObjectSite site)
    {
        // At radius 1.5 the inner rail runs at 1.26 from the centre, just outside the watcher,
        // whose body reaches about 1.19. Seconds must be above 0 because AddEngine divides by it.
        site.Expect(Radius >= 1.5f && Seconds > 0, "a radius of at least 1.5 and seconds above 0");

        var engine = AddEngine(site.Root, AddTrack(site.Root));
        AddSignal(site.Root);

        var sails = site.Root.AddModel("Windmill", ToyMeshes.Windmill)
            .AddModel("Sails", ToyMeshes.Sails, new Vector3(0, 1.15f, -0.4f));
        sails.Add(new RotatorCustom { dir = Vector3.Forward, space = Space.Self, speed = 90, speedIncrPerSec = 30 });

        site.Root.AddModel("Watcher", ToyMeshes.Watcher, new Vector3(0.85f, 0.25f, -0.5f))
            .Add(new LookAtTransform { target = engine.AddChild("Cab", Vector3.Up * 0.25f).Transform });
    }

    private PathCurve AddTrack(SceneObject root)
    {
        // The cross product turns a point's radius into the tangent there, which works because the
        // circle is centred on zero. For the point (0, 0, 2) it gives (2, 0, 0), shortened to a
        // handle of about 1.1 m. The points must follow each other in that same direction, from +z
        // towards +x, or the curve would loop back at its anchors.
        var points = VectorExtensions.GenerateCircularPattern(Vector3.Zero, Radius, pointCount: 4);
        return root.AddModel("Track", ToyMeshes.Track(Radius)).Add(new PathCurve
        {
            IsClosed = true,
            Anchors =
            [
                .. from point in points
                let ahead = Vector3.Cross(Vector3.Up, point) * Roundness
                select new PathAnchor(point, HandleIn: -ahead, HandleOut: ahead),
            ],
        });
    }

    private SceneObject AddEngine(SceneObject root, PathCurve track)
    {
        var engine = root.AddModel("Engine", ToyMeshes.Engine, track.Anchors[0].Position);
        // The speed is a share of the loop per second: 8 seconds give 0.125.
        engine.Add(new MoveByBezierLoop { bezierCurve = track, speed = 1 / Seconds, lookAtDirection = true });
        engine.Add(new SinScaler { targetScale = new Vector3(1, 1.05f, 1), speed = 14, isActive = true });
        engine.AddSensor(radius: 0.4f).Add(new TriggerEnterAgent());

        // The flag shows the wind, whichever way the engine heads.
        engine.AddModel("Flag", ToyMeshes.Flag, new Vector3(0, 0.75f, -0.3f)).Add(new ResetRotationLateUpdate());

        var funnel = engine.AddChild("Funnel", new Vector3(0, 0.8f, 0.3f));
        funnel.AddEffect("First puff", Effects.SpawnDust).Object.Add(new ParticlePlayStopOnStart());
        funnel.AddEffect("Steam", Effects.Steam[0] with { Duration = 0.3f }).Object
            .Add(new ParticleDelayedPlay { delayRange = new(0.6f, 1.2f) });
        return engine;
    }

    private void AddSignal(SceneObject root)
    {
        var post = root.AddModel("Signal", ToyMeshes.Signal, new Vector3(0, 0, -Radius - 0.6f));
        var bell = post.AddModel("Bell", ToyMeshes.Bell, Vector3.Up * 1.15f)
            .Add(new SinMover { additivePos = Vector3.Up * 0.08f, speed = 18 });

        var glow = post.Add(new GroundDecal { Sprite = Specks.Dot, Size = new(1.6f), Color = Palette.Red });
        var blink = glow.Object.Add(new SinSpriteColorChanger { onlyAlpha = true, speed = 12 });

        // The post stands 0.6 outside the track, so this offset brings the zone back onto the
        // rails: at radius 2 the post is at z -2.6 and the zone at -2. With radii of 0.8 and 0.4,
        // zone and engine touch while their centres are less than 1.2 m apart.
        var crossing = post.AddChild("Crossing", Vector3.Forward * 0.6f).AddSensor(radius: 0.8f);
        crossing.Tag = nameof(TriggerEnterZone);
        var zone = crossing.Add(new TriggerEnterZone());
        zone.onAgentEnter.Wire(bell, it => it.SetActiveMover(true));
        zone.onAgentExit.Wire(bell, it => it.SetActiveMover(false));
        zone.onAgentEnter.Wire(blink, it => it.SetActiveScaler(true));
        zone.onAgentExit.Wire(blink, it => it.SetActiveScaler(false));
    }
}
