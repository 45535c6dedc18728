/*
 * Runs the grid editor's screen, where exactly one handle stands for the edit mode that the panel
 * started. Both mode buttons go through SwitchTo, which ends the old mode, starts the new one and
 * matches the buttons and the grid's visibility to it. Opening starts in ObjectInteractionMode,
 * and closing hides the grid first and ends the mode afterwards.
 */
namespace Grimhold.Base;

public interface IBaseDefenceGridEditPanel : IScreen
{
    Button BackButton { get; }

    Button ExitButton { get; }

    /// <summary>The button that begins building.</summary>
    Rect EditModeRect { get; }

    /// <summary>The button that leads to the upgrades, in the unified editor.</summary>
    Rect UpgradesRect { get; }

    /// <summary>Goes from building back to looking at the objects.</summary>
    void OnBackButtonTapped();

    /// <summary>Begins building.</summary>
    void ActivateEditMode();

    void OpenUpgrades();
}

/// <summary>Switches between the two modes of the grid's editor. Open it with the base's container.</summary>
public sealed class BaseDefenceGridEditPanel : UIScreen, IBaseDefenceGridEditPanel
{
    [Authored] public Button objectPlacementModeButton = null!;
    [Authored] public Button backButton = null!;
    [Authored] public Button exitButton = null!;
    [Authored] public Button upgradesButton = null!;

    [Inject] private readonly GridViewHandler _views = null!;
    [Inject] private readonly GridEditModeController _modes = null!;
    [Inject] private readonly UIManager _uiManager = null!;

    /// <summary>
    /// Null while no mode is held, including after a mode that could not start.
    /// </summary>
    private IGridEditModeHandle? _modeHandle;

    public Button BackButton => backButton;

    public Button ExitButton => exitButton;

    public Rect EditModeRect => objectPlacementModeButton.Rect;

    public Rect UpgradesRect => upgradesButton.Rect;

    public void ActivateEditMode() => SwitchTo<ObjectPlacementMode>(isBuilding: true);

    public void OnBackButtonTapped() => SwitchTo<ObjectInteractionMode>(isBuilding: false);

    public void OpenUpgrades()
    {
        // Until the tutorial is complete, an index of 0 or 1 does nothing here, while 2 opens the
        // upgrades.
        if (!BaseTutorialSave.IsTutorialComplete() && BaseTutorialSave.GetLastTutorialInternalIndex() <= 1) return;

        // GridModeController switches this canvas off for editing, so it has to come back before
        // the upgrade screen opens.
        UI.Legacy.UIManager.canvasMain.Object.SetActive(true);
        _uiManager.TryOpen<IBaseUpgradeScreen>();
    }

    protected override void OnCreated()
    {
        objectPlacementModeButton.OnClick.Add(ActivateEditMode);
        backButton.OnClick.Add(OnBackButtonTapped);
        exitButton.OnClick.Add(UI_Close);
        upgradesButton.OnClick.Add(OpenUpgrades);
    }

    protected override void OnOpening()
    {
        upgradesButton.Object.SetActive(BaseDefence.Config.UnifiedGridMode);
        // GridModeController may switch to building right after this, when the unified editor is
        // on.
        OnBackButtonTapped();
    }

    protected override void OnClosing() => _views.SetGridVisibility(false);

    protected override void OnClosed() => EndMode();

    private void SwitchTo<TMode>(bool isBuilding) where TMode : class, IGridEditMode
    {
        // Ending the mode through its handle raises OnActiveModeDisposed, which merely replacing
        // it in the controller would not.
        EndMode();
        _modes.ActiveEditMode<TMode>(out _modeHandle);
        backButton.Object.SetActive(isBuilding);
        objectPlacementModeButton.Object.SetActive(!isBuilding);
        _views.SetGridVisibility(isBuilding);
    }

    private void EndMode()
    {
        _modeHandle?.Dispose();
        // Cleared so that a second call, such as closing after a switch, cannot dispose the same
        // handle twice.
        _modeHandle = null;
    }
}
