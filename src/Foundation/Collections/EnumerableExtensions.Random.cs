using System.Collections;

namespace ExtensionsLibrary;

public static partial class EnumerableExtensions
{
    /// <summary>Removes and returns a random element; the default when there is none.</summary>
    public static T? PopRandom<T>(this List<T> list) => list.PopRandom(Rng.Shared);

    public static T? PopRandom<T>(this List<T> list, int seed) => list.PopRandom(new Rng(seed));

    public static T? PopRandom<T>(this List<T> list, Rng random) =>
        list.Count == 0 ? default : list.Pop(random.Int(0, list.Count));

    /// <summary>A random element; the default when there is none.</summary>
    public static T? RandomElement<T>(this IReadOnlyList<T> list) => Draw(list, Rng.Shared);

    public static T? RandomElement<T>(this IReadOnlyList<T> list, int seed) => Draw(list, new Rng(seed));

    public static object? RandomValue(this IDictionary dictionary) =>
        dictionary.Values.Cast<object>().ToArray().RandomElement();

    /// <summary>A weighted random index. A weight of 0 is chosen only at index 0, when the draw is 0.</summary>
    public static int GetWeightedRandomIndex(this IReadOnlyList<float>? weights)
    {
        if (weights is null || weights.Count < 2) return 0;

        var total = 0f;
        for (var i = 0; i < weights.Count; i++) total += weights[i];

        var draw = Rng.Shared.Float() * total;
        var sum = 0f;
        for (var i = 0; i < weights.Count; i++)
        {
            sum += weights[i];
            if (draw <= sum) return i;
        }

        return weights.Count - 1;
    }

    /// <summary>Shuffles in place.</summary>
    public static void Shuffle<T>(this IList<T> list) => ShuffleFirst(list, list.Count, Rng.Shared);

    public static void Shuffle<T>(this IList<T> list, int seed) => ShuffleFirst(list, list.Count, new Rng(seed));

    internal static void ShuffleFirst<T>(IList<T> list, int places, Rng random)
    {
        for (var i = 0; i < places; i++)
        {
            var other = random.Int(i, list.Count);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    private static T? Draw<T>(IReadOnlyList<T> list, Rng random) =>
        list.Count == 0 ? default : list[random.Int(0, list.Count)];
}
