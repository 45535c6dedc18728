namespace Grimhold.Gameplay;

/// <summary>One attack of a boss: a wait, the act itself, and a rest in which the boss can be punished.</summary>
public abstract class BossAttackBehaviour : SceneComponent
{
    /// <summary>The animator's state of the attack.</summary>
    [Authored] public string animKey = "";

    /// <summary>The animator's trigger at its end.</summary>
    [Authored] public string exitAnimTrigger = "StopAttack";

    /// <summary>Seconds before it begins.</summary>
    [Authored] public float attackStartDelay;

    /// <summary>Seconds that it lasts.</summary>
    [Authored] public float attackTime;

    /// <summary>Begun with the attack. Unless it calls one of the public steps, nobody is hurt.</summary>
    [Authored] public ActionListInvoker attackStartActions = null!;

    /// <summary>Divides all its times but that of a jump.</summary>
    [Authored] public float attackSpeed = 1;

    /// <summary>Seconds of rest after it.</summary>
    [Authored] public float afterAttackDelay;

    /// <summary>Metres from the target at which the boss begins it.</summary>
    [Authored] public float attackStartDistance;

    [Authored] public AttackIndicatorData attackIndicatorData = new();

    /// <summary>Raised when a marked area is struck.</summary>
    [Authored] public readonly WiredEvent onStrike = new();

    private EnemieRaging enemieRaging = null!;
    private EnemyBossAttack enemyBossAttack = null!;

    public bool isOnAttack { get; private set; }

    protected Enemie enemie { get; private set; } = null!;

    protected EnemieAnims enemieAnims { get; private set; } = null!;

    protected Vector3 TargetPosition => enemieRaging.enemyTarget!.Transform.Position;

    /// <summary>A series of strikes ends when the hero dies: none may follow him to his respawn point.</summary>
    protected bool HasLivingTarget => enemieRaging.HasLivingTarget;

    /// <summary>While true, the attack goes on past its duration.</summary>
    protected virtual bool IsBusy => false;

    public virtual void DoAttack(BigInteger damage)
    {
        attackIndicatorData.damage = damage;
        isOnAttack = true;
        StopRoutines();
        Run(Attack());
    }

    protected override void OnWake()
    {
        enemie = FindAbove<Enemie>()!;
        (enemieRaging, enemieAnims) = (enemie.Require<EnemieRaging>(), enemie.Require<EnemieAnims>());
        enemyBossAttack = enemie.Require<EnemyBossAttack>();
        enemie.onDie.Add(Halt);
    }

    protected virtual void BeginAnimation() => enemieAnims.DoCustomAttackAnim(animKey, attackSpeed);

    protected Wait Lasting(float seconds) => Wait.Seconds(seconds / attackSpeed);

    /// <summary>Telegraphs a strike on the ground, which plays the effect when it falls.</summary>
    protected void Mark(Vector3 position, Quaternion rotation, Effect? effect)
    {
        var area = attackIndicatorData;
        AttackIndicatorSpawner.instance.SpawnIndicator(
            null, position, rotation, area.radius, area.angle, area.cutaway, area.fillTime / attackSpeed, area.damage,
            () => Strike(position, effect));
    }

    private IEnumerator<Wait> Attack()
    {
        yield return Lasting(attackStartDelay);
        if (!enemie.CanAttack || !HasLivingTarget)
        {
            isOnAttack = false;
            enemie.OnEndAttack();
            yield break;
        }

        enemie.OnBeginAttack();
        BeginAnimation();
        attackStartActions.BeginActions(attackSpeed);
        yield return Lasting(attackTime);
        while (IsBusy) yield return Wait.NextFrame();

        enemieAnims.TriggerAnimation(exitAnimTrigger);
        isOnAttack = false;
        yield return Lasting(afterAttackDelay);

        enemyBossAttack.OnEndAttack();
        StopRoutines();
    }

    private void Strike(Vector3 position, Effect? effect)
    {
        if (effect.IsAlive())
        {
            effect.Transform.Position = position;
            effect.Play();
        }

        onStrike.Invoke();
    }

    private void Halt()
    {
        isOnAttack = false;
        StopRoutines();
        attackStartActions.StopRoutines();
    }
}
