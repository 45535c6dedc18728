using System.Diagnostics;
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>A screen opens within a frame of the request, also the first time, when it has to be built.</summary>
public sealed class ScreensBenchmark : IBenchmark
{
    public IEnumerable<Figure> Measure()
    {
        var firstOpenings = Enumerable.Range(0, 9).Select(_ => FirstOpening());
        return [new("Building and opening a popup, with its first frame", Meter.Median(firstOpenings), "ms", 16.6)];
    }

    private static double FirstOpening()
    {
        using var stage = TestGame.Boot();
        stage.RunUntil(() => !GameController.isOnLoading);

        var began = Stopwatch.GetTimestamp();
        TestGame.Service<UIManager>().Open<ITwoButtonPopup>(new TwoButtonPopupProperties { Message = "Go on?" });
        stage.Step();
        return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
    }
}
