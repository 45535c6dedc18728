namespace Grimhold.Gameplay;

/// <summary>Shows on the floor how far a turret or an enemy sees.</summary>
public sealed class TurretRangeIndicator : SceneComponent
{
    /// <summary>Metres over which the ring fades inwards. A whole disc would be costly to draw.</summary>
    private const float RimWidth = 0.45f;

    /// <summary>Takes the radius from the turret or enemy that it belongs to.</summary>
    [Authored] public bool _readData = true;

    [Authored] public AgentType _agentType;

    /// <summary>Metres, where there is no agent to ask.</summary>
    [Authored] public float _radius = 1;

    [Authored] public Vector3 _center;
    [Authored] public Color _color = Color.Of(0xFF2E2E, 0.4f);

    private SceneObject? _indicator;

    public enum AgentType { Turret, EnemyUnit }

    /// <summary>Rebuilds the ring with the current radius.</summary>
    public void GenerateMesh()
    {
        ResetMesh();
        var radius = _readData ? ReadRadius() : _radius;
        _indicator = Object.AddChild("Range Indicator View", _center);
        _indicator.Add(new GroundSector
        {
            Radius = radius,
            InnerRadius = MathF.Max(radius - RimWidth, 0),
            InnerOpacity = 0,
            Color = _color,
        });
    }

    public void HideIndicator() => _indicator?.SetActive(false);

    public void ResetMesh()
    {
        _indicator?.Destroy();
        _indicator = null;
    }

    protected override void OnStarted() => GenerateMesh();

    private float ReadRadius()
    {
        var isTurret = _agentType == AgentType.Turret;
        var radius = isTurret
            ? FindAbove<Turret>()?.turretSettings.rageRadius
            : FindAbove<Enemie>()?.enemieData.rageRadius;
        if (radius is null) Log.Warning(isTurret ? "Turret component not found!" : "Enemy component not found!", this);
        return radius ?? _radius;
    }
}
