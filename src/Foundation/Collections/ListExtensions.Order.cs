/*
 * Moves one element to the front; those before it shift back.
 */
namespace Gameplay.Core.Loot.UI;

/// <summary>Reorders lists.</summary>
public static class ListExtensions
{
    public static void MoveItemAtIndexToFront<T>(this List<T> list, int index) =>
        list.Insert(0, list.RemoveAndReturnAt(index));
}
