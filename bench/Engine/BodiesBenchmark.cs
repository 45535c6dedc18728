/*
 * Meters a bare step and the gathering of a picture apart over the same running crowd, so that the
 * price of posing shows beside that of a frame nobody looks at; the stage stays open until the
 * caller has read the last figure.
 */
using Grimhold.Content;
using Grimhold.Content.Art;

namespace Grimhold.Bench;

/// <summary>What a crowd of animated bodies costs: when nobody looks, and when every one of them is posed.</summary>
public sealed class BodiesBenchmark : IBenchmark
{
    private const int Crowd = 240;

    public Subject Subject => Subject.Engine;

    public IEnumerable<Figure> Measure()
    {
        using var stage = Stage.Start(scene => Showcases.AddCamera(scene, Vector3.Zero));
        for (var i = 0; i < Crowd; i++)
        {
            // Integer division lays the 240 bodies out in 12 columns and 20 rows, 0.6 apart: body
            // 0 stands at (-3.6, 0, -6), body 239 at (3, 0, 5.4).
            var place = new Vector3(i % 12 - 6, 0, i / 12 - 10) * 0.6f;
            var enemy = Bodies.Enemy(Bodies.EnemyKeys[i % Bodies.EnemyKeys.Count]).Copy(place, Quaternion.Identity);
            enemy.Require<Animator>().Set("Running", true);
        }

        var frame = new Frame();
        var unseen = Meter.Measure(() => stage.Step());
        var posed = Meter.Measure(() => frame.Gather(QualityLevel.High));

        yield return new($"{Crowd} animated bodies: a frame", unseen.Milliseconds, "ms", 0.1);
        yield return new($"{Crowd} animated bodies: posing them for a picture", posed.Milliseconds, "ms", 1);
        yield return new($"{Crowd} animated bodies: garbage of both", unseen.Bytes + posed.Bytes, "B", 0);
    }
}
