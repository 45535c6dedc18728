namespace Grimhold.Gameplay;

/// <summary>Shakes the heart of the lives counter, with a glow behind it.</summary>
public sealed class WidgetAnimation : SceneComponent
{
    [Authored] public Transform heartIcon = null!;
    [Authored] public Effect heartGlowVfx = null!;

    /// <summary>In real seconds.</summary>
    [Authored] public float shakeDuration = 0.8f;

    [Authored] public float shakeStrenght = 0.2f, shakeElasticity = 0.3f;
    [Authored] public int shakeVibrato = 5;

    private Tween? _shake;

    public void PlayHeartShake()
    {
        _shake?.Finish();
        _shake = heartIcon.PunchScale(new Vector3(shakeStrenght), shakeDuration, shakeVibrato, shakeElasticity)
            .InRealTime();
        heartGlowVfx.Play();
    }
}
