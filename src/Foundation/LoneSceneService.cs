namespace Grimhold.Foundation;

/// <summary>A scene service whose second copy logs an error and destroys its object.</summary>
public abstract class LoneSceneService<T> : SceneService<T> where T : LoneSceneService<T>
{
    protected override void OnWake()
    {
        if (!instance.IsAlive())
        {
            base.OnWake();
            return;
        }

        Log.Error($"There is already a {typeof(T).Name} in the scene");
        Object.Destroy();
    }
}
