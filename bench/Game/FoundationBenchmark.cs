/*
 * Meters four library paths in one stage and reports bytes alone, each with a budget of zero. Each
 * helper builds its own subject, so they share nothing but the stage. Ticking comes last, because
 * its thousand timers stay alive and would otherwise weigh on the frames that Spawning steps.
 */
namespace Grimhold.Bench;

/// <summary>The library calls that run in frames must leave no garbage behind.</summary>
public sealed class FoundationBenchmark : IBenchmark
{
    private const int TimerCount = 1000;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var stage = Stage.Start();
        return [Formatting(), Pooling(), Spawning(), Ticking(stage)];
    }

    private static Figure Formatting()
    {
        // 10 to the power of 29 has 30 digits, and adding 1 keeps it so.
        var amount = BigInteger.Pow(10, 29) + 1;
        var shown = StringFormats.FormatBigInt(amount);
        var formatting = Meter.Measure(() => shown = StringFormats.FormatBigInt(amount));
        // The returned text has to be allocated anyway, so a bare copy of it is metered and
        // subtracted. If formatting leaves 40 bytes and the copy 40 as well, the figure is 0.
        var textAlone = Meter.Measure(() => shown = new string(shown.AsSpan()));
        var garbage = formatting.Bytes - textAlone.Bytes;
        return new("the short text of a 30-digit amount: garbage beyond the text", garbage, "B", 0);
    }

    private static Figure Pooling()
    {
        var pool = new Pool<object>(() => new object());
        var cost = Meter.Measure(() => pool.ReleaseObject(pool.GetObject()));
        return new("taking from a pool and returning: garbage", cost.Bytes, "B", 0);
    }

    private static Figure Spawning()
    {
        var pool = new MonoPool<Rotator>(SceneObject.Template("Coin").Add<Rotator>());
        var cost = Meter.Measure(() =>
        {
            var coin = pool.Spawn(null);
            // The object lives through a whole frame before it goes back, so garbage from its
            // first update would show too.
            Loop.Step(Time.FrameLength);
            pool.DeSpawn(coin);
        });
        return new("spawning a pooled object for a frame: garbage", cost.Bytes, "B", 0);
    }

    private static Figure Ticking(Stage stage)
    {
        // Thirty days outlast the measurement, so that no timer ends in a metered frame.
        for (var i = 0; i < TimerCount; i++) new Timer().RunTimer(TimeSpan.FromDays(30));
        return new("1,000 timers: garbage of a frame", Meter.Measure(() => stage.Step()).Bytes, "B", 0);
    }
}
