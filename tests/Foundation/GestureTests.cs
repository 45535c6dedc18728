/*
 * Plays scripted touches on a stage and checks what a world-space button and a pan gesture report
 * back. The pan tests hand `_pans.Add` to a PanGesture, so its reported movements land in `_pans`
 * and `Panned` sums their x parts. Clearing that list between phases separates the drag itself
 * from whatever follows it.
 */
namespace Grimhold.Tests;

public sealed class GestureTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly List<Vector2> _pans = [];

    private static Vector2 Middle => Screen.Size / 2;

    private float Panned => _pans.Sum(pan => pan.X);

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// The cases bracket two thresholds: 2 pixels still click, 5 do neither, 130 drag. A button
    /// that is not interactable still tells of down and up.
    /// </summary>
    [Theory]
    [InlineData(2, true, "down up click")]
    [InlineData(5, true, "down up")]
    [InlineData(130, true, "down dragged up")]
    [InlineData(130, false, "down up")]
    [InlineData(0, false, "down up")]
    public void A_button_in_the_world_is_clicked_or_dragged_by_how_far_the_finger_goes(
        float pixels, bool isInteractable, string expected)
    {
        new SceneObject("Camera").Add<Camera>().LookDownAt(Vector3.Zero, 60, 10);
        var tile = new SceneObject("Tile");
        tile.Add(new BoxCollider { Size = new(20, 1, 20) });
        var button = tile.Add(new WorldSpaceButton { isInteractable = isInteractable });
        List<string> told = [];
        button.OnPointerDowned += _ => told.Add("down");
        button.OnPointerLifted += _ => told.Add("up");
        button.OnPointerDragged += _ => told.Add("dragged");
        button.OnClicked += _ => told.Add("click");
        _stage.Step();

        // Over 40 frames, 130 pixels are only 3.25 a frame, yet "dragged" is expected once for the
        // whole movement.
        _stage.Drag(Middle, Middle + new Vector2(pixels, 0), frames: 40);

        Assert.Equal(expected, string.Join(' ', told));
    }

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    public void A_flick_coasts_equally_far_at_every_frame_rate_and_comes_to_rest(int rate)
    {
        using var gesture = new PanGesture(_pans.Add);
        Flick(rate);
        // Pans run against the finger: one frame to the right gives -40 at 30 frames a second and
        // -20 at 60.
        Assert.Equal(-1200f / rate, Panned, tolerance: 0.01);

        _pans.Clear();
        // Five seconds at either rate, so the coasting distance must not depend on the step
        // length.
        _stage.Step(5 * rate, 1.0 / rate);
        Assert.Equal(-471, Panned, tolerance: 12.0);

        _pans.Clear();
        _stage.Run(1);
        Assert.Empty(_pans);
    }

    [Fact]
    public void A_flick_does_not_drift_on_in_a_pause()
    {
        using var gesture = new PanGesture(_pans.Add);
        Flick(60);
        Time.Pause(this);
        _pans.Clear();
        _stage.Run(1);

        Assert.Empty(_pans);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, -50)]
    public void After_a_cancelled_touch_a_drag_on_the_canvas_pans_only_through_an_ignored_layer(
        bool isIgnored, float expected)
    {
        var panel = new SceneObject("Ui").AddCanvas("Canvas").Object.AddElement("Panel").Object;
        panel.Layer = Layers.Prop;
        panel.Add(new Image { CatchesInput = true });
        using var gesture = new PanGesture(_pans.Add, Layers.Mask(isIgnored ? Layers.Prop : Layers.Wall));
        // This touch is cancelled, not lifted. If its position survived, the next pan would be
        // measured from (10, 10) instead of from the middle.
        _stage.Hold(new Vector2(10, 10));
        Input.Inject(InputEvent.Cancel());
        _stage.Step();

        _stage.Hold(Middle);
        _stage.MoveTo(Middle + new Vector2(50, 0));

        Assert.Equal(expected, Panned);
    }

    /// <summary>One frame at 1200 pixels a second, then the finger is lifted.</summary>
    private void Flick(int rate)
    {
        var end = Middle + new Vector2(1200f / rate, 0);
        // Each event gets its own frame, so the move lasts exactly 1/rate seconds and the lift
        // adds no distance.
        foreach (var input in new[] { InputEvent.Down(Middle), InputEvent.Move(end), InputEvent.Up(end) })
        {
            Input.Inject(input);
            _stage.Step(dt: 1.0 / rate);
        }
    }
}
