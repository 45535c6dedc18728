/*
 * Keeps siblings in order and ranks them from one shared counter, so that ranks rise along the
 * list. Each change drops the cached array, and the next snapshot copies the members anew. A walk
 * over an older snapshot therefore goes on undisturbed, passing over members that are gone when it
 * reaches them.
 */
using System.Collections;
using System.Runtime.InteropServices;

namespace Grimhold.Engine;

/// <summary>The children of one object, or the top objects of one scene, in their order.</summary>
internal sealed class Family
{
    private static long _lastRank;

    private readonly List<SceneObject> _members = [];
    private SceneObject[]? _snapshot;

    /// <summary>
    /// A view into the list's own storage, so don't add or remove members while using it.
    /// </summary>
    public ReadOnlySpan<SceneObject> Members => CollectionsMarshal.AsSpan(_members);

    public ChildList Snapshot() => new(_snapshot ??= [.. _members]);

    public int IndexOf(SceneObject member) => _members.IndexOf(member);

    public void Add(SceneObject member)
    {
        member.Rank = ++_lastRank;
        _members.Add(member);
        _snapshot = null;
    }

    public void Remove(SceneObject member)
    {
        _members.Remove(member);
        _snapshot = null;
    }

    public void Move(SceneObject member, int index)
    {
        Remove(member);
        // The index counts without the member itself: in A, B, C, moving A to 2 gives B, C, A.
        _members.Insert(Math.Clamp(index, 0, _members.Count), member);
        foreach (var each in Members) each.Rank = ++_lastRank;
    }
}

/// <summary>Children as they stood when they were asked for. A walk skips those destroyed meanwhile.</summary>
public readonly struct ChildList(SceneObject[] members) : IReadOnlyList<SceneObject>
{
    public static ChildList Empty => new([]);

    /// <summary>
    /// Includes members that are gone, as the indexer does, so a walk may yield fewer.
    /// </summary>
    public int Count => members.Length;

    public SceneObject this[int index] => members[index];

    public Enumerator GetEnumerator() => new(members);

    IEnumerator<SceneObject> IEnumerable<SceneObject>.GetEnumerator() =>
        members.Where(member => !member.IsGone).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => ((IEnumerable<SceneObject>)this).GetEnumerator();

    public struct Enumerator(SceneObject[] members)
    {
        private int _index = -1;

        public readonly SceneObject Current => members[_index];

        public bool MoveNext()
        {
            while (++_index < members.Length)
            {
                if (!members[_index].IsGone) return true;
            }

            return false;
        }
    }
}
