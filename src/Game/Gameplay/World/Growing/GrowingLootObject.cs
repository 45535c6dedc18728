namespace Grimhold.Gameplay;

/// <summary>
/// Loot that grows back in its slots, and is picked one piece at a time by the player who stands there.
/// </summary>
public sealed class GrowingLootObject : SceneComponent
{
    /// <summary>A shorter time of growth counts as this one, in seconds.</summary>
    private const float ShortestGrowth = 1 / 60f;

    [Authored] public LootType lootType;

    /// <summary>What each piece is worth.</summary>
    [Authored] public int amount = 1;

    [Authored] public TargetData[] targetDatas = [];

    /// <summary>Seconds of real time in which one slot fills.</summary>
    [Authored] public float respawnDelay;

    /// <summary>Degrees by which a piece is turned against its slot.</summary>
    [Authored] public Vector3 rotationOffset;

    /// <summary>Seconds of real time between two picks.</summary>
    [Authored] public float collectDelay;

    /// <summary>The slots fill from the last one down.</summary>
    [Authored] public bool reverseRespawn;

    /// <summary>Both are raised when a piece reaches the player.</summary>
    [Authored] public readonly WiredEvent onLootCollected = new();

    [Authored] public readonly WiredEvent<int> onLootCollectedIndex = new();
    [Authored] public readonly WiredEvent<int> onLootRespawnedIndex = new();

    private string _countKey = "", _timerKey = "";
    private Routine? _picking;
    private bool hasPlayer;

    /// <summary>Its save id. It contains the object's sibling index, so new objects go last in their room.</summary>
    public string key { get; private set; } = "";

    public int currCount { get; private set; }

    public float currTimer { get; private set; }

    private static CoreGameplayDataContainer Saved => GameModeController.SaveData;

    public void OnPlaterEnter()
    {
        if (hasPlayer) return;

        hasPlayer = true;
        _picking = Run(Pick());
    }

    public void OnPlayerExit()
    {
        hasPlayer = false;
        _picking?.Stop();
    }

    protected override void OnWake()
    {
        foreach (var slot in targetDatas) slot.targetTransform?.Object.SetActive(false);
    }

    protected override void OnEnabled()
    {
        if (key != "") Run(Grow());
    }

    protected override void OnStarted()
    {
        key = $"{FindAbove<World>()!.Object.Name}_{FindAbove<Room>()!.Object.Name}_GLO_{Object.SiblingIndex}";
        (_countKey, _timerKey) = (key + "_count", key + "_timer");
        if (PlayerPrefsHelper.TryMigratePrefsIntOut(_countKey, out var count)) SetCount(count);
        if (PlayerPrefsHelper.TryMigratePrefsIntOut(_timerKey, out var time))
            Saved.SetGrowingLootTimer(_timerKey, time);

        SetCount(Math.Clamp(Saved.GetGrowingLootCount(_countKey), 0, targetDatas.Length));
        currTimer = Saved.GetGrowingLootTimer(_timerKey);
        for (var index = 0; index < currCount; index++) Fill(index);
        Run(Grow());
    }

    protected override void OnDisabled() => hasPlayer = false;

    private IEnumerator<Wait> Grow()
    {
        var period = MathF.Max(respawnDelay, ShortestGrowth);
        while (true)
        {
            if (currCount < targetDatas.Length)
            {
                for (currTimer++; currTimer >= period && currCount < targetDatas.Length; currTimer -= period)
                {
                    Fill(NextFreeSlot());
                    SetCount(currCount + 1);
                }

                currTimer %= period;
            }

            Saved.SetGrowingLootTimer(_timerKey, currTimer);
            yield return Wait.RealSeconds(1);
        }
    }

    private IEnumerator<Wait> Pick()
    {
        while (true)
        {
            if (Array.FindIndex(targetDatas, static slot => slot.isActive) is >= 0 and var index) Collect(index);
            yield return Wait.RealSeconds(collectDelay);
        }
    }

    private int NextFreeSlot() => reverseRespawn
        ? Array.FindLastIndex(targetDatas, static slot => !slot.isActive)
        : Array.FindIndex(targetDatas, static slot => !slot.isActive);

    private void Fill(int index)
    {
        if (index < 0 || targetDatas[index] is not { targetTransform: { } place } slot)
        {
            Log.Warning("[GrowingLootObject] Tried to spawn on a null targetData/transform");
            return;
        }

        var loot = slot.lootView = LootDropController.instance.SpawnLoot(lootType, LootContainer.WorldPlacement);
        loot.SetAmount(amount);
        loot.Object.SetParent(Object);
        loot.Transform.SetPose(place.Position, place.Rotation * Quaternion.Euler(rotationOffset));
        loot.GrowingSpawner(onLootCollected);
        onLootRespawnedIndex.Invoke(index);
    }

    private void Collect(int index)
    {
        var (loot, collector) = (targetDatas[index].lootView!, PlayerLootCollector.instance);
        targetDatas[index].lootView = null;
        SetCount(currCount - 1);
        Haptics.Light();
        loot.delivery = collector.lootContainer.SendLoot(lootType, amount, LootContainer.WorldPlacement);
        loot.PlayerCollect(collector.collectTransform, (_, _) => onLootCollectedIndex.Invoke(index));
    }

    private void SetCount(int count) => Saved.SetGrowingLootCount(_countKey, currCount = count);

    /// <summary>One slot.</summary>
    public sealed class TargetData
    {
        /// <summary>Where its piece sits. The object itself is hidden.</summary>
        public Transform? targetTransform;

        public LootView? lootView;

        public bool isActive => lootView is not null;
    }
}
