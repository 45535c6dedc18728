namespace Grimhold.Base;

public interface ITutorialHandPanel : IScreen
{
    TutorialHandButton TutorialClick { get; }

    /// <summary>Whether the screens below are dimmed and shut off from presses.</summary>
    void Toggle(bool isBlocking);

    /// <summary>Whether the panel takes any presses, those on the hand included.</summary>
    void ToggleRaycaster(bool takesPresses);
}

/// <summary>Lies over all screens, and leaves the player one place to press.</summary>
public sealed class TutorialHandPanel : UIScreen, ITutorialHandPanel
{
    [Authored] public Image _block = null!;
    [Authored] public Group _raycaster = null!;

    /// <summary>Darkens everything around the hand's target.</summary>
    [Authored] public SceneObject _spotlight = null!;

    [field: Authored] public TutorialHandButton TutorialClick { get; set; } = null!;

    public void Toggle(bool isBlocking)
    {
        _block.CatchesInput = isBlocking;
        _spotlight.SetActive(isBlocking);
    }

    public void ToggleRaycaster(bool takesPresses) => _raycaster.CatchesInput = takesPresses;
}

/// <summary>A button that covers another control and follows it, with a hand that points at it.</summary>
public sealed class TutorialHandButton : SceneComponent
{
    /// <summary>The hands, by the side that they come from.</summary>
    public const int FromBelow = 0, FromLeft = 1, FromAbove = 2, FromRight = 3;

    /// <summary>In canvas units. It can be pressed even while its target has no size.</summary>
    private const float SmallestSide = 110;

    [Authored] public Rect rect = null!;
    [Authored] public Button _button = null!;
    [Authored] public List<SceneObject> _hands = [];

    [Inject] private readonly SignalBus _signalBus = null!;

    private Rect? _target;
    private Vector2 _offset;

    /// <param name="offset">In canvas units. With one, the hand points at a spot beside the target.</param>
    public void PointAt(Rect target, int hand, Vector2 offset = default)
    {
        (_target, _offset) = (target, offset);
        SetHand(hand);
        Object.SetActive(true);
        Follow();
    }

    public void SetHand(int index)
    {
        for (var i = 0; i < _hands.Count; i++) _hands[i].SetActive(i == index);
    }

    protected override void OnWake() => _button.OnClick.Add(() => _signalBus.Fire<T3HandClickSignal>());

    protected override void OnLateUpdate() => Follow();

    private void Follow()
    {
        if (_target.IfAlive() is not { ScreenBox: var box } target) return;

        // The countdown of a running upgrade stands on its button's upper edge.
        if (target.Object.FindBelow<ProgressTimerView>() is { } timer)
            box = box.Encapsulating(timer.Require<Rect>().ScreenBox.Max);

        var size = _offset == Vector2.Zero ? box.Size / Canvas.Scale : Vector2.Zero;
        var margin = new Vector2(SmallestSide / 2 * Canvas.Scale);
        var middle = Vector2.Clamp(box.Center + _offset * Canvas.Scale, margin, Screen.Size - margin);
        rect.Size = Vector2.Max(size, new(SmallestSide));
        Transform.Position = new Vector3(middle, 0);
    }
}
