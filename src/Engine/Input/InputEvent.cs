namespace Grimhold.Engine;

/// <summary>One raw input event. Positions are pixels from the lower left; the mouse is finger 0.</summary>
public readonly record struct InputEvent
{
    internal enum Kinds
    {
        Down,
        Move,
        Up,
        Cancel,
        Wheel,
        KeyDown,
        KeyUp,
        Typed,
    }

    internal Kinds Kind { get; private init; }

    internal int Finger { get; private init; }

    internal Vector2 Position { get; private init; }

    internal float Notches { get; private init; }

    internal Key Key { get; private init; }

    internal int Character { get; private init; }

    public static InputEvent Down(Vector2 position, int finger = 0) =>
        new() { Kind = Kinds.Down, Position = position, Finger = finger };

    /// <summary>Also for a mouse whose button is not held.</summary>
    public static InputEvent Move(Vector2 position, int finger = 0) =>
        new() { Kind = Kinds.Move, Position = position, Finger = finger };

    public static InputEvent Up(Vector2 position, int finger = 0) =>
        new() { Kind = Kinds.Up, Position = position, Finger = finger };

    public static InputEvent Cancel(int finger = 0) => new() { Kind = Kinds.Cancel, Finger = finger };

    /// <summary>A turn of the wheel where the pointer is; away from the player is positive.</summary>
    public static InputEvent Wheel(float notches) => new() { Kind = Kinds.Wheel, Notches = notches };

    /// <summary>Sent again while the key is held, it is a repeat, which only text fields hear.</summary>
    public static InputEvent KeyDown(Key key) => new() { Kind = Kinds.KeyDown, Key = key };

    public static InputEvent KeyUp(Key key) => new() { Kind = Kinds.KeyUp, Key = key };

    /// <summary>A letter as the keyboard's layout gives it, by its Unicode code point.</summary>
    public static InputEvent Typed(int character) => new() { Kind = Kinds.Typed, Character = character };
}
