/*
 * Plays the floating heart that marks a life lost or gained. On waking, the base class hides the
 * heart, makes a sequence that runs in real time, and passes it to the subclass's Animate, which
 * only places tweens and callbacks on it. Both subclasses share Rise and differ in timing and in
 * how the heart leaves.
 */
namespace Grimhold.Gameplay;

/// <summary>A heart with a number that plays once, as soon as it is shown. Its times are real seconds.</summary>
public abstract class HeartAnimation : Element
{
    private const float RiseDistance = 250;

    [Authored] public Group heartObject = null!;
    [Authored] public Label _livesCount = null!;
    [Authored] public Image _heartIcon = null!;
    [Authored] public Effect _vfx = null!;

    protected override void OnWake()
    {
        heartObject.Alpha = 0;
        Animate(new Sequence().InRealTime().EndWith(Object));
    }

    protected abstract void Animate(Sequence sequence);

    /// <summary>
    /// The target height is worked out when this is called, while the sequence is being built, not
    /// when the tween starts.
    /// </summary>
    protected Tween Rise(float seconds) => heartObject.Rect.TweenY(heartObject.Rect.Position.Y + RiseDistance, seconds);
}

/// <summary>A lost life: the heart rises and bursts.</summary>
public sealed class MinusAnimation : HeartAnimation
{
    private const float Beat = 0.1f;

    [Authored] public float fadeInDuration = 0.4f, upDuration = 0.6f, vfxPlayTime = 0.7f;

    protected override void Animate(Sequence sequence)
    {
        // With the default times, the heart fades in from 0.1 to 0.5 s and rises from 0.1 to 0.7
        // s. The effect starts at 0.7 s, just as the rise ends, and hides the icon and number 0.1
        // s later. A change to upDuration therefore needs a matching vfxPlayTime.
        _livesCount.Text = "-1";
        sequence
            .Insert(Beat, heartObject.TweenAlpha(1, fadeInDuration))
            .Insert(Beat, Rise(upDuration))
            .Insert(vfxPlayTime, _vfx.Play)
            .Insert(vfxPlayTime + Beat, () => _livesCount.Enabled = _heartIcon.Enabled = false);
    }
}

/// <summary>A gained life: the heart springs up, rests, and floats away.</summary>
public sealed class PlusAnimation : HeartAnimation
{
    [Authored] public Ease introCurve = Ease.OutBack;
    [Authored] public float introDuration = 0.4f, vfxPlayTime = 0.25f;
    [Authored] public float upDelay = 1, upDuration = 0.4f, FadeDelay = 1.2f;

    protected override void Animate(Sequence sequence)
    {
        heartObject.Transform.LocalScale = Vector3.Zero;
        sequence
            .Insert(0, heartObject.TweenAlpha(1, introDuration))
            .Insert(0, heartObject.Transform.TweenScale(1, introDuration).SetEase(introCurve))
            .Insert(vfxPlayTime, _vfx.Play)
            .Insert(upDelay, Rise(upDuration))
            .Insert(FadeDelay, heartObject.TweenAlpha(0, upDuration));
    }
}
