namespace Grimhold.Gameplay;

/// <summary>While it is enabled, one part swells and another grows to its full size.</summary>
public sealed class RageAnimator : SceneComponent
{
    [Authored] public Transform? scaler;
    [Authored] public Transform? reverseScaler;
    [Authored] public Vector3 targetScale = new(1.2f);

    /// <summary>Seconds of each change.</summary>
    [Authored] public float duration = 1;

    private Vector3 _scalerRest;
    private Vector3 _reverseRest;

    protected override void OnWake() =>
        (_scalerRest, _reverseRest) = (scaler?.LocalScale ?? Vector3.One, reverseScaler?.LocalScale ?? Vector3.One);

    protected override void OnEnabled() => ScaleTo(targetScale, Vector3.One);

    protected override void OnDisabled() => ScaleTo(_scalerRest, _reverseRest);

    private void ScaleTo(Vector3 scale, Vector3 reverseScale)
    {
        scaler?.TweenScale(scale, duration);
        reverseScaler?.TweenScale(reverseScale, duration);
    }
}
