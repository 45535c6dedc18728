namespace Grimhold.Engine;

/// <summary>A jolt for the main camera, kept on whatever causes it.</summary>
public sealed class CameraImpulse : SceneComponent
{
    /// <summary>How far the picture moves at first, in metres.</summary>
    [Authored] public float Strength = 0.15f;

    /// <summary>Seconds of real time until it is calm again.</summary>
    [Authored] public float Duration = 0.25f;

    public void Generate() => Camera.Main?.Shake(Strength, Duration);
}
