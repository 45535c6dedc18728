namespace Grimhold.Foundation;

/// <summary>Turns an object's back to a target, so that a sprite faces the target.</summary>
public sealed class LookAtTransform : SceneComponent
{
    [Authored] public Transform? target;

    /// <summary>Takes the main camera while there is no other target.</summary>
    [Authored] public bool mainCamera;

    protected override void OnEnabled() => Face();

    protected override void OnLateUpdate() => Face();

    private void Face()
    {
        var seen = target is { Object.IsGone: false } ? target : mainCamera ? Camera.Main?.Transform : null;
        if (seen is not null) Transform.Rotation = Quaternion.LookAlong(Transform.Position - seen.Position);
    }
}
