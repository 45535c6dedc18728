using System.Text;

namespace Grimhold.Engine;

/// <summary>Takes all keys for itself while it has the focus, as a text field does.</summary>
internal interface IKeyFocus
{
    SceneObject Object { get; }

    void Unfocus();

    void OnKey(Key key, bool withControl, bool withShift);

    void OnTyped(Rune character);
}

/// <summary>The keys in this frame. While a text field has the focus, none of them reads as pressed.</summary>
public sealed class Keyboard
{
    private readonly HashSet<Key> _held = [];
    private readonly HashSet<Key> _wentDown = [];

    internal Keyboard()
    {
    }

    /// <summary>Where the arrow keys or W, A, S and D point: y is up, the length 1 or 0.</summary>
    public Vector2 Direction => new Vector2(
        Either(Key.Right, Key.D) - Either(Key.Left, Key.A),
        Either(Key.Up, Key.W) - Either(Key.Down, Key.S)).Normalized();

    internal IKeyFocus? Focus { get; set; }

    public bool IsHeld(Key key) => Focus is null && _held.Contains(key);

    public bool WentDown(Key key) => _wentDown.Contains(key);

    internal void BeginFrame()
    {
        _wentDown.Clear();
    }

    internal void Press(Key key)
    {
        var isNew = _held.Add(key);

        if (Focus is { } focus)
        {
            focus.OnKey(
                key,
                withControl: _held.Contains(Key.LeftControl) || _held.Contains(Key.RightControl),
                withShift: _held.Contains(Key.LeftShift) || _held.Contains(Key.RightShift));
        }
        else if (isNew)
        {
            _wentDown.Add(key);
        }
    }

    internal void Release(Key key)
    {
        _held.Remove(key);
    }

    internal void Type(int character)
    {
        if (Rune.TryCreate(character, out var letter)) Focus?.OnTyped(letter);
    }

    internal void ReleaseAll() => _held.Clear();

    private int Either(Key one, Key other) => IsHeld(one) || IsHeld(other) ? 1 : 0;
}
