namespace Grimhold.Content;

/// <summary>What the player sees only when the connection is gone or a reminder falls due.</summary>
public static class AppShowcase
{
    public static void Build(Scene scene)
    {
        var offline = AppContent.OfflinePopup().Require<PlaneModeController>();
        scene.Add(offline._popUpBlocker.Parent!);
        offline._popUpBlocker.SetActive(true);
        offline._noAdsPurchaseNotAvailable.SetActive(true);

        new AppContent().AddToCoreScene(scene);
        var (title, body) =
            (LocaHelper.GetText("notification_mission_title"), LocaHelper.GetText("notification_mission_body"));
        Notices.Plan(new Notice(1, NotificationsController.Channel, title, body, Time.Device.GetUtcNow()));
    }
}
