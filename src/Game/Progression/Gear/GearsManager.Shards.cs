namespace Grimhold.Progression;

// The shards of each kind, and those that missions pay.
public sealed partial class GearsManager
{
    private const int KindsPerMission = 3;

    private int _paidMissionShards;

    /// <summary>The last result of <see cref="GetRandomShards"/> that was not collected at once.</summary>
    public Dictionary<Type, int> LastRandomShards { get; private set; } = [];

    /// <summary>What this mission has paid, for its results.</summary>
    public Dictionary<Type, int> LastMissionRewards { get; } = [];

    public int ShardsAmount(Type kind) => Save.ShardsPerType.GetValueOrDefault(kind);

    /// <summary>A negative amount takes shards away, but never more than there are.</summary>
    public void AddShards(Type kind, int amount)
    {
        if (Save.ShardsPerType.TryGetValue(kind, out var owned))
        {
            Save.ShardsPerType[kind] = (int)Math.Clamp((long)owned + amount, 0, int.MaxValue);
            Save.SaveShard(kind);
        }
        else
        {
            Log.Error($"{kind.Name} is not a valid shard type");
        }

        GearEvents.ShardsUpdated(kind);
    }

    /// <summary>Distributes shards at random over a few randomly chosen kinds.</summary>
    public Dictionary<Type, int> GetRandomShards(int differentKind, int totalAmount, bool collectAuto)
    {
        Dictionary<Type, int> dealt = [];
        var (pool, drawn) = (Config.GearConfigurations.Keys.ToList(), new List<Type>());
        if (differentKind < 1 || totalAmount < 1 || pool.Count == 0) return dealt;

        while (pool.Count > 0 && drawn.Count < differentKind)
        {
            drawn.Add(Rng.Shared.Pick(pool));
            pool.Remove(drawn[^1]);
        }

        for (var i = 0; i < totalAmount; i++)
        {
            var kind = Rng.Shared.Pick(drawn);
            dealt[kind] = dealt.GetValueOrDefault(kind) + 1;
        }

        if (!collectAuto) return LastRandomShards = dealt;

        foreach (var (kind, amount) in dealt) AddShards(kind, amount);
        return dealt;
    }

    /// <summary>
    /// Pays real shards for the random ones that the player has picked up since the last payment. Those stay in his
    /// wallet until the next mission.
    /// </summary>
    public void CollectMissionShards(int times = 1)
    {
        if (!IsActivated) return;

        var carried = (int)BigInteger.Min(ChestsManager.GetCurrency(LootType.GearRandomShard), int.MaxValue);
        var dealt = GetRandomShards(KindsPerMission, (carried - _paidMissionShards) * times, collectAuto: true);
        foreach (var (kind, amount) in dealt)
            LastMissionRewards[kind] = LastMissionRewards.GetValueOrDefault(kind) + amount;
        _paidMissionShards = carried;
    }

    public void DoubleMissionShards()
    {
        if (!IsActivated) return;

        foreach (var (kind, amount) in LastMissionRewards.ToList())
        {
            AddShards(kind, amount);
            LastMissionRewards[kind] = amount * 2;
        }
    }

    /// <summary>
    /// The shards that a kill may drop in a mission, up to three times as often in the last worlds. The boss attack has
    /// none, as it never pays them.
    /// </summary>
    public bool TryGetLoot(out DropLootData[] drops)
    {
        drops = [];
        if (!IsActivated || !(GameModeController.isInMissionDM || GameModeController.isInMissionProtector)) return false;

        var progress = (float)ChestsManager.GetCurrentGameplayLevel() / WorldsController.instance.GetNumberWorld();
        var shards = ChestsManager.Instance.Config.DMEnemyLoot;
        drops = [shards with { dropChance = shards.dropChance * (1 + 2 * Mathf.Clamp01(progress)) }];
        return true;
    }
}
