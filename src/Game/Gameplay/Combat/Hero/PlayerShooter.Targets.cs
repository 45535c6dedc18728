/*
 * Picks the enemy that the hero aims at, and publishes it through properties that Choose sets
 * together. In each frame while he lives, IsPlayerTaunted runs first, and only when it returns
 * false does UpdateTarget weigh distances. While he is dead, LetGoOfTarget runs instead. Both
 * searches read the radar's visibleTargets and enemyHitables in step, so index i must mean the
 * same enemy in both lists.
 */
namespace Grimhold.Gameplay;

// Target choice: an enemy that taunts the hero, otherwise the nearest. He keeps a target that is close.
public sealed partial class PlayerShooter
{
    /// <summary>From this priority on a taunt locks his aim; a weaker one only draws it once, when it begins.</summary>
    public const int BindingTaunt = 2;

    private static readonly Vector3 TauntIndicatorPlace = new(0, 1.1f, 0);

    /// <summary>Within this many metres he keeps his target; beyond it he may switch to a nearer one.</summary>
    [Authored] public float changeAimDistanceFromCurrentTarget;

    /// <summary>He leaves a distant target only for one within so many metres.</summary>
    [Authored] public float distToChangedAimTarget;

    [Authored] internal SceneObject _playerTauntIndicator = null!;
    [Authored] internal SceneObject _targetTauntIndicator = null!;

    /// <summary>
    /// Holds a weak taunter too, until StillTaunts fails for it. Meanwhile the scan passes over its
    /// equal priority, so it does not draw his aim again in every frame.
    /// </summary>
    private EnemyHitable? _currentTauntEnemy;

    public bool hasTarget { get; private set; }

    /// <summary>The target as the radar lists it.</summary>
    public Transform? detectedTransform { get; private set; }

    /// <summary>The point of the target at which he shoots.</summary>
    public Transform? shootTarget { get; private set; }

    public EnemyHitable? enemyHitable { get; private set; }

    /// <summary>
    /// The flag alone can outlast the target's object, so aiming asks this instead.
    /// </summary>
    public bool HasTarget => hasTarget && shootTarget is { Object.IsGone: false };

    public void SetTauntEnemy(EnemyHitable enemy, Transform enemyTransform)
    {
        _currentTauntEnemy = enemy;
        Choose(enemy, enemyTransform);
    }

    private bool IsPlayerTaunted()
    {
        if (_currentTauntEnemy is { } held && !StillTaunts(held)) DropTaunt();

        var previous = _currentTauntEnemy;
        // The scan starts from the held taunter's priority, so only a stronger one replaces it.
        // With none held, equals go by distance: a 1 at 4 m yields to a 1 at 3 m, and that to a 2
        // at 5 m, if each is within its TauntRadius.
        var (floor, best) = (previous?.tauntPriority ?? 0, float.MaxValue);
        for (var i = 0; i < playerEnemiesRadar.visibleTargets.Count; i++)
        {
            var (enemy, place) = (playerEnemiesRadar.enemyHitables[i], playerEnemiesRadar.visibleTargets[i]);
            if (enemy.tauntPriority < floor || enemy.isDead) continue;

            var distance = DistanceTo(place);
            var isBetter = enemy.tauntPriority > floor || (previous is null && distance < best);
            if (!isBetter || distance >= enemy.TauntRadius) continue;

            SetTauntEnemy(enemy, place);
            (floor, best) = (enemy.tauntPriority, distance);
        }

        if (_currentTauntEnemy is not { tauntPriority: >= BindingTaunt } taunter) return false;

        if (taunter != previous) ShowTaunt(taunter);
        return true;
    }

    private void UpdateTarget()
    {
        if (TrackCamera.isTracking || ReviveController.IsOffering)
        {
            hasTarget = false;
            return;
        }

        var visible = playerEnemiesRadar.visibleTargets;
        // An empty radar makes the search return false, which clears the flag.
        if (!hasTarget || !visible.Contains(detectedTransform!))
            hasTarget = FindClosestTarget(isRetargeting: false);
        else if (visible.Count > 1 && DistanceTo(detectedTransform!) > changeAimDistanceFromCurrentTarget)
            FindClosestTarget(isRetargeting: true);
    }

    /// <summary>
    /// When retargeting, the caller ignores the result, so a failed search keeps the present
    /// target. With distToChangedAimTarget at 4, an enemy at 5 m is passed over even if the present
    /// one stands at 9 m.
    /// </summary>
    private bool FindClosestTarget(bool isRetargeting)
    {
        var visible = playerEnemiesRadar.visibleTargets;
        var (nearest, shortest) = (-1, float.MaxValue);
        for (var i = 0; i < visible.Count; i++)
        {
            var distance = DistanceTo(visible[i]);
            if (distance < shortest && (!isRetargeting || distance <= distToChangedAimTarget))
                (nearest, shortest) = (i, distance);
        }

        if (nearest >= 0) Choose(playerEnemiesRadar.enemyHitables[nearest], visible[nearest]);
        return nearest >= 0;
    }

    private void Choose(EnemyHitable enemy, Transform place) =>
        (enemyHitable, detectedTransform, shootTarget, hasTarget) = (enemy, place, enemy.hitTransform, true);

    private void LetGoOfTarget()
    {
        hasTarget = false;
        DropTaunt();
    }

    /// <summary>
    /// The edge counts here but not when a taunt begins: at exactly TauntRadius a held taunter
    /// stays, while a new one is not taken.
    /// </summary>
    private bool StillTaunts(EnemyHitable enemy) =>
        enemy is { isDead: false, IsGone: false, Object.IsActive: true }
        && DistanceTo(enemy.Transform) <= enemy.TauntRadius;

    private void ShowTaunt(EnemyHitable taunter)
    {
        playerColorsController.Pulsate(BodyMasks.Head, DebuffColors.Taunted, 1, 2);
        PlaceTauntIndicators(taunter.Object, isShown: true);
    }

    /// <summary>
    /// The priority is read before the field is cleared, as only a binding taunt has pulsing and
    /// indicators to undo. The target itself stays, so UpdateTarget may keep the same enemy.
    /// </summary>
    private void DropTaunt()
    {
        if (_currentTauntEnemy is { tauntPriority: >= BindingTaunt })
        {
            playerColorsController.StopPulsating();
            PlaceTauntIndicators(Object, isShown: false);
        }

        _currentTauntEnemy = null;
    }

    private void PlaceTauntIndicators(SceneObject over, bool isShown)
    {
        // The parent is set first because the local position is measured from it.
        _targetTauntIndicator.SetParent(over, keepWorldPose: false);
        _targetTauntIndicator.Transform.LocalPosition = isShown ? TauntIndicatorPlace : Vector3.Zero;
        _targetTauntIndicator.SetActive(isShown);
        _playerTauntIndicator.SetActive(isShown);
    }

    private float DistanceTo(Transform place) => Vector3.Distance(Transform.Position, place.Position);
}
