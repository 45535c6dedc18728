namespace PoolingSystem.source.Bases;

/// <summary>A pool whose factory takes an input, such as the parent of a new scene object.</summary>
public class PoolBase<TInput, TObj>(
    Func<TInput, TObj> createMethod, Action<TObj>? disposeMethod = null, Action<TObj>? onGet = null,
    Action<TObj>? onReleased = null, int capacity = 0, int maxSize = 0)
    : PoolCore<TObj>(disposeMethod, onGet, onReleased, capacity, maxSize), IPool<TInput, TObj>, IFactory<TInput, TObj>
    where TObj : class
{
    /// <summary>
    /// The object released last, or a new one: only a new one receives the input. A failure gives null.
    /// </summary>
    public TObj? GetObject(TInput input) => Take(createMethod, input);

    public override void InsertObjects(TObj[] objects)
    {
        Log.Error("This is a pool that takes an input value, consider injecting the objects with their input values.");
        base.InsertObjects(objects);
    }

    public void InsertObjects(TObj[] objects, TInput[] inputs)
    {
        if (inputs.Length < objects.Length)
            Log.Error("Couldn't insert all objects, "
                + $"num of objects[{objects.Length}] & inputs[{inputs.Length}] aren't equal!");

        base.InsertObjects(objects[..Math.Min(objects.Length, inputs.Length)]);
    }
}
