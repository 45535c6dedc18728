/*
 * Forwards each button press to a settings controller and keeps no state of its own. The quality
 * switch goes to SettingsQualityController, everything else to SettingsController. The instance is
 * looked up at each press, so no reference to a controller is held between presses.
 */
namespace UI.Legacy;

/// <summary>What the buttons of the settings menu are wired to.</summary>
public sealed class CanvasSettings : SceneComponent
{
    public void SwitchSound() => SettingsController.instance.SwitchSoundSettings();

    public void SwitchMusic() => SettingsController.instance.SwitchMusicSettings();

    public void SwitchHaptics() => SettingsController.instance.SwitchVibroSettings();

    public void SwitchQuality() => SettingsQualityController.instance.SwitchSettings();

    public void ChangeLanguage() => SettingsController.instance.OpenLanguageSelectionPopup();

    public void RestorePurchase() => SettingsController.instance.RestorePurchase();

    public void OpenPrivacy() => SettingsController.instance.ShowGDPR();

    public void ResetPlayerPosition() => SettingsController.instance.ResetPlayerPosition();

    public void ResetLevel() => SettingsController.instance.ResetLevel();
}
