namespace Grimhold.Gameplay;

/// <summary>How an enemy arrives at a spawn point.</summary>
public sealed class SpawnSettings : SceneComponent
{
    /// <summary>The entry path, at whose end the enemy's own behaviour takes over.</summary>
    [Authored] public PathCurve bezierCurve = null!;

    /// <summary>Maps progress in time to progress along the path.</summary>
    [Authored] public Curve spawnCurve = Curve.Linear();

    /// <summary>Seconds of the arrival.</summary>
    [Authored] public float spawnTime = 1;

    /// <summary>The animator's trigger at the start; empty for none.</summary>
    [Authored] public string animKey = "";
}
