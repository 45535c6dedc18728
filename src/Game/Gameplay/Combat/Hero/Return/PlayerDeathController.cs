namespace Grimhold.Gameplay;

/// <summary>Handles the hero's death in an ordinary world.</summary>
public sealed class PlayerDeathController : SceneService<PlayerDeathController>
{
    private const float LootPause = 0.35f;

    [Authored] public RoomChecker roomChecker = null!;

    public void OnDie()
    {
        PlayerRespawner.instance.Respawn();
        FindBelow<PlayerLootDropperToDropArea>()?.OnZoneExit();
        roomChecker.SetActiveChecker(true);
        ZKAnalytics.SendPlayerDied();
    }

    /// <param name="savedLoot">Unless the player has saved it, what he carried is left where he fell.</param>
    public void OnDeathLootDropMenuComplete(bool savedLoot) => Run(LeaveLootAndReturn(savedLoot));

    private static IEnumerator<Wait> LeaveLootAndReturn(bool savedLoot)
    {
        yield return Wait.Seconds(LootPause);
        if (!savedLoot && LootContainerDeathDroper.instance is { } dropper && dropper.SetLootDeathDatas())
        {
            dropper.SpawnNewDropFromContainer();
            yield return Wait.Seconds(LootPause);
        }

        PlayerRespawner.instance.ResetOnCheckPoint();
    }
}
