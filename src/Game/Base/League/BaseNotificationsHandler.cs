/*
 * Listens to the base's signals and renews the matching notifications from the saved data. Planned
 * ones go through Remind under ids that can be worked out again, so that a later plan can cancel
 * them. A landed attack skips that path and is announced at once. RemindOfAll renews the three
 * planned kinds together.
 */
using Gameplay.GridSystemAdapter.Save.Data.Base;
using Gameplay.GridSystemAdapter.Save.Data.Player;
using R3;

namespace Grimhold.Base;

/// <summary>
/// Plans the base's reminders: finished upgrades, new opponents and simulated attacks. What an attack has really taken is
/// known only when it lands, so that notice then takes the reminder's place.
/// </summary>
public sealed class BaseNotificationsHandler(
    DataManager dataManager, SignalBus signalBus, ITimeProvider timeProvider, INotificationHandler notifications)
    : ReminderService
{
    private const string ListRefreshId = "invasion_attack_list_refresh";

    private readonly CompositeDisposable _subscriptions = [];
    /// <summary>
    /// Attack reminders planned by this run, under the places 0 up to this number less one. A place
    /// is a position in the schedule and does not identify an attack.
    /// </summary>
    private int _attackReminders;

    private BaseAttackDefenceCacheData Cache => dataManager.Get<BaseAttackDefenceCacheData>();

    private PlayerBaseDataContainer PlayerData => dataManager.Get<PlayerBaseDataContainer>();

    public override void OnAllInitFinished()
    {
        base.OnAllInitFinished();
        _subscriptions.Add(
            signalBus.Subscribe<BaseSignals.BaseQueueChangeSignal>(change => RemindOfUpgrade(change.QueueId)));
        _subscriptions.Add(signalBus.Subscribe<BaseSignals.BaseUsersToAttackUpdatedSignal>(RemindOfOpponents));
        _subscriptions.Add(signalBus.Subscribe<BaseSignals.BaseUsersToRevengeUpdatedSignal>(RemindOfAttacks));
        _subscriptions.Add(
            signalBus.Subscribe<BaseSignals.BaseAttackLandedSignal>(landed => TellOfAttack(landed.Attack)));
    }

    public override void Dispose()
    {
        base.Dispose();
        _subscriptions.Dispose();
    }

    protected override void RemindOfAll()
    {
        foreach (var queueId in PlayerData.GetExistingUpgradeQueues()) RemindOfUpgrade(queueId);
        RemindOfOpponents();
        RemindOfAttacks();
    }

    private static string AttackId(int place) => $"invasion_attack_revenge_{place}";

    private void RemindOfUpgrade(string queueId)
    {
        var id = "base_upgrade_finish_" + queueId;
        // Comes before the early return, so that an upgrade that is no longer ongoing leaves no
        // pending reminder behind.
        notifications.AbortUnlessDue(id);

        var queue = PlayerData.GetUpgradeQueue(queueId);
        if (!queue.HasOngoingUpgrade()) return;

        // The target still has its old level while the upgrade runs: at level 4 the text names 5.
        var level = PlayerData.GetLevel(queue.UpgradeTargetId) + 1;
        var name = UpgradeTargets.NameOf(queue.UpgradeTargetId);
        Remind(id, "notification_base_upgrade_finish", queue.UpgradeEndDate, name, level);
    }

    private void RemindOfOpponents() =>
        Remind(ListRefreshId, "notification_base_attack_list_refresh", Cache.NextRefreshTimeToAttack);

    /// <summary>
    /// Cancels every place before planning anew, since a shorter schedule would otherwise leave
    /// reminders of attacks that are gone. With 5 planned and 3 attacks left, the first loop
    /// cancels 4 down to 0, and the second plans 0 to 2 and leaves the count at 3.
    /// </summary>
    private void RemindOfAttacks()
    {
        // At the start, the reminders of the saved schedule are those of an earlier run.
        _attackReminders = Math.Max(_attackReminders, Cache.UsersToRevengeSchedule.Count);
        while (_attackReminders > 0) notifications.AbortNotification(AttackId(--_attackReminders));

        foreach (var attack in Cache.UsersToRevengeSchedule)
        {
            var key = attack.InvasionRating > 0 ? "notification_base_defence_lost" : "notification_base_defence_won";
            var name = attack.BaseUserData.UserBase.PlayerBaseName;
            Remind(AttackId(_attackReminders++), key, attack.StartAttackTime, name, attack.Stolen);
        }
    }

    private void TellOfAttack(BaseDefenceData attack)
    {
        var canAvenge = attack.EndAttackTime > timeProvider.Instant;
        // An attack that landed after its time for revenge is told only if it cost score.
        if (attack.Loss == 0 && !canAvenge) return;

        // A rating of 1 or more without a loss is a raid that found nothing to take, as when the
        // score was already down to the safe cells.
        var key = attack.InvasionRating < 1 ? "notification_base_defence_won"
            : attack.Loss == 0 ? "notification_base_defence_raided"
            : "notification_base_defence_lost";
        var body = LocaHelper.GetText(
            canAvenge ? key + "_body" : "notification_base_defence_lost_late_body",
            attack.BaseUserData.UserBase.PlayerBaseName, attack.Loss);
        // The start time in the id keeps apart attacks that land in the same update, as after an
        // absence.
        notifications.CreateNotification(
            $"invasion_attack_landed_{attack.StartAttackTime.Ticks}", LocaHelper.GetText(key + "_title"), body,
            TimeSpan.Zero);
    }

    private void Remind(string id, string key, DateTimeOffset time, params object[] values)
    {
        // A base that was switched off calls nobody, but its record is kept.
        if (BaseDefence.Config.IsEnabled) notifications.Remind(id, key, time, timeProvider, values);
        else notifications.AbortNotification(id);
    }
}
