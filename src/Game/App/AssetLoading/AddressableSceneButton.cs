/*
 * Queues the loads and unloads of one additive scene, so that a request waits for the one before
 * it. An accepted request becomes a task that first awaits the task in _turn and then takes its
 * place there. Both flags are set before that wait, so they cover queued work as well as running
 * work, and a repeated request is dropped because of them. Destruction asks for an unload just as
 * a caller would.
 */
namespace HelperSystems.AddressableAssetLoading;

/// <summary>
/// Opens a scene beside the active one on request, and closes it again at the latest when it is destroyed.
/// </summary>
public sealed class AddressableSceneButton : SceneComponent
{
    /// <summary>The name of the scene.</summary>
    [Authored] public string sceneToLoad = "";

    [Authored] public readonly WiredEvent onSceneLoadStart = new();
    [Authored] public readonly WiredEvent onSceneLoaded = new();
    [Authored] public readonly WiredEvent onSceneUnloadStart = new();
    [Authored] public readonly WiredEvent onSceneUnloaded = new();

    private Scene? _scene;
    private Task _turn = Task.CompletedTask;
    private bool _isLoading;
    private bool _isUnloading;

    public bool IsSceneOpen => _scene is { IsRunning: true };

    public void LoadScene() => LoadSceneAsync().Forget(this);

    public void UnloadScene() => UnloadSceneAsync().Forget(this);

    public Task LoadSceneAsync()
    {
        if (_isLoading) return Task.CompletedTask;
        // An open scene is refused except while it is being closed: the new load then waits for
        // the unload and opens the scene again.
        if (!IsSceneOpen || _isUnloading) return _turn = Load(_turn);

        Log.Error("Trying to load the same scene again!", this);
        return Task.CompletedTask;
    }

    public Task UnloadSceneAsync() =>
        _isUnloading || !(IsSceneOpen || _isLoading) ? Task.CompletedTask : _turn = Unload(_turn);

    protected override void OnGone() => UnloadScene();

    private async Task Load(Task before)
    {
        _isLoading = true;
        try
        {
            await before;
            // When the component is destroyed while this load waits behind an unload, OnGone
            // queues nothing, as _isUnloading is set. A scene opened now would have nobody left to
            // close it.
            if (IsGone) return;

            onSceneLoadStart.Invoke();
            await Scenes.Load(sceneToLoad, LoadMode.Additive);
            _scene = Scenes.Loaded.Last(scene => scene.Name == sceneToLoad);
        }
        catch (Exception error)
        {
            // Logged and not rethrown, so that an unload queued behind this load does not fail
            // with it.
            Log.Exception(error, this);
            return;
        }
        finally
        {
            _isLoading = false;
        }

        onSceneLoaded.Invoke();
    }

    private async Task Unload(Task before)
    {
        _isUnloading = true;
        await before;
        if (_scene is not { IsRunning: true } opened)
        {
            // The load that it has waited for failed.
            _isUnloading = false;
            return;
        }

        onSceneUnloadStart.Invoke();
        await Scenes.Unload(opened);
        _isUnloading = false;
        onSceneUnloaded.Invoke();
    }
}
