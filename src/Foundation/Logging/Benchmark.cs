using R3;

namespace Util.BenchmarkUtil;

/// <summary>Measures frame rate and draw calls from its creation on, for some seconds or until it is stopped.</summary>
public sealed class Benchmark
{
    /// <summary>Called once, when the run ends.</summary>
    public Action<Benchmark>? OnComplete;

    private readonly List<float> _fpsValues = [];
    private readonly List<float> _drawCallValues = [];
    private readonly float _duration;
    private IDisposable? _updateHandle;

    /// <summary>With a duration of 0 or less it runs until it is stopped.</summary>
    public Benchmark(float duration, Action<Benchmark>? onComplete)
    {
        _duration = duration > 0 ? duration : float.PositiveInfinity;
        OnComplete = onComplete;
        _updateHandle = Observable.EveryUpdate().Subscribe(_ => Sample());
    }

    public float ElapsedFrames => _fpsValues.Count;

    public float ElapsedSeconds { get; private set; }

    public IReadOnlyList<float> FpsValues => _fpsValues;

    /// <summary>One value for each frame that drew anything.</summary>
    public IReadOnlyList<float> DrawCallValues => _drawCallValues;

    public float CurrentFps => _fpsValues.LastOrDefault();

    public float CurrentDrawCalls => _drawCallValues.LastOrDefault();

    public float MeanFps => ElapsedSeconds > 0 ? ElapsedFrames / ElapsedSeconds : 0;

    public float MedianFps => Median(_fpsValues);

    public float MeanDrawCalls => _drawCallValues.DefaultIfEmpty().Average();

    public float MedianDrawCalls => Median(_drawCallValues);

    public void Stop()
    {
        if (_updateHandle is null) return;

        _updateHandle.Dispose();
        _updateHandle = null;
        OnComplete?.Invoke(this);
        OnComplete = null;
    }

    public override string ToString() => $"Mean Fps: {MeanFps}\nMedian Fps: {MedianFps}\n"
        + $"Mean Draw Calls: {MeanDrawCalls}\nMedian Draw Calls: {MedianDrawCalls}\nDuration: {ElapsedSeconds}";

    private static float Median(List<float> samples) => samples.OrderDescending().ElementAtOrDefault(samples.Count / 2);

    private void Sample()
    {
        if (Time.RealDelta <= 0) return;

        _fpsValues.Add(1 / Time.RealDelta);
        if (Frame.DrawCalls != 0) _drawCallValues.Add(Frame.DrawCalls);
        ElapsedSeconds += Time.RealDelta;
        if (ElapsedSeconds >= _duration) Stop();
    }
}
