/*
 * Finds transforms and objects by name, and adds small helpers for copying, resetting and
 * comparing them. The searches below and above a transform pass their candidates, nearest first,
 * to Named, which filters lazily, so the single-result forms take the first match and test no
 * further. GetObjectsWithName and GetObjectsContainsName go through ActiveObjects instead, which
 * walks the loaded and kept scenes anew on each call.
 */
namespace ExtensionsLibrary;

// A search skips every object whose name contains one of the texts to avoid.
public static partial class Extensions
{
    /// <summary>The nearest object of that name below, or the parent itself.</summary>
    public static Transform? FindDeepChild(
        this Transform parent, string searchName, string[]? avoid = null, bool isCaseSensitive = true) =>
        parent.GetDeepChildren().Prepend(parent).Named(searchName, avoid, isCaseSensitive).FirstOrDefault();

    /// <summary>
    /// Unlike FindDeepChild, this never returns the parent itself, only something below it.
    /// </summary>
    public static Transform? FindDeepChildContain(
        this Transform parent, string searchName, string[]? avoid = null, bool isCaseSensitive = true) =>
        parent.FindDeepChildrenContain(searchName, avoid, isCaseSensitive).FirstOrDefault();

    public static Transform[] FindDeepChildrenContain(
        this Transform parent, string searchName, string[]? avoid = null, bool isCaseSensitive = true) =>
        [.. parent.GetDeepChildren().Named(searchName, avoid, isCaseSensitive, partly: true)];

    public static Transform? FindParent(
        this Transform transform, string searchName, string[]? avoid = null, bool isCaseSensitive = false) =>
        transform.ReturnParents().Named(searchName, avoid, isCaseSensitive).FirstOrDefault();

    public static Transform? FindParentContains(
        this Transform transform, string searchName, string[]? avoid = null, bool isCaseSensitive = false) =>
        transform.ReturnParents().Named(searchName, avoid, isCaseSensitive, partly: true).FirstOrDefault();

    public static Transform ReturnBaseParent(this Transform t) => t.Object.Root.Transform;

    /// <summary>All ancestors, the nearest first.</summary>
    public static Transform[] ReturnParents(this Transform t) =>
        t.Parent is { } parent ? [parent, .. parent.ReturnParents()] : [];

    public static SceneObject[] GetObjectsWithName(string name) => ActiveObjects(found => found.Name == name);

    public static SceneObject[] GetObjectsContainsName(string name) =>
        ActiveObjects(found => found.Name.Contains(name));

    /// <summary>
    /// Asked for a SceneObject, it hands back the copy itself; for a component type it gets that
    /// component from the copy.
    /// </summary>
    public static T Instantiate<T>(this SceneObject template, Transform? parent = null) where T : class =>
        template.Copy(parent?.Object) is var copy && copy is T itself ? itself : copy.Require<T>();

    public static void DestroyChildren(this Transform t) => t.Object.DestroyChildren();

    /// <summary>
    /// Leaves the local scale alone; only position and rotation go back to zero and identity.
    /// </summary>
    public static void ResetLocal(this Transform t) => t.ResetLocalPR();

    /// <summary>True for null and for what has been destroyed.</summary>
    public static bool IsNull(object? thing) => !thing.IsAlive();

    /// <summary>
    /// Compares references only: null and a destroyed object differ here, though IsNull is true for
    /// both.
    /// </summary>
    public static bool IsSameInstanceWith(object? thing, object? otherObject) => ReferenceEquals(thing, otherObject);

    /// <summary>
    /// The texts to avoid are matched by exact case even when the name is not, and an empty one
    /// would skip every candidate.
    /// </summary>
    private static IEnumerable<Transform> Named(
        this IEnumerable<Transform> candidates, string name, string[]? avoid, bool isCaseSensitive, bool partly = false)
    {
        var comparison = isCaseSensitive ? StringComparison.Ordinal : StringComparison.OrdinalIgnoreCase;
        return from candidate in candidates
               let own = candidate.Object.Name
               where partly ? own.Contains(name, comparison) : own.Equals(name, comparison)
               where avoid is null || !avoid.Any(own.Contains)
               select candidate;
    }

    /// <summary>
    /// Union keeps the kept scene from being searched twice if it is also among the loaded ones;
    /// each root is prepended because GetDeepChildren leaves it out.
    /// </summary>
    private static SceneObject[] ActiveObjects(Func<SceneObject, bool> test) =>
    [
        .. from scene in Scenes.Loaded.Union([Scenes.Kept])
           from root in scene.Objects
           from part in root.Transform.GetDeepChildren().Prepend(root.Transform)
           where part.Object.IsActive && test(part.Object)
           select part.Object,
    ];
}
