/*
 * Finds one box around an object's colliders or models, in that object's own coordinates.
 * Overloads without a collection gather the parts from the target and its switched-on children,
 * the others filter them, and Remembered merges their boxes. Answers are kept per transform and
 * Question, so a kept answer is not measured again when parts move or change.
 */
using System.Runtime.CompilerServices;

namespace Grimhold.Foundation;

/// <summary>The footprint of an object in its own coordinates, measured once and then cached.</summary>
public static class BoundDataExtensions
{
    // Weak keys: an object's cached bounds are collected with the object.
    private static readonly ConditionalWeakTable<Transform, Dictionary<Question, LocalBoundData>> Cache = [];

    public static LocalBoundData CalculateColliderBoundData(
        this SceneObject target, uint mask = Layers.All, bool includeTriggers = false) =>
        target.Transform.CalculateColliderBoundData(mask, includeTriggers);

    public static LocalBoundData CalculateColliderBoundData(
        this Transform target, uint mask = Layers.All, bool includeTriggers = false) =>
        target.CalculateColliderBoundData(SwitchedOn<Collider>(target.Object), mask, includeTriggers);

    public static LocalBoundData CalculateColliderBoundData(
        this Transform target, IEnumerable<Collider> colliders, uint mask = Layers.All, bool includeTriggers = false) =>
        Remembered(target, new Question(OfMeshes: false, mask, includeTriggers),
            from collider in colliders
            where (includeTriggers || !collider.IsTrigger) && Counts(collider, mask)
            select (collider.Transform, Bounds.FromCenter(collider.Center, SizeOf(collider))));

    public static LocalBoundData CalculateMeshBoundData(this SceneObject target, uint mask = Layers.All) =>
        target.Transform.CalculateMeshBoundData(mask);

    /// <summary>Measures the models only; sprites, floors and effects don't count.</summary>
    public static LocalBoundData CalculateMeshBoundData(this Transform target, uint mask = Layers.All) =>
        target.CalculateMeshBoundData(SwitchedOn<Renderer>(target.Object).Where(IsModel), mask);

    /// <summary>
    /// Renderers passed in directly skip the IsModel test, so a sprite among them does count.
    /// </summary>
    public static LocalBoundData CalculateMeshBoundData(
        this Transform target, IEnumerable<Renderer> renderers, uint mask = Layers.All) =>
        Remembered(target, new Question(OfMeshes: true, mask, WithTriggers: false),
            from renderer in renderers
            where renderer.Enabled && renderer.Visible && Layers.IsIn(renderer.Object.Layer, mask)
            select (renderer.Transform, renderer.LocalBounds));

    private static LocalBoundData Remembered(
        Transform target, Question question, IEnumerable<(Transform Owner, Bounds Box)> parts)
    {
        // The filters in parts run only in the loop below, so a known answer returns without
        // measuring.
        var answers = Cache.GetOrCreateValue(target);
        if (answers.TryGetValue(question, out var known)) return known;

        Matrix4x4.Invert(target.Matrix, out var toTarget);
        Bounds? all = null;
        foreach (var (owner, box) in parts)
        {
            // Goes from the part's coordinates to the world, then into the target's; the order of
            // the product matters.
            var carried = box.Transformed(owner.Matrix * toTarget);
            // The first box is taken as it is. Starting from a zero box would pull in the target's
            // origin: a lone part from 4 to 6 would then reach from 0 to 6.
            all = all?.Encapsulating(carried) ?? carried;
        }

        var answer = all is { } found ? new LocalBoundData(found.Center, found.Size) : default;

        // An empty result is not cached for meshes, since they may be added later.
        if (all is not null || !question.OfMeshes) answers[question] = answer;
        return answer;
    }

    /// <summary>Checks each object's own active flag, since nothing in a template counts as active.</summary>
    private static IEnumerable<T> SwitchedOn<T>(SceneObject tree) => tree.IsActiveSelf
        ? tree.Components.ToArray().OfType<T>().Concat(tree.Children.SelectMany(SwitchedOn<T>))
        : [];

    private static bool IsModel(Renderer renderer) =>
        renderer is not (SpriteRenderer or FloorRenderer or GroundSector or EffectRenderer or Trail)
        && renderer.LocalBounds.Size != Vector3.Zero;

    /// <summary>
    /// NeverMeets wins over both ways of matching: with mask 0b0110, AlsoMeets 0b0100 and
    /// NeverMeets 0b0010 the collider is left out. The full mask skips all of these tests.
    /// </summary>
    private static bool Counts(Collider collider, uint mask) => mask == Layers.All
        || ((Layers.IsIn(collider.Object.Layer, mask) || (collider.AlsoMeets & mask) != 0)
            && (collider.NeverMeets & mask) == 0);

    /// <summary>
    /// Full sizes, not half: a capsule of radius 0.5 and height 2 gives (1, 2, 1). Any other shape
    /// adds just its centre.
    /// </summary>
    private static Vector3 SizeOf(Collider collider) => collider switch
    {
        BoxCollider box => box.Size,
        SphereCollider sphere => new Vector3(2 * sphere.Radius),
        CapsuleCollider capsule => new Vector3(2 * capsule.Radius).CopyWithY(capsule.Height),
        _ => Vector3.Zero,
    };

    private readonly record struct Question(bool OfMeshes, uint Mask, bool WithTriggers);
}
