using static Grimhold.Base.BaseSignals;

namespace Grimhold.Base;

/// <summary>Runs the timed upgrades, one in each queue, and announces each when it is due.</summary>
public sealed class BaseUpgradeQueue(SignalBus signalBus, ITimeProvider timeProvider)
    : IInitializableAfter<BaseUpgradeHandler>, ITickable
{
    private static readonly TimeSpan SkippedTime = TimeSpan.FromHours(1);

    /// <summary>The queues in which an upgrade runs.</summary>
    private string[] _busy = [];

    private DateTimeOffset Now => timeProvider.Instant;

    /// <summary>What ended while the game was closed is finished here, before anything is shown.</summary>
    public void OnInitFinishedFor(BaseUpgradeHandler source) => WaitForNextFinish();

    public bool IsFree(string queueId) => string.IsNullOrEmpty(Queue(queueId).UpgradeTargetId);

    /// <summary>False once the time is up, even before the upgrade has been finished.</summary>
    public bool IsInQueue(string targetId, string queueId) =>
        Queue(queueId).UpgradeTargetId == targetId && SecondsLeft(queueId) > 0;

    /// <summary>Whole seconds; negative when the end has passed.</summary>
    public int GetSecondsLeft(string queueId) => int.CreateSaturating(SecondsLeft(queueId));

    /// <summary>Whole seconds since the latest upgrade of the queue began.</summary>
    public int GetSecondsPassed(string queueId) => int.CreateSaturating(SecondsPassed(queueId));

    /// <summary>The caller makes sure that the queue is free.</summary>
    public void AddToQueue(string targetId, string queueId, int durationSeconds)
    {
        var queue = Queue(queueId);
        (queue.UpgradeTargetId, queue.UpgradeStartTime, queue.UpgradeDuration) = (targetId, Now, durationSeconds);
        signalBus.Fire(new BaseQueueChangeSignal(queueId));
        WaitForNextFinish();
    }

    public void SkipTime(string queueId)
    {
        if (IsFree(queueId)) return;

        Queue(queueId).UpgradeStartTime -= SkippedTime;
        signalBus.Fire(new BaseQueueChangeSignal(queueId));
        CheckQueue(queueId);
        WaitForNextFinish();
    }

    /// <summary>Finishes an upgrade at once. If another target is in the queue, it stays there.</summary>
    public void SkipQueue(string targetId, string queueId)
    {
        if (IsInQueue(targetId, queueId))
        {
            Queue(queueId).UpgradeTargetId = "";
            signalBus.Fire(new BaseQueueChangeSignal(queueId));
            WaitForNextFinish();
        }

        signalBus.Fire(new BaseFinishUpgradeSignal(targetId));
    }

    /// <summary>Finishes the queue's upgrade if it is due.</summary>
    public void CheckQueue(string queueId)
    {
        if (IsFree(queueId) || SecondsLeft(queueId) > 0) return;

        var queue = Queue(queueId);
        var targetId = queue.UpgradeTargetId;
        queue.UpgradeTargetId = "";
        signalBus.Fire(new BaseFinishUpgradeSignal(targetId));
        signalBus.Fire(new BaseQueueChangeSignal(queueId));
    }

    public void WaitForNextFinish()
    {
        _busy = [.. BaseDefence.Save.GetExistingUpgradeQueues().Where(id => !IsFree(id)).OrderBy(SecondsLeft)];
        Tick();
    }

    public void Tick()
    {
        foreach (var queueId in _busy)
        {
            if (SecondsPassed(queueId) < 0) RestartAfterClockChange(queueId);
            if (!IsFree(queueId) && SecondsLeft(queueId) > 0) continue;

            CheckQueue(queueId);
            WaitForNextFinish();
            return;
        }
    }

    private static UpgradeQueueData Queue(string queueId) => BaseDefence.Save.GetUpgradeQueue(queueId);

    private double SecondsPassed(string queueId) => (Now - Queue(queueId).UpgradeStartTime).TotalSeconds;

    private double SecondsLeft(string queueId) => Queue(queueId).UpgradeDuration - SecondsPassed(queueId);

    /// <summary>However far the clock was set back, an upgrade never takes longer than it was sold for.</summary>
    private void RestartAfterClockChange(string queueId)
    {
        Queue(queueId).UpgradeStartTime = Now;
        signalBus.Fire(new BaseQueueChangeSignal(queueId));
    }
}
