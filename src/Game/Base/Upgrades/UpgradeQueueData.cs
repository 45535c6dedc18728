using Newtonsoft.Json;

namespace Grimhold.Base;

/// <summary>
/// One timed upgrade queue. It takes and gives local times, but keeps and compares instants, so that a change of the
/// clocks or of the time zone does not move the end of an upgrade.
/// </summary>
public sealed class UpgradeQueueData
{
    [JsonProperty("upgrade_target_id")] private string _upgradeTargetId = "";
    [JsonProperty("upgrade_start_time")] private DateTimeOffset _upgradeStartTime;
    [JsonProperty("upgrade_duration")] private float _upgradeDuration;
    [JsonProperty("last_skip_time")] private DateTimeOffset _lastSkipTime;

    public event Action? OnDirty;

    /// <summary>Empty while the queue is idle.</summary>
    public string UpgradeTargetId { get => _upgradeTargetId; set => Set(ref _upgradeTargetId, value); }

    public DateTime UpgradeStartTime { get => ToLocal(_upgradeStartTime); set => StartInstant = ToInstant(value); }

    /// <summary>The same moment as an instant, for arithmetic that daylight saving time does not affect.</summary>
    public DateTimeOffset StartInstant { get => _upgradeStartTime; set => Set(ref _upgradeStartTime, value); }

    /// <summary>In seconds.</summary>
    public float UpgradeDuration { get => _upgradeDuration; set => Set(ref _upgradeDuration, value); }

    public DateTime LastSkipTime { get => ToLocal(_lastSkipTime); set => Set(ref _lastSkipTime, ToInstant(value)); }

    public DateTime UpgradeEndDate => GetUpgradeEndDate();

    private static TimeZoneInfo Zone => Time.Device.LocalTimeZone;

    private ITimeProvider Clock => field ??= Project.Container.Resolve<ITimeProvider>();

    private DateTime UtcNow => DateTime.SpecifyKind(Clock.UtcNow, DateTimeKind.Utc);

    private double SecondsLeft => _upgradeDuration - (UtcNow - _upgradeStartTime.UtcDateTime).TotalSeconds;

    public void SetDirty() => OnDirty?.Invoke();

    public bool HasOngoingUpgrade() => !string.IsNullOrEmpty(_upgradeTargetId) && SecondsLeft > 0;

    /// <summary>The smallest date when nothing is being upgraded.</summary>
    public DateTime GetUpgradeEndDate() =>
        HasOngoingUpgrade() ? ToLocal(_upgradeStartTime.AddSeconds(_upgradeDuration)) : DateTime.MinValue;

    /// <param name="duration">The seconds left; 0 when the upgrade is due, and -1 for another target.</param>
    public bool TryGetRemainingUpgradeDuration(string objectId, out float duration)
    {
        duration = objectId == _upgradeTargetId ? (float)Math.Max(SecondsLeft, 0) : -1;
        return duration > 0;
    }

    public bool IsObjectUnderUpgrade(string objectId) => TryGetRemainingUpgradeDuration(objectId, out _);

    private static DateTime ToLocal(DateTimeOffset instant) =>
        instant == default ? default : TimeZoneInfo.ConvertTime(instant, Zone).DateTime;

    private DateTimeOffset ToInstant(DateTime time)
    {
        if (time == default) return default;
        if (time.Kind == DateTimeKind.Utc) return time;

        // When the clocks go back, one hour occurs twice; the current one is meant.
        time = DateTime.SpecifyKind(time, DateTimeKind.Unspecified);
        return new DateTimeOffset(time, Zone.GetUtcOffset(Zone.IsAmbiguousTime(time) ? UtcNow : time));
    }

    private void Set<T>(ref T field, T value)
    {
        field = value;
        SetDirty();
    }
}
