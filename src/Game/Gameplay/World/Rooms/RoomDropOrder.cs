namespace Grimhold.Gameplay;

/// <summary>Puts a part of a room ahead of all parts without one in the build-up.</summary>
public sealed class RoomDropPartPriority : SceneComponent
{
    /// <summary>Lower comes first.</summary>
    [Authored] public int priority;
}

/// <summary>The order of a room's build-up: by priority, from low to high, away from the entrance.</summary>
internal static class RoomDropOrder
{
    /// <summary>Parts whose heights differ by less than this many metres count as level.</summary>
    private const float SameHeight = 0.6f;

    public static List<Transform> Of(SceneObject staticObjects, Vector3 entrance)
    {
        var parts = new List<Part>();
        Collect(staticObjects, parts);
        SelectionSort(parts, entrance);
        return parts.ConvertAll(part => part.Transform);
    }

    // The room is hidden by now, so each object's own flag decides.
    private static void Collect(SceneObject parent, List<Part> parts)
    {
        foreach (var child in parent.Children)
        {
            if (!child.IsActiveSelf) continue;

            if (child.Get<Renderer>() is { } renderer and (MeshRenderer or FloorRenderer))
                parts.Add(new(child.Transform, renderer.Bounds.Center, child.Get<RoomDropPartPriority>()?.priority));
            Collect(child, parts);
        }
    }

    // The comparison is not a total order, so the standard sorts cannot be used.
    private static void SelectionSort(List<Part> parts, Vector3 entrance)
    {
        for (var place = 0; place < parts.Count - 1; place++)
        {
            var best = place;
            for (var other = place + 1; other < parts.Count; other++)
            {
                if (ComesBefore(parts[other], parts[best], entrance)) best = other;
            }

            (parts[place], parts[best]) = (parts[best], parts[place]);
        }
    }

    private static bool ComesBefore(Part part, Part best, Vector3 entrance)
    {
        if (part.Priority.HasValue != best.Priority.HasValue) return part.Priority.HasValue;
        if (part.Center.Y < best.Center.Y - SameHeight || part.Priority < best.Priority) return true;

        return MathF.Abs(part.Center.Y - best.Center.Y) < SameHeight
            && Vector3.DistanceSquared(part.Center, entrance) < Vector3.DistanceSquared(best.Center, entrance);
    }

    private readonly record struct Part(Transform Transform, Vector3 Center, int? Priority);
}
