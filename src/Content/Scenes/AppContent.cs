/*
 * Registers the fonts, English as the main face and Japanese as a fallback, and adds a
 * notifications controller with two reminders to the core scene.
 */
namespace Grimhold.Content;

/// <summary>The fonts and reminders of the application frame.</summary>
public sealed class AppContent : IFeatureContent
{
    private const string JapaneseFont = "Fonts/Japanese";

    public void RegisterAssets()
    {
        Assets.Register(JapaneseFont, () => new FontAsset("ja"));
        // The Japanese font is named by the key registered just above, not built here, so both
        // places must share the constant.
        Assets.Register(() => new FontContainer(
            new FontData { _fontAsset = new FontAsset("en") },
            new FontData { Language = LocalizationLanguageCode.Japanese, IsFallback = true, _fontAssetRef = JapaneseFont }));
    }

    public void AddToCoreScene(Scene scene) => scene.Add("Notifications").Add(new NotificationsController
    {
        notifications =
        [
            new(NotificationType.NewMission, 1, "notification_mission_title", "notification_mission_body"),
            new(NotificationType.Test, 2, "notification_test_title", "notification_test_body"),
        ],
    });
}
