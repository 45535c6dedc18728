/*
 * Stands the camera inside a wide field of crates and meters only the gathering of a picture,
 * after one step has taken the new props through their first frame.
 */
using Grimhold.Content;
using Grimhold.Content.Art;

namespace Grimhold.Bench;

/// <summary>What lies outside the picture must cost next to nothing.</summary>
public sealed class CullingBenchmark : IBenchmark
{
    public Subject Subject => Subject.Engine;

    public IEnumerable<Figure> Measure()
    {
        using var stage = Stage.Start(scene => Showcases.AddCamera(scene, new Vector3(50, 0, 50)));
        var world = new SceneObject("World");
        // 71 crates to a row, 1.5 apart, reach from 0 to 105 on both axes, around the camera's
        // place at (50, 0, 50).
        for (var i = 0; i < 5000; i++) world.Place(Props.Create("crate"), new Vector3(i % 71, 0, i / 71) * 1.5f);
        stage.Step();

        var frame = new Frame();
        var gathering = Meter.Measure(() => frame.Gather(QualityLevel.High));
        return [new("a world of 5,000 props: gathering a picture", gathering.Milliseconds, "ms", 0.5)];
    }
}
