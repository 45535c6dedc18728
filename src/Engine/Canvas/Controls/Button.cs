namespace Grimhold.Engine;

/// <summary>Raises an event when it is clicked.</summary>
public class Button : Control, IPointerClickHandler
{
    [Authored] public readonly WiredEvent OnClick = new();

    public Button() => PressedScale = 0.94f;

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (IsInteractable) OnClick.Invoke();
    }
}
