using R3;

namespace Grimhold.Base;

/// <summary>
/// Takes the player from walking into the grid's editor and back: the HUD is hidden, the camera looks at the grid, and
/// the pointer pans and taps tiles instead of steering.
/// </summary>
public sealed class GridModeController : SceneComponent
{
    [Authored] public CameraFocuser _cameraFocuser = null!;

    /// <summary>Where the hero steps to begin.</summary>
    [Authored] public SceneObject _actionArea = null!;

    /// <summary>The corners between which the camera's focus can be moved.</summary>
    [Authored] public Transform _leftBottom = null!, _rightTop = null!;

    [Inject] private readonly Container _container = null!;
    [Inject] private readonly GridInputHandler _input = null!;
    [Inject] private readonly UIManager _uiManager = null!;
    [Inject] private readonly SignalBus _signalBus = null!;

    private readonly CompositeDisposable _subscriptions = [];
    private PanGesture? _pan;

    public bool IsEditing => _pan is not null;

    public void EnterGridMode()
    {
        if (IsEditing) return;

        _cameraFocuser.Transform.LocalPosition = Vector3.Zero;
        if (!_uiManager.TryOpen<IBaseDefenceGridEditPanel>(new() { Container = _container }, out var panel)) return;

        _uiManager.AddEventForScreen<IBaseDefenceGridEditPanel>(OnScreenEvent.Closing, LeaveGridMode);
        _pan = new PanGesture(Pan);
        InterstitialController.instance?.RegisterBlocker(this);
        SetWalking(false);
        _cameraFocuser.BeginFocus();
        if (BaseDefence.Config.UnifiedGridMode) panel.ActivateEditMode();
    }

    protected override void OnWake()
    {
        if (!BaseTutorialSave.IsInGameTutorialComplete()) _actionArea.SetActive(false);
    }

    protected override void OnEnabled()
    {
        _subscriptions.Add(_signalBus.Subscribe<BaseSignals.OpenGridRequestSignal>(EnterGridMode));
        _subscriptions.Add(_signalBus.Subscribe<T3ToggleGridAreaSignal>(signal => _actionArea.SetActive(signal.State)));
        _signalBus.Fire<T3InitializeGridSignal>();
    }

    protected override void OnDisabled()
    {
        _subscriptions.Clear();
        if (IsEditing) _uiManager.TryClose<IBaseDefenceGridEditPanel>();
    }

    private void LeaveGridMode()
    {
        _uiManager.RemoveEventForScreen<IBaseDefenceGridEditPanel>(OnScreenEvent.Closing, LeaveGridMode);
        _pan?.Dispose();
        _pan = null;
        InterstitialController.instance?.UnregisterBlocker(this);
        SetWalking(true);
        _cameraFocuser.StopFocus();
        _cameraFocuser.ResetOrientation();
    }

    private void SetWalking(bool isWalking)
    {
        _input.ToggleReceivers(!isWalking);

        // The joystick's area covers the window, and would take every press from the tiles.
        BGRaycaster.instance.IfAlive()?.Object.SetActive(isWalking);
        if (PlayerController.instance.IfAlive() is { } hero)
        {
            hero.SetActiveControll(isWalking);
            hero.Toggle(isWalking);
        }

        // There is no HUD to bring back in a scene that is ending.
        if (UI.Legacy.UIManager.instance is null) return;

        UI.Legacy.UIManager.canvasMain.Object.SetActive(isWalking);
        UI.Legacy.UIManager.CanvasFever?.SetActive(isWalking);
        SetOpen<ILootInventoryPanel>(isWalking);
        SetOpen<IBaseWeaponSelectPanel>(isWalking);
    }

    private void SetOpen<TScreen>(bool isOpen) where TScreen : class, IScreen
    {
        if (isOpen) _uiManager.TryOpen(typeof(TScreen), out _);
        else _uiManager.TryClose(typeof(TScreen));
    }

    private void Pan(Vector2 delta)
    {
        if (Camera.Main is not { } camera) return;

        var pointer = _pan!.PreviousPointerPos;
        if (!camera.ScreenRay(pointer).TryReachHeight(0, out var from)) return;
        if (!camera.ScreenRay(pointer + delta).TryReachHeight(0, out var to)) return;

        var focus = _cameraFocuser.Transform;
        var moved = Vector3.Clamp(focus.Position + to - from, _leftBottom.Position, _rightTop.Position);
        focus.Position = moved with { Y = focus.Position.Y };
    }
}
