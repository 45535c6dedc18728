namespace Grimhold.Gameplay;

/// <summary>The touch area behind everything else: the hero is steered for as long as a finger rests on it.</summary>
public sealed class BGRaycaster : SceneService<BGRaycaster>, IPointerDownHandler, IPointerUpHandler
{
    private int? _finger;

    public bool IsHeld => _finger is not null;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (IsHeld) return;

        _finger = pointer.Finger;
        GameController.instance.StartGame();
        PlayerController.instance.StartInput();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer.Finger != _finger) return;

        _finger = null;
        PlayerController.instance?.EndInput();
    }
}
