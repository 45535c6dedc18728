/*
 * Sets the dependents once on wake from the scene manager's active scene, then follows each
 * SceneChangedSignal until the component is gone. Subclasses name their scene through _sceneType
 * and extend the behaviour through the virtual hooks, since the wake and gone callbacks are
 * sealed. An override of OnSceneShow or OnSceneHide has to call its base, or the objects and
 * _isVisible stay as they were.
 */
namespace HelperSystems.SceneManagement;

/// <summary>Shows some objects while its own scene is the active one, and hides them otherwise.</summary>
public abstract class SceneController : SceneComponent
{
    [Authored] internal SceneObject[] _activationDependentObjects = [];

    [Inject(Optional = true)] private readonly GameSceneManager? _sceneManager = null;
    [Inject(Optional = true)] private readonly SignalBus? _bus = null;

    private bool _isVisible = true;

    protected abstract SceneType _sceneType { get; }

    protected sealed override void OnWake()
    {
        // Without a scene manager the left side is null and equals no scene type, so the
        // dependents start hidden.
        SetDependentsActive(_sceneManager?.ActiveScene.Value == _sceneType);
        OnAwake();
        _bus?.Subscribe<SceneChangedSignal>(OnSceneChange);
    }

    protected sealed override void OnGone()
    {
        _bus?.Unsubscribe<SceneChangedSignal>(OnSceneChange);
        OnDestroyed();
    }

    protected virtual void OnAwake() { }

    protected virtual void OnDestroyed() { }

    protected virtual void OnSceneChange(SceneChangedSignal signal)
    {
        if (IsGone) Log.Error($"{_sceneType}");

        // Because _isVisible starts true, even a change between two other scenes calls OnSceneHide
        // the first time; later ones are skipped until the scene is shown again.
        if (signal.ActivatedScene == _sceneType) OnSceneShow(signal.DeactivatedScene);
        else if (signal.DeactivatedScene == _sceneType || _isVisible) OnSceneHide(signal.ActivatedScene);
    }

    protected virtual void OnSceneShow(SceneType origin) => SetDependentsActive(_isVisible = true);

    protected virtual void OnSceneHide(SceneType target) => SetDependentsActive(_isVisible = false);

    private void SetDependentsActive(bool active)
    {
        foreach (var dependent in _activationDependentObjects) dependent.IfAlive()?.SetActive(active);
    }
}
