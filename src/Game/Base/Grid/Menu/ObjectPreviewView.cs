namespace Grimhold.Base;

/// <summary>The card of one object, which can be tapped or pulled out of its strip.</summary>
public class ObjectPreviewView : SceneComponent, IDragHandler
{
    private const float DragInches = 1.27f;

    [Authored] public Button button = null!;
    [Authored] public Image illustration = null!;
    [Authored] public Label titleTmp = null!;
    [Authored] public readonly WiredEvent onSelect = new();
    [Authored] public readonly WiredEvent onUnselect = new();

    private bool? _isSelected;
    private bool _awaitsDrag;

    public event Action<ObjectPreviewView>? OnClicked;

    /// <summary>Raised once in a press, when the card has been pulled far enough.</summary>
    public event Action<ObjectPreviewView>? OnDragged;

    public string ObjectId { get; private set; } = "";

    public bool IsInitialized { get; private set; }

    public void Initialize(string objectId, string title, Sprite? picture)
    {
        if (!IsInitialized) button.OnClick.Add(() => OnClicked?.Invoke(this));

        (ObjectId, titleTmp.Text, illustration.Sprite, IsInitialized) = (objectId, title, picture, true);
        SetSelectionState(false);
        OnInitialize();
    }

    public virtual void SetSelectionState(bool isSelected)
    {
        if (_isSelected == isSelected) return;

        _isSelected = isSelected;
        (isSelected ? onSelect : onUnselect).Invoke();
    }

    /// <summary>Leaves sideways drags to its list, and all drags if nobody listens for them.</summary>
    public bool WantsDrag(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        return OnDragged is not null && way.Y > way.X;
    }

    public void OnDragBegin(PointerEvent pointer) => _awaitsDrag = true;

    public void OnDrag(PointerEvent pointer)
    {
        if (!_awaitsDrag || Vector2.Distance(pointer.Position, pointer.PressPosition) < DragInches * Screen.Dpi) return;

        _awaitsDrag = false;
        OnDragged?.Invoke(this);
    }

    protected virtual void OnInitialize()
    {
    }
}
