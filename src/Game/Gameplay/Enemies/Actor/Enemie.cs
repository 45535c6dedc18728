/*
 * Keeps an enemy's state in several enums that change independently, and turns calls from its
 * other parts into state changes, orders to the nav agent and events. Coming into reach raises
 * onCanAtack, on which EnemieAttack starts its loop and calls back through OnBeginAttack and
 * OnEndAttack. A flinch overrides this: until OnEndHit, changes of reach are ignored and Resume
 * does nothing. Init or WakeAt must prepare the enemy first, and ResetEnemie also brings a dead
 * one back for reuse.
 */
namespace Grimhold.Gameplay;

/// <summary>The main component of an enemy: its stats, its state, and the events that its other parts share.</summary>
public sealed partial class Enemie : SceneComponent
{
    private const float StandingSpeed = 0.1f;
    private const float SnapReach = 100;

    [Authored] public EnemieData enemieData = new();

    /// <summary>The part that the hero's radar sees and his bullets hit.</summary>
    [Authored] public Transform colliderTransform = null!;

    /// <summary>Seconds that its corpse stays.</summary>
    [Authored] public float deathTime = 1.5f;

    [Authored] public readonly WiredEvent onCanAtack = new();
    [Authored] public readonly WiredEvent onBeginAtack = new();
    [Authored] public readonly WiredEvent onNotCanAtack = new();
    [Authored] public readonly WiredEvent onStartRaged = new();
    [Authored] public readonly WiredEvent onStopRaged = new();
    [Authored] public readonly WiredEvent onStartGetHit = new();
    [Authored] public readonly WiredEvent onDie = new();

    /// <summary>
    /// The agent's own avoidance setting, kept here while the enemy spawns with avoidance off.
    /// </summary>
    private bool obstacleAvoidanceType = true;

    /// <summary>
    /// The first member of each enum is the value that a new enemy starts with, so it counts as
    /// spawning until OnEndSpawn.
    /// </summary>
    public enum EnemySpawnState { Spawning, Spawned }

    public enum EnemieTransitionState { Idle, Walking, Running }

    public enum EnemieRageState { Normal, Raged }

    public enum EnemieCanAttackState { Normal, Active }

    public enum EnemieAttackState { Deactive, Active }

    public enum EnemieGetHitState { Deactive, Active }

    public EnemySpawnState enemySpawnState { get; private set; }

    public EnemieTransitionState enemieTransitionState { get; private set; }

    public EnemieRageState enemieRageState { get; private set; }

    public EnemieCanAttackState enemieCanAttackState { get; private set; }

    public EnemieAttackState enemieAttackState { get; private set; }

    public EnemieGetHitState enemieGetHitState { get; private set; }

    public bool inited { get; private set; }

    public bool isDead { get; private set; }

    /// <summary>
    /// Looked up on first use and then kept.
    /// </summary>
    public NavAgent navMeshAgent => field ??= Require<NavAgent>();

    public Vector3 startPos { get; set; }

    public bool IsSpawning => enemySpawnState == EnemySpawnState.Spawning;

    public bool IsRaged => enemieRageState == EnemieRageState.Raged;

    public bool CanAttack => enemieCanAttackState == EnemieCanAttackState.Active;

    public bool IsAttacking => enemieAttackState == EnemieAttackState.Active;

    public bool IsFlinching => enemieGetHitState == EnemieGetHitState.Active;

    /// <summary>What its hits are reported as.</summary>
    public DamageDefinition DamageDefinition => field ??= new(enemieData.enemieType.ToString(), enemieData.isRanged);

    /// <summary>Its row in the tables of a roguelite run, or null outside a run.</summary>
    public EnemyRogueliteConfig? RogueliteRow => HeroStats.Run?.GetEnemyRogueliteData(enemieData.enemieType);

    public void Init()
    {
        navMeshAgent.TurnSpeed = enemieData.rotSpeed;
        navMeshAgent.Radius = enemieData.agentRadius;
        // Only the first Init may save the setting. A second one during the spawn would read back
        // the false written here, and OnEndSpawn would then restore that.
        if (IsSpawning && !inited)
            (obstacleAvoidanceType, navMeshAgent.AvoidsOthers) = (navMeshAgent.AvoidsOthers, false);

        ResetEnemie();
        startPos = Transform.Position;
        inited = true;
    }

    /// <summary>Activates a pooled enemy on the walkable floor nearest to a position.</summary>
    public void WakeAt(Vector3 place)
    {
        Transform.Position = place;
        Object.SetActive(true);
        if (inited) ResetEnemie();
        else Init();
    }

    /// <summary>
    /// Leaves the spawn state alone and the agent stopped; OnEndSpawn or Resume sets it walking.
    /// </summary>
    public void ResetEnemie()
    {
        enemieCanAttackState = EnemieCanAttackState.Normal;
        enemieAttackState = EnemieAttackState.Deactive;
        enemieTransitionState = EnemieTransitionState.Idle;
        enemieRageState = EnemieRageState.Normal;
        enemieGetHitState = EnemieGetHitState.Deactive;

        // Moves the enemy to the floor before the agent, which death has switched off, is enabled
        // again.
        FixPosition();
        navMeshAgent.Enabled = true;
        navMeshAgent.IsStopped = true;
        navMeshAgent.Speed = enemieData.walkSpeed;
        colliderTransform.Object.SetActive(true);
        isDead = false;

        // Within a run the row scales the authored health: 200 with a multiplier of 1.5 gives 300.
        var health = enemieData.health.Value;
        Require<Health>().ResetHealth(RogueliteRow is { } row ? health.MulByDouble(row.HpMultiplier) : health);
    }

    public void OnStartSpawn()
    {
        enemySpawnState = EnemySpawnState.Spawning;
        navMeshAgent.IsStopped = true;
    }

    public void OnEndSpawn()
    {
        enemySpawnState = EnemySpawnState.Spawned;
        // An enemy killed while it was still arriving has its agent switched off, and must not be
        // sent walking.
        if (!isDead)
        {
            FixPosition();
            navMeshAgent.AvoidsOthers = obstacleAvoidanceType;
            navMeshAgent.IsStopped = false;
        }

        Get<EnemieAnims>()?.UpdateTransitionAnims();
    }

    /// <summary>
    /// The state changes before the event, because EnemieAttack checks CanAttack when its start
    /// delay is over.
    /// </summary>
    public void OnCanAtack()
    {
        if (IsFlinching) return;

        navMeshAgent.IsStopped = true;
        enemieCanAttackState = EnemieCanAttackState.Active;
        onCanAtack.Invoke();
    }

    public void OnNotCanAtack()
    {
        if (IsFlinching) return;

        enemieCanAttackState = EnemieCanAttackState.Normal;
        // An attack under way is finished first; OnEndAttack then lets the enemy walk, since
        // CanAttack is already false.
        if (!IsAttacking) Resume();
        onNotCanAtack.Invoke();
    }

    public void OnBeginAttack()
    {
        enemieAttackState = EnemieAttackState.Active;
        onBeginAtack.Invoke();
    }

    public void OnEndAttack()
    {
        enemieAttackState = EnemieAttackState.Deactive;
        // With the target still in reach it stands and waits for the next attack.
        if (!CanAttack) Resume();
    }

    public void OnBecomeRaged()
    {
        enemieRageState = EnemieRageState.Raged;
        onStartRaged.Invoke();
    }

    /// <summary>
    /// Calm also withdraws the permission to attack, through OnNotCanAtack, which lets the enemy
    /// walk on if no attack is under way.
    /// </summary>
    public void OnStopRaged()
    {
        if (IsFlinching) return;

        enemieRageState = EnemieRageState.Normal;
        navMeshAgent.Speed = enemieData.walkSpeed;
        onStopRaged.Invoke();
        OnNotCanAtack();
    }

    public void OnStartHit()
    {
        // Must come first: EnemieAttack answers onStartGetHit by calling OnEndAttack, and only the
        // flinch keeps the Resume in there from starting the agent.
        enemieGetHitState = EnemieGetHitState.Active;
        navMeshAgent.IsStopped = true;
        enemieCanAttackState = EnemieCanAttackState.Normal;
        enemieAttackState = EnemieAttackState.Deactive;
        // Raised directly, because OnNotCanAtack returns early during a flinch.
        onNotCanAtack.Invoke();
        onStartGetHit.Invoke();
    }

    public void OnEndHit()
    {
        enemieGetHitState = EnemieGetHitState.Deactive;
        // Only a raged enemy is set walking from here; a calm one stays stopped until something
        // else resumes it.
        if (!IsAttacking && IsRaged) Resume();
    }

    /// <summary>Lets it walk on, unless it is dead or flinches.</summary>
    public void Resume()
    {
        if (!isDead && !IsFlinching) navMeshAgent.IsStopped = false;
    }

    /// <summary>One frame's turn towards a place, whatever its height.</summary>
    public void TurnTowards(Vector3 place)
    {
        var way = (place - Transform.Position).Flat().Normalized();
        // A place straight above or below leaves no heading to turn to.
        if (way == Vector3.Zero) return;

        Transform.Rotation =
            Transform.Rotation.TurnedTowards(Quaternion.LookAlong(way), enemieData.rotSpeed * Time.Delta);
    }

    protected override void OnStarted()
    {
        const float widerInBase = 5;
        if (!GameModeController.isInBaseMode) return;

        // Multiplied in place, and ResetEnemie does not undo it: a radius of 4 stays 20 when the
        // enemy is reused.
        enemieData.rageRadius *= widerInBase;
        enemieData.relaxRadius *= widerInBase;
        enemieData.relaxDistance *= widerInBase;
    }

    protected override void OnUpdate()
    {
        // During the spawn the gait keeps its last value, which is Idle after a reset.
        if (!IsSpawning) enemieTransitionState = GaitAt(navMeshAgent.Velocity.Length());
        if (isDead) TurnCorpse();
    }

    /// <summary>
    /// The margin absorbs small changes of speed. With a walkSpeed of 2, 0.05 is idle, 2.1 still
    /// walking and 2.2 running.
    /// </summary>
    private EnemieTransitionState GaitAt(float speed) =>
        speed < StandingSpeed ? EnemieTransitionState.Idle
        : speed <= enemieData.walkSpeed + StandingSpeed ? EnemieTransitionState.Walking
        : EnemieTransitionState.Running;

    private void FixPosition()
    {
        // An enemy that spawns on a deck stays there, however near the shore is.
        if (Get<FerryChecker>()?.Check() == true) return;
        // With no floor within SnapReach the enemy stays where it is.
        if (NavSurface.TryNearest(Transform.Position, SnapReach, out var nearest)) navMeshAgent.Warp(nearest);
    }
}
