using Game.Meta.Shards;
using R3;
using static Grimhold.Base.BaseSignals;

namespace Grimhold.Base;

/// <summary>Sells the base's levels: the station, the units, and the raider's stats and weapons.</summary>
public sealed class BaseUpgradeHandler(
    SignalBus signalBus, DataManager dataManager, LootSpendRequestHandler spendHandler, BaseUpgradeQueue upgradeQueue)
    : IRequireInit, IInitializableAfterData, IDisposable
{
    /// <summary>The tutorial finishes its three upgrades to this level without gems.</summary>
    private const int TutorialLevel = 2;

    /// <summary>The queues for which a request is waiting for its payment.</summary>
    private readonly HashSet<string> _pendingQueues = [];

    private DisposableBag _subscriptions;

    public bool InitFinished { get; private set; }

    private ShardsData Shards => dataManager.Get<ShardsData>();

    private LootDataContainer Wallets => dataManager.Get<LootDataContainer>();

    public static int GetLevel(string targetId) => BaseDefence.Save.GetLevel(targetId);

    public static bool IsMaxLevel(string targetId) => BaseDefence.Tables.IsMaxLevel(targetId, GetLevel(targetId));

    public static BaseUpgradePriceConfig GetNextPrice(string targetId) =>
        BaseDefence.Tables.GetUpgradePrice(targetId, GetLevel(targetId) + 1);

    /// <summary>The seconds that a row takes in a base with this multiplier.</summary>
    public static int GetQueueTime(BaseUpgradePriceConfig priceConfig, float multiplier) =>
        (int)MathF.Floor(priceConfig.Seconds / multiplier);

    /// <summary>The gems for so many seconds of a row. Rounded up in single precision: 600 s cost 11.</summary>
    public static int GetInstantPrice(BaseUpgradePriceConfig priceConfig, int seconds) =>
        IsTutorialFree(priceConfig) ? 0 : (int)MathF.Ceiling(BaseDefence.Config.InstantPricePerSecond * seconds);

    /// <summary>The gems for getting a row's level now: the rest of its time if it runs, otherwise all of it.</summary>
    public int GetInstantPrice(BaseUpgradePriceConfig priceConfig)
    {
        if (IsTutorialFree(priceConfig)) return 0;

        var queueId = BaseDefence.GetQueueId(priceConfig.TargetId);
        if (upgradeQueue.IsInQueue(priceConfig.TargetId, queueId))
            return GetInstantPrice(priceConfig, upgradeQueue.GetSecondsLeft(queueId));

        return GetInstantPrice(priceConfig, priceConfig.Seconds)
            + (int)MathF.Ceiling(priceConfig.Price / (float)BaseDefence.Config.InstantConvertRate);
    }

    /// <summary>Whether the next level can be started now, without gems.</summary>
    public bool CanUpgrade(string targetId)
    {
        if (IsMaxLevel(targetId)) return false;

        var row = GetNextPrice(targetId);
        if (Shards.GetShardBalance(targetId) < row.Shards) return false;

        return row.Price < 1
            || (upgradeQueue.IsFree(BaseDefence.GetQueueId(targetId))
                && Wallets.GetLoot(BaseDefence.PriceLoot) >= row.Price);
    }

    public void OnInitFinishedFor(DataManager source)
    {
        foreach (var start in BaseDefence.Tables.StartConfigs)
        {
            if (GetLevel(start.TargetId) < start.UpgradeLevel)
                BaseDefence.Save.SetUpgradeLevel(start.TargetId, (uint)start.UpgradeLevel);
        }

        _subscriptions.Add(signalBus.Subscribe<BaseUpgradeRequestSignal>(wish => Upgrade(wish.TargetId).Forget()));
        _subscriptions.Add(signalBus.Subscribe<BaseFinishUpgradeSignal>(due => FinishUpgrade(due.TargetId)));
        _subscriptions.Add(signalBus.Subscribe<BaseSkipUpgradeTimeSignal>(skip => upgradeQueue.SkipTime(skip.QueueId)));
        InitFinished = true;
    }

    public void Dispose() => _subscriptions.Dispose();

    private static bool IsTutorialFree(BaseUpgradePriceConfig row) => row is
    {
        Level: TutorialLevel,
        TargetId: BaseDefence.BaseStation or nameof(WeaponType.Gun) or BaseDefence.StarterUnit,
    };

    private static AnalyticsPlacement PlacementOf(string targetId) => new(
        targetId == BaseDefence.BaseStation ? Placement.base_defense_upgrade
        : GetLevel(targetId) == 0 ? Placement.new_unit
        : Placement.unit_upgrade,
        targetId);

    private async Task Upgrade(string targetId)
    {
        var queueId = BaseDefence.GetQueueId(targetId);
        if (!_pendingQueues.Add(queueId)) return;

        try
        {
            // A press just as the timer ends must not pay for what is finished anyway.
            var level = GetLevel(targetId);
            upgradeQueue.CheckQueue(queueId);
            if (GetLevel(targetId) == level && !IsMaxLevel(targetId)) await Buy(targetId, queueId);
        }
        finally
        {
            _pendingQueues.Remove(queueId);
        }
    }

    /// <summary>A free queue starts a timed upgrade. With a busy one it is finished at once for gems.</summary>
    private async Task Buy(string targetId, string queueId)
    {
        var (level, row, placement) = (GetLevel(targetId), GetNextPrice(targetId), PlacementOf(targetId));
        var isTimed = upgradeQueue.IsFree(queueId);
        var isRunning = upgradeQueue.IsInQueue(targetId, queueId);
        var shards = isRunning ? 0 : Math.Max(row.Shards, 0);
        if (!Shards.CanSpend(targetId, shards))
        {
            Log.Info("Not enough shards");
            return;
        }

        var paid = await spendHandler.RequestSpend(isTimed
            ? LootUtility.GetSpendRequest(BaseDefence.PriceLoot, Math.Max(row.Price, 0), placement)
            : LootUtility.GetSpendRequest(BaseDefence.PriceInstantLoot, GetInstantPrice(row), placement));
        if (!paid.Result) return;

        // The player may have spent a while getting the money, and the running upgrade may have ended meanwhile.
        upgradeQueue.CheckQueue(queueId);
        if (GetLevel(targetId) != level || !Shards.CanSpend(targetId, shards)
            || (isTimed && !upgradeQueue.IsFree(queueId)))
        {
            Wallets.AddLootTo(paid.DataID, paid.LootType, paid.Amount, placement);
            return;
        }

        Shards.Spend(targetId, shards, placement);
        if (isTimed) Start(targetId, queueId, row);
        else upgradeQueue.SkipQueue(targetId, queueId);
        dataManager.SaveNextFrame(localOnly: true);
    }

    private void Start(string targetId, string queueId, BaseUpgradePriceConfig row)
    {
        FireStartEvent(targetId);
        upgradeQueue.AddToQueue(targetId, queueId, GetQueueTime(row, BaseMultiplierUtil.GetBaseCurrentMultiplier()));
    }

    private void FireStartEvent(string targetId)
    {
        if (targetId == BaseDefence.BaseStation) signalBus.Fire(new BaseUpgradeStartedSignal());
        else if (BaseDefence.Tables.IsBaseUnit(targetId)) signalBus.Fire(new UnitUpgradeStartedSignal(targetId));
        else if (Enum.TryParse(targetId, out NewUpgradeEnum stat))
            signalBus.Fire(new BasePlayerUpgradeStartedSignal(stat));
        else if (Enum.TryParse(targetId, out WeaponType weapon))
            signalBus.Fire(new BaseWeaponUpgradeStartedSignal(weapon));
    }

    private void FinishUpgrade(string targetId)
    {
        BaseDefence.Save.SetUpgradeLevel(targetId, (uint)GetLevel(targetId) + 1);

        if (targetId == BaseDefence.BaseStation)
        {
            signalBus.Fire(new BaseUpgradeFinishedSignal());
        }
        else if (BaseDefence.Tables.IsBaseUnit(targetId))
        {
            signalBus.Fire(new UnitUpgradeFinishedSignal(targetId));
        }
        else if (Enum.TryParse(targetId, out NewUpgradeEnum stat))
        {
            signalBus.Fire(new BasePlayerUpgradeFinishedSignal(stat));
        }
        else if (Enum.TryParse(targetId, out WeaponType weapon))
        {
            signalBus.Fire(new BaseWeaponUpgradeFinishedSignal(weapon));
            signalBus.Fire(new BaseWeaponChangedSignal());
        }
    }
}
