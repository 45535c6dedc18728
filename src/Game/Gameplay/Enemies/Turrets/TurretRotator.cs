namespace Grimhold.Gameplay;

/// <summary>Turns a turret's head after its target, except during a reload.</summary>
public sealed class TurretRotator : SceneComponent
{
    /// <summary>The share of the remaining angle that it turns in a second.</summary>
    [Authored] public float rotSpeed = 4;

    [Authored] public Transform rotateTransform = null!;

    private TurretRaging turretRaging = null!;
    private TurretShooter? turretShooter;

    /// <summary>Whether its head points at a target closely enough for a shot.</summary>
    public bool Faces(EnemyTarget target) =>
        rotateTransform.Forward.AngleTo(target.Transform.Position - Transform.Position)
        <= turretRaging.turret.turretSettings.hitAngle;

    protected override void OnWake() => (turretRaging, turretShooter) = (Require<TurretRaging>(), Get<TurretShooter>());

    protected override void OnUpdate()
    {
        if (turretShooter is { IsReloading: true } || turretRaging.ActiveTarget is not { } target) return;

        var way = (target.Transform.Position - rotateTransform.Position).Flat().Normalized();
        if (way == Vector3.Zero) return;

        rotateTransform.Rotation = Quaternion.Slerp(
            rotateTransform.Rotation, Quaternion.LookAlong(way), Mathf.Clamp01(rotSpeed * Time.Delta));
    }
}
