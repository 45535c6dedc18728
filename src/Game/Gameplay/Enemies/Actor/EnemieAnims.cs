/*
 * Translates an enemy's gait and events into animator flags, triggers and clips. OnWake subscribes
 * to the enemy's events for attack, flinch and death, while the gait is polled in OnLateUpdate and
 * written only when it differs from lastState. Attacks and flinches play on layers of their own,
 * which other parts reach through the public methods.
 */
namespace Grimhold.Gameplay;

/// <summary>Shows an enemy's state on its animator.</summary>
public sealed class EnemieAnims : SceneComponent
{
    public const int AttackLayer = 1;
    public const int ArrivalLayer = 2;
    public const int HitLayer = 3;

    /// <summary>Set while an attack modifier holds the enemy in its stance.</summary>
    public const string UltimateFlag = "Ultimate_state";

    private const float AttackFade = 0.1f;
    private const float SlowerFadeOfShooters = 10;

    /// <summary>Other parts play the attacks, so the usual one is left out.</summary>
    [Authored] public bool useCustomAttackAnims;

    /// <summary>Defaults to the first animator among the children.</summary>
    [Authored] public Animator anims = null!;

    private Enemie enemie = null!;
    /// <summary>
    /// The gait last written to the animator.
    /// </summary>
    private Enemie.EnemieTransitionState lastState;

    public void TriggerAnimation(string key)
    {
        anims.ResetTrigger(key);
        anims.Trigger(key);
    }

    public void DoCustomAttackAnim(string animKey, float speed) => DoCustomAttackAnim(animKey, AttackFade, speed);

    /// <summary>
    /// The speed given here sets only the AttackSpeed parameter. The fade is shortened by the
    /// enemy's own attackSpeed: 0.1 seconds at an attackSpeed of 2 becomes 0.05.
    /// </summary>
    public void DoCustomAttackAnim(string animKey, float time, float speed)
    {
        anims.Set("AttackSpeed", speed);
        anims.Play(animKey, AttackLayer, time / enemie.enemieData.attackSpeed);
    }

    public void CrossFadeAnimation(string name, float transitionDuration, int layer, float timeOffset) =>
        anims.Play(name, layer, transitionDuration, timeOffset);

    /// <summary>
    /// Leaves the way out of the attack to the animator's transitions, whereas CancelAttackAnim
    /// plays Idle on the attack layer directly.
    /// </summary>
    public void StopAttackAnim() => anims.Trigger("StopAttack");

    public void CancelAttackAnim() => anims.Play("Idle", AttackLayer);

    public void SetBool(string key, bool state) => anims.Set(key, state);

    public void SetAnimSpeed(float speed) => anims.Speed = speed;

    /// <summary>
    /// Clears all three flags before setting one, so that two gaits are never left on together.
    /// OnEndSpawn calls it even when the gait has not changed.
    /// </summary>
    public void UpdateTransitionAnims()
    {
        lastState = enemie.enemieTransitionState;
        anims.Set("Idle", false);
        anims.Set("Walking", false);
        anims.Set("Running", false);
        anims.Set(FlagOf(lastState), true);
    }

    protected override void OnWake()
    {
        enemie = Require<Enemie>();
        anims ??= FindBelow<Animator>()!;
        if (!useCustomAttackAnims) enemie.onBeginAtack.Add(DoAttackAnim);
        enemie.onStartGetHit.Add(StopAttackAnim);
        enemie.onDie.Add(() => anims.Trigger("Die"));
    }

    /// <summary>
    /// Runs after the updates, so a gait that Enemie found in this frame is shown in the same
    /// frame.
    /// </summary>
    protected override void OnLateUpdate()
    {
        if (enemie.enemieTransitionState != lastState) UpdateTransitionAnims();
    }

    /// <summary>
    /// Matches the Idle to which ResetEnemie returns a pooled enemy, so its first step counts as a
    /// change.
    /// </summary>
    protected override void OnDisabled() => lastState = Enemie.EnemieTransitionState.Idle;

    private void DoAttackAnim()
    {
        var data = enemie.enemieData;
        // A shooter fades in over 0.1 * 10 = 1 second, before the division by attackSpeed.
        DoCustomAttackAnim("Attack", data.isRanged ? AttackFade * SlowerFadeOfShooters : AttackFade, data.attackSpeed);
    }

    private static string FlagOf(Enemie.EnemieTransitionState state) => state switch
    {
        Enemie.EnemieTransitionState.Walking => "Walking",
        Enemie.EnemieTransitionState.Running => "Running",
        _ => "Idle",
    };
}
