namespace Grimhold.Gameplay;

/// <summary>
/// For a button that stands in the field, where the thumb steers: a press is still the button's, a drag is the joystick's.
/// </summary>
public sealed class SteersWhenDragged : SceneComponent, IDragHandler
{
    public void OnDragBegin(PointerEvent pointer) => BGRaycaster.instance.OnPointerDown(pointer);

    public void OnDrag(PointerEvent pointer)
    {
    }

    public void OnDragEnd(PointerEvent pointer) => BGRaycaster.instance.OnPointerUp(pointer);
}
