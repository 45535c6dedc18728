namespace Util.Helpers;

/// <summary>Hands out empty dictionaries.</summary>
public sealed class DictionaryPool<TKey, TValue>(Action<Dictionary<TKey, TValue>>? onGet = null)
    : Pool<Dictionary<TKey, TValue>>(() => new(8), ClearDictionary, onGet, ClearDictionary)
    where TKey : notnull
{
    private static void ClearDictionary(Dictionary<TKey, TValue> dictionary) => dictionary.Clear();
}
