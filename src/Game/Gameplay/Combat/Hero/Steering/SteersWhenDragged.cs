namespace Grimhold.Gameplay;

/// <summary>
/// For buttons that lie where the thumb steers, as those in the field: a press is still theirs, a drag is the joystick's.
/// </summary>
public sealed class SteersWhenDragged : SceneComponent, IDragHandler
{
    public void OnDragBegin(PointerEvent pointer) => BGRaycaster.instance.OnPointerDown(pointer);

    public void OnDrag(PointerEvent pointer)
    {
    }

    public void OnDragEnd(PointerEvent pointer) => BGRaycaster.instance.OnPointerUp(pointer);
}
