/*
 * Keeps a single notification under one fixed id, and saves its time as local ticks. A mission or
 * ladder that begins a cooldown calls MissionStateUpdated, which moves the reminder only if the
 * new cooldown ends sooner or none is pending. RemindOfAll schedules it again from the saved
 * ticks.
 */
using Meta.MissionsRewardUIUpdate.Data;

namespace Grimhold.Gameplay;

/// <summary>Keeps one reminder pending, for the first side mission that can be played again.</summary>
public sealed class MissionsRewardUIUpdateNotificationHandler(DataManager data, INotificationHandler notifications)
    : ReminderService
{
    public const string EventsIterationNotifId = "event_iteration";

    private MissionsRewardUIUpdateData Saved => data.Get<MissionsRewardUIUpdateData>();

    /// <param name="missionResetTimer">The seconds of the cooldown that a side mission has just begun.</param>
    public void MissionStateUpdated(long missionResetTimer)
    {
        var (saved, now) = (Saved, LocalDay.Now);
        // The first call ever reminds at the present time and saves no date, so it does not hold
        // back the reminder of the next cooldown.
        if (!saved.IsIntroduced)
        {
            saved.Introduce();
            UpdateNotif(now);
            return;
        }

        var date = now.AddSeconds(missionResetTimer);
        // With a reminder pending for 12:30, a cooldown that ends at 13:00 changes nothing, while
        // one that ends at 12:10 replaces it. A saved time that has passed does not count as
        // pending.
        if (saved.NotifDateAsLong > now.Ticks && saved.NotifDateAsLong <= date.Ticks) return;

        UpdateNotif(date);
        saved.SetNotifDate(date);
    }

    public void UpdateNotif(DateTimeOffset date)
    {
        notifications.AbortNotification(EventsIterationNotifId);
        notifications.CreateNotification(
            EventsIterationNotifId, LocaHelper.GetText("notification_events_iteration_title"),
            LocaHelper.GetText("notification_events_iteration_body"), date);
    }

    protected override void RemindOfAll()
    {
        var now = LocalDay.Now;
        // Only ticks are saved, so the date is rebuilt as a distance from now, which gives it the
        // present offset.
        if (Saved.NotifDateAsLong > now.Ticks) UpdateNotif(now.AddTicks(Saved.NotifDateAsLong - now.Ticks));
    }
}
