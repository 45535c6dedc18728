namespace Grimhold.Content;

/// <summary>A fountain of sparks that a wire sets off. It hurts nobody, and leaves soot for a while.</summary>
public sealed class FireworksDescription : ObjectDescription
{
    private const float SootSeconds = 10;

    /// <summary>Seconds that it burns.</summary>
    public float Seconds = 3;

    public override void Build(ObjectSite site)
    {
        site.Expect(Seconds > 0, "seconds above 0");

        var fountain = site.Root.AddEffect("Fountain", Effects.SparkFountain).Running().Object;
        fountain.Add(new DelayDisable { delay = Seconds });

        var soot = site.Root.AddChild("Soot", active: false);
        soot.Add(new GroundDecal { Sprite = Specks.Dot, Size = new(1.4f), Color = Palette.Ink.Faded(0.5f) });
        soot.Add(new DelayDestroy { delay = SootSeconds });

        var launch = site.Root.Add(new AnimationEventsHelper
        {
            _vfxObject = fountain,
            _cmImpulseSource = site.Root.Add(new CameraImpulse { Strength = 0.08f, Duration = 0.2f }),
            _hasHapticsFb = true,
        });
        site.Takes("light", site.Root.Add(new Fireworks { Launch = launch, Soot = soot }), it => it.Light());
    }
}

/// <summary>Sets a fountain off, unless the world is only restoring its state.</summary>
internal sealed class Fireworks : SceneComponent
{
    [Authored] public AnimationEventsHelper Launch = null!;

    /// <summary>Hidden, and copied each time.</summary>
    [Authored] public SceneObject Soot = null!;

    public void Light()
    {
        if (!Object.IsActive || GameController.isOnLoading) return;

        Launch.OnAnimEventTriggered();
        Soot.Copy(Object, active: true);
        Sound.Play(SoundKeys.FireBreath, volume: 0.6f, pitch: 1.8f);
    }
}
