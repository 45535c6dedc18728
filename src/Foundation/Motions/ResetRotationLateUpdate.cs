namespace Grimhold.Foundation;

/// <summary>Keeps an object from turning with its parent.</summary>
public sealed class ResetRotationLateUpdate : SceneComponent
{
    protected override void OnLateUpdate() => Transform.ResetR();
}
