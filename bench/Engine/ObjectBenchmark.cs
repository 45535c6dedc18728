/*
 * Takes three measurements in one stage, and their order matters: the empty scene must be timed
 * before the 5,000 counters are added, since they stay for the rest of the run. Counter serves
 * both as the smallest updating component and as the content of the copied template. The figures
 * are yielded as they are found, so the caller's reading drives the work.
 */
namespace Grimhold.Bench;

/// <summary>What the engine itself costs: an empty frame, many small components, a copy.</summary>
public sealed class ObjectBenchmark : IBenchmark
{
    public Subject Subject => Subject.Engine;

    public int Runs => 5;

    public IEnumerable<Figure> Measure()
    {
        using var stage = Stage.Start();
        var empty = Meter.Measure(() => stage.Step(100));
        // Simulated milliseconds over measured ones. With frames of 1/60 s, 100 frames are 1,667
        // ms of play; if they take 5 ms, the speed is 333 times real time.
        var speed = 100 * Time.FrameLength * 1000 / empty.Milliseconds;
        yield return new("an empty scene: against real time", Math.Round(speed), "times", 200) { AtLeast = true };

        for (var i = 0; i < 5000; i++) new SceneObject("Counter").Add<Counter>();
        var crowded = Meter.Measure(() => stage.Step());
        yield return new("5,000 objects with an updating component: a frame", crowded.Milliseconds, "ms", 0.2);

        var template = Template();
        var copy = Meter.Measure(() => template.CopyAsTemplate());
        yield return new("a copy of 12 objects with 20 components", copy.Milliseconds * 1000, "µs", 20);
    }

    private static SceneObject Template()
    {
        var top = SceneObject.Template("Top");
        // ToArray runs the query once, so that the children are created just once. The top comes
        // first, which makes 12 objects.
        var parts = Enumerable.Range(0, 11).Select(i => top.AddChild($"Part {i}")).Prepend(top).ToArray();
        var former = top.Add<Counter>();
        for (var i = 1; i < 20; i++)
        {
            // With the one on top, 19 more counters make 20, dealt out in turn. Each refers to its
            // predecessor on another object, by field and by event, so the copy has links between
            // objects to deal with.
            var counter = parts[i % parts.Length].Add(new Counter { Neighbour = former, Steps = [1, 2, 3] });
            counter.OnFull.Wire(former, c => c.Count = 0);
            former = counter;
        }

        return top;
    }

    private sealed class Counter : SceneComponent
    {
        [Authored] public readonly WiredEvent OnFull = new();
        [Authored] public Counter? Neighbour;
        [Authored] public int[] Steps = [];
        [Authored] public int Count;

        protected override void OnUpdate() => Count++;
    }
}
