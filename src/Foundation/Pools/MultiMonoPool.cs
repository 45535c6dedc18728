using MonoPool.source.Interface;

namespace MonoPool.source.Base;

/// <summary>One pool for each named template. Objects that did not come from it are left alone.</summary>
public class MultiMonoPool<TObj> : IMultiMonoPool where TObj : SceneComponent
{
    public Action<TObj>? OnSpawn;
    public Action<TObj>? OnGet;
    public Action<TObj>? OnRelease;
    public Action<TObj>? OnDestroy;

    private readonly Dictionary<string, MonoPool<TObj>> _prefabs = [];
    private readonly Dictionary<TObj, MonoPool<TObj>> _origins = [];

    public MultiMonoPool(IReadOnlyDictionary<string, TObj>? prefabs = null, Action<TObj>? onSpawn = null,
        Action<TObj>? onGet = null, Action<TObj>? onRelease = null, Action<TObj>? onDestroy = null)
    {
        (OnSpawn, OnGet, OnRelease, OnDestroy) = (onSpawn, onGet, onRelease, onDestroy);
        prefabs?.ForEach(entry => AddPrefab(entry.Key, entry.Value));
    }

    /// <summary>A new list of the copies that are handed out, template after template.</summary>
    public List<TObj> SpawnedObjects => [.. _prefabs.Values.SelectMany(pool => pool.SpawnedObjects)];

    IReadOnlyList<SceneComponent> IMultiMonoPool.SpawnedObjects => SpawnedObjects;

    public void AddPrefab(string name, TObj prefab)
    {
        var pool = new MonoPool<TObj>(
            prefab, obj => OnSpawn?.Invoke(obj), obj => OnGet?.Invoke(obj), obj => OnRelease?.Invoke(obj), Forget);
        if (!_prefabs.TryAdd(name, pool)) Log.Error($"Couldn't add prefab({name})");
    }

    public void Register(string name, TObj obj)
    {
        if (PoolOf(name) is not { } pool) return;

        pool.Register(obj);
        _origins[obj] = pool;
    }

    public virtual TObj? Spawn(string name, Transform? parent)
    {
        if (PoolOf(name) is not { } pool || pool.Spawn(parent) is not { } obj) return null;

        _origins[obj] = pool;
        return obj;
    }

    public virtual void DeSpawn(TObj? obj)
    {
        if (obj is not null && _origins.Remove(obj, out var pool)) pool.DeSpawn(obj);
    }

    public void DeSpawn(TObj[] objects) => Array.ForEach(objects, DeSpawn);

    public void DisposeObject(TObj? obj)
    {
        if (obj is not null && _origins.Remove(obj, out var pool)) pool.DisposeObject(obj);
    }

    /// <summary>Trims the pools whose template is a T.</summary>
    public void DisposePooledObjects<T>(float percentage) where T : SceneComponent
    {
        foreach (var pool in _prefabs.Values)
            if (pool.PooledObjectType.IsAssignableTo(typeof(T))) pool.DisposePooledObjects(percentage);
    }

    public void Clear()
    {
        foreach (var pool in _prefabs.Values) pool.Clear();
        _origins.Clear();
    }

    /// <summary>Destroys every copy and keeps the templates.</summary>
    public void Dispose()
    {
        foreach (var pool in _prefabs.Values) pool.Dispose();
        _origins.Clear();
    }

    SceneComponent? IMultiMonoPool.Spawn(string name, Transform? parent) => Spawn(name, parent);

    void IMultiMonoPool.AddPrefab(string name, SceneComponent prefab)
    {
        if (prefab is TObj fitting) AddPrefab(name, fitting);
    }

    void IMultiMonoPool.Register(string name, SceneComponent component)
    {
        if (component is TObj fitting) Register(name, fitting);
    }

    void IMultiMonoPool.DeSpawn<T>(T obj) => DeSpawn(MonoPool<TObj>.Fitting(obj));

    void IMultiMonoPool.DeSpawn<T>(T[] objects) => DeSpawn([.. objects.OfType<TObj>()]);

    void IMultiMonoPool.DisposeObject<T>(T obj) => DisposeObject(MonoPool<TObj>.Fitting(obj));

    private MonoPool<TObj>? PoolOf(string name)
    {
        if (!_prefabs.TryGetValue(name, out var pool)) Log.Error($"Couldn't find the prefab: {name}!");
        return pool;
    }

    private void Forget(TObj obj)
    {
        _origins.Remove(obj);
        OnDestroy?.Invoke(obj);
    }
}
