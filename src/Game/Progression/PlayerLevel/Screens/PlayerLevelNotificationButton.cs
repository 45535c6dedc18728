namespace Grimhold.Progression;

/// <summary>Shows the level's button once the feature is unlocked.</summary>
public sealed class PlayerLevelABActiveSwitch : SceneComponent
{
    protected override void OnStarted() => Object.SetActive(PlayerLevelManager.IsUnlocked);
}

/// <summary>Lights the level's button while a reward waits.</summary>
public sealed class PlayerLevelNotificationButton : SceneComponent
{
    [Authored] public UINotific notificationImage = null!;

    protected override void OnUpdate()
    {
        var isWaiting = PlayerLevelManager.instance.IsRewardAvailable;
        if (isWaiting != notificationImage.IsLit) notificationImage.SetActiveNotific(isWaiting);
    }
}
