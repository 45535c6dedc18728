using System.Collections.Concurrent;

namespace Grimhold.Content.Art;

/// <summary>Creates each value when it is first asked for, and keeps it as long as the program runs.</summary>
internal sealed class Cache<TKey, TValue>(Func<TKey, TValue> make) where TKey : notnull
{
    private readonly ConcurrentDictionary<TKey, TValue> _made = [];

    public TValue this[TKey key] => _made.GetOrAdd(key, make);
}
