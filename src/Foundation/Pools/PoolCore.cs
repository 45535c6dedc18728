namespace PoolingSystem.source.Bases;

/// <summary>What all pools share: the set of busy objects, the hooks, the limit and the trimming.</summary>
public abstract class PoolCore<TObj> : IPool<TObj> where TObj : class
{
    private readonly List<TObj> _pooledObjects = [];
    private readonly List<TObj> _availableObjects = [];

    // A set reuses the slot that was vacated last, and its first slot is the one that a full pool evicts.
    private readonly HashSet<TObj> _busyObjects = new(ReferenceEqualityComparer.Instance);
    private readonly Action<TObj>? _disposeMethod;
    private readonly Action<TObj>? _onGet;
    private readonly Action<TObj>? _onReleased;
    private readonly int _maxSize;

    private protected PoolCore(
        Action<TObj>? disposeMethod, Action<TObj>? onGet, Action<TObj>? onReleased, int capacity, int maxSize)
    {
        _disposeMethod = disposeMethod;
        _onGet = onGet;
        _onReleased = onReleased;
        _maxSize = maxSize > 0 ? Math.Max(capacity, maxSize) : int.MaxValue;
    }

    /// <summary>Called with every object handed out, after the hook given at construction.</summary>
    public Action<TObj>? OnGet { get; set; }

    /// <summary>Called with every object that is available again, after the hook given at construction.</summary>
    public Action<TObj>? OnReleased { get; set; }

    /// <summary>Every object of the pool, in the order in which they entered.</summary>
    public IReadOnlyList<TObj> PooledObjects => _pooledObjects;

    public int AvailableObjectCount => _availableObjects.Count;

    public int BusyObjectCount => _busyObjects.Count;

    public int PooledObjectCount => _pooledObjects.Count;

    /// <summary>Takes an object back. One that is not busy in this pool is ignored.</summary>
    public void ReleaseObject(TObj? obj)
    {
        if (obj is null || !_busyObjects.Remove(obj)) return;

        _availableObjects.Add(obj);
        _onReleased?.Invoke(obj);
        OnReleased?.Invoke(obj);
    }

    public void ReleaseObject(TObj[] objects) => Array.ForEach(objects, ReleaseObject);

    public void ReleaseAll()
    {
        while (_busyObjects.Count > 0) ReleaseObject(_busyObjects.First());
        _busyObjects.Clear();
    }

    /// <summary>Adopts an object made elsewhere as available.</summary>
    public void InsertObject(TObj obj)
    {
        if (IndexOf(_pooledObjects, obj) >= 0) return;

        MakeRoom();
        _pooledObjects.Add(obj);
        _availableObjects.Add(obj);
    }

    public virtual void InsertObjects(TObj[] objects) => Array.ForEach(objects, InsertObject);

    /// <summary>Disposes one of the pool's objects, busy or not, without the release hooks.</summary>
    public void DisposeObj(TObj? obj)
    {
        if (obj is null || !(_busyObjects.Remove(obj) || Remove(_availableObjects, obj))) return;

        Remove(_pooledObjects, obj);
        _disposeMethod?.Invoke(obj);
    }

    /// <summary>Disposes a share of the pool, from 0 to 1: the longest idle first, then busy ones.</summary>
    public void DisposePooledObjects(float percentage)
    {
        var count = Mathf.RoundToInt(Mathf.Clamp01(percentage) * PooledObjectCount);
        foreach (var obj in _availableObjects.Concat(_busyObjects).Take(count).ToArray()) DisposeObj(obj);
    }

    /// <summary>Disposes every object. The pool stays usable.</summary>
    public void Dispose()
    {
        while (_pooledObjects.Count > 0) DisposeObj(_pooledObjects[0]);
        _busyObjects.Clear();
    }

    private protected TObj? Take<TInput>(Func<TInput, TObj> create, TInput input)
    {
        try
        {
            var obj = TakeAvailable() ?? Create(create, input);
            _busyObjects.Add(obj);
            _onGet?.Invoke(obj);
            OnGet?.Invoke(obj);
            return obj;
        }
        catch (Exception error)
        {
            Log.Error($"Couldn't register object!\n{error}");
            return null;
        }
    }

    private TObj? TakeAvailable()
    {
        while (_availableObjects.Count > 0)
        {
            var obj = _availableObjects.RemoveAtAndReturnLast();
            if (obj.IsAlive()) return obj;

            Remove(_pooledObjects, obj);
        }

        return null;
    }

    private TObj Create<TInput>(Func<TInput, TObj> create, TInput input)
    {
        MakeRoom();
        var obj = create(input) ?? throw new InvalidOperationException("The pool's factory made nothing.");
        _pooledObjects.Add(obj);
        return obj;
    }

    private void MakeRoom()
    {
        if (PooledObjectCount < _maxSize) return;

        DisposeObj(_busyObjects.FirstOrDefault()
            ?? throw new InvalidOperationException("The pool is full and has no busy object to evict."));
    }

    // By reference: two records that are equal are still two objects of the pool.
    private static int IndexOf(List<TObj> list, TObj obj)
    {
        var index = list.Count - 1;
        while (index >= 0 && list[index] != obj) index--;
        return index;
    }

    private static bool Remove(List<TObj> list, TObj obj)
    {
        var index = IndexOf(list, obj);
        if (index >= 0) list.RemoveAt(index);
        return index >= 0;
    }
}
