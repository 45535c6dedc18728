using Gameplay.NewRoomEnemyConfig.Config;

namespace UI.Legacy;

/// <summary>The canvas of the heads-up display. A feature that is switched off may have no button.</summary>
public sealed class CanvasMain : Element
{
    [Authored] internal SceneObject _buttonsLayout = null!;
    [Authored] internal SceneObject _buttonsLayoutAlternate = null!;
    [Authored] internal Group? _baseButtonGroup;
    [Authored] internal Group? _baseButtonGroupAlternate;
    [Authored] internal Group? _profileButtonGroup;
    [Authored] internal Rect? _leaguesButton;
    [Authored] internal Rect? _luckyWheelWidget;

    public SceneObject ButtonsLayout => UsesAlternateLayout ? _buttonsLayoutAlternate : _buttonsLayout;

    public Group? BaseButtonGroup => UsesAlternateLayout ? _baseButtonGroupAlternate : _baseButtonGroup;

    public Rect? ProfileButton => _profileButtonGroup?.Rect;

    public Rect? LeaguesButton => _leaguesButton;

    public Rect? LuckyWheelWidget => _luckyWheelWidget;

    internal static NewRoomEnemyConfig HubConfig => ConfigManager.Instance.Get<NewRoomEnemyConfig>();

    internal static bool UsesAlternateLayout => HubConfig.IsNewUIWithoutEventIteration;

    // These two serve the older offer buttons, whose place the panel of offers has taken in both HUD versions.
    public void OnSpecialOfferClicked() => SpecialOfferController.instance.OpenMenu();

    public void OnSpecialOfferLevelPackClicked() => SpecialOfferLevelPackMenuController.instance.OpenMenu();

    public void PrepareProfileTutorial()
    {
        BaseButtonGroup?.Alpha = 0;
        _profileButtonGroup?.Alpha = 0;
        BaseButtonGroup?.Object.SetActive(false);
    }

    public void PrepareBaseTutorial()
    {
        _profileButtonGroup?.Alpha = 1;
        BaseButtonGroup?.Object.SetActive(true);
    }
}
