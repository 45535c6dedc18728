namespace Grimhold.Foundation;

/// <summary>Outlines for debug views. The caller decides how a line is drawn.</summary>
public static class GizmoTools
{
    public static void DrawGizmosCircle(
        Vector3 pos, Vector3 normal, float radius, int numSegments, Action<Vector3, Vector3> drawLine)
    {
        // Crossed with the axis that is less parallel to the normal, so that the product is never zero.
        var axis = MathF.Abs(normal.X) < MathF.Abs(normal.Z) ? Vector3.Right : Vector3.Forward;
        var first = Vector3.Cross(normal, axis).Normalized();
        var second = Vector3.Cross(first, normal).Normalized();

        for (var i = 0; i < numSegments; i++) drawLine(PointAt(i), PointAt(i + 1));

        Vector3 PointAt(int index)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * index / numSegments);
            return pos + radius * (cos * first + sin * second);
        }
    }
}
