namespace Grimhold.Ui;

/// <summary>Stands upright in the world whenever it is shown, however its parents are turned.</summary>
public sealed class DisabledGlobalRotation : SceneComponent
{
    protected override void OnEnabled() => Transform.Rotation = Quaternion.Identity;
}
