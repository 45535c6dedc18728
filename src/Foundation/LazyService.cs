namespace Grimhold.Foundation;

/// <summary>A component of which a scene has one, and which may be asked for before it has woken.</summary>
public abstract class LazyService<T> : SceneComponent where T : LazyService<T>
{
    private static T? _instance;

    /// <summary>The instance in the running scene, initialised. Null in a scene that has none.</summary>
    public static T Instance
    {
        get
        {
            if (_instance is null) Scenes.Find<T>()?.Adopt();
            return _instance!;
        }
    }

    /// <summary>Runs once, at the first request or at waking, whichever comes first.</summary>
    protected virtual void Init() { }

    protected override void OnWake() => Adopt();

    protected override void OnGone()
    {
        if (_instance == this) _instance = null;
    }

    private void Adopt()
    {
        if (_instance == this) return;

        _instance = (T)this;
        Init();
    }
}
