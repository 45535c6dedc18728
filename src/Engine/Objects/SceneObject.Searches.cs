using System.Diagnostics.CodeAnalysis;

namespace Grimhold.Engine;

// Searches begin with the object itself and follow the order of the tree. T may be an interface.
public sealed partial class SceneObject
{
    public T? Get<T>() where T : class
    {
        if (IsGone) return null;

        foreach (var component in Components)
        {
            if (component is T found) return found;
        }

        return null;
    }

    public bool TryGet<T>([NotNullWhen(true)] out T? found) where T : class => (found = Get<T>()) is not null;

    /// <summary>For a component without which the caller cannot work.</summary>
    public T Require<T>() where T : class =>
        Get<T>() ?? throw new InvalidOperationException($"'{Path}' has no {typeof(T).Name}.");

    public T? FindAbove<T>(bool includeInactive = false) where T : class =>
        (includeInactive || IsActiveSelf ? Get<T>() : null) ?? Parent?.FindAbove<T>(includeInactive);

    /// <summary>Hidden objects below this one are skipped unless asked for; so it also works on a template.</summary>
    public T? FindBelow<T>(bool includeInactive = false) where T : class
    {
        if (Get<T>() is { } own) return own;

        foreach (var child in LiveChildren)
        {
            if (!includeInactive && !child.IsActiveSelf) continue;
            if (child.FindBelow<T>(includeInactive) is { } found) return found;
        }

        return null;
    }

    public List<T> FindAllBelow<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        FindAllBelow(found, includeInactive);
        return found;
    }

    /// <summary>Adds to a list of the caller's, so that a search in a frame leaves no garbage.</summary>
    public void FindAllBelow<T>(List<T> found, bool includeInactive = false) where T : class
    {
        if (IsGone) return;

        foreach (var component in Components)
        {
            if (component is T match) found.Add(match);
        }

        foreach (var child in LiveChildren)
        {
            if (includeInactive || child.IsActiveSelf) child.FindAllBelow(found, includeInactive);
        }
    }

    public void ForEachBelow<T>(Action<T> call, bool includeInactive = false) where T : class
    {
        foreach (var found in FindAllBelow<T>(includeInactive))
        {
            if (found.IsAlive()) call(found);
        }
    }

    /// <summary>A child by its name, or a deeper one by names joined with "/"; hidden ones count.</summary>
    public SceneObject? FindChild(ReadOnlySpan<char> path)
    {
        var cut = path.IndexOf('/');
        var name = cut < 0 ? path : path[..cut];
        foreach (var child in LiveChildren)
        {
            if (name.SequenceEqual(child.Name)) return cut < 0 ? child : child.FindChild(path[(cut + 1)..]);
        }

        return null;
    }
}
