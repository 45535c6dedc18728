using Newtonsoft.Json;

namespace Meta.MissionsRewardUIUpdate.Data;

/// <summary>The reminder of the next side mission.</summary>
public sealed class MissionsRewardUIUpdateData : DataContainer
{
    [JsonProperty("is_introduced")] public bool IsIntroduced { get; private set; }

    /// <summary>The ticks of the local time for which the reminder was last scheduled.</summary>
    [JsonProperty("notif_date")] public long NotifDateAsLong { get; private set; }

    public void Introduce()
    {
        IsIntroduced = true;
        SetDirty();
    }

    public void SetNotifDate(DateTimeOffset date)
    {
        NotifDateAsLong = date.Ticks;
        SetDirty();
    }
}
