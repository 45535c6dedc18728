namespace Grimhold.Foundation;

/// <summary>The shuffle of waves and summons.</summary>
public static class IListExtensions
{
    /// <summary>Shuffles in place, and spends no draw on the last position, which has no choice.</summary>
    public static void Shuffle<T>(IList<T> list) => EnumerableExtensions.ShuffleFirst(list, list.Count - 1, Rng.Shared);
}
