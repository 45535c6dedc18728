using System.Diagnostics.CodeAnalysis;
using R3;

namespace HelperSystems.SceneManagement;

/// <summary>
/// Changes between the game's scenes. The loads themselves belong to the engine, so the end of this service neither
/// stops one nor unloads a scene.
/// </summary>
public sealed class GameSceneManager(SceneReferenceProvider sceneReferenceProvider)
    : IRequireInit, IInitializableAfter<ConfigManager>
{
    private readonly Dictionary<SceneType, GameScene> _scenes = [];
    private SceneType _sceneToLoad;
    private bool _isTransitioning;

    /// <summary>Reports every finished activation, even of the same scene, except the transition scene's.</summary>
    public ReactiveProperty<SceneType> ActiveScene { get; } = new(SceneType.Loader);

    public ReactiveProperty<SceneType> LastScene { get; } = new(SceneType.Loader);

    public bool InitFinished { get; private set; }

    public float LoadingPercentage => IsIdle() ? 1 : Scenes.Progress;

    public void OnInitFinishedFor(ConfigManager source)
    {
        foreach (var (type, reference) in sceneReferenceProvider.Scenes) _scenes[type] = new GameScene(type, reference);
        LastScene.Value = ActiveScene.Value = ActiveSceneOfEngine();
        InitFinished = true;
    }

    /// <summary>
    /// Activating the active scene is a restart: it is left for the transition scene and loaded afresh.
    /// </summary>
    public async Task Activate(SceneType type, LoadMode mode = LoadMode.Single)
    {
        while (!IsIdle())
        {
            var isRefused = Refuses(type);
            await Wait.Until(IsIdle);
            if (isRefused) return;
        }

        // A scene loaded now would find no saved game. The reload opens the core scene itself when there is one.
        if (Project.IsRebuilding) return;

        var scene = Get(type);
        _sceneToLoad = type;
        try
        {
            _isTransitioning = type == ActiveScene.Value;
            if (_isTransitioning) await Get(SceneType.LoadingUi).ActivateAsync(LoadMode.Single);

            _isTransitioning = false;
            await scene.ActivateAsync(mode);
        }
        finally
        {
            (_sceneToLoad, _isTransitioning) = (SceneType.None, false);
        }

        ActiveScene.OnNext(type);
        LastScene.OnNext(type);
    }

    /// <summary>Builds a scene ahead of its activation.</summary>
    public Task StartLoadingSceneAsync(SceneType type) => Get(type).StartLoadingAsync();

    public async Task Unload(SceneType type)
    {
        if (!TryGet(type, out var scene)) return;

        await scene.Unload();
        if (ActiveScene.Value == type) ActiveScene.Value = SceneType.None;
    }

    public GameScene Get(SceneType type) =>
        TryGet(type, out var scene) ? scene : throw new KeyNotFoundException($"Scene not found for {type}!");

    public bool TryGet(SceneType type, [NotNullWhen(true)] out GameScene? scene) =>
        _scenes.TryGetValue(type, out scene);

    private bool IsIdle() => _sceneToLoad == SceneType.None;

    private bool Refuses(SceneType type)
    {
        if (type == _sceneToLoad)
        {
            Log.Error("Double load call! Find the one doing this and beat it with a stick");
        }
        else if (_isTransitioning)
        {
            Log.Error($"Tried to load {type} while loading for {_sceneToLoad} is in progress. "
                + "Not supported, let the authorities know.");
        }

        return type == _sceneToLoad || _isTransitioning;
    }

    private SceneType ActiveSceneOfEngine()
    {
        var type = SceneNames.TypeOf(Scenes.Active.Name);
        if (type == SceneType.None) Log.Error($"Couldn't find scene type for {Scenes.Active.Name}!");
        return _scenes.ContainsKey(type) ? type : SceneType.Loader;
    }

    /// <summary>One of the game's scenes, and the name under which the engine loads it.</summary>
    public sealed record GameScene(SceneType SceneType, string SceneReference)
    {
        public bool CheckIfLoaded() => Scenes.Loaded.Any(scene => scene.Name == SceneReference);

        public Task StartLoadingAsync() => CheckIfLoaded() ? Task.CompletedTask : Scenes.Prepare(SceneReference);

        public Task ActivateAsync(LoadMode mode) => Scenes.Load(SceneReference, mode);

        public Task Unload() => Scenes.Unload(SceneReference);
    }
}
