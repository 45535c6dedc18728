namespace Grimhold.Gameplay;

/// <summary>How an enemy arrives at a spawn point.</summary>
public sealed class SpawnSettings : SceneComponent
{
    /// <summary>The way in: it ends where the enemy takes up its own life.</summary>
    [Authored] public PathCurve bezierCurve = null!;

    /// <summary>The share of the way over the share of the time.</summary>
    [Authored] public Curve spawnCurve = Curve.Linear();

    /// <summary>Seconds of the arrival.</summary>
    [Authored] public float spawnTime = 1;

    /// <summary>The animator's trigger at the start; empty for none.</summary>
    [Authored] public string animKey = "";
}
