/*
 * Lets code that is no component run in the frame loop. Subscribe creates the one shared object on
 * first need, and each loop method invokes its own chain of callbacks. The chains belong to that
 * object, so if it is destroyed, the next Subscribe starts with empty ones.
 */
namespace ExtensionsLibrary;

/// <summary>
/// Calls plain callbacks from the frame loop. Adding or removing one during a tick takes effect in the next.
/// </summary>
public sealed class MonoUpdater : SceneComponent
{
    private static MonoUpdater? _instance;

    private Action? _normal;
    private Action? _fixed;
    private Action? _late;

    public enum UpdateType : byte
    {
        Normal = 0,
        Fixed = 1,
        Late = 2,
    }

    public static MonoUpdater Instance
    {
        get
        {
            if (_instance.IsAlive()) return _instance;

            _instance = new SceneObject(nameof(MonoUpdater)).Add<MonoUpdater>();
            _instance.Object.KeepAcrossScenes();
            return _instance;
        }
    }

    public static void Subscribe(Action? callback, UpdateType updateType = UpdateType.Normal) =>
        Instance.CallbacksOf(updateType) += callback;

    public static void UnSubscribe(Action? callback, UpdateType updateType = UpdateType.Normal)
    {
        // Reads the field, not Instance, so that a late call does not create an object just to
        // remove nothing from it.
        if (_instance.IsAlive()) _instance.CallbacksOf(updateType) -= callback;
    }

    protected override void OnFixedStep() => _fixed?.Invoke();

    protected override void OnUpdate() => _normal?.Invoke();

    protected override void OnLateUpdate() => _late?.Invoke();

    /// <summary>
    /// Returns the field by reference, so that += and -= replace the stored chain itself; a running
    /// Invoke keeps the old one.
    /// </summary>
    private ref Action? CallbacksOf(UpdateType updateType)
    {
        switch (updateType)
        {
            case UpdateType.Normal: return ref _normal;
            case UpdateType.Fixed: return ref _fixed;
            case UpdateType.Late: return ref _late;
            default: throw new ArgumentOutOfRangeException(nameof(updateType));
        }
    }
}
