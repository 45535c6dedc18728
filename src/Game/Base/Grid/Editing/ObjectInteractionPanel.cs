using R3;

namespace Grimhold.Base;

public enum ObjectInteractionState
{
    Compact = 0,
    Open = 1,
}

/// <summary>Hangs over a placed object: its level, and once opened its energy and the way to upgrade it.</summary>
public sealed class ObjectInteractionPanel : SceneComponent
{
    /// <summary>What is scaled and faded.</summary>
    [Authored] public Transform _container = null!;

    [Authored] public Group _canvasGroup = null!;

    /// <summary>It takes taps, and lies over the other panels, only while it is open.</summary>
    [Authored] public Canvas _raycaster = null!;

    /// <summary>What shows only while it is open.</summary>
    [Authored] public SceneObject _content = null!;

    [Authored] public Label levelTmp = null!;
    [Authored] public BaseUpgradeButton? upgradeButton;
    [Authored] public BaseObjectEnergyCostView energyCostView = null!;
    [Authored] public Image? _unitImage;

    /// <summary>Lets a compact panel shrink and fade with its distance from the screen's centre.</summary>
    [Authored] public bool _updateScaleRelatively;

    /// <summary>Its size, from the middle of the screen (0) to the edge (1).</summary>
    [Authored] public Curve _visibilityCurve = Curve.Constant(1);

    [Authored] public CameraUtility.Axes _axes = CameraUtility.Axes.XY;

    [Inject] private readonly IDefenceBaseSaveDataProvider _saveData = null!;

    private bool _hasThumbnail;

    public bool IsOpen => _raycaster.TakesInput;

    public void Initialize(string objectID, Sprite? objectSprite, bool hasThumbnail)
    {
        _hasThumbnail = hasThumbnail;
        _saveData.GetUpgradeLevel(objectID)
            .Subscribe(level => levelTmp.Text = LocaHelper.GetText("grid_level", level)).RegisterTo(LifeToken);
        upgradeButton?.SetTargetId(objectID);
        energyCostView.Initialize(objectID);
        _unitImage?.Sprite = objectSprite;
        SetWidgetState(ObjectInteractionState.Compact);
    }

    public void SetWidgetState(ObjectInteractionState state)
    {
        if (!Enum.IsDefined(state)) throw new ArgumentOutOfRangeException(nameof(state));

        var isOpen = state == ObjectInteractionState.Open;
        (_raycaster.TakesInput, _raycaster.Order) = (isOpen, isOpen ? 1 : 0);
        _content.SetActive(isOpen);
        _unitImage?.Object.SetActive(isOpen && _hasThumbnail);

        // It covers the tiles behind its object, to which the player may be about to move that.
        if (isOpen) upgradeButton?.GiveTimeToRead();
    }

    protected override void OnUpdate()
    {
        if (!_updateScaleRelatively || Camera.Main is not { } camera) return;

        var factor = IsOpen
            ? 1
            : CameraUtility.GetNormalizedDistanceFromScreenCenter(Transform.Position, camera, _visibilityCurve, _axes);
        (_container.LocalScale, _canvasGroup.Alpha) = (new Vector3(factor), factor);
    }
}
