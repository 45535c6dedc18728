/*
 * Gives lists, arrays and other sequences small edits, searches and conversions. The static type
 * of the receiver picks the overload: RemoveSelected edits a list in place but returns an array
 * for an array. Pop and RemoveAtAndReturnLast both end in RemoveAndReturnAt. Pooled lists are
 * shared state: ToListPooled takes one from the stack for its element type, and ReleaseToPool
 * hands it back after the last use.
 */
using System.Collections;

namespace ExtensionsLibrary;

/// <summary>
/// Extension methods for lists, arrays and dictionaries. A .NET member of the same name takes precedence.
/// </summary>
public static partial class EnumerableExtensions
{
    public static bool AddIfNotContains<T>(this List<T> list, T item)
    {
        if (list.Contains(item)) return false;

        list.Add(item);
        return true;
    }

    public static void AddOrUpdate<TKey, TValue>(this IDictionary<TKey, TValue> dict, TKey key, TValue value) =>
        dict[key] = value;

    /// <summary>
    /// A missing key gives null, as does a stored null; a null key still throws.
    /// </summary>
    public static object? SafeGet(this Hashtable table, object key) => table[key];

    /// <summary>
    /// Copies the entries but not the objects they refer to. The copy compares keys with the
    /// default comparer, whatever comparer the source uses.
    /// </summary>
    public static Dictionary<TKey, TValue> Duplicate<TKey, TValue>(this IReadOnlyDictionary<TKey, TValue> source)
        where TKey : notnull => new(source);

    /// <summary>From one index to another, both included. The list's own GetRange takes an index and a count.</summary>
    public static List<T> GetRange<T>(this IList<T> source, uint startIndex, uint endIndex)
    {
        var last = source.Count - 1;
        // Mixing uint and int makes the bounds long, so nothing wraps. They may come in either
        // order and are clamped: with five elements, 3 and 1 give indexes 1 to 3, while 7 and 9
        // give index 4 alone.
        var high = Math.Min(Math.Max(startIndex, endIndex), last);
        var range = new List<T>();
        for (var i = Math.Min(Math.Min(startIndex, endIndex), last); i <= high; i++) range.Add(source[(int)i]);
        return range;
    }

    public static T[] GetValues<T>(this T member) where T : struct, Enum => Enum.GetValues<T>();

    public static float Mean(this IEnumerable<int>? intEnumerable) => Mean(intEnumerable?.Select(x => (float)x));

    /// <summary>0 for null, NaN for an empty sequence.</summary>
    public static float Mean(this IEnumerable<float>? floatEnumerable) =>
        floatEnumerable?.DefaultIfEmpty(float.NaN).Average() ?? 0;

    /// <summary>Removes and returns an element; beyond the end of the list the result is the default.</summary>
    public static T? Pop<T>(this List<T> list, int index) =>
        list.Count == 0 || index >= list.Count ? default : list.RemoveAndReturnAt(index);

    /// <summary>
    /// Returns the argument, not the equal element that was removed.
    /// </summary>
    public static T? RemoveAndReturn<T>(this List<T> list, T obj) => list.Remove(obj) ? obj : default;

    public static T RemoveAndReturnAt<T>(this IList<T> list, int index)
    {
        var item = list[index];
        list.RemoveAt(index);
        return item;
    }

    public static T RemoveAtAndReturnLast<T>(this List<T> list) => list.RemoveAndReturnAt(list.Count - 1);

    /// <summary>Removes one occurrence for each element given.</summary>
    public static List<T> RemoveMultiple<T>(this List<T> list, IEnumerable<T> elementsToRemove)
    {
        // The snapshot lets the elements come from the list itself, which can't be enumerated
        // while Remove changes it. Removing 1 from 1, 1, 2 leaves 1, 2.
        foreach (var element in elementsToRemove.ToArray()) list.Remove(element);
        return list;
    }

    public static bool RemoveSelected<T>(this List<T> list, Predicate<T>? predicate) =>
        predicate is not null && list.RemoveAll(predicate) > 0;

    public static T[] RemoveSelected<T>(this T[] array, Predicate<T>? predicate) =>
        predicate is null ? array : Array.FindAll(array, element => !predicate(element));

    public static int FindIndex<T>(this T[]? array, Predicate<T>? predicate) =>
        array is null || predicate is null ? -1 : Array.FindIndex(array, predicate);

    public static int FindIndex<T>(this IEnumerable<T> source, Predicate<T> predicate)
    {
        foreach (var (index, element) in source.Index())
            if (predicate(element)) return index;
        return -1;
    }

    /// <summary>
    /// No predicate selects nothing here, whereas the sequence overload below then returns its
    /// source whole.
    /// </summary>
    public static T[] FindAll<T>(this T[] array, Predicate<T>? predicate) =>
        predicate is null ? [] : Array.FindAll(array, predicate);

    public static IEnumerable<T> FindAll<T>(this IEnumerable<T> source, Func<T, bool>? predicate) =>
        predicate is null ? source : source.Where(predicate).ToList();

    public static T[] ForEach<T>(this T[] array, Action<T>? action)
    {
        if (action is not null) Array.ForEach(array, action);
        return array;
    }

    public static void ForEach<T>(this IEnumerable<T> source, Action<T> action)
    {
        foreach (var element in source) action(element);
    }

    /// <summary>The elements that are a T; the others are skipped.</summary>
    public static IEnumerable<T> SafeCast<T>(this IEnumerable source) => source.OfType<T>().ToList();

    /// <summary>
    /// Throws InvalidCastException on an element that isn't a TTo, where the overload above skips
    /// it. Boxed values must match exactly: an int doesn't cast to long.
    /// </summary>
    public static List<TTo> SafeCast<TFrom, TTo>(this IList<TFrom> list) => [.. list.Cast<TTo>()];

    public static List<T> UnsafeCast<T>(this IList list) => [.. list.Cast<T>()];

    public static void Sort<T>(this IList<T> list, Comparison<T> comparison)
    {
        // Sorts a copy and writes it back by index, which works for arrays too. Equal elements may
        // change their order, and a comparison that throws leaves the list untouched.
        var sorted = list.ToList();
        sorted.Sort(comparison);
        for (var i = 0; i < sorted.Count; i++) list[i] = sorted[i];
    }

    /// <summary>A pooled list of the elements: release it once with <see cref="ReleaseToPool"/>.</summary>
    public static List<T> ToListPooled<T>(this IEnumerable<T> source)
    {
        var list = Spare<T>.Lists.TryPop(out var spare) ? spare : [];
        list.AddRange(source);
        return list;
    }

    public static void ReleaseToPool<T>(this List<T> list)
    {
        // Clearing drops the references, so an idle list keeps no elements alive, yet it retains
        // its capacity for the next use.
        list.Clear();
        // Contains compares references here, so a second release in a row doesn't push the list
        // twice and hand it to two callers.
        if (!Spare<T>.Lists.Contains(list)) Spare<T>.Lists.Push(list);
    }

    /// <summary>The pairs in the analytics format: "[A: 3,B: 1]".</summary>
    public static string ToAnalyticsArray<TKey, TValue>(this IReadOnlyDictionary<TKey, TValue> dictionary) =>
        dictionary.ToAnalyticsArray(pair => pair.Key, pair => pair.Value);

    public static string ToAnalyticsArray<T, TKey, TValue>(
        this IEnumerable<T> source, Func<T, TKey> keyGetter, Func<T, TValue> valueGetter) =>
        $"[{string.Join(',', source.Select(element => $"{keyGetter(element)}: {valueGetter(element)}"))}]";

    private static class Spare<T>
    {
        public static readonly Stack<List<T>> Lists = [];
    }
}
