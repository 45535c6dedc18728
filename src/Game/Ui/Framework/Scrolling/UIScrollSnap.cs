namespace Corvane.UIFramework.ScrollExtensions;

/// <summary>
/// Makes the scroll view of its object a carousel: after every swipe one panel glides to the middle. Panel 0 is at the
/// left, or at the bottom. Call <see cref="Initialize"/> once the panels exist, and again after changing them.
/// </summary>
public sealed class UIScrollSnap : Element, IDragHandler, IPointerDownHandler, IPointerUpHandler
{
    private const string LogTag = "PanelGlide";

    [Authored] public Vector2 contentItemSize = new(400, 250);

    /// <summary>The first panel follows the last.</summary>
    [Authored] public bool infinitelyScroll;

    [Authored] public Button? previousButton;
    [Authored] public Button? nextButton;
    [Authored] public SnapTarget snapTarget = SnapTarget.Next;

    /// <summary>The share of the remaining distance that a glide covers, per second.</summary>
    [Authored] public float snappingSpeed = 10;

    /// <summary>Needed on a screen that pauses the game.</summary>
    [Authored] public bool useUnscaledTime;

    /// <summary>Raised at every step of a drag.</summary>
    [Authored] public readonly WiredEvent OnPanelSelecting = new();

    /// <summary>Raised when a target has been chosen.</summary>
    [Authored] public readonly WiredEvent OnPanelSelected = new();

    /// <summary>Raised in every frame of a glide to another panel.</summary>
    [Authored] public readonly WiredEvent OnPanelChanging = new();

    /// <summary>Raised when the target has become the current panel.</summary>
    [Authored] public readonly WiredEvent OnPanelChanged = new();

    private bool _dragging;
    private bool _selected = true;
    private bool _pressing;

    /// <summary>The speed at release along the axis, in units per second.</summary>
    private float _releaseSpeed;

    /// <summary>Where a swipe ends: at the nearest panel, at the one that it came from, or at the one ahead.</summary>
    public enum SnapTarget
    {
        Nearest = 0,
        Previous = 1,
        Next = 2,
    }

    public int CurrentPanel { get; set; }

    public int TargetPanel { get; set; }

    public int NearestPanel { get; set; }

    /// <summary>The panels as they were at the last <see cref="Initialize"/>.</summary>
    public SceneObject[] Panels { get; private set; } = [];

    public Rect[] PanelsRT { get; private set; } = [];

    public Rect Content => Scroll.Content;

    public Rect Viewport => Scroll.Viewport;

    public int NumberOfPanels => Content.Object.ChildCount;

    private ScrollView Scroll => field ??= Require<ScrollView>();

    /// <summary>The direction in which the panels follow each other.</summary>
    private Vector2 Axis => Scroll.Horizontal ? Vector2.UnitX : Vector2.UnitY;

    public void Initialize(int startingIndex)
    {
        Panels = [.. Content.Object.Children];
        PanelsRT = Array.ConvertAll(Panels, panel => panel.Rect);
        if (Panels.Length == 0) return;

        var (start, step) = (Anchor.Center - Axis / 2, Axis * contentItemSize);
        Content.At(start).Size = contentItemSize + step * (Panels.Length - 1);
        foreach (var (index, panel) in PanelsRT.Index())
        {
            panel.On(start).Size = contentItemSize;
            panel.Position = step * (index + 0.5f);
        }

        // The glide brings the content back, also to places that lie beyond its ends.
        Scroll.IsUnbounded = true;
        TargetPanel = NearestPanel = CurrentPanel = Math.Clamp(startingIndex, 0, Panels.Length - 1);
        Content.Position = Goal();
        WrapAround();

        Bind(previousButton, GoToPreviousPanel);
        Bind(nextButton, GoToNextPanel);
    }

    public void GoToPanel(int panelNumber)
    {
        (TargetPanel, _selected) = (panelNumber, true);
        OnPanelSelected.Invoke();
        Scroll.StopMovement();
    }

    public void GoToPreviousPanel() => GoBy(-1);

    public void GoToNextPanel() => GoBy(1);

    public SceneObject? AddToFront(SceneObject template) => Add(template, 0);

    public SceneObject? AddToBack(SceneObject template) => Add(template, NumberOfPanels);

    public SceneObject? Add(SceneObject template, int index)
    {
        if (NumberOfPanels > 0 && !IsInRange(index, NumberOfPanels)) return null;

        var panel = template.Copy(Content.Object);
        panel.SiblingIndex = index;
        return panel;
    }

    public void RemoveFromFront() => Remove(0);

    public void RemoveFromBack() => Remove(NumberOfPanels - 1);

    public void Remove(int index)
    {
        if (NumberOfPanels == 0) GameLog.LogError(LogTag, "There are no panels to remove.", this);
        else if (IsInRange(index, NumberOfPanels - 1)) Content.Object.ChildAt(index).Destroy();
    }

    /// <summary>From the middle of the viewport to that of a panel.</summary>
    public Vector2 DisplacementFromCenter(int index) =>
        PanelsRT[index].Position + Content.Position - Viewport.Size * (Anchor.Center - Content.AnchorMin);

    public int DetermineNearestPanel()
    {
        var (nearest, least) = (NearestPanel, float.PositiveInfinity);
        for (var i = 0; i < PanelsRT.Length; i++)
        {
            var distance = DisplacementFromCenter(i).Length();
            if (distance < least) (nearest, least) = (i, distance);
        }

        return nearest;
    }

    public void OnPointerDown(PointerEvent pointer) => _pressing = true;

    public void OnPointerUp(PointerEvent pointer) => _pressing = false;

    public bool WantsDrag(PointerEvent pointer) => Scroll.WantsDrag(pointer);

    public void OnDragBegin(PointerEvent pointer) => (_dragging, _selected) = (true, false);

    public void OnDrag(PointerEvent pointer) => OnPanelSelecting.Invoke();

    public void OnDragEnd(PointerEvent pointer) =>
        (_dragging, _releaseSpeed) = (false, Vector2.Dot(Scroll.Velocity, Axis));

    protected override void OnUpdate()
    {
        if (PanelsRT.Length == 0) return;

        if (!_dragging && !_selected) SelectTarget();
        else if (!_dragging && !_pressing) SnapToTargetPanel();
        WrapAround();
    }

    private void SelectTarget()
    {
        NearestPanel = DetermineNearestPanel();
        var offset = Vector2.Dot(DisplacementFromCenter(NearestPanel), Axis);
        var isPastTheMiddle = offset * _releaseSpeed > 0;
        var isBeforeTheMiddle = offset * _releaseSpeed < 0;

        // Either way the panel to go to is the neighbour on the other side of the middle.
        var goesOn = snapTarget == SnapTarget.Next && isPastTheMiddle;
        var goesBack = snapTarget == SnapTarget.Previous && isBeforeTheMiddle;
        GoBy(goesOn || goesBack ? -MathF.Sign(offset) : 0);
    }

    private void GoBy(int steps)
    {
        if (Panels.Length == 0) return;

        NearestPanel = DetermineNearestPanel();
        var (target, count) = (NearestPanel + steps, Panels.Length);
        GoToPanel(infinitelyScroll ? (target + count) % count : Math.Clamp(target, 0, count - 1));
    }

    private void SnapToTargetPanel()
    {
        var share = Mathf.Clamp01((useUnscaledTime ? Time.RealDelta : Time.Delta) * snappingSpeed);
        Content.Position = Vector2.Lerp(Content.Position, Goal(), share);
        if (CurrentPanel == TargetPanel) return;

        var hasArrived = DisplacementFromCenter(TargetPanel).Length() < Viewport.Width / 10;
        if (hasArrived) CurrentPanel = TargetPanel;
        (hasArrived ? OnPanelChanged : OnPanelChanging).Invoke();
    }

    private Vector2 Goal() => (Viewport.Size / 2 - PanelsRT[TargetPanel].Position) * Axis;

    /// <summary>Moves the panels that have left at one end of the row to its other end.</summary>
    private void WrapAround()
    {
        if (!infinitelyScroll) return;

        var length = Vector2.Dot(Content.Size, Axis);
        for (var i = 0; i < PanelsRT.Length; i++)
        {
            var offset = Vector2.Dot(DisplacementFromCenter(i), Axis);
            if (MathF.Abs(offset) > length / 2) PanelsRT[i].Position -= Axis * length * MathF.Sign(offset);
        }
    }

    private bool IsInRange(int index, int last)
    {
        if (index >= 0 && index <= last) return true;

        GameLog.LogError(LogTag, $"Index must be an integer from 0 to {last}.", this);
        return false;
    }

    private static void Bind(Button? button, Action go)
    {
        button?.OnClick.RemoveAll();
        button?.OnClick.Add(go);
    }
}
