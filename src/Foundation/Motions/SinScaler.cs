namespace Grimhold.Foundation;

/// <summary>Pulses an object's scale.</summary>
public sealed class SinScaler : SineMotion
{
    /// <summary>The local scale at rest.</summary>
    [Authored] public Vector3 startScale = Vector3.One;

    /// <summary>The local scale at the top of the swing; it swings as far the other way.</summary>
    [Authored] public Vector3 targetScale = Vector3.One;

    public void SetActiveScaler(bool value) => isActive = value;

    protected override void OnEnabled() => Rest();

    protected override void Apply(float sinValue) =>
        Transform.LocalScale = Vector3.Lerp(startScale, targetScale, sinValue);
}
