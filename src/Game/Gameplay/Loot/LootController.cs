/*
 * Loot data is loaded by enum name on first request, cached, and released when the controller
 * goes; the prefab and quest lookups go through that cache. Collected drops are announced to
 * listeners first, then reported to GameEventController as an amount and, for coins and materials,
 * a number of packs.
 */
namespace Grimhold.Gameplay;

/// <summary>Looks up the kinds of loot, and counts what is picked up as events of play.</summary>
public sealed class LootController : SceneService<LootController>
{
    private static readonly Dictionary<LootType, GameEvent> MaterialEvents = FindMaterialEvents();

    [Inject] private readonly LootDataProvider _lootDataProvider = null!;

    /// <summary>
    /// Indexed by the enum's numeric value, so the values must run from 0 to Count - 1 or a lookup
    /// goes out of range.
    /// </summary>
    private readonly LootData?[] _lootDatas = new LootData?[LootUtility.LootTypes.Count];

    public event Action<LootType, BigInteger>? onLootDropedFromEnemy;

    public event Action<LootType, BigInteger>? onLootDropedCollected;

    public LootDataProvider DataProvider => _lootDataProvider;

    public LootData GetLootDataByType(LootType lootType) =>
        _lootDatas[(int)lootType] ??= DataProvider.GetAsset(this, lootType.ToString())!;

    public LootView GetLootByType(LootType lootType) => GetLootDataByType(lootType).LootViewPrefab;

    public bool IsQuestLoot(LootType lootType) => GetLootByType(lootType).lootSettings.isQuestLoot;

    public void OnLootDropedFromEnemy(LootType lootType, BigInteger amount) =>
        onLootDropedFromEnemy?.Invoke(lootType, amount);

    /// <param name="pieces">How many drops lay in the pickup.</param>
    public void OnLootDropCollected(LootType lootType, BigInteger amount, int pieces)
    {
        onLootDropedCollected?.Invoke(lootType, amount);

        // Kinds outside these branches, such as gems, raise the event above but are not counted
        // here; LootContainer counts gems when it pays them.
        if (lootType == LootType.Coin_1) Count(GameEvent.Collect_Coin1, amount, GameEvent.Collect_Pack_Coins, pieces);
        else if (lootType == LootType.BrainOrb) Count(GameEvent.Collect_BrainOrb, amount);
        else if (MaterialEvents.TryGetValue(lootType, out var tier))
            Count(tier, amount, GameEvent.Collect_Pack_Resources, pieces);
    }

    protected override void OnGone()
    {
        foreach (var loaded in _lootDatas.OfType<LootData>()) DataProvider.ReleaseAsset(this, loaded.Identifier);
        base.OnGone();
    }

    private static void Count(GameEvent units, BigInteger amount, GameEvent? pack = null, int packs = 0)
    {
        GameEventController.instance.SendAmount(units, amount);
        if (pack is { } packEvent) GameEventController.instance.SendEvent(packEvent, packs);
    }

    /// <summary>Bricks, tubes and insulation count under the event of their own name, where there is one.</summary>
    private static Dictionary<LootType, GameEvent> FindMaterialEvents()
    {
        var events = new Dictionary<LootType, GameEvent>();
        foreach (var type in LootUtility.LootTypes)
        {
            // A type named Brick_2 would split into Brick and 2 and be looked up as
            // Collect_Brick2. Names with a different number of parts, or without such an event,
            // get no entry.
            if (type.ToString().Split('_') is [("Brick" or "Tube" or "Izo") and var material, var tier]
                && Enum.TryParse<GameEvent>($"Collect_{material}{tier}", out var counted))
                events[type] = counted;
        }

        return events;
    }
}
