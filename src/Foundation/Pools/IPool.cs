namespace PoolingSystem.source.Interfaces;

/// <summary>Keeps objects for reuse. Each of them is either available or busy.</summary>
public interface IPool : IDisposable
{
    int AvailableObjectCount { get; }

    int BusyObjectCount { get; }

    int PooledObjectCount { get; }
}

/// <summary>A pool of objects of one type.</summary>
public interface IPool<TObj> : IPool
{
    Action<TObj>? OnGet { get; set; }

    Action<TObj>? OnReleased { get; set; }

    IReadOnlyList<TObj> PooledObjects { get; }

    void ReleaseAll();

    void ReleaseObject(TObj? obj);

    void ReleaseObject(TObj[] objects);

    void InsertObject(TObj obj);

    void InsertObjects(TObj[] objects);

    void DisposeObj(TObj? obj);
}

/// <summary>A pool whose objects are made from an input.</summary>
public interface IPool<in TInput, in TObj> : IPool
{
    void InsertObjects(TObj[] objects, TInput[] inputs);
}

/// <summary>An object that reports its id and type. No pool requires it: pools compare by reference.</summary>
public interface IPoolable
{
    int InstanceID();

    Type Type();
}
