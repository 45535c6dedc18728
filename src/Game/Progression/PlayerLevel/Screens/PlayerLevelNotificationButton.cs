namespace Grimhold.Progression;

/// <summary>The level's button: shown once the feature is unlocked, and lit while a reward waits.</summary>
public sealed class PlayerLevelNotificationButton : SceneComponent
{
    [Authored] public UINotific notificationImage = null!;

    protected override void OnStarted() => Object.SetActive(PlayerLevelManager.IsUnlocked);

    protected override void OnUpdate()
    {
        var isWaiting = PlayerLevelManager.instance.IsRewardAvailable;
        if (isWaiting != notificationImage.IsLit) notificationImage.SetActiveNotific(isWaiting);
    }
}
