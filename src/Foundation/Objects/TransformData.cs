/*
 * Carries a pose as a plain value that can be captured from a Transform, saved as JSON and
 * compared with a tolerance. The shorter constructors fill in an identity rotation and a scale of
 * one. A zero vector is left out of the JSON, while an identity rotation is written, as it is not
 * the type's default.
 */
using Newtonsoft.Json;

namespace Util.Helpers;

/// <summary>A position, a rotation and a scale. Two are equal when they differ by no more than rounding.</summary>
[JsonObject(MemberSerialization.OptIn)]
public record struct TransformData(
    [property: JsonProperty("p", DefaultValueHandling = DefaultValueHandling.Ignore)] Vector3 position,
    [property: JsonProperty("r", DefaultValueHandling = DefaultValueHandling.Ignore)] Quaternion rotation,
    [property: JsonProperty("s", DefaultValueHandling = DefaultValueHandling.Ignore)] Vector3 scale)
{
    /// <summary>
    /// Limits a squared distance, so positions and scales may differ by just under 0.00001 in
    /// length.
    /// </summary>
    private const float SamePlace = 1e-10f;
    /// <summary>
    /// The dot of two unit rotations is the cosine of half the angle between them, so this allows
    /// about 0.16 degrees.
    /// </summary>
    private const float SameTurn = 0.999999f;

    public TransformData(Transform transform, bool isLocal = false) : this(
        isLocal ? transform.LocalPosition : transform.Position,
        isLocal ? transform.LocalRotation : transform.Rotation,
        isLocal ? transform.LocalScale : transform.WorldScale)
    {
    }

    public TransformData(Vector3 position) : this(position, Quaternion.Identity)
    {
    }

    public TransformData(Vector3 position, Quaternion rotation) : this(position, rotation, Vector3.One)
    {
    }

    public readonly Vector3 up => rotation.Rotate(Vector3.Up);

    public readonly Vector3 forward => rotation.Rotate(Vector3.Forward);

    public readonly Vector3 right => rotation.Rotate(Vector3.Right);

    public readonly bool Equals(TransformData other) =>
        position.SqrDistance(other.position) < SamePlace
        && Quaternion.Dot(rotation, other.rotation) > SameTurn
        && scale.SqrDistance(other.scale) < SamePlace;

    public override readonly int GetHashCode() => HashCode.Combine(position, rotation, scale);
}
