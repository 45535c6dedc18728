/*
 * Turns the movements of one finger into calls to the handlers of the objects concerned. Begin
 * looks up from the object hit to find who awaits the up and the click, and later steps only
 * settle or drop those claims. Follow takes each new state of the touch, cancels claims whose
 * handler is gone, then lets Move and End act on the rest. Hold has to come before Begin, which
 * builds on the finger and landing point it stores. End frees the instance for another finger.
 */
namespace Grimhold.Engine;

/// <summary>One finger from landing to leaving, and the objects that have a claim on it.</summary>
internal sealed class Press
{
    /// <summary>
    /// At 96 pixels per inch a drag begins 9.6 pixels from the landing point.
    /// </summary>
    private const float DragInches = 0.1f;

    private PointerEvent _pointer;
    /// <summary>
    /// True from Begin until a drag has been tried, so a press tries only once.
    /// </summary>
    private bool _mayBecomeDrag;
    private bool _landedOnDisabled;
    private SceneObject? _awaitsUp;
    private SceneObject? _awaitsClick;
    private SceneObject? _dragged;
    private SceneObject? _entered;
    /// <summary>
    /// Kept apart from _entered, since the nearest exit handler may sit on another object than the
    /// nearest enter handler.
    /// </summary>
    private SceneObject? _awaitsExit;

    /// <summary>Null while it is free for another press.</summary>
    public int? Finger { get; private set; }

    /// <summary>
    /// Stays the object of the landing while the finger moves; drag handlers are sought from here.
    /// </summary>
    public SceneObject? FirstHit { get; private set; }

    /// <summary>The finger is down, but nobody has a claim on it.</summary>
    public bool IsIdle => Finger is not null && _awaitsUp is null && _awaitsClick is null && _dragged is null;

    public Vector2 Landing => _pointer.PressPosition;

    private PointerEvent Cancelled => _pointer with { IsCancelled = true };

    public void Follow(FingerTouch touch)
    {
        if (touch.Phase == FingerPhase.Began)
        {
            Hold(touch, touch.Position);
            Begin(Pointers.TopAt(touch.Position));
            return;
        }

        // A resting finger keeps its last hit, so what appears beneath it counts only once it
        // moves or lifts.
        var hit = touch.Phase == FingerPhase.Stationary ? _pointer.Hit : Pointers.TopAt(touch.Position);
        _pointer = _pointer with { Position = touch.Position, Delta = touch.Delta, Hit = hit };

        // Dropping dead claims comes first, and Move precedes End, so a last jump can still turn a
        // tap into a drag.
        CancelWhatIsSwitchedOff();
        if (touch.Delta != Vector2.Zero) Move();
        if (touch.IsOver) End(touch.Phase == FingerPhase.Cancelled ? Cancelled : _pointer);
    }

    /// <summary>Follows a finger from now on, without pressing anything.</summary>
    public void Hold(FingerTouch touch, Vector2 landing)
    {
        (Finger, _mayBecomeDrag) = (touch.Finger, false);
        _pointer = new PointerEvent(touch.Position, Vector2.Zero, landing, touch.Finger, Hit: null);
    }

    /// <summary>Presses an object where the finger landed.</summary>
    public void Begin(SceneObject? target)
    {
        (_mayBecomeDrag, FirstHit) = (true, target);
        _pointer = _pointer with { Hit = target };

        var pressed = Handlers.Nearest<IPointerDownHandler>(FirstHit);
        _awaitsUp = Handlers.Nearest<IPointerUpHandler>(FirstHit);
        _awaitsClick = Handlers.Nearest<IPointerClickHandler>(FirstHit);

        // Read before a caught scroll clears the click claim.
        _landedOnDisabled = !IsInteractable(_awaitsClick);

        // A tap that stops a list is not meant for what just passes under the finger.
        if (ScrollView.Catch(FirstHit)) (pressed, _awaitsClick) = (null, null);

        // Done before the press is told, so a handler that takes the focus in OnPointerDown keeps
        // it.
        if (Input.Keys.Focus is { } focus && focus.Object != pressed) focus.Unfocus();
        Hover(FirstHit);
        Handlers.Tell<IPointerDownHandler>(pressed, _pointer, static (handler, at) => handler.OnPointerDown(at));
    }

    private void CancelWhatIsSwitchedOff()
    {
        if (_awaitsClick is not null && Handlers.On<IPointerClickHandler>(_awaitsClick) is null) _awaitsClick = null;
        if (_awaitsUp is not null && Handlers.On<IPointerUpHandler>(_awaitsUp) is null) Lift(Cancelled);
        if (_dragged is not null && Handlers.On<IDragHandler>(_dragged) is null) Drop(Cancelled);
    }

    private void Move()
    {
        Hover(_pointer.Hit);
        var under = Handlers.Nearest<IPointerMoveHandler>(_pointer.Hit);
        Handlers.Tell<IPointerMoveHandler>(under, _pointer, static (handler, at) => handler.OnPointerMove(at));

        // Measured straight from the landing, not along the path.
        var way = Vector2.Distance(_pointer.Position, _pointer.PressPosition);
        if (_mayBecomeDrag && way >= DragInches * Screen.Dpi) BeginDrag();

        Handlers.Tell<IDragHandler>(_dragged, _pointer, static (handler, at) => handler.OnDrag(at));
    }

    private void BeginDrag()
    {
        var nearest = Handlers.Nearest<IDragHandler>(FirstHit);
        // Cleared even if no drag handler exists; such a press keeps its click however far it
        // travels.
        _mayBecomeDrag = false;
        if (nearest is null) return;

        // If every handler up the chain declines, the nearest gets the drag after all.
        var willing = nearest;
        while (willing is not null && !Handlers.On<IDragHandler>(willing)!.WantsDrag(_pointer))
        {
            willing = Handlers.Nearest<IDragHandler>(willing.Parent);
        }

        (_dragged, _awaitsClick) = (willing ?? nearest, null);

        // A button in a list lets go as soon as the list begins to scroll.
        if (_awaitsUp != _dragged) Lift(Cancelled);
        Handlers.Tell<IDragHandler>(_dragged, _pointer, static (handler, at) => handler.OnDragBegin(at));
    }

    private void End(PointerEvent pointer)
    {
        var under = Handlers.Nearest<IPointerClickHandler>(pointer.Hit);
        // Sliding off and back still clicks, as only landing and release are compared.
        var clicked = under == _awaitsClick && !pointer.IsCancelled && !Input.IsBlocked ? under : null;
        if (clicked is not null && !Pointers.IsMeantFor(clicked, pointer.Position)) clicked = null;

        // A disabled control is told, for it may refuse aloud, but not if it was enabled under the resting finger.
        if (_landedOnDisabled && IsInteractable(clicked)) clicked = null;

        Lift(pointer);
        Handlers.Tell<IPointerClickHandler>(clicked, pointer, static (handler, at) => handler.OnPointerClick(at));
        Drop(pointer);
        // Exit handlers are given _pointer, so this must precede its reset.
        Hover(null);
        (Finger, FirstHit, _awaitsClick, _pointer) = (null, null, null, default);
    }

    private static bool IsInteractable(SceneObject? target) => target?.Get<Control>() is not { IsInteractable: false };

    private void Lift(PointerEvent pointer)
    {
        Handlers.Tell<IPointerUpHandler>(_awaitsUp, pointer, static (handler, at) => handler.OnPointerUp(at));
        // Forgetting the object here keeps a cancelled press from being told again when the finger
        // lifts.
        _awaitsUp = null;
    }

    private void Drop(PointerEvent pointer)
    {
        Handlers.Tell<IDragHandler>(_dragged, pointer, static (handler, at) => handler.OnDragEnd(at));
        _dragged = null;
    }

    private void Hover(SceneObject? hit)
    {
        // Both fields are replaced before anyone is told; moving between children of one handler
        // tells it nothing.
        var (left, entered) = (_awaitsExit, _entered);
        _awaitsExit = Handlers.Nearest<IPointerExitHandler>(hit);
        _entered = Handlers.Nearest<IPointerEnterHandler>(hit);

        if (left != _awaitsExit)
        {
            Handlers.Tell<IPointerExitHandler>(left, _pointer, static (handler, at) => handler.OnPointerExit(at));
        }

        if (entered != _entered)
        {
            Handlers.Tell<IPointerEnterHandler>(_entered, _pointer, static (handler, at) => handler.OnPointerEnter(at));
        }
    }
}
