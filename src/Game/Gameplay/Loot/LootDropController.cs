namespace Grimhold.Gameplay;

/// <summary>Keeps the pools that all pickups come from, and launches the pieces that fly into deposit zones.</summary>
public sealed class LootDropController : SceneService<LootDropController>
{
    /// <summary>Seconds that a piece flies.</summary>
    [Authored] public float dropToAreaTime;

    /// <summary>Seconds between two pieces of one kind, at least one frame.</summary>
    [Authored] public float dropToAreaDelay;

    /// <summary>Metres by which the height curve lifts a flying piece.</summary>
    [Authored] public float dropToAreaPlusHeight;

    [Authored] public Curve dropToAreaHeightCurve = Curve.Arc();

    /// <summary>What enemies drop in the player's base and in invasions.</summary>
    [Authored] public DropLootData[] BaseEnemiesLoots = [], BaseBossLoots = [], BaseInvasionLoots = [];

    /// <summary>A label that a pickup copies to show its amount.</summary>
    [Authored] public SceneObject amountTextTemplate = null!;

    private readonly List<LootAreaRegisterDropData> lootAreaDropDatas = [];
    private readonly Dictionary<LootType, Queue<LootView>> lootDropObjectsPools = [];

    /// <summary>A hidden pickup as its template has it. The caller gives it an amount and a use.</summary>
    public LootView SpawnLoot(LootType lootType, AnalyticsPlacement analyticsPlacement)
    {
        var template = LootController.instance.GetLootByType(lootType);
        if (!PoolOf(lootType).TryDequeue(out var loot)) loot = template.Copy(Object, active: false);

        loot.lootSettings = template.lootSettings;
        loot.Transform.LocalScale = Vector3.One;
        loot.SetTransactionSourceInfo(analyticsPlacement);
        return loot;
    }

    public void EnqueueLoot(LootView lootView)
    {
        // Left on a deck or a spawner, it would be destroyed with it while it waits in the pool.
        if (lootView.Object.Parent != Object) lootView.Object.SetParent(Object);
        PoolOf(lootView.lootType).Enqueue(lootView);
    }

    public void RegisterNewDrop(LootAreaRegisterDropData series) => lootAreaDropDatas.Add(series);

    /// <summary>Ends series. Their pieces that are in the air still land.</summary>
    public void DeleteByKey(string key) => lootAreaDropDatas.RemoveAll(series => series.key == key);

    internal float ArcHeightAt(float share) => dropToAreaPlusHeight * dropToAreaHeightCurve.Evaluate(share);

    protected override void OnUpdate()
    {
        var delay = MathF.Max(dropToAreaDelay, (float)Time.FrameLength);
        for (var i = 0; i < lootAreaDropDatas.Count; i++)
        {
            var series = lootAreaDropDatas[i];
            for (series.dropDelayTimer += Time.Delta; series.dropDelayTimer >= delay; series.dropDelayTimer -= delay)
                Launch(series);

            if (series.currNeededAmount.IsZero && lootAreaDropDatas.Remove(series)) i--;
        }
    }

    private void Launch(LootAreaRegisterDropData series)
    {
        var available = BigInteger.Min(series.lootContainerData.amount, series.currNeededAmount);
        var piece = BigInteger.Min(available, series.preferDropAmount);
        if (piece <= 0 || series.destTransform.Object.IsGone) return;

        var loot = SpawnLoot(series.lootContainerData.lootType, LootContainer.WorldPlacement);
        loot.amount = piece;
        loot.SetDropToDropAreaData(
            dropToAreaTime, series.spawnTransform.Position, series.destTransform, series.onDropEnd);
        loot.StartDropToDropArea();

        series.currNeededAmount -= piece;
        series.onDropStart(piece);
    }

    private Queue<LootView> PoolOf(LootType type)
    {
        if (!lootDropObjectsPools.TryGetValue(type, out var pool)) lootDropObjectsPools[type] = pool = [];
        return pool;
    }

    /// <summary>A series of pieces of one kind. It waits while the balance is empty.</summary>
    public sealed class LootAreaRegisterDropData
    {
        public required LootContainerData lootContainerData;

        /// <summary>What is still to be launched.</summary>
        public required BigInteger currNeededAmount;

        public required Transform spawnTransform;
        public required Transform destTransform;

        /// <summary>The largest piece.</summary>
        public required BigInteger preferDropAmount;

        /// <summary>Names its owner.</summary>
        public required string key;

        public required Action<BigInteger> onDropStart;
        public required Action<BigInteger> onDropEnd;

        internal float dropDelayTimer;
    }
}
