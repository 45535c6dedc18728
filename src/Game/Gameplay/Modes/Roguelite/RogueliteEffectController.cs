/*
 * While enabled, listens for perks obtained through the perk panel and answers with one timed
 * sequence that shows the effect object, plays a sound and hides the object again.
 */
namespace Grimhold.Gameplay;

/// <summary>Plays an effect on the hero when the game resumes after he has been given a perk.</summary>
public sealed class RogueliteEffectController : SceneComponent
{
    private const float Pause = 0.25f, Seconds = 0.5f;

    [Authored] public SceneObject _buffEffect = null!;

    private bool _isEffectPlaying;

    protected override void OnEnabled() => RogueliteBuffPanel.OnBuffObtained += OnBuffObtained;

    protected override void OnDisabled() => RogueliteBuffPanel.OnBuffObtained -= OnBuffObtained;

    private void OnBuffObtained()
    {
        // A perk obtained during the 0.75 seconds of a running sequence is ignored, so two
        // sequences never switch the same object.
        if (!_isEffectPlaying) Run(PlayEffect());
    }

    private IEnumerator<Wait> PlayEffect()
    {
        _isEffectPlaying = true;
        yield return Wait.Seconds(Pause);
        _buffEffect.SetActive(true);
        Sound.Play(SoundKeys.Respawn);
        yield return Wait.Seconds(Seconds);
        _buffEffect.SetActive(false);
        _isEffectPlaying = false;
    }
}
