namespace Gameplay.NewRoomEnemyConfig.UI;

/// <summary>Lets a button of the profile open the settings menu.</summary>
public sealed class BaseProfileSettings : SceneComponent
{
    /// <summary>Lets the click that closes the profile finish first.</summary>
    private const float DelaySeconds = 0.01f;

    [Authored] public Button _settingsButton = null!;

    public void OnSettingsClicked() => OpenSettings().Forget();

    protected override void OnEnabled() => _settingsButton.OnClick.Add(OnSettingsClicked);

    protected override void OnDisabled() => _settingsButton.OnClick.Remove(OnSettingsClicked);

    private async Task OpenSettings()
    {
        await Wait.RealSeconds(DelaySeconds, LifeToken);
        global::UI.Legacy.UIManager.instance?._settings.Require<UIMenu>().Open();
    }
}
