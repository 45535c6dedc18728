using MonoPool.source.Interface;

namespace MonoPool.source.Base;

/// <summary>Keeps the copies of one template. A reused copy keeps its last position: the caller places it.</summary>
public class MonoPool<TObj> : IMonoPool where TObj : SceneComponent
{
    /// <summary>Called with every new copy.</summary>
    public Action<TObj>? OnSpawn;

    /// <summary>
    /// Called whenever a copy is taken; a reused copy is then still inactive and under its old parent.
    /// </summary>
    public Action<TObj>? OnGet;

    /// <summary>Called with a returned copy while it is still active.</summary>
    public Action<TObj>? OnRelease;

    public Action<TObj>? OnDestroy;

    private readonly PoolBase<Transform?, TObj> _pool;
    private readonly TObj _prefab;
    private readonly List<TObj> _spawned = new(16);

    public MonoPool(TObj prefab, Action<TObj>? onSpawn = null, Action<TObj>? onGet = null,
        Action<TObj>? onRelease = null, Action<TObj>? onDestroy = null)
    {
        (_prefab, OnSpawn, OnGet, OnRelease, OnDestroy) = (prefab, onSpawn, onGet, onRelease, onDestroy);
        _pool = new(SpawnObject, DestroyObject, OnObjectGet, OnObjectRelease);
    }

    /// <summary>The copies that are handed out, the oldest first.</summary>
    public IReadOnlyList<TObj> SpawnedObjects => _spawned;

    public Type PooledObjectType => _prefab.GetType();

    IReadOnlyList<SceneComponent> IMonoPool.SpawnedObjects => [.. _spawned];

    public TObj? Spawn(Transform? parent)
    {
        var obj = _pool.GetObject(parent);
        if (!obj.IsAlive()) return null;

        obj.Object.SetActive(true);
        obj.Object.SetParent(parent?.Object);
        obj.Object.Name = _prefab.Object.Name;
        _spawned.Add(obj);
        return obj;
    }

    /// <summary>Takes a copy back and hides it. One that its scene has destroyed is forgotten.</summary>
    public void DeSpawn(TObj? obj)
    {
        if (obj is null) return;

        if (obj.IsAlive()) _pool.ReleaseObject(obj);
        else _pool.DisposeObj(obj);
        _spawned.Remove(obj);
        obj.Object.SetActive(false);
    }

    public void DeSpawn(TObj[] objects) => Array.ForEach(objects, DeSpawn);

    /// <summary>Adopts an object made elsewhere as idle.</summary>
    public void Register(TObj? obj)
    {
        if (!obj.IsAlive() || _spawned.Contains(obj)) return;

        _pool.InsertObject(obj);
        obj.Object.SetActive(false);
    }

    public void DisposeObject(TObj obj) => _pool.DisposeObj(obj);

    public void DisposePooledObjects(float percentage) => _pool.DisposePooledObjects(percentage);

    /// <summary>Takes every copy back.</summary>
    public void Clear() => DeSpawn([.. _spawned]);

    /// <summary>Destroys every copy. The pool stays usable.</summary>
    public void Dispose() => _pool.Dispose();

    SceneComponent? IMonoPool.Spawn(Transform? parent) => Spawn(parent);

    void IMonoPool.Register(SceneComponent component) => Register(component as TObj);

    void IMonoPool.DeSpawn<T>(T obj) => DeSpawn(Fitting(obj));

    void IMonoPool.DeSpawn<T>(T[] objects) => DeSpawn([.. objects.OfType<TObj>()]);

    /// <summary>The component as this pool's type, otherwise null and an error in the log.</summary>
    internal static TObj? Fitting(SceneComponent obj)
    {
        if (obj is not TObj)
            Log.Error($"Given Object({obj.GetType().Name}) is not convertable to {typeof(TObj).Name}!");
        return obj as TObj;
    }

    protected virtual void OnObjectSpawned(TObj spawnedObject) => OnSpawn?.Invoke(spawnedObject);

    protected virtual void OnObjectGet(TObj returnedObject) => OnGet?.Invoke(returnedObject);

    protected virtual void OnObjectRelease(TObj releasedObject) => OnRelease?.Invoke(releasedObject);

    protected virtual void OnObjectDestroyed(TObj destroyedObject) => OnDestroy?.Invoke(destroyedObject);

    private TObj SpawnObject(Transform? parent)
    {
        var obj = _prefab.Copy(parent?.Object);
        OnObjectSpawned(obj);
        return obj;
    }

    private void DestroyObject(TObj obj)
    {
        _spawned.Remove(obj);
        if (!obj.IsAlive()) return;

        OnObjectDestroyed(obj);
        obj.Object.Destroy();
    }
}
