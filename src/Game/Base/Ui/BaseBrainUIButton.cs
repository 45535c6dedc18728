/*
 * Keeps a button of the grid editor in step with the open screens: while enabled it listens to
 * every screen's opening and closing, and Refresh then works out afresh from UIManager what to
 * show. The tutorial turns the hand on and off through TutorialController's static event,
 * independently of Refresh.
 */
namespace Grimhold.Base;

/// <summary>In the grid's editor it shows the base's brain power, and leads to the upgrades.</summary>
public sealed class BaseBrainUIButton : SceneComponent
{
    [Authored] public Button _button = null!;

    /// <summary>The visible content.</summary>
    [Authored] public SceneObject _canvas = null!;

    [Authored] public Label _balanceTxt = null!;
    [Authored] public SceneObject _balanceItem = null!;
    [Authored] public SceneObject _tutorialHand = null!;

    [Inject] private readonly UIManager _uiManager = null!;

    protected override void OnWake() => _button.OnClick.Add(OnClick);

    protected override void OnEnabled()
    {
        _uiManager.AddEventForAllScreens(OnScreenEvent.Opened, Refresh);
        _uiManager.AddEventForAllScreens(OnScreenEvent.Closed, Refresh);
        TutorialController.OnTutorialBrainHandEvent += ShowTutorialHand;
    }

    /// <summary>
    /// Mirrors OnEnabled: the tutorial event is static, so a handler left on it would keep this
    /// component referenced after its scene is gone.
    /// </summary>
    protected override void OnDisabled()
    {
        _uiManager.RemoveEventForAllScreens(OnScreenEvent.Opened, Refresh);
        _uiManager.RemoveEventForAllScreens(OnScreenEvent.Closed, Refresh);
        TutorialController.OnTutorialBrainHandEvent -= ShowTutorialHand;
    }

    private void ShowTutorialHand(bool isShown) => _tutorialHand.SetActive(isShown);

    private void Refresh(UIScreenBase changed)
    {
        var isEditing = _uiManager.IsOpen<IBaseDefenceGridEditPanel>();
        // In unified grid mode the content stays hidden even while editing, though the steps below
        // still run.
        _canvas.SetActive(isEditing && !BaseDefence.Config.UnifiedGridMode);
        if (!isEditing) return;

        // The balance gives way to an open object menu and returns with the Refresh that its
        // closing triggers.
        _balanceItem.SetActive(!_uiManager.IsOpen<IObjectMenuScreen>());
        _balanceTxt.Text = BaseInfoUI.PowerText(BaseDefence.Save.BaseLevel.CurrentValue);

        // The editor brings the HUD back for as long as the upgrades are shown.
        if (changed is IBaseUpgradeScreen && !changed.IsStaying) UI.Legacy.UIManager.canvasMain.Object.SetActive(false);
    }

    private void OnClick() => _uiManager.GetScreen<IBaseDefenceGridEditPanel>()?.OpenUpgrades();
}
