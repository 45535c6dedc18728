namespace Grimhold.Gameplay;

/// <summary>The touch area behind everything else: the hero is steered for as long as a finger rests on it.</summary>
public sealed class BGRaycaster : SceneService<BGRaycaster>, IPointerDownHandler, IPointerUpHandler
{
    /// <summary>Real seconds within which a thumb that steers in strokes is back on the screen.</summary>
    private const double StrokeSeconds = 0.5;

    private int? _finger;
    private double _lastSteered = double.NegativeInfinity;
    private double _lastInPlay, _lastStroke;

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

    protected override void OnUpdate()
    {
        RefuseStrokeInMenu();

        // A finger that came down while a screen was closing steers as soon as the way is free.
        if (!IsHeld) Pointers.TakeOver(Object, static top => top.FindAbove<SteersWhenDragged>() is not null);
    }

    protected override void OnDisabled() => Input.Unblock(this);

    /// <summary>Where the hero runs into a chest or onto a pad, the next stroke would land on a price.</summary>
    private void RefuseStrokeInMenu()
    {
        var (now, isInMenu) = (Time.Real.Seconds, ScreenOwner.IsScreenTaken);
        if (!isInMenu)
        {
            _lastInPlay = now;

            // Who presses a button has stopped steering, and may use at once what that opens.
            if (IsHeld) _lastSteered = now;
            else if (Input.Pointer.WentDown) _lastSteered = _lastStroke = double.NegativeInfinity;
        }

        // A pad may fill between two strokes. Under a menu that has just come up, they go on until the player notices.
        var isBetweenStrokes = !isInMenu && now - _lastSteered < UIScreenBase.TimeToRead;
        if (IsHeld || isBetweenStrokes || Input.IsRefusing) _lastStroke = now;

        if (isInMenu && now - _lastStroke < StrokeSeconds && now - _lastInPlay < UIScreenBase.TimeToRead)
            Input.Block(this);
        else Input.Unblock(this);
    }
}
