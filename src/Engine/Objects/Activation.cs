namespace Grimhold.Engine;

/// <summary>Runs the hooks of trees that were switched on or off: all wake hooks before the others.</summary>
internal static class Activation
{
    // Hooks switch further objects, so several activations can be under way inside one another.
    private static readonly Stack<List<SceneComponent>> SpareLists = new();

    public static void Run(params ReadOnlySpan<SceneObject> trees)
    {
        var concerned = SpareLists.TryPop(out var spare) ? spare : [];
        foreach (var tree in trees) tree.RefreshActive(concerned);
        SortByHookOrder(concerned);

        foreach (var component in concerned) component.Wake();
        foreach (var component in concerned) component.FollowSwitches();

        concerned.Clear();
        SpareLists.Push(concerned);
    }

    /// <summary>An insertion sort: it keeps the order of the tree among equals, and nearly all are equal.</summary>
    private static void SortByHookOrder(List<SceneComponent> components)
    {
        for (var next = 1; next < components.Count; next++)
        {
            var component = components[next];
            var place = next;
            while (place > 0 && components[place - 1].Kind.Order > component.Kind.Order)
            {
                components[place] = components[place - 1];
                place--;
            }

            components[place] = component;
        }
    }
}
