namespace Grimhold.Foundation;

/// <summary>The shuffle of waves and summons.</summary>
public static class IListExtensions
{
    /// <summary>
    /// Shuffles in place. No random number is drawn for the last position, which has only one candidate.
    /// </summary>
    public static void Shuffle<T>(IList<T> list) => EnumerableExtensions.ShuffleFirst(list, list.Count - 1, Rng.Shared);
}
