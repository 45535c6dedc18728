namespace Grimhold.Engine;

/// <summary>The box of space in which the sun casts shadows: just what the camera sees of the ground.</summary>
public static class ShadowBox
{
    /// <summary>
    /// The box grows in steps of this many metres, so that a camera that merely moves keeps its size.
    /// </summary>
    private const float SizeStep = 2;

    private const float Depth = 80;

    /// <summary>The projection that leads from the world into the shadow map.</summary>
    /// <param name="mapSize">Pixels along each side of the map.</param>
    public static Matrix4x4 Around(in View view, Vector3 toSun, int mapSize)
    {
        var sunView = Matrix4x4.CreateLookToLeftHanded(Vector3.Zero, -toSun, Vector3.UnitZ);
        var seen = Bounds.Around(Vector3.Transform(view.Focus, sunView), 0);

        for (var corner = 0; corner < 4; corner++)
        {
            var pixel = view.Size * new Vector2(corner & 1, corner >> 1);
            seen = seen.Encapsulating(Vector3.Transform(view.GroundBehind(pixel), sunView));
        }

        var width = MathF.Ceiling(seen.Size.X / SizeStep + 1) * SizeStep;
        var height = MathF.Ceiling(seen.Size.Y / SizeStep + 0.5f) * SizeStep;

        // The box moves in whole pixels of the map: otherwise the shadows' edges crawl.
        var centre = seen.Center;
        centre.X = SnapTo(width / mapSize, centre.X);
        centre.Y = SnapTo(height / mapSize, centre.Y);

        return sunView
            * Matrix4x4.CreateTranslation(-centre)
            * Projection.Parallel(width, height, near: -Depth / 2, far: Depth / 2);
    }

    private static float SnapTo(float step, float value) => MathF.Floor(value / step) * step;
}
