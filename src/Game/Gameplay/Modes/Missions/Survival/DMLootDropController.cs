namespace Grimhold.Gameplay;

/// <summary>Hands loot to the enemies of the timed survival at a fixed interval; the others drop nothing.</summary>
public sealed class DMLootDropController : SceneComponent
{
    [Authored] public DropLootData[] dropLootDatas = [];

    private int counter;

    protected override void OnStarted()
    {
        if (GameModeController.isInMissionDM) EnemiesController.instance.onEnemySpawned += OnEnemySpawned;
    }

    private void OnEnemySpawned(Enemie enemie)
    {
        counter = (counter + 1) % DMSettingsController.instance.mobsCountToDrop;
        enemie.enemieData.dropLootDatas = counter == 0 ? dropLootDatas : [];
    }
}
