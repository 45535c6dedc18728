using System.Diagnostics.CodeAnalysis;

namespace Corvane.Utility.Extensions;

/// <summary>Random choices from a list for which an empty list is an error.</summary>
public static class ListExtensions
{
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this IList<T>? list) => list is null || list.Count == 0;

    public static T RandomItem<T>(this IList<T> list) => list.Count > 0
        ? list[Rng.Shared.Int(0, list.Count)]
        : throw new IndexOutOfRangeException("Cannot select a random item from an empty list");

    public static T RemoveRandom<T>(this IList<T> list) => list.Count > 0
        ? list.RemoveAndReturnAt(Rng.Shared.Int(0, list.Count))
        : throw new IndexOutOfRangeException("Cannot remove a random item from an empty list");

    /// <summary>Shuffles in place without advancing the gameplay random generator.</summary>
    public static void Shuffle<T>(IList<T> list) => EnumerableExtensions.ShuffleFirst(list, list.Count - 1, Rng.Looks);
}
