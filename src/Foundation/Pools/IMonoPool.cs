namespace MonoPool.source.Interface;

/// <summary>A pool of the copies of one template, whatever its type.</summary>
public interface IMonoPool : IDisposable
{
    Type PooledObjectType { get; }

    IReadOnlyList<SceneComponent> SpawnedObjects { get; }

    SceneComponent? Spawn(Transform? parent);

    void Register(SceneComponent component);

    void DeSpawn<T>(T obj) where T : SceneComponent;

    void DeSpawn<T>(T[] objects) where T : SceneComponent;

    void DisposePooledObjects(float percentage);

    void Clear();
}

/// <summary>A pool of the copies of several named templates, whatever their types.</summary>
public interface IMultiMonoPool : IDisposable
{
    IReadOnlyList<SceneComponent> SpawnedObjects { get; }

    SceneComponent? Spawn(string name, Transform? parent);

    void AddPrefab(string name, SceneComponent prefab);

    void Register(string name, SceneComponent component);

    void DeSpawn<T>(T obj) where T : SceneComponent;

    void DeSpawn<T>(T[] objects) where T : SceneComponent;

    void DisposeObject<T>(T obj) where T : SceneComponent;

    void DisposePooledObjects<T>(float percentage) where T : SceneComponent;

    void Clear();
}
