/*
 * Each request takes a queued indicator or copies attackIndicatorObj, poses it, sets its shape and
 * starts its fill; once the fill has dealt its damage, the callback switches the indicator off and
 * queues it for reuse.
 */
namespace Grimhold.Gameplay;

/// <summary>Places telegraphed strikes on the ground, and pools the spent ones.</summary>
public sealed class AttackIndicatorSpawner : SceneService<AttackIndicatorSpawner>
{
    [Authored] public AttackIndicator attackIndicatorObj = null!;

    private readonly Queue<AttackIndicator> attackIndicatorsQueue = [];

    public void SpawnIndicator(
        SceneObject? parent, Vector3 position, Quaternion rotation, AttackIndicatorData data, Action? onComplete) =>
        SpawnIndicator(
            parent, position, rotation, data.radius, data.angle, data.cutaway, data.fillTime, data.damage, onComplete);

    public void SpawnIndicator(
        SceneObject? parent, Vector3 position, Quaternion rotation, float radius, float angle, float cutaway,
        float fillTime, BigInteger damage, Action? onComplete)
    {
        var indicator = GetAttackIndicator(parent, position, rotation);
        indicator.SetNewData(radius, angle, cutaway);
        indicator.LaunchFill(fillTime, damage, () =>
        {
            // Runs before the indicator is queued, so a strike spawned from within onComplete
            // takes another indicator and cannot claim this one.
            onComplete?.Invoke();
            indicator.Object.SetActive(false);
            attackIndicatorsQueue.Enqueue(indicator);
        });
    }

    /// <param name="parent">Used only for a new indicator; defaults to the spawner.</param>
    public AttackIndicator GetAttackIndicator(SceneObject? parent, Vector3 position, Quaternion rotation)
    {
        AttackIndicator? indicator = null;
        // Starts from null, so at least one pass is made. Queued indicators that are no longer
        // alive are dropped; an empty queue leads to a new copy.
        while (!indicator.IsAlive())
            if (!attackIndicatorsQueue.TryDequeue(out indicator)) indicator = attackIndicatorObj.Copy(parent ?? Object);

        indicator.Transform.SetPose(position, rotation);
        indicator.Object.SetActive(true);
        return indicator;
    }
}
