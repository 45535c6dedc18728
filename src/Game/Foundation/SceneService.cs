namespace Grimhold.Foundation;

/// <summary>A component of which a scene has one. A class that overrides either hook calls it here too.</summary>
public abstract class SceneService<T> : SceneComponent where T : SceneService<T>
{
    /// <summary>The one of the running scene, from its waking until it is gone; null outside that time.</summary>
    public static T instance { get; private set; } = null!;

    protected override void OnWake() => instance = (T)this;

    protected override void OnGone()
    {
        if (instance == this) instance = null!;
    }
}
