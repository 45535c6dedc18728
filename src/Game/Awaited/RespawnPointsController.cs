/*
 * Gives the default Vector3, the origin, as the main respawn point, whatever Init did.
 */
namespace Grimhold.Gameplay;

public sealed class RespawnPointsController : SceneComponent { public void Init() { } public Vector3 GetMainRespawnPoint() => default; }
