namespace UI.Legacy;

/// <summary>The touch area under all other canvases: a finger that lands on nothing else steers the hero.</summary>
public sealed class BGRaycaster : SceneComponent, IPointerDownHandler, IPointerUpHandler
{
    private int? _steeringFinger;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (_steeringFinger is not null) return;

        _steeringFinger = pointer.Finger;
        GameController.instance?.StartGame();
        PlayerController.instance?.StartInput();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer.Finger != _steeringFinger) return;

        _steeringFinger = null;
        PlayerController.instance?.EndInput();
    }
}
