namespace Grimhold.Gameplay;

/// <summary>Follows each volley of a shooter with a burst of straying shots.</summary>
public sealed class MultipleRangedShooter : SceneComponent
{
    [Authored] public int _shootCount = 3;

    /// <summary>Seconds before each shot.</summary>
    [Authored] public float _shootInterval = 0.2f;

    /// <summary>Width in degrees of the fan within which they stray.</summary>
    [Authored] public float _bulletSpreadAngle;

    private Enemie _enemie = null!;

    protected override void OnWake()
    {
        _enemie = Require<Enemie>();
        _enemie.onBeginAtack.Add(StartBurst);
        _enemie.onDie.Add(StopRoutines);
    }

    protected override void OnDisabled() => StopRoutines();

    private void StartBurst()
    {
        if (IsActiveAndEnabled && !_enemie.isDead) Run(Burst());
    }

    private IEnumerator<Wait> Burst()
    {
        yield return Wait.Seconds(_enemie.enemieData.GetAttackDelay() / _enemie.enemieData.attackSpeed);
        for (var shot = 0; shot < _shootCount; shot++)
        {
            yield return Wait.Seconds(_shootInterval);
            Get<EnemieShooter>()?.ThrowBullet(_bulletSpreadAngle);
        }
    }
}
