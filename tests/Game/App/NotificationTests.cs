/*
 * Tests how reminders are planned, replaced and withdrawn, by looking at the notices in
 * Notices.Planned and Notices.Shown. Most tests call a notification handler directly; one goes
 * through the controller, which finds the number and the texts for a notification type in its
 * list.
 */
using Game.Util.MobileNotification.Android;

namespace Grimhold.Tests;

public sealed class NotificationTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// String hash codes in .NET differ between runs, but a reminder planned in one run must be
    /// found by its id in the next, so these numbers are fixed. Text after a null character does
    /// not count.
    /// </summary>
    [Theory]
    [InlineData("", 371857150)]
    [InlineData("abc", 1099313834)]
    [InlineData("abc\0def", 1099313834)]
    public void A_text_id_has_the_same_number_in_every_run(string id, int number) =>
        Assert.Equal(number, AndroidNotificationHandler.NumericId(id));

    [Theory]
    [InlineData(1, 60, true)]
    [InlineData(1, -1, false)]
    [InlineData(0, 60, false)]
    public void A_reminder_is_planned_for_a_date_to_come_if_the_player_allows_it(
        int setting, int ahead, bool planned)
    {
        _stage.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("East", TimeSpan.FromHours(9), null, null);
        Prefs.SetInt("AreNotificationsEnabled", setting);
        var due = _stage.Clock.UtcNow.AddSeconds(ahead);

        INotificationHandler.Instance.CreateNotification("wheel", "Spin", "It is free", due);

        Assert.Equal(
            planned ? [due] : [], Notices.Planned.Select(notice => notice.Due));
        // A new handler can withdraw what another one planned, because the number comes from the
        // text id and not from the instance.
        new AndroidNotificationHandler().AbortNotification("wheel");
        Assert.Empty(Notices.Planned);
    }

    [Fact]
    public void The_mission_reminder_replaces_the_one_before_it_on_its_own_channel()
    {
        var controller = new SceneObject("Notifications").Add(new NotificationsController
        {
            notifications = [new(NotificationType.NewMission, 7, "Mission", "Ready")],
        });

        controller.ScheduleNotification(NotificationType.NewMission, 10);
        controller.ScheduleNotification(NotificationType.NewMission, 20);
        // The list has no entry of this type, so nothing is planned; of the two mission reminders
        // the later one, with 20 seconds, remains.
        controller.ScheduleNotification(NotificationType.Test, 30);

        Assert.Equal(
            [new Notice(7, "gh_Chanel", "Mission", "Ready", _stage.Clock.UtcNow.AddSeconds(20))], Notices.Planned);
        controller.ClearNotification(NotificationType.NewMission);
        Assert.Empty(Notices.Planned);
    }

    [Fact]
    public void All_reminders_are_withdrawn_together_and_those_that_are_shown_are_dismissed()
    {
        var handler = new AndroidNotificationHandler();
        handler.CreateNotification("wheel", "Spin", "It is free", TimeSpan.FromSeconds(5));
        handler.CreateNotification("lives", "Play", "You are rested", TimeSpan.FromHours(5));
        _stage.Clock.Advance(TimeSpan.FromMinutes(1));
        _stage.Step();
        // After a minute the reminder due in five seconds has been shown and the one due in five
        // hours still waits, so ClearAll meets both kinds.
        Assert.Equal((1, 1), (Notices.Planned.Count, Notices.Shown.Count));

        handler.ClearAll();
        Assert.Equal("", handler.GetLastRespondedNotification());
        Assert.Empty(Notices.Planned.Concat(Notices.Shown));
    }
}
