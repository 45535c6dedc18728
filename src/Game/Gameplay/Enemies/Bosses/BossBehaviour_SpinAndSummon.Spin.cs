namespace Grimhold.Gameplay;

public sealed partial class BossBehaviour_SpinAndSummon
{
    private const float LeastSecondsBetweenHits = 0.2f;

    /// <summary>Seconds of the wind-up before a special spin.</summary>
    [Authored] public float _preAttackDelayDelay = 0.9f;

    /// <summary>Seconds of the wind-up before a normal spin.</summary>
    [Authored] public float _preSpecialAttackDelay = 1.5f;

    /// <summary>Seconds that it stands still after a spin.</summary>
    [Authored] public float _afterRotationDelay = 0.25f;

    /// <summary>Metres that a spin reaches.</summary>
    [Authored] public float _hitRadius = 3;

    /// <summary>Degrees a second.</summary>
    [Authored] public float _rotationSpeed = 720;

    /// <summary>Degrees of the sector in front of it that hurts; also the largest step of a turn.</summary>
    [Authored] public float _hitAngle = 30;

    [Authored] public BigInt _damage = new();

    /// <summary>Factor on its speed during a normal spin.</summary>
    [Authored] public float _spinWalkSpeedModifier = 0.3f;

    /// <summary>Factor on its speed during a special spin.</summary>
    [Authored] public float _spinSpecialWalkSpeedModifier = 0.75f;

    /// <summary>Full turns of a special spin.</summary>
    [Authored] public float specialAttackSpinsAmount = 7;

    /// <summary>Seconds after which a special spin takes new aim at the hero.</summary>
    [Authored] public float _specialAttackTargetUpdateTime = 1;

    /// <summary>Shown from the wind-up of a special spin to its end.</summary>
    [Authored] public SceneObject _specialView = null!;

    /// <summary>Shown while it spins.</summary>
    [Authored] public SceneObject _whirlwindVfx = null!;

    /// <summary>Raised with the seconds until a spin begins.</summary>
    [Authored] public readonly WiredEvent<float> onWindUp = new();

    private double _lastHitTime;

    public bool IsPlayerInHitAngle() =>
        (HeroExposure.Position - Transform.Position).Normalized() is var way
        && (way == Vector3.Zero || Transform.Forward.AngleTo(way) <= _hitAngle / 2);

    private IEnumerator<Wait> DoSpinAttack(bool isSpecial)
    {
        var windUp = isSpecial ? _preAttackDelayDelay : _preSpecialAttackDelay;
        _specialView.SetActive(isSpecial);
        _enemie.navMeshAgent.Turns = false;
        SetPace(0);
        _anims.TriggerAnimation("StartSpinHit");
        onWindUp.Invoke(windUp);
        yield return Wait.Seconds(windUp);

        SetPace(isSpecial ? _spinSpecialWalkSpeedModifier : _spinWalkSpeedModifier);
        _whirlwindVfx.SetActive(true);
        var home = _enemie.startPos;
        if (isSpecial) ChasePoint(home + (HeroExposure.Position - home).ClampedTo(_arenaRadius - _hitRadius));

        var untilNewAim = _specialAttackTargetUpdateTime;
        for (var degreesLeft = 360 * (isSpecial ? specialAttackSpinsAmount : 1); degreesLeft > 0;)
        {
            yield return Wait.NextFrame();
            if (isSpecial && (untilNewAim -= Time.Delta) <= 0)
            {
                untilNewAim = _specialAttackTargetUpdateTime;
                ChasePoint(HeroExposure.Position);
            }

            degreesLeft -= Turn(_rotationSpeed * Time.Delta);
        }

        _whirlwindVfx.SetActive(false);
        _enemie.navMeshAgent.Turns = true;
        _enemie.navMeshAgent.ClearDestination();
        SetPace(0);
        _anims.TriggerAnimation("StopSpinHit");
        yield return Wait.Seconds(_afterRotationDelay);

        SetPace(1);
        _afterAttackCooldown = _attackCooldown;
        _specialView.SetActive(false);
        _raging.RageAt(PlayerTarget);
    }

    /// <summary>Turns in steps no wider than the sector, so that a slow frame cannot sweep past the hero.</summary>
    private float Turn(float degrees)
    {
        var widestStep = _hitAngle > 0 ? _hitAngle : degrees;
        for (var left = degrees; left > 0; left -= widestStep)
        {
            Transform.Rotate(Vector3.Up * MathF.Min(widestStep, left));
            TryHit();
        }

        return degrees;
    }

    private void TryHit()
    {
        if (Time.Now - _lastHitTime <= LeastSecondsBetweenHits) return;
        if (!HeroExposure.CanBeHurt || !IsPlayerInRange(_hitRadius) || !IsPlayerInHitAngle()) return;

        _lastHitTime = Time.Now;
        HeroExposure.Hurt(_damage.Value, WhirlwindDamage.Reason);
    }

    private void HideSpin()
    {
        _whirlwindVfx.SetActive(false);
        _specialView.SetActive(false);
    }
}
