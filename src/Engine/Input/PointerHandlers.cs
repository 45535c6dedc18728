namespace Grimhold.Engine;

/// <summary>Notified of a press that begins on it.</summary>
public interface IPointerDownHandler
{
    void OnPointerDown(PointerEvent pointer);
}

/// <summary>Notified exactly once of the end of a press that began on it, wherever the finger is by then.</summary>
public interface IPointerUpHandler
{
    void OnPointerUp(PointerEvent pointer);
}

/// <summary>Notified of a press that began and ended on it without becoming a drag.</summary>
public interface IPointerClickHandler
{
    void OnPointerClick(PointerEvent pointer);
}

/// <summary>Notified of a finger that lands on it or slides onto it. A mouse counts only while pressed.</summary>
public interface IPointerEnterHandler
{
    void OnPointerEnter(PointerEvent pointer);
}

/// <summary>Notified of a finger that slides off it or is lifted from it.</summary>
public interface IPointerExitHandler
{
    void OnPointerExit(PointerEvent pointer);
}

/// <summary>Notified of every move of a finger that is on it.</summary>
public interface IPointerMoveHandler
{
    void OnPointerMove(PointerEvent pointer);
}

/// <summary>Takes the drags that begin on it or on an element below it.</summary>
public interface IDragHandler
{
    /// <summary>A drag that it does not want goes to a handler further up, if one wants it.</summary>
    bool WantsDrag(PointerEvent pointer) => true;

    void OnDragBegin(PointerEvent pointer)
    {
    }

    void OnDrag(PointerEvent pointer);

    void OnDragEnd(PointerEvent pointer)
    {
    }
}

/// <summary>Notified of the wheel while the mouse is on it; away from the player is positive.</summary>
public interface IWheelHandler
{
    void OnWheel(float notches);
}
