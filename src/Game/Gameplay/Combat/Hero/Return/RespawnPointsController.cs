namespace Grimhold.Gameplay;

/// <summary>The places of a world at which the hero respawns.</summary>
public sealed class RespawnPointsController : SceneComponent
{
    /// <summary>Where the world begins; unless set, the first point.</summary>
    [Authored] public RespawnPoint? mainRespawnPoint;

    public RespawnPoint[] respawnPoints { get; private set; } = [];

    public void Init() => respawnPoints = [.. FindAllBelow<RespawnPoint>(includeInactive: true)];

    public Vector3 GetMainRespawnPoint() => (mainRespawnPoint ?? respawnPoints[0]).Transform.Position;

    /// <summary>The nearest usable point; without one, the place where he is.</summary>
    public Vector3 GetClosestRespawnPoint()
    {
        var hero = PlayerController.instance.Transform.Position;
        return respawnPoints
            .Where(point => point.IsUsable)
            .MinBy(point => Vector3.DistanceSquared(point.Transform.Position, hero))
            ?.Transform.Position ?? hero;
    }
}

/// <summary>A place at which the hero respawns.</summary>
public sealed class RespawnPoint : SceneComponent
{
    /// <summary>The room that must be open first, if any.</summary>
    [Authored] public Room? reqRoom;

    public bool IsUsable => Object.IsActive && (reqRoom is null || reqRoom.IsOpen || IsFirstRaid);

    private static bool IsFirstRaid => BaseAttackController.IsInvasionState && BaseTutorialSave.IsInGameTutorial();
}
