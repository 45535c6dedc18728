namespace Grimhold.Gameplay;

/// <summary>An amount that the player lost by dying, and the pickup that carries it.</summary>
public sealed class LootDeathData(LootType lootType, BigInteger amount)
{
    public LootType lootType { get; } = lootType;

    public BigInteger amount { get; } = amount;

    public LootView? lootView { get; set; }
}

/// <summary>A penalty for dying: part of the carried loot is left where the player fell, to be fetched back.</summary>
public sealed class LootContainerDeathDroper : SceneService<LootContainerDeathDroper>
{
    private const float Lift = 1.4f;

    [Authored] public LootContainer lootContainer = null!;

    /// <summary>Kinds that are never lost.</summary>
    [Authored] public LootType[] lootTypesExceptions = [];

    /// <summary>How many drops lie in the world at most. One more destroys the oldest.</summary>
    [Authored] public int deathDropsMaxCount = 1;

    /// <summary>The share of each balance that is lost, from 0 to 1.</summary>
    [Authored] public float dropPerc;

    private readonly List<LootDeathDrop> _lootDeathDrops = [];
    private List<LootDeathData> lastLootDeathDatas = [];

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<LootDeathDrop> lootDeathDrops => _lootDeathDrops;

    /// <summary>Works out what a death now would cost, and returns whether that is anything.</summary>
    public bool SetLootDeathDatas()
    {
        lastLootDeathDatas =
        [
            .. LootUtility.LootTypes.Where(CanBeLost)
                .Select(lootContainer.GetContainerLootData)
                .Select(carried => new LootDeathData(carried.lootType, carried.amount.Times(dropPerc)))
                .Where(loss => loss.amount > 0),
        ];
        return lastLootDeathDatas.Count > 0;
    }

    /// <summary>Takes what <see cref="SetLootDeathDatas"/> worked out and scatters it around the player.</summary>
    public void SpawnNewDropFromContainer()
    {
        if (lastLootDeathDatas.Count == 0) return;
        if (_lootDeathDrops.Count >= deathDropsMaxCount) RemoveFirstDrop();

        var place = PlayerLootCollector.instance.Transform.Position;
        foreach (var loss in lastLootDeathDatas) loss.lootView = Scatter(loss, place);

        var drop = Object.AddChild("Death drop").Add(new LootDeathDrop { lootDeathDatas = lastLootDeathDatas });
        drop.Transform.Position = place;
        drop.Init();
        _lootDeathDrops.Add(drop);
        lastLootDeathDatas = [];
    }

    public void RemoveFirstDrop()
    {
        if (_lootDeathDrops is not [var oldest, ..]) return;

        foreach (var loss in oldest.lootDeathDatas) loss.lootView?.DisableAndEnqueueToPool();
        oldest.DestroyDrop();
        _lootDeathDrops.RemoveAt(0);
    }

    public void ClearAll()
    {
        while (_lootDeathDrops.Count > 0) RemoveFirstDrop();
    }

    public void OnLootDeathDropFullCOllect(LootDeathDrop lootDeathDrop) => _lootDeathDrops.Remove(lootDeathDrop);

    private bool CanBeLost(LootType type) =>
        !lootTypesExceptions.Contains(type)
        && WorldsController.instance.currentWorld?.HasLootOnLevel(type) == true
        && !LootController.instance.IsQuestLoot(type);

    private LootView Scatter(LootDeathData loss, Vector3 place)
    {
        var placement = new AnalyticsPlacement(Placement.death_save_loot);
        lootContainer.WithdrawLoot(loss.lootType, loss.amount, placement);

        var loot = LootDropController.instance.SpawnLoot(loss.lootType, placement);
        (loot.amount, loot.lootSettings.isDeathLoot) = (loss.amount, true);
        loot.Transform.LocalScale = new Vector3(GeneralLootDropController.BigScale);

        var drops = GeneralLootDropController.instance;
        drops.Throw(loot, place, drops.dropLootSettings with { maxAngle = 360 }, Lift);
        loot.EnableAmountText();
        return loot;
    }
}
