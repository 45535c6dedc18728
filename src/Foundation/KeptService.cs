namespace Grimhold.Foundation;

/// <summary>A scene service that outlives its scene. The copy that a later scene brings destroys itself.</summary>
public abstract class KeptService<T> : SceneService<T> where T : KeptService<T>
{
    protected override void OnWake()
    {
        if (instance.IsAlive())
        {
            Object.Destroy();
            return;
        }

        base.OnWake();
        Object.KeepAcrossScenes();
    }
}
