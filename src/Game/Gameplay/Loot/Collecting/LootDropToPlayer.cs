namespace Grimhold.Gameplay;

/// <summary>Grants loot at once, and then shows it flying to the player.</summary>
public sealed class LootDropToPlayer : SceneComponent
{
    [Authored] public LootType lootType;
    [Authored] public int amount;
    [Authored] public PathCurve playerCollectCurve = null!;

    /// <summary>Seconds along the curve.</summary>
    [Authored] public float playerCollectTime;

    [Authored] public bool randomRotateOnResult;

    /// <summary>In degrees.</summary>
    [Authored] public Vector3 rotationOnResult;

    /// <summary>Has it collected from the start of the curve, in place of flying along it.</summary>
    [Authored] public bool collectAsQuestLoot;

    public void PlayerCollectLoot()
    {
        var (collector, placement) = (PlayerLootCollector.instance, LootContainer.WorldPlacement);
        collector.lootContainer.AddLoot(lootType, amount, placement);

        var loot = LootDropController.instance.SpawnLoot(lootType, placement);
        loot.SetAmount(amount);
        if (collectAsQuestLoot)
        {
            loot.Transform.Position = playerCollectCurve.PointAt(0);
            loot.SetActive(true);
            loot.PlayerCollect(collector.collectTransform, onFinishCollect: null);
            return;
        }

        loot.DropWithCustomCurve(
            playerCollectCurve, playerCollectTime, startPointToPlayerCollector: false,
            targetPointToPlayerCollector: true, disableOnComplete: true, randomRotateOnResult,
            Quaternion.Euler(rotationOnResult), onFinishCollect: null);
    }
}
