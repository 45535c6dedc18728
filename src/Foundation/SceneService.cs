namespace Grimhold.Foundation;

/// <summary>A component of which a scene has one. An override of either hook must call the base method.</summary>
public abstract class SceneService<T> : SceneComponent where T : SceneService<T>
{
    /// <summary>
    /// The instance in the running scene, from its waking until its destruction; null outside that time.
    /// </summary>
    public static T instance { get; private set; } = null!;

    protected override void OnWake() => instance = (T)this;

    protected override void OnGone()
    {
        if (instance == this) instance = null!;
    }
}
