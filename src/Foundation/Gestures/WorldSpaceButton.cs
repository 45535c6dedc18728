namespace Util.Helpers;

/// <summary>Makes a button of an object with a collider. A click counts only if the finger has hardly moved.</summary>
public class WorldSpaceButton : SceneComponent, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler,
    IPointerEnterHandler, IPointerExitHandler, IPointerMoveHandler, IDragHandler
{
    private const float DragInches = 1.27f;
    private const float ClickInchesSquared = 0.001f;

    /// <summary>When off, only presses and releases are reported.</summary>
    [Authored] public bool isInteractable = true;

    [Authored] public readonly WiredEvent onClicked = new();
    [Authored] public readonly WiredEvent onPointerEnter = new();
    [Authored] public readonly WiredEvent onPointerExit = new();

    /// <summary>Raised at the start and at every assignment of <see cref="IsInteractable"/>.</summary>
    [Authored] public readonly WiredEvent<bool> onInteractionStateChanged = new();

    private bool _awaitsDrag;
    private Vector2 _pointerDownPosition;

    public event Action<WorldSpaceButton>? OnClicked;

    public event Action<WorldSpaceButton>? OnPointerDowned;

    public event Action<WorldSpaceButton>? OnPointerLifted;

    public event Action<WorldSpaceButton>? OnPointerEntered;

    public event Action<WorldSpaceButton>? OnPointerExited;

    /// <summary>Raised once in a press, when the finger has gone far without leaving the object.</summary>
    public event Action<WorldSpaceButton>? OnPointerDragged;

    /// <summary>Raised with every step of a drag, in pixels.</summary>
    public event Action<Vector2>? OnAlternateDragged;

    public bool IsInteractable
    {
        get => isInteractable;
        set
        {
            isInteractable = value;
            OnInteractionStateChanged();
            onInteractionStateChanged.Invoke(isInteractable);
        }
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        _pointerDownPosition = pointer.Position;
        _awaitsDrag = true;
        OnPointerDowned?.Invoke(this);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        _awaitsDrag = false;
        OnPointerLifted?.Invoke(this);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!isInteractable || InchesMoved(pointer).LengthSquared() > ClickInchesSquared) return;

        OnClicked?.Invoke(this);
        onClicked.Invoke();
    }

    public void OnPointerMove(PointerEvent pointer)
    {
        if (!isInteractable || !_awaitsDrag || InchesMoved(pointer).Length() < DragInches) return;

        _awaitsDrag = false;
        OnPointerDragged?.Invoke(this);
    }

    public void OnPointerEnter(PointerEvent pointer)
    {
        if (!isInteractable) return;

        OnPointerEntered?.Invoke(this);
        onPointerEnter.Invoke();
    }

    public void OnPointerExit(PointerEvent pointer)
    {
        _awaitsDrag = false;
        if (!isInteractable) return;

        OnPointerExited?.Invoke(this);
        onPointerExit.Invoke();
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (isInteractable) OnAlternateDragged?.Invoke(pointer.Delta);
    }

    protected override void OnStarted() => onInteractionStateChanged.Invoke(isInteractable);

    protected virtual void OnInteractionStateChanged()
    {
    }

    private Vector2 InchesMoved(PointerEvent pointer) => (pointer.Position - _pointerDownPosition) / Screen.Dpi;
}
