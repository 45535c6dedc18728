namespace Grimhold.Gameplay;

/// <summary>In the later rounds through the worlds, lets one kill in each period drop a gem.</summary>
public sealed class EnemiesCrystallDropper : SceneService<EnemiesCrystallDropper>
{
    public bool isActive { get; private set; }

    /// <summary>A gem waits for the next kill. Never more than one does.</summary>
    public bool canDrop { get; private set; }

    private static float Period => PrestigeController.instance.currPrestiegeData.delayForCrystallDrop;

    protected override void OnStarted()
    {
        isActive = Period > 0;
        if (!isActive) return;

        Run(CountPeriods());
        EnemiesController.instance.onEnemyKilled += DropGemIfDue;
    }

    private IEnumerator<Wait> CountPeriods()
    {
        while (true)
        {
            yield return Wait.Seconds(Period * RemoteConfigLoader.PrestigeGemsConfig.gemDropTimeMultiplier);
            canDrop = true;
        }
    }

    private void DropGemIfDue(Enemie enemie)
    {
        if (!canDrop) return;

        canDrop = false;
        var drops = GeneralLootDropController.instance;
        drops.DropExactLoot(
            saveDropped: false, drops.dropLootSettings, LootType.Gem_1, count: 1, amount: 1,
            enemie.Require<EnemyLootDroper>().lootDropTransform.Position, new AnalyticsPlacement(Placement.hell_mode),
            hasTimer: false, userBonuses: false, useWorldMul: false, bigSize: false, lootExp: 0);
    }
}
