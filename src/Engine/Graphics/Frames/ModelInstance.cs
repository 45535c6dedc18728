using System.Runtime.InteropServices;

namespace Grimhold.Engine;

/// <summary>The tint and flash of a whole model.</summary>
/// <param name="Tint">Multiplies all its colours; less than full opacity makes it see-through.</param>
/// <param name="Flash">Covers its colours by its own opacity, as the white after a hit does.</param>
public readonly record struct Coat(PackedColor Tint, PackedColor Flash);

/// <summary>One mesh at one place, 60 bytes. Each row of its pose gives one coordinate of a point.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct ModelInstance(in Matrix4x4 pose, PackedColor paint, Coat coat)
{
    public Vector4 RowX = new(pose.M11, pose.M21, pose.M31, pose.M41);
    public Vector4 RowY = new(pose.M12, pose.M22, pose.M32, pose.M42);
    public Vector4 RowZ = new(pose.M13, pose.M23, pose.M33, pose.M43);
    public PackedColor Paint = paint;
    public Coat Coat = coat;
}
