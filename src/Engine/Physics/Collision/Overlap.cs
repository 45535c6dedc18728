namespace Grimhold.Engine.Collision;

/// <summary>Tells whether two shapes touch.</summary>
internal static class Overlap
{
    public static bool Test(in PlacedShape a, in PlacedShape b)
    {
        // The simpler core comes first: then a distance settles everything but two boxes.
        if (a.Kind > b.Kind) return Test(b, a);

        var reach = a.Radius + b.Radius;
        return a.Kind switch
        {
            ShapeKind.Sphere => b.GapTo(a.Position).LengthSquared() <= reach * reach,
            ShapeKind.Capsule => b.GapTo(a.LineStart, a.LineEnd).LengthSquared() <= reach * reach,
            _ => TestBoxes(a, b),
        };
    }

    /// <summary>Separating axis test: the axes of either box, and the cross products of one axis from each.</summary>
    private static bool TestBoxes(in PlacedShape a, in PlacedShape b)
    {
        ReadOnlySpan<Vector3> axesOfA = [a.AxisX, a.AxisY, a.AxisZ];
        ReadOnlySpan<Vector3> axesOfB = [b.AxisX, b.AxisY, b.AxisZ];

        foreach (var axis in axesOfA)
        {
            if (AreApartAlong(axis, a, b)) return false;
        }

        foreach (var axis in axesOfB)
        {
            if (AreApartAlong(axis, a, b)) return false;
        }

        foreach (var axisOfA in axesOfA)
        {
            foreach (var axisOfB in axesOfB)
            {
                if (AreApartAlong(Vector3.Cross(axisOfA, axisOfB), a, b)) return false;
            }
        }

        return true;
    }

    private static bool AreApartAlong(Vector3 axis, in PlacedShape a, in PlacedShape b)
    {
        // Parallel edges give no axis, only rounding errors.
        const float parallel = 1e-6f;
        if (axis.LengthSquared() < parallel) return false;

        var distance = MathF.Abs(Vector3.Dot(b.Position - a.Position, axis));
        return distance > HalfShadow(a, axis) + HalfShadow(b, axis);
    }

    private static float HalfShadow(in PlacedShape box, Vector3 axis) =>
        Vector3.Dot(Vector3.Abs(box.DirectionToLocal(axis)), box.HalfCore);
}
