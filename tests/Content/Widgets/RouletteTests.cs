/*
 * Drives a roulette widget on a stage and reads back which multiplier its cursor picks. The
 * constructor builds one wheel under a canvas for each test, with a cursor range of 100 to either
 * side. The tests call SetUp first, then place or start the cursor and advance the stage
 * themselves.
 */
using Grimhold.Content;

namespace Grimhold.Tests;

public sealed class RouletteTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly RouletteMultiplierComponent _roulette;

    public RouletteTests()
    {
        _roulette = new SceneObject("Root").AddCanvas("Canvas").AddRoulette("Roulette");
        _roulette.cursorAmplitude = new Vector2(100, 0);
    }

    private List<RouletteMultiplierSegment> Segments => _roulette.FindAllBelow<RouletteMultiplierSegment>();

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData(-100, 1)]
    [InlineData(-40, 2)]
    [InlineData(1, 3)]
    [InlineData(100, 3)]
    public void The_cursor_picks_by_weight_and_never_a_segment_without_one(float x, float multiplier)
    {
        _roulette.SetUp(1, [9], [1]);
        // This call must replace the single segment of the first. Weights 1, 1 and 2 split the
        // range at -50 and 0, so -40 picks 2, while the 50 has no weight and stays out of reach
        // even at 100.
        _roulette.SetUp(1, [1, 2, 3, 50], [1, 1, 2]);
        _roulette.cursor.Position = new Vector2(x, 0);
        _stage.Step();

        Assert.Equal(multiplier, _roulette.GetMultiplier());
        Assert.Equal([190, 190, 380, 0], Segments.Select(segment => segment.Rect.Width));
    }

    [Fact]
    public void The_cursor_rests_for_a_swing_goes_to_and_fro_in_a_pause_and_stays_where_it_is_stopped()
    {
        Time.Pause(this);
        _roulette.SetUp(1, [1, 2], [1, 1], ["Oh", "Yes!"]);
        _roulette.StartCursor(0);

        // The first second is spent at rest on the left; after that a swing takes one second.
        Assert.Equal([-100, 100, -100], new[] { XAfter(1), XAfter(1), XAfter(1) });
        var stoppedAt = XAfter(0.75);
        _roulette.StopCursor();
        _roulette.DoHighlight();

        Assert.Equal((stoppedAt, 2), (XAfter(0.4), _roulette.GetMultiplier()));
        Assert.Equal([false, true], Segments.Select(segment => segment._segmentGlow!.Object.IsActive));
        Assert.Equal(("Yes!", 1), (Segments[1]._highlightFeedbackTxt!.Text, Segments[1]._highlightFeedbackTxt!.Alpha));

        float XAfter(double seconds)
        {
            _stage.Run(seconds);
            // Rounding to steps of 5 absorbs the small error that whole frames bring in.
            return MathF.Round(_roulette.cursor.Position.X / 5) * 5;
        }
    }

    [Fact]
    public void A_wheel_shares_its_span_from_left_to_right()
    {
        (_roulette.isRadial, _roulette.segmentSample._radialImage) = (true, _roulette.segmentSample.colorTarget);
        _roulette.segmentSample.Transform.LocalEuler = new Vector3(0, 0, 90);
        _roulette.SetUp(1, [1, 2], [1, 1]);
        Assert.Equal(
            [(90, 0.25), (0, 0.25)],
            Segments.Select(s => (Math.Round(s.Transform.LocalEuler.Z), Math.Round(s._radialImage!.Fill, 3))));

        // Without the delay of 0 the cursor sets off at once, so it is at the right end after one
        // second and back after two.
        _roulette.StartCursor();
        _stage.Run(1);
        Assert.Equal(2, _roulette.GetMultiplier());
        _stage.Run(1);
        Assert.Equal(1, _roulette.GetMultiplier());
    }
}
