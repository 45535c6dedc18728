/*
 * Plays short scale and position animations on the object, and on its optional figure, when
 * PreviewObjectVfxHandler reports spawning, placing, lifting or destruction. The rest poses are
 * captured on waking, and each animation goes through Begin, which stops the previous one and
 * restores those poses before new tweens are added.
 */
namespace Grimhold.Base;

/// <summary>Makes a unit spring up, squash and stretch as the player chooses, lifts and drops it.</summary>
public sealed class GridPlacementAnimsHandler : SceneComponent
{
    private const float Seconds = 0.25f;

    [Authored] public Vector3 _placementPunchScale = new(0.15f, -0.15f, 0.15f);
    [Authored] public Vector3 _grabPunchScale = new(-0.25f, 0.35f, -0.25f);

    /// <summary>The figure that stands on a spawner, which follows a moment later.</summary>
    [Authored] public Transform? _unit;

    private Vector3 _initScale;
    private TransformData _unitPose;
    private Tween? _animation;

    protected override void OnWake()
    {
        // Read before any animation runs, since every later one returns to these values.
        _initScale = Transform.LocalScale;
        _unitPose = _unit?.GetLocalTransformData() ?? default;

        var handler = Require<PreviewObjectVfxHandler>();
        handler.onSpawned.Add(OnSpawned);
        handler.onPlaced.Add(OnPlaced);
        handler.onUnPlaced.Add(OnUnPlaced);
        // Shrinks to nothing in 0.125 seconds and hands the handler a task for the animation.
        handler.OnDestroy += () => Begin().Append(Transform.TweenScale(0, Seconds / 2)).AsTask();
    }

    private void OnSpawned()
    {
        var sequence = Begin();
        // Must follow Begin, which resets the scale. The object stays at zero until 0.25 seconds
        // and is full size at 0.5.
        Transform.LocalScale = Vector3.Zero;
        sequence.Insert(Seconds, Transform.TweenScale(_initScale, Seconds).SetEase(Ease.OutBounce));
        if (_unit is null) return;

        (_unit.LocalScale, _unit.LocalPosition) = (Vector3.Zero, _unitPose.position + Vector3.Up * 0.25f);
        // The figure grows from 0.15 to 0.4 seconds and drops into place from 0.26 to 0.41.
        sequence.Insert(0.15f, _unit.TweenScale(_unitPose.scale, Seconds).SetEase(Ease.OutBack))
            .Insert(0.26f, _unit.TweenLocalPosition(_unitPose.position, 0.15f).SetEase(Ease.OutBack));
    }

    private void OnPlaced()
    {
        var sequence = Begin().Append(Transform.PunchScale(_placementPunchScale, Seconds, vibrato: 1));
        Haptics.Light();
        if (_unit is null) return;

        // Begin has just put the figure at rest, so this lifts it exactly 0.5 above that; it falls
        // back from 0.15 to 0.4 seconds.
        _unit.LocalPosition += Vector3.Up * 0.5f;
        sequence.Insert(0.15f, _unit.TweenLocalPosition(_unitPose.position, Seconds).SetEase(Ease.OutBack))
            .Insert(0.16f, _unit.PunchScale(_placementPunchScale, Seconds));
    }

    private void OnUnPlaced()
    {
        var sequence = Begin().Append(Transform.PunchScale(_grabPunchScale, Seconds, vibrato: 1));
        Haptics.Light();
        // The figure's hop starts at 0.35 seconds, after the object's own stretch has ended at
        // 0.25.
        if (_unit is not null) sequence.Insert(0.35f, _unit.PunchPosition(Vector3.Up * 0.25f, Seconds, vibrato: 0));
    }

    /// <summary>Each animation starts from the pose at rest, so that one cut short leaves no trace.</summary>
    private Sequence Begin()
    {
        // Stopped before the poses are restored, or the old tween could overwrite them.
        _animation?.Stop();
        Transform.LocalScale = _initScale;
        if (_unit is not null) _unitPose.ApplyLocalPS(_unit);

        var sequence = new Sequence().EndWith(this);
        _animation = sequence;
        return sequence;
    }
}
