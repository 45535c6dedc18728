namespace Grimhold.Meta;

/// <summary>Chooses what the profile screen shows: portrait or base picture, and the base or when it unlocks.</summary>
public sealed class AvatarProfileScreenToggler : SceneComponent
{
    [Authored] public SceneObject _avatarWidget = null!;
    [Authored] public SceneObject _baseIcon = null!;
    [Authored] public SceneObject _baseUnlocked = null!;
    [Authored] public Label _baseUnlockText = null!;

    protected override void OnStarted()
    {
        var defence = ConfigManager.Instance.Get<BaseDefenceConfig>();
        _avatarWidget.SetActive(AvatarController.IsEnabled);
        _baseIcon.SetActive(!AvatarController.IsEnabled);
        _baseUnlocked.SetActive(defence.IsActive);
        _baseUnlockText.Object.SetActive(!defence.IsActive);
        _baseUnlockText.Text = LocaHelper.GetText("base_unlock_level", defence.UnlockLevel);
    }
}
