using System.Runtime.InteropServices;

namespace Grimhold.Engine;

/// <summary>One vertex of a mesh, 24 bytes.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct MeshVertex
{
    public Vector3 Position;

    /// <summary>The surface normal, one signed byte per axis.</summary>
    public uint Normal;

    public PackedColor Color;

    /// <summary>Share of the instance's tint, emission, light from the sky, gloss: one byte each.</summary>
    public uint Material;

    public static uint PackNormal(Vector3 normal)
    {
        var scaled = Vector3.Normalize(normal) * sbyte.MaxValue;
        return (byte)(sbyte)scaled.X | (uint)(byte)(sbyte)scaled.Y << 8 | (uint)(byte)(sbyte)scaled.Z << 16;
    }

    public static uint PackMaterial(float tint, float glow, float skyLight, float gloss) =>
        PackShare(tint) | PackShare(glow) << 8 | PackShare(skyLight) << 16 | PackShare(gloss) << 24;

    private static uint PackShare(float share) => (uint)(Math.Clamp(share, 0, 1) * byte.MaxValue);
}
