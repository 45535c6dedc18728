namespace Grimhold.Gameplay;

/// <summary>The directions in which calm enemies may stroll.</summary>
public sealed class EnemiesWalkController : SceneService<EnemiesWalkController>
{
    /// <summary>How many directions there are, evenly spread around the circle.</summary>
    [Authored] public int checkNormalsCount = 12;

    public Vector3[] checkNormals { get; private set; } = [];

    protected override void OnWake()
    {
        base.OnWake();
        checkNormals = VectorExtensions.GenerateCircularPattern(Vector3.Zero, radius: 1, checkNormalsCount);
    }
}
