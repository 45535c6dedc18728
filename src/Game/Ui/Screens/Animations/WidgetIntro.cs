/*
 * Grows a widget from zero to full scale in a real-time sequence and plays a copied effect on it.
 * PlayWidgetIntro builds the sequence, which calls PlayEffect once _vfxDelay has passed.
 */
namespace Grimhold.Ui;

/// <summary>Pops a new widget in with an effect, in real time.</summary>
public sealed class WidgetIntro : SceneComponent
{
    private const float VfxSeconds = 4;

    /// <summary>A template.</summary>
    [Authored] public SceneObject _introVfx = null!;

    [Authored] public Rect _objectTransform = null!;
    [Authored] public float _vfxDelay = 0.15f;
    [Authored] public float duration = 0.3f;

    public void PlayWidgetIntro()
    {
        _objectTransform.Transform.LocalScale = Vector3.Zero;
        new Sequence().InRealTime().AsTransition().EndWith(Object)
            .Append(_objectTransform.Transform.TweenScale(1, duration).SetEase(Ease.OutBack))
            .Insert(_vfxDelay, PlayEffect);
    }

    private void PlayEffect()
    {
        var copy = _introVfx.Copy(_objectTransform.Object, active: true);
        // The removal is scheduled before the check for an Effect, so a copy without one also goes
        // after 4 seconds.
        copy.DestroyAfter(VfxSeconds);
        if (copy.Get<Effect>() is not { } effect)
        {
            Log.Warning("This is NOT playing");
            return;
        }

        Log.Info("This is playing");
        effect.Play();
    }
}
