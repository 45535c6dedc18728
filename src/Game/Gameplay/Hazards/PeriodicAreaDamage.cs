namespace Grimhold.Gameplay;

/// <summary>A field that charges when the hero steps in, and hurts him if he is still there when it is full.</summary>
public sealed class PeriodicAreaDamage : SceneComponent
{
    /// <summary>Metres from its object.</summary>
    [Authored] public float _radius = 1;

    /// <summary>Seconds of one charge.</summary>
    [Authored] public float _interval = 1;

    [Authored] public BigInt _damage = new();

    /// <summary>Raised after a hit, with the hero's position.</summary>
    [Authored] public readonly WiredEvent<Vector3> OnDamagePosition = new();

    [Authored] public readonly WiredEvent OnDamage = new();

    private float? _charged;

    /// <summary>How near it is to its next strike, from 0 to 1.</summary>
    public float Charge => _charged is { } seconds && _interval > 0 ? seconds / _interval : 0;

    private bool HoldsHero => HeroExposure.CanBeHurt && HeroExposure.IsWithin(_radius, Transform.Position);

    protected override void OnUpdate()
    {
        if (Time.Delta == 0 || (_charged is null && !HoldsHero)) return;

        _charged = (_charged ?? 0) + Time.Delta;
        if (_charged < _interval) return;

        _charged = null;
        if (!HoldsHero) return;

        HeroExposure.Hurt(_damage.Value, reason: null, isEnemy: false);
        OnDamage.Invoke();
        OnDamagePosition.Invoke(HeroExposure.Position);
    }

    protected override void OnDisabled() => _charged = null;
}
