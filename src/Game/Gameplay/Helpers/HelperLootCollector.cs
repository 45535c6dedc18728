namespace Grimhold.Gameplay;

/// <summary>Spots loot near the hero for a helper to fetch, and sends what it reaches flying to him.</summary>
public sealed class HelperLootCollector : SceneComponent
{
    /// <summary>How far it looks, as a multiple of the distance from the hero within which it fetches.</summary>
    private const float SightFactor = 3;

    private const float ReachMargin = 0.5f;

    private readonly List<Vector3> _way = [];

    public LootView? targetLoot { get; private set; }

    public Vector3 targetLootPos { get; private set; }

    public bool hasLootToCollect => targetLoot is not null;

    private Helper helper => field ??= Require<Helper>();

    public void UpdateFindLoot()
    {
        if (hasLootToCollect || !helper.navMeshAgent.IsOnSurface) return;

        LootRegistry.GetLootsInRadius(Transform.Position, SightFactor * helper.maxDistFromPlayerToLoot, out var loots);
        foreach (var loot in loots)
        {
            if (!MayTake(loot) || !LiesNearPlayer(loot)) continue;
            if (NavSurface.FindPath(Transform.Position, loot.Transform.Position, _way) != PathKind.Complete) continue;

            (targetLoot, targetLootPos) = (loot, loot.Transform.Position);
            return;
        }
    }

    protected override void OnEnabled() => PlayerLootCollector.instance.onAfterCheck += OnPlayerChecked;

    protected override void OnDisabled()
    {
        PlayerLootCollector.instance?.onAfterCheck -= OnPlayerChecked;
        targetLoot = null;
    }

    private static bool MayTake(LootView loot) => loot.lootSettings is { isQuestLoot: false, isDeathLoot: false };

    private bool LiesNearPlayer(LootView loot) =>
        HeroExposure.IsWithin(helper.maxDistFromPlayerToLoot, loot.Transform.Position);

    private void OnPlayerChecked()
    {
        CollectInReach();
        if (targetLoot is { } loot && !(LootRegistry.Contains(loot) && LiesNearPlayer(loot))) targetLoot = null;

        // A pickup that went back to its pool may lie somewhere else by now.
        if (targetLoot is not null) targetLootPos = targetLoot.Transform.Position;
        UpdateFindLoot();
    }

    private void CollectInReach()
    {
        var place = Transform.Position;
        LootRegistry.GetLootsInRadius(place, helper.lootCollectDistance + ReachMargin, out var loots);
        foreach (var loot in loots)
        {
            if (MayTake(loot) && Vector3.Distance(loot.Transform.Position, place) <= loot.lootSettings.CollectMinRadius)
                PlayerLootCollector.instance.Collect(loot);
        }
    }
}
