namespace Grimhold.Gameplay;

/// <summary>The touch area behind everything else: the hero is steered for as long as a finger rests on it.</summary>
public sealed class BGRaycaster : SceneService<BGRaycaster>, IPointerDownHandler, IPointerUpHandler
{
    private int? _finger;

    public bool IsHeld => _finger is not null;

    /// <summary>Where the finger came down that steers him.</summary>
    public Vector2 Landing { get; private set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (IsHeld) return;

        (_finger, Landing) = (pointer.Finger, pointer.PressPosition);
        GameController.instance.StartGame();
        PlayerController.instance.StartInput();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer.Finger != _finger) return;

        _finger = null;
        PlayerController.instance?.EndInput();
    }

    /// <summary>A finger that came down while a screen was closing steers as soon as the way is free.</summary>
    protected override void OnUpdate()
    {
        if (!IsHeld) Pointers.TakeOver(Object, static top => top.FindAbove<SteersWhenDragged>() is not null);
    }
}
