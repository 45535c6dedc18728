namespace Grimhold.Gameplay;

/// <summary>Lays one pickup on its own spot of a world.</summary>
public sealed class SingleLootSpawner : SceneComponent
{
    [Authored] public LootType lootType;

    /// <summary>Gives the pickup <see cref="lootSettings"/> in place of those of its kind.</summary>
    [Authored] public bool overriDeLootSettings;

    [Authored] public bool randomY = true;
    [Authored] public LootSettings lootSettings;
    [Authored] public int amount = 1;
    [Authored] public readonly WiredEvent onLootCollected = new();
    [Authored] public bool spawnOnStart;

    public void SpawnLoot()
    {
        var loot = LootDropController.instance.SpawnLoot(lootType, LootContainer.WorldPlacement);
        loot.SetAmount(amount);
        if (overriDeLootSettings) loot.lootSettings = lootSettings;

        loot.Object.SetParent(Object);
        loot.Transform.Rotation = Transform.Rotation;
        loot.SingleSpawn(Transform.Position, onLootCollected, randomY);
    }

    protected override void OnStarted()
    {
        if (spawnOnStart) SpawnLoot();
    }
}
