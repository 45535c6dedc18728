namespace Grimhold.Foundation;

/// <summary>Plays an effect again and again, after a random wait each time.</summary>
public sealed class ParticleDelayedPlay : SceneComponent
{
    /// <summary>The wait, in seconds of game time.</summary>
    [Authored] public MinMaxSlider delayRange = new(1, 1);

    /// <summary>The object's own effect if not set.</summary>
    [Authored] public Effect? particleSystem;

    protected override void OnEnabled() => Run(Replay(particleSystem ??= Require<Effect>()));

    protected override void OnDisabled() => StopRoutines();

    private IEnumerator<Wait> Replay(Effect effect)
    {
        while (true)
        {
            yield return Wait.Seconds(Rng.Looks.Float(delayRange.minVal, delayRange.maxVal));
            effect.Play();
        }
    }
}
