/*
 * Moves poses between Transform and TransformData in both directions. The Apply methods with an
 * isLocal switch break down to ApplyP, ApplyR and ApplyS, while the PS and RS pairs assign
 * directly. ToLocal and ToWorld convert against a live Transform; the methods from TransformPoint
 * to GetLocalTransform treat the pose itself as the parent space and need no scene object.
 */
namespace ExtensionsLibrary;

/// <summary>
/// Captures poses, writes them back and converts them between spaces. P, R and S stand for position, rotation and
/// scale; a scale is always written as the local one, also when it was captured in the world.
/// </summary>
public static class TransformDataExtensions
{
    extension(Transform t)
    {
        public TransformData GetTransformData() => new(t);

        public TransformData GetLocalTransformData() => new(t, isLocal: true);

        public void SetTransformData(TransformData d) => d.ApplyTo(t);
    }

    extension(TransformData d)
    {
        public void ApplyTo(Transform t, bool isLocal = false) => d.ApplyPRS(t, isLocal);

        public void ApplyPRS(Transform t, bool isLocal = false)
        {
            d.ApplyPR(t, isLocal);
            d.ApplyS(t);
        }

        public void ApplyPR(Transform t, bool isLocal = false)
        {
            d.ApplyP(t, isLocal);
            d.ApplyR(t, isLocal);
        }

        public void ApplyPS(Transform t) => (t.Position, t.LocalScale) = (d.position, d.scale);

        public void ApplyRS(Transform t) => (t.Rotation, t.LocalScale) = (d.rotation, d.scale);

        public void ApplyP(Transform t, bool isLocal = false)
        {
            if (isLocal) d.ApplyLocalP(t);
            else t.Position = d.position;
        }

        public void ApplyR(Transform t, bool isLocal = false)
        {
            if (isLocal) d.ApplyLocalR(t);
            else t.Rotation = d.rotation;
        }

        public void ApplyS(Transform t) => t.LocalScale = d.scale;

        public void ApplyLocalTo(Transform t) => d.ApplyLocalPRS(t);

        public void ApplyLocalPRS(Transform t) => d.ApplyPRS(t, isLocal: true);

        public void ApplyLocalPR(Transform t) => d.ApplyPR(t, isLocal: true);

        public void ApplyLocalPS(Transform t) => (t.LocalPosition, t.LocalScale) = (d.position, d.scale);

        public void ApplyLocalRS(Transform t) => (t.LocalRotation, t.LocalScale) = (d.rotation, d.scale);

        public void ApplyLocalP(Transform t) => t.LocalPosition = d.position;

        public void ApplyLocalR(Transform t) => t.LocalRotation = d.rotation;

        // Divides by the transform's own local scale, not its world scale, so the scales of its
        // ancestors do not enter into the result's scale; no axis of the divisor may be 0.
        public TransformData ToLocal(Transform t) =>
            new(t.ToLocal(d.position), Quaternion.Inverse(t.Rotation) * d.rotation, d.scale / t.LocalScale);

        /// <summary>Keeps the pose's forward direction, but not its roll.</summary>
        public TransformData ToWorld(Transform t) =>
            new(t.ToWorld(d.position), Quaternion.LookAlong(t.Rotation.Rotate(d.forward)), d.scale * t.LocalScale);

        // Scales, then rotates, then moves: with position (10, 0, 0), no rotation and a scale of
        // 2, the point (1, 0, 0) becomes (12, 0, 0), or (11, 0, 0) without useScale.
        public Vector3 TransformPoint(Vector3 p, bool useScale) => d.position + d.TransformVector(p, useScale);

        public Vector3 TransformVector(Vector3 v, bool useScale) => d.rotation.Rotate(useScale ? v * d.scale : v);

        public Vector3 InverseTransformPoint(Vector3 p, bool useScale) =>
            d.InverseTransformVector(p - d.position, useScale);

        // Undoes TransformVector in reverse order, turning back first and dividing last, so with
        // useScale no axis of the scale may be 0.
        public Vector3 InverseTransformVector(Vector3 v, bool useScale) =>
            Quaternion.Inverse(d.rotation).Rotate(v) / (useScale ? d.scale : Vector3.One);

        // The useScale switch affects just the position; the scales are multiplied either way.
        public TransformData GetWorldTransform(TransformData local, bool useScale) =>
            new(d.TransformPoint(local.position, useScale), d.rotation * local.rotation, d.scale * local.scale);

        // Reverses GetWorldTransform, provided both calls get the same useScale. The scales are
        // divided either way, so no axis of the pose's own may be 0.
        public TransformData GetLocalTransform(TransformData world, bool useScale) => new(
            d.InverseTransformPoint(world.position, useScale),
            Quaternion.Inverse(d.rotation) * world.rotation,
            world.scale / d.scale);

        // Returns a changed copy; the pose it is called on stays as it was.
        public TransformData WithPosition(Vector3 position) => d with { position = position };

        public TransformData WithRotation(Quaternion rotation) => d with { rotation = rotation };
    }
}
