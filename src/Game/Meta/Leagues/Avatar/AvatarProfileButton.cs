namespace Grimhold.Meta;

/// <summary>Chooses what the profile button shows: the player's portrait, or the picture of his base.</summary>
public sealed class AvatarProfileButton : SceneComponent
{
    [Authored] public SceneObject? _multiplier;
    [Authored] public SceneObject _avatarWidget = null!;
    [Authored] public SceneObject _baseProfile = null!;

    protected override void OnStarted()
    {
        _multiplier?.SetActive(ConfigManager.Instance.Get<BaseDefenceConfig>().IsActive);
        _avatarWidget.SetActive(AvatarController.IsEnabled);
        _baseProfile.SetActive(!AvatarController.IsEnabled);
    }
}
