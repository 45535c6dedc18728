namespace Grimhold.Gameplay;

/// <summary>Lists what can be shot from here, five times a second. Its users choose the target.</summary>
public sealed class DetectRadar : SceneComponent
{
    private const float RefreshInterval = 0.2f;

    /// <summary>How far it sees, in metres.</summary>
    [Authored] public float viewRadius;

    /// <summary>The full opening of its cone, in degrees.</summary>
    [Authored] public float viewAngle = 360;

    [Authored] public uint targetMask;

    /// <summary>The layers that hide a target.</summary>
    [Authored] public uint obstacleMask;

    /// <summary>The most colliders that one refresh looks at.</summary>
    [Authored] public int maxTargetCount = 100;

    /// <summary>The transforms of the colliders in sight.</summary>
    public readonly List<Transform> visibleTargets = [];

    /// <summary>The hit receiver of each visible target, at the same index.</summary>
    public readonly List<EnemyHitable> enemyHitables = [];

    private Collider[]? _targetColliders;
    private float _untilRefresh;

    public bool isActive { get; private set; }

    public void SetActiveRadar(bool state)
    {
        // Radars that start together should not all look in the same frame.
        if (state && !isActive) _untilRefresh = Rng.Shared.Float(0, RefreshInterval);
        if (!state) Clear();
        isActive = state;
    }

    public void FindVisibleTargets()
    {
        Clear();
        _targetColliders ??= new Collider[maxTargetCount];
        var count = Physics.Overlap(Transform.Position, viewRadius, _targetColliders, targetMask);

        foreach (var collider in _targetColliders.AsSpan(0, count))
        {
            if (collider.FindAbove<EnemyHitable>() is not { } hitable || !Sees(collider, hitable)) continue;

            visibleTargets.Add(collider.Transform);
            enemyHitables.Add(hitable);
        }
    }

    /// <summary>Forgets a target that dies between two refreshes. One that was not in sight changes nothing.</summary>
    public void Remove(EnemyHitable hitable)
    {
        while (enemyHitables.IndexOf(hitable) is var index and >= 0)
        {
            visibleTargets.RemoveAt(index);
            enemyHitables.RemoveAt(index);
        }
    }

    protected override void OnEnabled() => SetActiveRadar(true);

    protected override void OnDisabled() => SetActiveRadar(false);

    protected override void OnUpdate()
    {
        if (!isActive || (_untilRefresh -= Time.Delta) > 0) return;

        _untilRefresh = RefreshInterval;
        FindVisibleTargets();
    }

    private bool Sees(Collider collider, EnemyHitable hitable)
    {
        var eye = Transform.Position;
        var direction = (hitable.hitTransform.Position - eye).Normalized();
        var distance = Vector3.Distance(eye, collider.Transform.Position);
        return (viewAngle >= 360 || Transform.Forward.AngleTo(direction) < viewAngle / 2)
            && !Physics.IsBlocked(eye, eye + direction * distance, obstacleMask, triggers: false);
    }

    private void Clear()
    {
        visibleTargets.Clear();
        enemyHitables.Clear();
    }
}
