namespace Grimhold.Gameplay;

/// <summary>Homes in on its target and jumps on to the nearest one that it has not visited.</summary>
public sealed class StaffBullet : Bullet
{
    private const float HitDistance = 0.5f;

    /// <summary>It stays this many seconds after its end, for its trail to catch up.</summary>
    private const float LingerSeconds = 0.3f;

    /// <summary>The layers searched for the next target.</summary>
    [Authored] public uint castLayers;

    /// <summary>How far it jumps, in metres.</summary>
    [Authored] public float chainRadius;

    /// <summary>The share of its damage that each jump takes.</summary>
    [Authored] public float damagePercLoose;

    private readonly List<EnemyHitable> enemyHits = [];
    private bool active;
    private bool isDamageDealt;

    public void SetData(EnemyHitable? target)
    {
        (targetHitable, isDamageDealt) = (target, false);
        if (target is not null) enemyHits.Add(target);
    }

    public override void OnChainStaffBullet()
    {
        if (NearestUnvisited() is not { } next)
        {
            DestroyBullet();
            return;
        }

        Weaken(damagePercLoose);
        SetData(next);
    }

    public override void DestroyBullet()
    {
        if (!active) return;

        active = false;
        After(LingerSeconds, this, static self => self.Vanish());
    }

    protected override void OnEnabled()
    {
        enemyHits.Clear();
        SetData(targetHitable);
        active = true;
    }

    protected override void Fly()
    {
        if (!active) return;
        if (targetHitable.IfAlive() is not { Object.IsActive: true } target)
        {
            DestroyBullet();
            return;
        }

        var goal = target.hitTransform.Position;
        Transform.LookAt(goal);
        Transform.Position = Transform.Position.MovedTowards(goal, bulletData.speed * Time.Delta);
        if (Vector3.Distance(Transform.Position, goal) <= HitDistance) Arrive(target);
    }

    private void Arrive(EnemyHitable target)
    {
        if (IsLivingFoe(target))
        {
            OnEnemyHit(Transform.Position, target, damage, fromPlayer: true, playParticle: true);
        }
        else if (IsFoe(target.Object))
        {
            // Another shot killed the target first: no hit is spent on a corpse.
            OnChainStaffBullet();
        }
        else if (!isDamageDealt && DamagePipeline.WeaponDamage is { } amount)
        {
            isDamageDealt = true;
            SetBulletDamage(amount);
            TryHitAimedProp(amount);
        }
    }

    private EnemyHitable? NearestUnvisited()
    {
        var (place, shortest) = (Transform.Position, float.PositiveInfinity);
        EnemyHitable? nearest = null;
        foreach (var collider in Search(place, chainRadius, castLayers))
        {
            if (collider.FindAbove<EnemyHitable>() is not { } receiver || enemyHits.Contains(receiver)) continue;

            var distance = Vector3.DistanceSquared(place, receiver.Transform.Position);
            if (distance < shortest) (nearest, shortest) = (receiver, distance);
        }

        return nearest;
    }

    private void Vanish() => base.DestroyBullet();
}
