using R3;

namespace Util.BenchmarkUtil;

/// <summary>For developers: measures each scene, and logs the report when the next one takes over.</summary>
public static class BenchmarkHandler
{
    private static Benchmark? _currentBenchmark;
    private static Scene? _currentScene;
    private static IDisposable? _sceneChanges;

    public static void Initialize()
    {
        Dispose();
        Measure(Scenes.Active);
        _sceneChanges = Scenes.Activated.Subscribe(Measure);
        App.Quitting += Dispose;
    }

    /// <summary>Ends the measuring without a last report.</summary>
    public static void Dispose()
    {
        App.Quitting -= Dispose;
        _sceneChanges?.Dispose();
        _currentBenchmark?.OnComplete = null;
        _currentBenchmark?.Stop();
        (_currentBenchmark, _currentScene) = (null, null);
    }

    private static void Measure(Scene scene)
    {
        if (scene == _currentScene) return;

        _currentBenchmark?.Stop();
        _currentScene = scene;
        _currentBenchmark = new Benchmark(-1, run => Log.Info($"Benchmark result for {scene.Name}:\n{run}"));
    }
}
