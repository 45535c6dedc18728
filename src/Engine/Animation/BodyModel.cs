namespace Grimhold.Engine;

/// <summary>A body of rigid pieces that turn in their joints. All bodies of one kind share it.</summary>
public sealed class BodyModel : DataAsset
{
    private readonly Joint[] _joints;

    /// <param name="scale">Factor for the whole body.</param>
    /// <param name="joints">Parents before their children.</param>
    public BodyModel(float scale, IEnumerable<Joint> joints)
    {
        Scale = scale;
        _joints = [.. joints];

        var poses = new Matrix4x4[Posture.Parts];
        Pose(new Posture(), Matrix4x4.Identity, poses);
        foreach (var joint in _joints)
        {
            if (joint.Mesh is null) continue;

            Bounds = Bounds.Encapsulating(joint.Mesh.Bounds.Transformed(joint.Stretched(poses[(int)joint.Part])));
        }
    }

    public float Scale { get; }

    /// <summary>The box around the body when no joint is turned.</summary>
    public Bounds Bounds { get; }

    public ReadOnlySpan<Joint> Joints => _joints;

    /// <summary>Works out where every joint stands and how it is turned.</summary>
    /// <param name="poses">One place for each <see cref="BodyPart"/>.</param>
    public void Pose(Posture posture, in Matrix4x4 place, Span<Matrix4x4> poses)
    {
        var size = Scale * posture.Size;
        var width = size * (1 - posture.Stretch * 0.6f);
        var root = Matrix4x4.CreateScale(width, size * (1 + posture.Stretch), width) * Turned(posture.Turn);
        root.Translation = posture.Shift * size;
        root *= place;

        foreach (var joint in _joints)
        {
            var parent = joint.Parent is { } part ? poses[(int)part] : root;
            var pose = Turned(posture[joint.Part]) * (joint.KeepsBearing ? root : parent);
            pose.Translation = Vector3.Transform(joint.Pivot, parent);
            poses[(int)joint.Part] = pose;
        }
    }

    private static Matrix4x4 Turned(Vector3 angles) => Matrix4x4.CreateFromQuaternion(Quaternion.Euler(angles));
}

/// <summary>One piece of a body.</summary>
/// <param name="Parent">The joint it is attached to; null for a root.</param>
/// <param name="Pivot">Where it hangs, seen from its parent.</param>
public sealed record Joint(BodyPart Part, BodyPart? Parent, Vector3 Pivot, Mesh? Mesh, Wear Wear)
{
    /// <summary>Factors for its own mesh alone, so that one limb serves many bodies.</summary>
    public Vector3 Stretch { get; init; } = Vector3.One;

    /// <summary>Its rotation is relative to the body, not the parent: a gun stays level as the arm bends.</summary>
    public bool KeepsBearing { get; init; }

    public Matrix4x4 Stretched(in Matrix4x4 pose) => Matrix4x4.CreateScale(Stretch) * pose;
}
