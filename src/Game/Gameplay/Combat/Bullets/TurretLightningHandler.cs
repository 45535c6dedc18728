namespace Grimhold.Gameplay;

/// <summary>A turret's bolt. It strikes where its target stood a moment ago, so a quick hero gets away.</summary>
public sealed class TurretLightningHandler : SceneComponent
{
    /// <summary>Seconds in which the bolt fades.</summary>
    [Authored] internal float _zapDuration = 0.5f;

    /// <summary>Seconds from taking aim to the strike.</summary>
    [Authored] internal float _hitDelay = 0.35f;

    /// <summary>Metres that the target must have moved by then to be missed.</summary>
    [Authored] internal float _hitRadius = 1;

    /// <summary>The share of his speed that a hero loses when he is struck.</summary>
    [Authored] internal float _slowFactor = 0.4f;

    /// <summary>Seconds that he stays slow.</summary>
    [Authored] internal float _slowDuration = 3;

    [Authored] internal BigInt _damage = new();

    /// <summary>The bolt: a child that reaches one metre forward, and is stretched to the target.</summary>
    [Authored] internal Renderer _lineRenderer = null!;

    [Authored] internal Effect? _contactVfx;
    [Authored] internal Effect? _muzzleVfx;

    /// <summary>Whom it strikes; without one, the target of its turret.</summary>
    [Authored] internal EnemyTarget? _target;

    /// <summary>Raised with the place that it is about to strike.</summary>
    [Authored] public readonly WiredEvent<Vector3> onAim = new();

    [Authored] public readonly WiredEvent onStrike = new();

    private Tween? _seq;

    public void ZapTarget()
    {
        _target ??= FindAbove<TurretRaging>()?.turretTarget;
        if (_target.IsAlive() && _contactVfx is not null) Strike(_target).Forget();
    }

    /// <summary>Shows the bolt at once and hurts nobody.</summary>
    public void DebugZap(EnemyTarget target) => ShowBolt(target.hitTransform.Position);

    protected override void OnEnabled()
    {
        _lineRenderer.Transform.Position = Transform.Position;
        _lineRenderer.Values.Opacity = 0;
    }

    private async Task Strike(EnemyTarget target)
    {
        var place = target.hitTransform.Position;
        onAim.Invoke(place);
        await Wait.Seconds(_hitDelay, LifeToken);

        // The turret has been killed in time.
        if (!Object.IsActive) return;

        ShowBolt(place);
        if (!target.IsAlive() || Vector3.Distance(target.hitTransform.Position, place) > _hitRadius) return;

        PlayerController.instance.ApplySlowFactor(_slowFactor, _slowDuration).Forget();
        target.GetHit(_damage.Value, useHpDropUI: true, isEnemy: true, fevered: false, damageDefinition: null);
    }

    private void ShowBolt(Vector3 end)
    {
        var bolt = _lineRenderer.Transform;
        bolt.LookAt(end);
        bolt.LocalScale = new Vector3(1, 1, Vector3.Distance(bolt.Position, end));
        _contactVfx?.Transform.Position = end;
        _contactVfx?.Play();
        _muzzleVfx?.Play();
        onStrike.Invoke();

        _seq?.Stop();
        _lineRenderer.Values.Opacity = 1;
        _seq = _lineRenderer.TweenOpacity(0, _zapDuration);
    }
}
