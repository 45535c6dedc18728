namespace Grimhold.Gameplay;

/// <summary>Strikes again and again while the target is in reach. For a shooter it only provides the timing.</summary>
public sealed class EnemieAttack : SceneComponent
{
    /// <summary>No melee blow is dealt: the damage comes from an <see cref="EnemieShooter"/>.</summary>
    [Authored] public bool isRanged;

    /// <summary>Degrees of the cone in front of it in which a blow lands.</summary>
    [Authored] public float blowAngle = 360;

    /// <summary>Raised when a blow falls, whether it lands or not.</summary>
    [Authored] public readonly WiredEvent onTryAttack = new();

    private Enemie enemie = null!;
    private EnemieRaging enemieRaging = null!;
    private Delay _nextStep;
    private Delay _blow;

    /// <summary>An attack is under way or about to begin, and the enemy will not leave it to follow.</summary>
    public bool isAttacking { get; private set; }

    private EnemieData Data => enemie.enemieData;

    public void TryAttackTarget()
    {
        if (ReviveController.IsOffering) return;

        onTryAttack.Invoke();
        if (enemieRaging.enemyTarget is not { } target || enemieRaging.DistanceTo(target) > Data.hitRadius) return;
        if (Transform.Forward.AngleTo((target.Transform.Position - Transform.Position).Flat()) > blowAngle / 2) return;

        var caughtUp = ShopBonusesController.instance.GetShopBonusByType(ShopBonusType.Health).lastLevelBonusValue;
        var damage = target.useCustomDamage ? target.customDamage : Data.damage.MulByDouble(caughtUp);
        if (PlayerHealth.instance.IsReviveProtectionActive || damage <= 0) return;

        if (enemie.RogueliteRow is { } row) damage = damage.MulByDouble(row.DamageMultiplier);
        target.GetHit(damage, useHpDropUI: true, isEnemy: true, fevered: false, enemie.DamageDefinition);
    }

    protected override void OnWake() => (enemie, enemieRaging) = (Require<Enemie>(), Require<EnemieRaging>());

    // A boss carries this component switched off, so it never starts and never listens.
    protected override void OnStarted()
    {
        enemie.onCanAtack.Add(StartLoop);
        enemie.onStartGetHit.Add(BreakOff);
        enemie.onDie.Add(Halt);
    }

    protected override void OnDisabled() => Halt();

    private void StartLoop()
    {
        isAttacking = true;
        Then(Data.attackStartDelay / Data.attackSpeed, static self => self.AttackIfPossible());
    }

    private void AttackIfPossible()
    {
        if (enemie.CanAttack && enemieRaging.HasLivingTarget)
        {
            Attack();
            return;
        }

        EndAttack();

        // It stands in reach already, and nobody calls it again when a target that has fallen is revived.
        Then(Data.GetAttackDelay(), static self => self.TryAgain());
    }

    private void TryAgain()
    {
        if (enemie.CanAttack) AttackIfPossible();
    }

    private void Attack()
    {
        isAttacking = true;
        enemie.OnBeginAttack();
        _blow = After(Data.doDamageTime / Data.attackSpeed, this, static self => self.LandBlow());
        Then(Data.attackTime / Data.attackSpeed, static self => self.Pause());
    }

    private void LandBlow()
    {
        if (!isRanged && enemieRaging.HasLivingTarget) TryAttackTarget();
    }

    private void Pause()
    {
        EndAttack();
        Then(Data.GetAttackDelay(), static self => self.AttackAgain());
    }

    private void AttackAgain()
    {
        if (enemie.CanAttack) Attack();
    }

    private void BreakOff()
    {
        Halt();
        enemie.OnEndAttack();
    }

    private void EndAttack()
    {
        isAttacking = false;
        enemie.OnEndAttack();
    }

    private void Halt()
    {
        _nextStep.Cancel();
        _blow.Cancel();
        isAttacking = false;
    }

    private void Then(float seconds, Action<EnemieAttack> step)
    {
        _nextStep.Cancel();
        _nextStep = After(seconds, this, step);
    }
}
