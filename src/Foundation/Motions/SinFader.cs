namespace Grimhold.Foundation;

/// <summary>Fades a canvas group in and out.</summary>
public sealed class SinFader : SineMotion
{
    [Authored] public Group? _canvasGroup;

    /// <summary>The opacity at rest.</summary>
    [Authored] public float startAlpha = 1;

    /// <summary>The opacity at the top of the swing; it swings as far the other way.</summary>
    [Authored] public float targetAlpha = 1;

    public void SetActiveScaler(bool value) => isActive = value;

    protected override void OnEnabled() => Rest();

    protected override void Apply(float sinValue) =>
        _canvasGroup?.Alpha = Mathf.Clamp01(float.Lerp(startAlpha, targetAlpha, sinValue));
}
