namespace Grimhold.Gameplay;

/// <summary>Runs after a raged enemy's target, and tells the enemy when it is in reach.</summary>
public sealed class EnemieTargetFollower : SceneComponent
{
    private const float ShortOfTarget = 0.2f;
    private const float WidestAngle = 30;

    /// <summary>It keeps its direction during an attack, which can then be sidestepped.</summary>
    [Authored] public bool freezeRotationOnAttack;

    private Enemie enemie = null!;
    private EnemieRaging enemieRaging = null!;
    private EnemieAttack enemieAttack = null!;
    private EnemyBossAttack? enemyBossAttack;
    private FerryChecker? ferryChecker;

    public bool isFollowing { get; private set; }

    /// <summary>
    /// It rides on a deck, where there are no paths: it stands, turns and strikes at what comes near.
    /// </summary>
    private bool IsAdrift => ferryChecker is { isOnFerry: true } && !enemie.navMeshAgent.IsOnSurface;

    protected override void OnWake()
    {
        (enemie, enemieRaging) = (Require<Enemie>(), Require<EnemieRaging>());
        (enemieAttack, enemyBossAttack) = (Require<EnemieAttack>(), Get<EnemyBossAttack>());
        ferryChecker = Get<FerryChecker>();
    }

    protected override void OnUpdate()
    {
        if (enemie.IsSpawning || enemie.IsFlinching) return;

        if (!enemie.IsRaged || enemie.isDead || enemieRaging.enemyTarget is not { IsGone: false } target)
        {
            isFollowing = false;
            return;
        }

        Chase(target);
        if (enemie.IsAttacking ? !freezeRotationOnAttack : IsAdrift) enemie.TurnTowards(target.Transform.Position);
    }

    private void Chase(EnemyTarget target)
    {
        var agent = enemie.navMeshAgent;
        agent.Chase(target.Transform);
        agent.Speed = enemie.enemieData.followSpeed;

        if (!enemie.IsAttacking && IsInReach(target))
        {
            isFollowing = false;
            if (!enemie.CanAttack) enemie.OnCanAtack();
        }
        else if (!enemieAttack.isAttacking && (enemieAttack.Enabled || enemyBossAttack is not null || !agent.HasPath))
        {
            isFollowing = true;
            if (enemie.CanAttack) enemie.OnNotCanAtack();
        }
    }

    private bool IsInReach(EnemyTarget target)
    {
        var agent = enemie.navMeshAgent;
        var place = target.Transform.Position;

        // The path may end beside the target. Without a path the distance is infinite.
        var distance = IsAdrift
            ? Vector3.Distance(Transform.Position, place)
            : agent.RemainingDistance + Vector3.Distance(agent.Destination, place);
        var reach = distance - ShortOfTarget - target.myRadius;
        if (reach > enemie.enemieData.hitStartRadius) return false;

        // A target on whose very place it stands lies in no direction at all.
        var way = (place - Transform.Position).Flat();
        return way.Length() <= ShortOfTarget || Transform.Forward.AngleTo(way) <= WidestAngle;
    }
}
