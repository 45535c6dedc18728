/*
 * Alternates a boss between runs of its simple attack and runs of one special attack. On waking it
 * picks the first behaviour and subscribes StartAttack to the enemy's onCanAtack. Each attack must
 * finish with a call to OnEndAttack, which counts it off and picks the next. The choice also sets
 * the distance at which the enemy begins to attack.
 */
namespace Grimhold.Gameplay;

/// <summary>A boss's rhythm: some simple attacks, then some of one special kind, and again.</summary>
public sealed class EnemyBossAttack : SceneComponent
{
    [Authored] public BossAttackBehaviour simpleBossAttackBehaviour = null!;

    /// <summary>How many simple attacks come in a row.</summary>
    [Authored] public MinMaxSliderInt simpleAttacksRange = new(1, 1);

    [Authored] public List<BossAttackBehaviour> specialBossAttackBehaviours = [];

    /// <summary>How many special attacks come in a row.</summary>
    [Authored] public MinMaxSliderInt specialAttacksRange = new(1, 1);

    private Enemie enemie = null!;
    private BossAttackBehaviour? lastSpecialAttackBehaviour;
    private int simpleAttacksLeft;
    private int specialAttackLeft;

    public bool isAttacking { get; private set; }

    public bool onSimpleAttack { get; private set; }

    public bool onSpecialAttack { get; private set; }

    public BossAttackBehaviour currBossAttackBehaviour { get; private set; } = null!;

    public void OnEndAttack()
    {
        isAttacking = false;
        // The enemy is told of the end before the next choice overwrites its hitStartRadius.
        enemie.OnEndAttack();
        enemie.OnNotCanAtack();
        SetNewBossAttackBehaviour();
    }

    protected override void OnWake()
    {
        enemie = Require<Enemie>();
        enemie.onCanAtack.Add(StartAttack);
        SetNewBossAttackBehaviour();
    }

    private void StartAttack()
    {
        isAttacking = true;
        currBossAttackBehaviour.DoAttack(enemie.enemieData.damage.Value);
    }

    private void SetNewBossAttackBehaviour()
    {
        // Both flags are false on the first call, so a boss opens with the simple phase. With
        // ranges drawn as 2 and 1 it plays simple, simple, special, simple. A draw of 0 still
        // gives one attack, because the count is checked after it. Without specials the simple
        // phase goes on and its counter runs below zero.
        if (onSimpleAttack)
        {
            if (--simpleAttacksLeft <= 0 && specialBossAttackBehaviours.Count > 0) BeginSpecialPhase();
        }
        else if (!onSpecialAttack || --specialAttackLeft < 1)
        {
            BeginSimplePhase();
        }

        enemie.enemieData.hitStartRadius = currBossAttackBehaviour.attackStartDistance;
    }

    private void BeginSimplePhase()
    {
        (onSimpleAttack, onSpecialAttack) = (true, false);
        simpleAttacksLeft = simpleAttacksRange.GetRandomValue();
        currBossAttackBehaviour = simpleBossAttackBehaviour;
    }

    private void BeginSpecialPhase()
    {
        (onSimpleAttack, onSpecialAttack) = (false, true);
        specialAttackLeft = specialAttacksRange.GetRandomValue();

        // Picking from a copy keeps the authored list whole. The last special is left out unless
        // it is the only choice, as the pick needs something to choose from.
        List<BossAttackBehaviour> choices = [.. specialBossAttackBehaviours];
        if (lastSpecialAttackBehaviour is not null && choices.Count > 1) choices.Remove(lastSpecialAttackBehaviour);
        currBossAttackBehaviour = lastSpecialAttackBehaviour = Rng.Shared.Pick(choices);
    }
}
