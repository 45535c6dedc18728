using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Util.Helpers;

/// <summary>One authored entry of a <see cref="SerializableDictionary{TKey,TValue}"/>.</summary>
public record struct SerializableKeyValuePair<TKey, TValue>(
    [property: JsonProperty] TKey Key, [property: JsonProperty] TValue Value);

/// <summary>
/// An authored map. Look-ups go through a table built from the pairs on first use; changes made while the game runs
/// touch only that table and are never saved.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public class SerializableDictionary<TKey, TValue> where TKey : notnull
{
    /// <summary>The entries. Of two with one key the first wins; one without key or value is skipped.</summary>
    [Authored, JsonProperty("pairs", NullValueHandling = NullValueHandling.Ignore)]
    public SerializableKeyValuePair<TKey, TValue>[] pairs = [];

    private Dictionary<TKey, TValue>? _dictionary;

    public SerializableDictionary()
    {
    }

    public SerializableDictionary(params (TKey Key, TValue Value)[] entries) =>
        pairs = Array.ConvertAll(entries, entry => new SerializableKeyValuePair<TKey, TValue>(entry.Key, entry.Value));

    /// <summary>The key of every authored pair, repeated ones included.</summary>
    public IEnumerable<TKey> Keys => pairs.Select(pair => pair.Key);

    /// <summary>The value of every authored pair.</summary>
    public IEnumerable<TValue> Values => pairs.Select(pair => pair.Value);

    public int Count => Table.Count;

    private Dictionary<TKey, TValue> Table => _dictionary ??= InitializeDictionary();

    public TValue this[TKey key]
    {
        get => Table[key];
        set => Table[key] = value;
    }

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => Table.TryGetValue(key, out value);

    public void Add(TKey key, TValue value) => Table.Add(key, value);

    public bool TryAdd(TKey key, TValue value) => Table.TryAdd(key, value);

    public void Clear() => Table.Clear();

    private Dictionary<TKey, TValue> InitializeDictionary()
    {
        var table = new Dictionary<TKey, TValue>(pairs.Length);
        foreach (var (key, value) in pairs)
            if (key is not null && value is not null) table.TryAdd(key, value);
        return table;
    }
}
