namespace PoolingSystem.source.Interfaces;

/// <summary>Hands out objects; null when that fails.</summary>
public interface IFactory
{
    object? GetObject();
}

/// <summary>Hands out objects of one type.</summary>
public interface IFactory<out TOutput> : IFactory
{
    new TOutput? GetObject();

    object? IFactory.GetObject() => GetObject();
}

/// <summary>Hands out objects that are made from an input.</summary>
public interface IFactory<in TInput, out TOutput> : IFactory
{
    TOutput? GetObject(TInput input);

    object? IFactory.GetObject() => GetObject(default!);
}
