using System.Diagnostics.CodeAnalysis;

namespace Util.Helpers;

/// <summary>Records that are found by a string id.</summary>
public record DataDictionary<TData> : DataDictionaryBase<string, TData> where TData : IIdentifiableData
{
    public DataDictionary() : base([])
    {
    }

    /// <summary>Keeps the list itself, not a copy.</summary>
    public DataDictionary(List<TData> data) : base(data)
    {
    }

    private protected override bool DropsDuplicates => false;

    private protected override string IdOf(TData data) => data.Identifier;
}

/// <summary>Records that are found by an identifier of any type, and can be added and removed.</summary>
public record DataDictionary<TIdentifier, TData> : DataDictionaryBase<TIdentifier, TData>
    where TIdentifier : notnull
    where TData : IIdentifiableData<TIdentifier>
{
    public DataDictionary() : base([])
    {
    }

    public DataDictionary(int capacity) : base(new List<TData>(capacity))
    {
    }

    /// <summary>Keeps the list itself, not a copy.</summary>
    public DataDictionary(List<TData> data) : base(data)
    {
    }

    public int Count => Table.Count;

    private protected override bool DropsDuplicates => true;

    /// <summary>The record at a position of the list, whatever its identifier.</summary>
    public TData this[int index] => serializedData[index];

    public bool ContainsKey(TIdentifier id) => Table.ContainsKey(id);

    public bool TryAdd(TIdentifier id, TData data)
    {
        if (!Table.TryAdd(id, data)) return false;

        serializedData.Add(data);
        return true;
    }

    public bool Remove(TIdentifier id, [MaybeNullWhen(false)] out TData data)
    {
        if (!Table.Remove(id, out data)) return false;

        serializedData.Remove(data);
        return true;
    }

    private protected override TIdentifier IdOf(TData data) => data.Identifier;
}
