namespace Grimhold.Engine;

/// <summary>
/// Projections for a left-handed world whose depth runs from -1 to 1, as OpenGL wants it.
/// Those of System.Numerics end at 0 and would waste half of the depth buffer.
/// </summary>
public static class Projection
{
    public static Matrix4x4 Perspective(float fieldOfView, float aspect, float near, float far)
    {
        var zoom = 1 / MathF.Tan(fieldOfView / 2);

        return new Matrix4x4
        {
            M11 = zoom / aspect,
            M22 = zoom,
            M33 = (far + near) / (far - near),
            M34 = 1,
            M43 = -2 * far * near / (far - near),
        };
    }

    public static Matrix4x4 Parallel(float width, float height, float near, float far) => new()
    {
        M11 = 2 / width,
        M22 = 2 / height,
        M33 = 2 / (far - near),
        M43 = -(far + near) / (far - near),
        M44 = 1,
    };

    /// <summary>Turns pixels of the window, counted from the upper left, into clip space.</summary>
    public static Matrix4x4 Canvas(float width, float height) => new()
    {
        M11 = 2 / width,
        M22 = -2 / height,
        M33 = 1,
        M41 = -1,
        M42 = 1,
        M44 = 1,
    };
}
