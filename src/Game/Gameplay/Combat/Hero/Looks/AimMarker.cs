namespace Grimhold.Gameplay;

/// <summary>A mark on the floor under the hero's target. It snaps shut on each new one.</summary>
public sealed class AimMarker : SceneComponent
{
    private const float SnapSeconds = 0.15f;
    private const float SnapFrom = 1.7f;
    private const float DegreesPerSecond = 90;

    /// <summary>Metres by which it is wider than the target.</summary>
    private const float Margin = 0.7f;

    [Authored] public GroundDecal Mark = null!;

    private Transform? _marked;
    private float _age;

    protected override void OnLateUpdate()
    {
        var target = PlayerShooter.instance.HasTarget ? PlayerShooter.instance.detectedTransform : null;
        Mark.Visible = target is not null;
        if (target != _marked) Adopt(target);
        if (target is null) return;

        _age += Time.Delta;
        var floor = PlayerController.instance.Transform.Position.Y;
        Transform.SetPose(target.Position with { Y = floor }, Quaternion.Euler(0, _age * DegreesPerSecond, 0));
        Transform.LocalScale = new Vector3(Mathf.Lerp(SnapFrom, 1, _age / SnapSeconds));
    }

    private void Adopt(Transform? target)
    {
        (_marked, _age) = (target, 0);
        if (target?.Object.Get<Collider>() is { } body) Mark.Size = new Vector2(body.Bounds.Size.X + Margin);
    }
}
