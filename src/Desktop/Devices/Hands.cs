using Raylib_cs;

namespace Grimhold.Desktop;

/// <summary>Passes mouse and keyboard input to the engine. A touch screen arrives here as the mouse.</summary>
internal sealed class Hands(Display display)
{
    private static readonly (Key Ours, KeyboardKey Theirs)[] Keys =
        [.. Enum.GetValues<Key>().Select(key => (key, Enum.Parse<KeyboardKey>(key.ToString())))];

    private readonly HashSet<Key> _held = [];
    private Vector2 _place;
    private bool _isButtonHeld;

    /// <summary>Asks the window for its events, and passes on what happened since the last call.</summary>
    public void Pass()
    {
        var wasButtonReleased = PollAndWatchForRelease();
        PassMouse(wasButtonReleased);
        PassKeys();
        if (Raylib.IsFileDropped() && Raylib.GetDroppedFiles() is [var file, ..]) App.DropFile(file);
    }

    /// <summary>
    /// Asks the window for its events, but drops them: without focus nothing is meant for the game, nor is the click that
    /// brings the focus back.
    /// </summary>
    public void Drop()
    {
        Raylib.PollInputEvents();
        _held.Clear();
        _isButtonHeld = Raylib.IsMouseButtonDown(MouseButton.Left);
    }

    /// <summary>
    /// Raylib keeps only the last state of a button, and so loses a tap that begins and ends within one frame. But each
    /// event of the left button is also written to the first touch point: so that point is marked as down, and if the
    /// poll has cleared it there was a release.
    /// </summary>
    private static bool PollAndWatchForRelease()
    {
        const uint touchUp = 14;
        const uint touchDown = 15;

        Raylib.PlayAutomationEvent(new AutomationEvent { Type = touchDown });
        Raylib.PollInputEvents();
        var wasReleased = Raylib.IsMouseButtonReleased(MouseButton.Left);
        Raylib.PlayAutomationEvent(new AutomationEvent { Type = touchUp });
        return wasReleased;
    }

    private void PassMouse(bool wasButtonReleased)
    {
        var place = Raylib.GetMousePosition();
        var isHeld = Raylib.IsMouseButtonDown(MouseButton.Left);

        if (!_isButtonHeld && (isHeld || wasButtonReleased)) Input.Inject(InputEvent.Down(ToPicture(place)));
        if (!isHeld && (_isButtonHeld || wasButtonReleased)) Input.Inject(InputEvent.Up(ToPicture(place)));
        _isButtonHeld = isHeld;

        if (place != _place) Input.Inject(InputEvent.Move(ToPicture(_place = place)));
        if (Raylib.GetMouseWheelMove() is var notches and not 0) Input.Inject(InputEvent.Wheel(notches));
    }

    private void PassKeys()
    {
        // The queue also holds keys that were let go again within the frame.
        while (Raylib.GetKeyPressed() is var pressed and not 0)
        {
            foreach (var (ours, theirs) in Keys)
            {
                if ((int)theirs == pressed && _held.Add(ours)) Input.Inject(InputEvent.KeyDown(ours));
            }
        }

        foreach (var (ours, theirs) in Keys)
        {
            if (Raylib.IsKeyPressedRepeat(theirs)) Input.Inject(InputEvent.KeyDown(ours));
            if (!Raylib.IsKeyDown(theirs) && _held.Remove(ours)) Input.Inject(InputEvent.KeyUp(ours));
        }

        while (Raylib.GetCharPressed() is var character and not 0) Input.Inject(InputEvent.Typed(character));
    }

    private Vector2 ToPicture(Vector2 place) =>
        display.ToPicture(place * display.Height / Math.Max(1, Raylib.GetScreenHeight()));
}
