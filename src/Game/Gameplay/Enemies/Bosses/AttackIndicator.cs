namespace Grimhold.Gameplay;

/// <summary>An area on the ground that fills up, and then hurts whoever still stands in it.</summary>
public sealed class AttackIndicator : SceneComponent
{
    private const int MostTargets = 32;
    private const float RimWidth = 0.09f;

    /// <summary>The layers on which targets are sought.</summary>
    [Authored] public uint targetLayer = Layers.Mask(Layers.Player);

    /// <summary>The layers behind which a target is safe.</summary>
    [Authored] public uint obstacleLayer = Layers.Mask(Layers.Wall);

    /// <summary>The whole area.</summary>
    [Authored] public GroundSector indicatorRenderer = null!;

    /// <summary>The part that grows from the inner edge to the outer.</summary>
    [Authored] public GroundSector fillRenderer = null!;

    /// <summary>The line along the outer edge.</summary>
    [Authored] public GroundSector rimRenderer = null!;

    private readonly Collider[] _touched = new Collider[MostTargets];
    private float radius;
    private float angle;
    private float cutaway;

    public bool isOnFill { get; private set; }

    private float InnerRadius => radius * Mathf.Clamp01(cutaway);

    public void SetNewData(float radius, float angle, float cutaway)
    {
        (this.radius, this.angle, this.cutaway) = (radius, angle, cutaway);
        UpdateIndicator();
    }

    public void UpdateIndicator()
    {
        Shape(indicatorRenderer, InnerRadius, radius);
        Shape(rimRenderer, radius - RimWidth, radius);
        if (!isOnFill) Shape(fillRenderer, InnerRadius, radius);
    }

    /// <summary>Replaces a fill that is under way, which then hurts nobody.</summary>
    public void LaunchFill(float fillTime, BigInteger damage, Action? onComplete)
    {
        StopRoutines();
        Run(Fill(fillTime, damage, onComplete));
    }

    private IEnumerator<Wait> Fill(float fillTime, BigInteger damage, Action? onComplete)
    {
        isOnFill = true;
        for (var elapsed = 0f; elapsed < fillTime; elapsed += Time.Delta)
        {
            Shape(fillRenderer, InnerRadius, Mathf.Lerp(InnerRadius, radius, elapsed / fillTime));
            yield return Wait.NextFrame();
        }

        isOnFill = false;
        CheckDamage(damage);
        onComplete?.Invoke();
    }

    private void CheckDamage(BigInteger damage)
    {
        var count = Physics.Overlap(Transform.Position, radius, _touched, targetLayer);
        foreach (var collider in _touched.AsSpan(0, count))
        {
            if (collider.FindAbove<EnemyTarget>() is not { } target || !Reaches(target.Transform.Position)) continue;

            var dealt = target.useCustomDamage ? target.customDamage : damage;
            target.GetHit(dealt, useHpDropUI: true, isEnemy: true, fevered: false, null);
        }
    }

    private bool Reaches(Vector3 place)
    {
        var way = place - Transform.Position;
        var distance = way.Length();
        return distance >= radius * cutaway && distance <= radius
            && Transform.Forward.AngleTo(way) < angle / 2
            && !Sight.IsBlocked(Transform.Position, place, distance, obstacleLayer);
    }

    private void Shape(GroundSector sector, float inner, float outer) =>
        (sector.InnerRadius, sector.Radius, sector.Fill) = (inner, outer, Mathf.Clamp01(angle / 360));
}
