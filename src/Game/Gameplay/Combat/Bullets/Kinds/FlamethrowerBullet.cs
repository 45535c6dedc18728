/*
 * Waits out a short delay, then deals its damage in a single frame and destroys itself. Fly counts
 * the delay and calls Burn, which gathers colliders around the shooter and tests each with
 * Reaches, unless it is the point-blank target. OnEnabled restarts the count for an instance that
 * is enabled again.
 */
namespace Grimhold.Gameplay;

/// <summary>One burst of flame: it doesn't move, and burns everybody in a cone once.</summary>
public sealed class FlamethrowerBullet : Bullet
{
    private const float IgnitionSeconds = 0.025f;
    private const float ConeDegrees = 22;
    private const float PointBlankMetres = 1;
    private const double DamageShare = 0.25;

    /// <summary>Its reach from the shooter, in metres.</summary>
    [Authored] public float hitDistance;

    /// <summary>The layers that it searches.</summary>
    [Authored] public uint enemiesLayers;

    /// <summary>The layers that shield from it.</summary>
    [Authored] public uint obstacleLayer;

    private float _age;

    protected override void OnEnabled() => _age = 0;

    protected override void Fly()
    {
        _age += Time.Delta;
        if (_age < IgnitionSeconds) return;

        Burn();
        DestroyBullet();
    }

    private void Burn()
    {
        var near = TakePointBlankTarget(enemiesLayers);
        var colliders = Search(shooterTransform.Position with { Y = Transform.Position.Y }, hitDistance, enemiesLayers);
        if (colliders is [{ Object.Tag: Tags.Player }, ..])
        {
            OnPlayerHit(Transform.Position);
            return;
        }

        // Damage of 200 burns for 50, but in an invasion the held weapon's full damage replaces
        // it.
        var amount = BaseAttackController.IsInvasionState && DamagePipeline.WeaponDamage is { } full
            ? full
            : damage.MulByDouble(DamageShare);

        foreach (var collider in colliders)
        {
            if (collider.FindAbove<EnemyHitable>() is not { } receiver) continue;

            var place = receiver.hitTransform.Position;
            if (collider != near && !Reaches(place)) continue;

            // A dead foe matches neither branch and is passed over.
            if (IsLivingFoe(receiver)) OnEnemyHit(place, receiver, amount, fromPlayer: true, playParticle: true);
            else if (!IsFoe(receiver.Object)) TryHitAimedProp(amount);
        }
    }

    private bool Reaches(Vector3 place)
    {
        var way = place - startPos;
        // The angle counts to either side of the flight, so the cone is 44 degrees wide. Under one
        // metre any angle will do, but an obstacle still shields.
        return (way.AngleTo(flyDirection) < ConeDegrees || way.Length() < PointBlankMetres)
            && !Physics.IsBlocked(startPos, place, obstacleLayer);
    }
}
