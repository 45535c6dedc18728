/*
 * Chooses an attack target by scanning the registered targets and keeping the best candidate so
 * far. Best drops those that are inactive, out of range or hidden, and the player while out of
 * play or shielded. EnemieRaging also uses the two player checks on their own.
 */
namespace Grimhold.Gameplay;

/// <summary>How enemies and hostile turrets pick whom to attack.</summary>
internal static class TargetChoice
{
    public static bool IsPlayerOutOfPlay =>
        !PlayerController.instance.IsAlive()
        || PlayerController.instance.roomChecker.currentRoom is { isSafeRoom: true }
        || PlayerHealth.instance.isDead;

    public static bool IsPlayerShielded => PlayerReviveController.instance is { isOnReviveShieldEffect: true };

    /// <summary>The most important target in sight; of equals the nearest, and then the first.</summary>
    public static EnemyTarget? Best(Vector3 from, float radius, uint obstacles, bool byTurret)
    {
        EnemyTarget? best = null;
        var bestDistance = 0f;
        foreach (var target in EnemyTargetsController.instance.enemyTargets)
        {
            if (!target.isActive || (target.forTurrets && !byTurret)) continue;
            if (target.isPlayer && (IsPlayerOutOfPlay || IsPlayerShielded)) continue;

            var distance = DistanceTo(target, from);
            // From inside the target's radius the distance is 0, and then no obstacle can block
            // the view.
            if (distance > radius || Sight.IsBlocked(from, target.Transform.Position, distance, obstacles)) continue;

            // Importance outranks distance: 2 at 9 m beats 1 at 3 m. The strict comparison keeps
            // the earlier of two full equals.
            var isBetter = best is null || target.importance > best.importance
                || (target.importance == best.importance && distance < bestDistance);
            if (isBetter) (best, bestDistance) = (target, distance);
        }

        return best;
    }

    /// <summary>Metres to the surface of a target.</summary>
    public static float DistanceTo(EnemyTarget target, Vector3 from) =>
        MathF.Max(Vector3.Distance(from, target.Transform.Position) - target.myRadius, 0);
}
