namespace HelperSystems.PoolingSystem.Derived;

/// <summary>Hands out dictionaries that hold what a template holds at that moment.</summary>
public sealed class DictionaryClonePool<TKey, TValue>(Dictionary<TKey, TValue> dictionaryBlueprint) where TKey : notnull
{
    private readonly DictionaryPool<TKey, TValue> _dictionaryPool = new(clone =>
    {
        foreach (var (key, value) in dictionaryBlueprint) clone.Add(key, value);
    });

    public Dictionary<TKey, TValue>? GetObject() => _dictionaryPool.GetObject();

    public void ReleaseObject(Dictionary<TKey, TValue> dictionary) => _dictionaryPool.ReleaseObject(dictionary);
}
