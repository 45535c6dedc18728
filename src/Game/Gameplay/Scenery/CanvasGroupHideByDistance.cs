namespace Grimhold.Gameplay;

/// <summary>Fades a sign out as the hero walks away from it.</summary>
public sealed class CanvasGroupHideByDistance : SceneComponent
{
    [Authored] public Group canvasGroup = null!;
    [Authored] public Transform myTargetTransform = null!;

    /// <summary>Metres between which it fades from opaque to transparent.</summary>
    [Authored] public MinMaxSlider distanceRange = new();

    /// <summary>Its transparency nearer and farther than that range.</summary>
    [Authored] public MinMaxSlider valueRange = new(0, 1);

    protected override void OnUpdate()
    {
        var distance = Vector3.Distance(myTargetTransform.Position, HeroExposure.Position);
        canvasGroup.Alpha = 1 - (
            distance > distanceRange.maxVal ? valueRange.maxVal
            : distance < distanceRange.minVal ? valueRange.minVal
            : Mathf.InverseLerp(distanceRange.minVal, distanceRange.maxVal, distance));
    }
}
