namespace Grimhold.Gameplay;

/// <summary>Takes the hero's hits on an enemy, a turret or a prop, and makes an enemy flinch.</summary>
public sealed class EnemyHitable : SceneComponent
{
    /// <summary>Seconds that a hit stops it and breaks off its attack. With 0 it cannot be stopped.</summary>
    [Authored] public float hitTime;

    /// <summary>Seconds of the fade into the flinch.</summary>
    [Authored] public float hitTransitionDuration = 0.03f;

    /// <summary>Seconds into its clip at which the flinch begins.</summary>
    [Authored] public float hitAnimTimeOffset;

    [Authored] public string hitAnimName = "Hit";

    /// <summary>Every bullet does <see cref="customHitDamage"/>, whatever the weapon.</summary>
    [Authored] public bool useCustomHitDamage;

    [Authored] public int customHitDamage;

    /// <summary>The hero aims at a higher level first; 0 is no taunt.</summary>
    [Authored] public int tauntPriority;

    /// <summary>Metres within which the taunt works.</summary>
    [Authored] public float tauntRadius;

    [Authored] public Color tauntColor = new(1, 0, 0, 0.3f);

    /// <summary>Where bullets aim.</summary>
    [Authored] public Transform hitTransform = null!;

    /// <summary>Tells whether the hit came from the player.</summary>
    [Authored] public readonly WiredEvent<bool> onGetHit = new();

    /// <summary>Carries the damage of every hit, usually to a <see cref="Health"/>.</summary>
    [Authored] public readonly WiredEvent<BigInteger> onGetHitOstrelEvent = new();

    private EnemieAnims? enemieAnims;
    private Delay hitCD;

    public Enemie? enemie { get; private set; }

    public Turret? turret { get; private set; }

    /// <summary>Set by the prop itself.</summary>
    public DestructibleProp? prop { get; set; }

    public bool onHit { get; private set; }

    public bool isDead { get; private set; }

    public float TauntRadius =>
        tauntPriority != 0 ? tauntRadius : PlayerShooter.instance.changeAimDistanceFromCurrentTarget;

    public void GetHit(BigInteger damage, bool fromPlayer)
    {
        if (hitTime > 0 && !GameModeController.isInMissionProtector) StartFlinch();

        GameEventController.instance.SendAmount(GameEvent.DamageDealt, damage);
        GameEventController.instance.SendAmount(GameEvent.MaxDamageDealt, damage);
        onGetHit.Invoke(fromPlayer);
        onGetHitOstrelEvent.Invoke(damage);
    }

    public void Die() => isDead = true;

    protected override void OnWake()
    {
        (enemie, turret, enemieAnims) = (Get<Enemie>(), Get<Turret>(), Get<EnemieAnims>());
        Get<Health>()?.onDie.Add(Die);
    }

    protected override void OnEnabled() => isDead = false;

    protected override void OnDisabled()
    {
        hitCD.Cancel();
        if (onHit) EndFlinch();
    }

    private void StartFlinch()
    {
        enemieAnims?.CrossFadeAnimation(hitAnimName, hitTransitionDuration, EnemieAnims.HitLayer, hitAnimTimeOffset);
        onHit = true;
        hitCD.Cancel();
        hitCD = After(hitTime, this, static self => self.EndFlinch());
        enemie?.OnStartHit();
    }

    private void EndFlinch()
    {
        onHit = false;
        enemie?.OnEndHit();
    }
}
