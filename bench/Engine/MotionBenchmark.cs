/*
 * Measures two unrelated loads, each in a stage of its own that is closed before the next one
 * opens. The tweens are metered first for the cost of starting one, then for a frame with all of
 * them running. The chase meters single frames of the world that ChaseScene builds.
 */
namespace Grimhold.Bench;

/// <summary>Tweens, and a crowd that chases the hero through a world of walls.</summary>
public sealed class MotionBenchmark : IBenchmark
{
    public Subject Subject => Subject.Engine;

    public int Runs => 5;

    public IEnumerable<Figure> Measure() => [.. MeasureTweens(), .. MeasureChase()];

    private static Figure[] MeasureTweens()
    {
        using var stage = Stage.Start();
        var box = new SceneObject("Box").Transform;
        // Metered before the thousand tweens exist, so that the runner's update handles no others.
        // The bytes cover a punch's start, its end and that update.
        var start = Meter.Measure(() =>
        {
            box.PunchScale(Vector3.One, 0.2f).Finish();
            TweenRunner.Update();
        });

        for (var i = 0; i < 1000; i++)
        {
            var moved = new SceneObject("Box").Transform;
            // Half of them move and half scale, looping endlessly, so that none runs out while
            // frames are metered.
            var tween = i % 2 == 0 ? moved.TweenLocalPosition(Vector3.One, 1) : moved.TweenScale(2, 0.7f);
            tween.Loop(Tween.Endless, LoopMode.ToAndFro);
        }

        var frame = Meter.Measure(() => stage.Step(1));
        return
        [
            new("1,000 tweens: a frame", frame.Milliseconds, "ms", 0.1),
            new("1,000 tweens: garbage of a frame", frame.Bytes, "B", 0),
            new("starting a punch: garbage", start.Bytes, "B", 512),
        ];
    }

    private static Figure[] MeasureChase()
    {
        using var stage = Stage.Start();
        ChaseScene.Build(chasers: 200);
        // Lets the chase get going for 1,200 frames, so that the metered ones show it under way.
        stage.Step(1200);

        var frame = Meter.Measure(() => stage.Step(1));
        return
        [
            new("200 chasers among 400 walls: a frame", frame.Milliseconds, "ms", 1),
            new("200 chasers among 400 walls: garbage of a frame", frame.Bytes, "B", 0),
        ];
    }
}
