/*
 * Keeps records in a list and finds them through a table that is built on first use. A subclass
 * supplies each identifier through IdOf, and DropsDuplicates decides whether a repeated record
 * also leaves the list. Once built, the table doesn't follow the list, so a later change must go
 * to both.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Util.Helpers;

/// <summary>A list of records, indexed by their identifiers on first use. Of two equal ones the first wins.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract record DataDictionaryBase<TIdentifier, TData> : IEnumerable<TData> where TIdentifier : notnull
{
    /// <summary>
    /// Replace makes the reader assign a new list; by default it would append to the existing one.
    /// </summary>
    [JsonProperty("data", NullValueHandling = NullValueHandling.Ignore,
        ObjectCreationHandling = ObjectCreationHandling.Replace)]
    private protected List<TData> serializedData;

    private Dictionary<TIdentifier, TData>? _dataDict;

    private protected DataDictionaryBase(List<TData> data) => serializedData = data;

    private protected Dictionary<TIdentifier, TData> Table => _dataDict ??= InitDictionary();

    private protected abstract bool DropsDuplicates { get; }

    public bool TryGetData(TIdentifier dataId, [MaybeNullWhen(false)] out TData data) =>
        Table.TryGetValue(dataId, out data);

    /// <summary>Returns the first record for an unknown id, so a mistyped one goes unnoticed.</summary>
    public bool TryGetDataOrFirst(TIdentifier dataId, [NotNullWhen(true)] out TData? data)
    {
        // A failed look-up has already set data to its default, which stays if the list is empty.
        if (!TryGetData(dataId, out data) && serializedData.Count > 0) data = serializedData[0];
        return data is not null;
    }

    /// <inheritdoc cref="TryGetDataOrFirst"/>
    public TData? FirstOrDefault(TIdentifier dataId) => TryGetDataOrFirst(dataId, out var data) ? data : default;

    public IEnumerator<TData> GetEnumerator() => Table.Values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private protected abstract TIdentifier IdOf(TData data);

    private Dictionary<TIdentifier, TData> InitDictionary()
    {
        var table = new Dictionary<TIdentifier, TData>(serializedData.Count);
        for (var i = 0; i < serializedData.Count; i++)
        {
            var id = IdOf(serializedData[i]);
            if (table.TryAdd(id, serializedData[i])) continue;

            Log.Error($"Couldn't add {id} because the key already exist!");
            // Stepping back lets the loop visit the record that moves into the gap: after a
            // removal at 1, i drops to 0 and the increment returns it to 1.
            if (DropsDuplicates) serializedData.RemoveAt(i--);
        }

        return table;
    }
}
