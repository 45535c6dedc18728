namespace Grimhold.Foundation;

/// <summary>Plays its object's effect for the first frame only.</summary>
public sealed class ParticlePlayStopOnStart : SceneComponent
{
    protected override void OnStarted() => Run(PlayOneFrame(Require<Effect>()));

    private static IEnumerator<Wait> PlayOneFrame(Effect effect)
    {
        effect.Play();
        yield return Wait.NextFrame();
        effect.Stop();
    }
}
