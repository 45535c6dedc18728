namespace Grimhold.Debug;

/// <summary>The scripted player's only way to act: one finger on the screen, and the Escape key.</summary>
internal sealed class Thumb
{
    /// <summary>How far it pushes the joystick, as a share of the screen's width: beyond the rim.</summary>
    private const float Push = 0.09f;

    private Vector2 _position, _centre;
    private bool _isDown;

    /// <summary>Where the finger touches down to steer.</summary>
    public static Vector2 Home => new(Screen.Width * 0.5f, Screen.Height * 0.22f);

    /// <summary>Home, or beside it if a pin that can be pressed lies there. Null if a screen covers the game.</summary>
    public static Vector2? FreeSpot
    {
        get
        {
            foreach (var aside in (ReadOnlySpan<float>)[0, -0.2f, 0.2f])
            {
                var spot = Home + new Vector2(Screen.Width * aside, 0);
                if (Pointers.HitsAt(spot) is [var top, ..] && top.Object.FindAbove<BGRaycaster>() is not null)
                    return spot;
            }

            return null;
        }
    }

    /// <summary>Walks along the floor; the zero vector stands still.</summary>
    public void Steer(Vector3 direction)
    {
        // A room that opens takes the joystick away under a resting finger, which must then come down anew.
        if (_isDown && !PlayerController.instance.isInput) Lift();
        else if (!_isDown) Down(_centre = FreeSpot ?? Home);
        else MoveTo(_centre + new Vector2(direction.X, direction.Z) * (Screen.Width * Push));
    }

    public void Tap(Vector2 place)
    {
        Lift();
        Down(place);
        Lift();
    }

    /// <summary>Pulls something along, as a list.</summary>
    public void Pull(Vector2 from, Vector2 way)
    {
        Lift();
        Down(from);
        MoveTo(from + way / 2);
        MoveTo(from + way);
        Lift();
    }

    public static void PressEscape()
    {
        Input.Inject(InputEvent.KeyDown(Key.Escape));
        Input.Inject(InputEvent.KeyUp(Key.Escape));
    }

    public void Lift()
    {
        if (_isDown) Input.Inject(InputEvent.Up(_position));
        _isDown = false;
    }

    private void Down(Vector2 place)
    {
        Input.Inject(InputEvent.Down(_position = place));
        _isDown = true;
    }

    private void MoveTo(Vector2 place) => Input.Inject(InputEvent.Move(_position = place));
}
