namespace Grimhold.Gameplay;

public sealed class RespawnPointsController { public Vector3 GetMainRespawnPoint() => default; }
