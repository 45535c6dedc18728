/*
 * Builds a tripwire from a beam, two posts with lights and a trigger volume between them. The
 * AlarmController on the trigger holds the lights, and its onAlarm switches the beam off, plays
 * the sound and leaves the site as "tripped". The input "silence" acts on the lights alone.
 */
namespace Grimhold.Content;

/// <summary>A light beam between two posts. When the hero crosses it, they flash until a wire silences them.</summary>
public sealed class AlarmDescription : ObjectDescription
{
    /// <summary>Metres between the posts.</summary>
    public float Width = Door.Width;

    public override void Build(ObjectSite site)
    {
        site.Expect(Width >= 1, "a width of 1 or more");

        // Starts at the left post and is turned to run along X; the scale below then stretches its
        // length by Width to reach the other post.
        var beam = site.Root.Place(Models.Create("Beam", TurretMeshes.Beam), new Vector3(-Width / 2, 0.7f, 0), yaw: 90);
        beam.Transform.LocalScale = new Vector3(0.7f, 0.7f, Width);
        beam.Add(new OpacityChanger { cycleLength = 0.7f, minOpacity = 0.5f });

        var lights = site.Root.AddChild("Lights");
        foreach (var side in new[] { -Width / 2, Width / 2 })
        {
            site.Root.AddModel("Post", HazardMeshes.AlarmPost, Vector3.Right * side);
            AddLight(lights.AddChild("Light", Vector3.Right * side));
        }

        var trigger = site.Root.AddChild("Trigger", Vector3.Up);
        trigger.Layer = Layers.Area;
        // Centred one metre up and two high, the box covers 0 to 2 metres above the floor over the
        // whole width.
        trigger.Add(new BoxCollider { Size = new(Width, 2, 0.6f), IsTrigger = true });
        var alarm = trigger.Add(new AlarmController { vfx = lights });
        // Nothing here switches the beam on again, and silencing the lights does not bring it
        // back.
        alarm.onAlarm.Wire(beam, it => it.SetActive(false));
        alarm.onAlarm.Wire(alarm, _ => Sound.Play(SoundKeys.Alarm));

        site.Raises("tripped", alarm.onAlarm);
        site.Takes("silence", site.Root.Add(new VfxToggleHelper { vfxTargets = [lights] }), it => it.DisableVFXs());
    }

    private static void AddLight(SceneObject light)
    {
        light.Add(new Rotator { dir = new Vector3(0, 300, 0) });
        light.Add(new GroundSector { Radius = 2.4f, Fill = 0.18f, Color = Palette.Red.Faded(0.15f), InnerOpacity = 5 });
        light.AddChild("Glow", Vector3.Up * 1.25f)
            .Add(new Billboard { Sprite = Specks.Dot, Size = new(1.4f), Color = Palette.Red });
    }
}
