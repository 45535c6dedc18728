using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>A screen opens within a frame of the request, also the first time, when it has to be built.</summary>
public sealed class ScreensBenchmark : IBenchmark
{
    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        var firstOpenings = Enumerable.Range(0, 9).Select(_ => FirstOpening());
        var median = Meter.Median(firstOpenings);
        return [new("building and opening a popup, with its first frame", median, "ms", Figure.Frame)];
    }

    private static double FirstOpening()
    {
        using var stage = WorldPlay.Enter();
        return Meter.MillisecondsOf(() =>
        {
            TestGame.Service<UIManager>().Open<ITwoButtonPopup>(new TwoButtonPopupProperties { Message = "Go on?" });
            stage.Step();
        });
    }
}
