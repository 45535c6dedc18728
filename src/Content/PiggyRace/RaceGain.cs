/*
 * Builds the template for a won-points effect and plays it when an instance starts. BuildTemplate
 * puts the flying icon, the counter and the controller on one root with RaceGain itself, so that
 * OnStarted can find the controller on its own object, play both effects and fade the counter.
 */
namespace Grimhold.Content;

/// <summary>Points that were just won: their number springs up and fades while they fly to the piggy.</summary>
internal sealed class RaceGain : SceneComponent
{
    private const float RestSeconds = 0.9f, FadeSeconds = 0.4f;

    [Authored] public Group Count = null!;

    public static Padlock_Particle_Controller BuildTemplate()
    {
        var root = SceneObject.Template("Gain").Rect.Sized(0);
        var points = root.AddEffect("Points", Effects.FlyingIcons(RaceLooks.Point) with { Burst = 1 });
        var count = root.Put("Count", new Group()).Sized(210, 90);
        count.AddIcon("Point", RaceLooks.Point, 84).At(Anchor.Left);
        count.Object.Add(new PopIn { From = 0.3f });
        // Sits on the same root as the controller added below, which is what lets Require find it.
        root.Add(new RaceGain { Count = count });

        return root.Add(new Padlock_Particle_Controller
        {
            AppearVfx = SceneObject.Template("Glints").Rect.AddEffect("Glints", Effects.IconLanding).Object,
            LockVfx = points.Object,
            _PadlocksText = count.AddLabel("Number", "", TextStyles.Title, Anchor.Left).Stretch(92, 0, 0, 0),
            parentTransform = root,
        });
    }

    protected override void OnStarted()
    {
        var effects = Require<Padlock_Particle_Controller>();
        effects.PlayAppearVfx();
        effects.PlayLockVfx();
        // The fade waits 0.9 s and takes 0.4 s, so the number is gone 1.3 s after the start.
        Count.TweenAlpha(0, FadeSeconds).SetDelay(RestSeconds).InRealTime();
    }
}
