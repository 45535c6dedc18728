namespace Grimhold.Base;

/// <summary>A trap. It hurts the hero who stands on it once in each active phase; a mine only once.</summary>
public sealed class DamageDealOnContact : SceneComponent
{
    public const string AttackTrigger = "Activate";

    private const float WindUpSeconds = 0.15f;
    private const float ActiveSeconds = 1;

    [Authored] internal DamageData _damageData;
    [Authored] internal bool _applySlowOnTarget;

    /// <summary>The share of his speed that the hero loses, and for how many seconds.</summary>
    [Authored] internal float _slowFactor, _slowDuration;

    /// <summary>Restarted on a hit.</summary>
    [Authored] internal SceneObject? _contactFeedback;

    [Authored] internal Animator? _anim;

    /// <summary>Restarted on each attack.</summary>
    [Authored] internal SceneObject? _animLoopFeedback;

    [Authored] internal SceneObject? _healtyStateObject, _deadStateObject;

    /// <summary>It is armed from the start, and its first hit destroys it.</summary>
    [Authored] internal bool _selfDestructOnTouch;

    /// <summary>Seconds for which it stays after destroying itself.</summary>
    [Authored] internal float _destructionDelay = 1.5f;

    [Authored] internal bool _hideAfter = true;

    private bool _active;
    private Routine? _attackRoutine;

    public void SetDamageData(int damage) => _damageData.Damage = new Vector2(damage);

    public void SetCooldown(float cooldown) => _damageData.CoolDown = cooldown;

    public void ApplySlowFactor(float slowFactor) => _slowFactor = slowFactor;

    public void InactivateTrap()
    {
        _attackRoutine?.Stop();
        _active = false;
    }

    protected override void OnStarted()
    {
        if (_selfDestructOnTouch) _active = true;
        else _attackRoutine = Run(Cycle());
    }

    protected override void OnTriggerStay(Collider other)
    {
        if (!_active || other.Object.Tag != Tags.Player || HeroExposure.IsSpirit) return;

        _active = false;
        HeroExposure.Hurt(Mathf.RoundToInt(_damageData.Damage.X), null);
        PlayAttack();
        if (_applySlowOnTarget) PlayerController.instance.ApplySlowFactor(_slowFactor, _slowDuration).Forget();
        _contactFeedback?.Restart();
        if (_selfDestructOnTouch) Run(SelfDestruct());
    }

    private IEnumerator<Wait> Cycle()
    {
        // The defender's cooldown is applied later in the frame in which the trap starts.
        yield return Wait.NextFrame();

        while (true)
        {
            _active = false;
            yield return Wait.Seconds(_damageData.CoolDown);
            PlayAttack();
            yield return Wait.Seconds(WindUpSeconds);
            _active = true;
            yield return Wait.Seconds(ActiveSeconds);
        }
    }

    private void PlayAttack()
    {
        _anim?.Trigger(AttackTrigger);
        _animLoopFeedback?.Restart();
    }

    private IEnumerator<Wait> SelfDestruct()
    {
        if (_healtyStateObject is not null && _deadStateObject is not null)
        {
            _healtyStateObject.SetActive(false);
            _deadStateObject.SetActive(true);
        }

        yield return Wait.Seconds(_destructionDelay);
        Require<Collider>().Enabled = false;
        if (_hideAfter) Object.SetActive(false);
    }

    /// <param name="CoolDown">Seconds between two active phases.</param>
    /// <param name="Damage">The first component is the damage of a hit.</param>
    public record struct DamageData(float CoolDown, Vector2 Damage);
}
