/*
 * Turns the signals of started and finished base upgrades into analytics events. OnAllInitFinished
 * subscribes a sender for each kind of upgrade, then sends the layout once. Only the target is
 * read from a signal; level, price and duration are looked up when it arrives. Those lookups rely
 * on BaseUpgradeHandler firing a start before the level rises and a finish after it.
 */
using Game.Meta.Shards;
using Gameplay.GridSystemAdapter.Save.Data.Player;
using R3;
using static Grimhold.Base.BaseSignals;

namespace Grimhold.Base;

/// <summary>
/// Reports the base as it stands at start-up, and each upgrade twice: when it enters its queue, and when it is applied.
/// </summary>
public sealed class BaseUpgradesTrackingHandler(
    SignalBus signalBus, DataManager dataManager, BaseUpgradeQueue upgradeQueue) : IInitializableAfterAll, IDisposable
{
    private DisposableBag _subscriptions;

    private delegate void StartReport(string targetId, int duration, int level);

    private delegate void FinishReport(
        string targetId, int level, string currency, string price, string balance, int duration, bool isSkipped,
        int skipPrice);

    public void OnAllInitFinished()
    {
        ReportStarts<BaseUpgradeStartedSignal>((_, seconds, level) => ZKAnalytics.SendBaseUpgradeStart(seconds, level));
        ReportStarts<UnitUpgradeStartedSignal>(ZKAnalytics.SendUnitUpgradeStart);
        ReportStarts<BaseWeaponUpgradeStartedSignal>(ZKAnalytics.SendWeaponUpgradeStart);
        ReportStarts<BasePlayerUpgradeStartedSignal>(ZKAnalytics.SendPlayerUpgradeStart);

        ReportFinishes<BaseUpgradeFinishedSignal>(ZKAnalytics.SendBaseStationUpgrade);
        ReportFinishes<UnitUpgradeFinishedSignal>(ZKAnalytics.SendBaseUnitUpgrade);
        ReportFinishes<BasePlayerUpgradeFinishedSignal>(ZKAnalytics.SendBasePlayerUpgrade);
        ReportFinishes<BaseWeaponUpgradeFinishedSignal>(SendWeapon);

        ReportLayout(dataManager.Get<PlayerBaseDataContainer>());
    }

    public void Dispose() => _subscriptions.Dispose();

    private static void ReportLayout(PlayerBaseDataContainer save)
    {
        if (save.GridObjects.Count == 0) return;

        ZKAnalytics.TrackPlayerBaseProgress(
            save.GridObjects.Select(unit => (unit.ObjectId, save.GetLevel(unit.ObjectId))),
            save.GridObjects.Select(unit => (unit.ObjectId, unit.GridId, unit.Coordinate.x, unit.Coordinate.y)));
    }

    /// <summary>
    /// Fits SendWeaponPurchase to the FinishReport shape. Level 0 means locked, so a finish at
    /// level 1 is reported as the unlock.
    /// </summary>
    private static void SendWeapon(
        string weapon, int level, string currency, string price, string balance, int duration, bool isSkipped,
        int skipPrice) => ZKAnalytics.SendWeaponPurchase(
        isBase: true, weapon, level, isUnlock: level == 1, currency, price, balance, duration, isSkipped, skipPrice);

    private void ReportStarts<T>(StartReport send) where T : IBaseUpgradeStartedSignal =>
        _subscriptions.Add(signalBus.Subscribe<T>(started =>
        {
            // The signal comes before the upgrade is queued, so the next price is still the row
            // being started: at level 3 this reads and reports level 4.
            var row = BaseUpgradeHandler.GetNextPrice(started.TargetId);
            var seconds = BaseUpgradeHandler.GetQueueTime(row, BaseMultiplierUtil.GetBaseCurrentMultiplier());
            send(started.TargetId, seconds, BaseUpgradeHandler.GetLevel(started.TargetId) + 1);
        }));

    private void ReportFinishes<T>(FinishReport send) where T : IBaseUpgradeFinishedSignal =>
        _subscriptions.Add(signalBus.Subscribe<T>(finished => Report(finished.TargetId, send)));

    private void Report(string targetId, FinishReport send)
    {
        var level = BaseUpgradeHandler.GetLevel(targetId);
        // FinishUpgrade has already stored the new level, so this is the row just completed, not
        // the next one.
        var row = BaseDefence.Tables.GetUpgradePrice(targetId, level);
        // A row that needs shards is reported by them alone, even if it also has a price.
        var (currency, price, balance) = row.Shards < 1
            ? (nameof(LootType.BaseComponent1), row.Price,
                dataManager.Get<LootDataContainer>().GetLoot(LootType.BaseComponent1))
            : ("shard_" + targetId, row.Shards, dataManager.Get<ShardsData>().GetShardBalance(targetId));

        // The station's own upgrade is measured with the multiplier that it began with.
        var multiplier = targetId == BaseDefence.BaseStation
            ? BaseMultiplierUtil.GetBaseCurrentMultiplier((uint)level - 1)
            : BaseMultiplierUtil.GetBaseCurrentMultiplier();
        // Emptying a queue leaves its start time in place, so the time passed can still be read.
        // SkipTime moves that start back, so a skipped hour counts as passed.
        var duration = upgradeQueue.GetSecondsPassed(BaseDefence.GetQueueId(targetId));
        // For a row of 600 s, a multiplier of 1.5 and 100 s passed, 400 - 100 = 300 s count as
        // skipped and are priced. Zero or less means that the upgrade ran its full time.
        var skipped = BaseUpgradeHandler.GetQueueTime(row, multiplier) - duration;
        var skipPrice = skipped > 0 ? BaseUpgradeHandler.GetInstantPrice(row, skipped) : 0;
        send(targetId, level, currency, $"{price}", $"{balance}", duration, skipped > 0, skipPrice);
    }
}
