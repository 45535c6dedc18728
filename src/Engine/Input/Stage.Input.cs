namespace Grimhold.Engine;

// Simulated input for tests. Positions are pixels from the lower left, and every call steps the frames that it needs.
public sealed partial class Stage
{
    /// <summary>Taps a pixel: down in one frame, up in the next.</summary>
    public void Press(Vector2 pixel)
    {
        Hold(pixel);
        Release();
    }

    /// <summary>Taps the middle of an element as a player would: what covers it gets the tap instead.</summary>
    public void Press(SceneComponent element) => Press(element.Object);

    public void Press(SceneObject element)
    {
        Canvases.Step();
        Press(element.Require<Rect>().ScreenBox.Center);
    }

    /// <summary>Puts a finger down, moves it evenly over some frames and lifts it.</summary>
    public void Drag(Vector2 from, Vector2 to, int frames = 10)
    {
        Hold(from);
        for (var frame = 1; frame <= frames; frame++) MoveTo(Vector2.Lerp(from, to, frame / (float)frames));
        Release();
    }

    /// <summary>Puts a finger down and leaves it there.</summary>
    public void Hold(Vector2 pixel) => Send(InputEvent.Down(pixel));

    public void MoveTo(Vector2 pixel) => Send(InputEvent.Move(pixel));

    public void Release() => Send(InputEvent.Up(Input.Pointer.Position));

    /// <summary>Strikes a key: down in one frame, up in the next.</summary>
    public void Press(Key key)
    {
        Send(InputEvent.KeyDown(key));
        Send(InputEvent.KeyUp(key));
    }

    /// <summary>Types into the text field that has the focus.</summary>
    public void Type(string text)
    {
        foreach (var character in text.EnumerateRunes()) Input.Inject(InputEvent.Typed(character.Value));
        Step();
    }

    private void Send(InputEvent input)
    {
        Input.Inject(input);
        Step();
    }
}
