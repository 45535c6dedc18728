/*
 * Holds the saved state of one upgrade slot and works out from the clock how much time is left.
 * BaseUpgradeQueue writes the target, start and duration; the remaining time is derived from them
 * on each read. Nothing here ends an upgrade: a due one keeps its target until BaseUpgradeQueue
 * clears it.
 */
using Newtonsoft.Json;

namespace Grimhold.Base;

/// <summary>One timed upgrade queue.</summary>
public sealed class UpgradeQueueData
{
    [JsonProperty("upgrade_target_id")] private string _upgradeTargetId = "";
    [JsonProperty("upgrade_start_time")] private DateTimeOffset _upgradeStartTime;
    [JsonProperty("upgrade_duration")] private float _upgradeDuration;
    [JsonProperty("last_skip_time")] private DateTimeOffset _lastSkipTime;

    public event Action? OnDirty;

    /// <summary>Empty while the queue is idle.</summary>
    public string UpgradeTargetId { get => _upgradeTargetId; set => Set(ref _upgradeTargetId, value); }

    public DateTimeOffset UpgradeStartTime { get => _upgradeStartTime; set => Set(ref _upgradeStartTime, value); }

    /// <summary>In seconds.</summary>
    public float UpgradeDuration { get => _upgradeDuration; set => Set(ref _upgradeDuration, value); }

    /// <summary>When a VIP last skipped some time.</summary>
    public DateTimeOffset LastSkipTime
    {
        get
        {
            // Reading can also write: if WrongDate accounts for the gap between the stored time
            // and now, the current time is stored and OnDirty is raised.
            if (WrongDate.Explains(_lastSkipTime - Clock.Instant)) LastSkipTime = Clock.Instant;
            return _lastSkipTime;
        }
        set => Set(ref _lastSkipTime, value);
    }

    public DateTimeOffset UpgradeEndDate => GetUpgradeEndDate();

    private ITimeProvider Clock => field ??= Project.Container.Resolve<ITimeProvider>();

    /// <summary>
    /// Negative once the end has passed: 600 s begun 650 s ago give -50.
    /// </summary>
    private double SecondsLeft => _upgradeDuration - (Clock.Instant - _upgradeStartTime).TotalSeconds;

    public void SetDirty() => OnDirty?.Invoke();

    public bool HasOngoingUpgrade() => !string.IsNullOrEmpty(_upgradeTargetId) && SecondsLeft > 0;

    /// <summary>The smallest date when nothing is being upgraded.</summary>
    public DateTimeOffset GetUpgradeEndDate() =>
        HasOngoingUpgrade() ? _upgradeStartTime.AddSeconds(_upgradeDuration) : default;

    /// <param name="duration">The seconds left; 0 when the upgrade is due, and -1 for another target.</param>
    public bool TryGetRemainingUpgradeDuration(string objectId, out float duration)
    {
        duration = objectId == _upgradeTargetId ? (float)Math.Max(SecondsLeft, 0) : -1;
        return duration > 0;
    }

    /// <summary>
    /// False for a due upgrade too, even while its target is still set.
    /// </summary>
    public bool IsObjectUnderUpgrade(string objectId) => TryGetRemainingUpgradeDuration(objectId, out _);

    /// <summary>
    /// The field is written first, so listeners of OnDirty read the new value. The event is raised
    /// even if the value is unchanged.
    /// </summary>
    private void Set<T>(ref T field, T value)
    {
        field = value;
        SetDirty();
    }
}
