namespace Gameplay.Core.Loot;

/// <summary>The pickups that lie ready to be collected.</summary>
public static class LootRegistry
{
    private const float SmallestRadius = 0.001f;

    private static readonly Dictionary<LootView, Transform> RegisteredLootHash = new(128);
    private static readonly List<LootView> LootBuffer = new(128);

    // Removing entries leaves free slots in the dictionary, which would change the order of results in the next run.
    static LootRegistry() => Statics.OnNewRun(() =>
    {
        RegisteredLootHash.Clear();
        LootBuffer.Clear();
    });

    public static void RegisterLoot(LootView loot)
    {
        if (!RegisteredLootHash.TryAdd(loot, loot.Transform))
            Log.Error($"Tried to register same loot more than once! {loot}");
    }

    public static bool Contains(LootView loot) => RegisteredLootHash.ContainsKey(loot);

    public static void UnRegisterLoot(LootView loot) => RegisteredLootHash.Remove(loot);

    /// <summary>The nearest heap within a radius to which a pickup may be added: of its kind, and on its deck.</summary>
    public static LootView? FindHeapFor(LootView added, Vector3 position, float radius)
    {
        if (!added.isHeap) return null;

        var (nearest, shortest) = (default(LootView), radius * radius);
        foreach (var (loot, transform) in RegisteredLootHash)
        {
            var fits = loot.isHeap && loot.lootType == added.lootType && loot.Object.Parent == added.Object.Parent;
            if (!fits) continue;

            var distance = Vector3.DistanceSquared(transform.Position, position);
            if (distance <= shortest) (nearest, shortest) = (loot, distance);
        }

        return nearest;
    }

    /// <param name="loots">One list for all callers: the next query overwrites it.</param>
    public static bool GetLootsInRadius(Vector3 position, float radius, out List<LootView> loots)
    {
        loots = LootBuffer;
        loots.Clear();
        if (radius <= SmallestRadius) return false;

        foreach (var (loot, transform) in RegisteredLootHash)
        {
            if (Vector3.DistanceSquared(transform.Position, position) <= radius * radius) loots.Add(loot);
        }

        return loots.Count > 0;
    }
}
