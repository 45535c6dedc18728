namespace Util;

/// <summary>The least and the greatest angle about one axis, in degrees.</summary>
public record struct AxisRotationConstraint(Vector2 RotationIntervals);

/// <summary>How far something may turn about x and about y.</summary>
public sealed class RotationConstraint(Vector2<AxisRotationConstraint> rotationConstraints)
{
    [Authored] public Vector2<AxisRotationConstraint> RotationConstraints = rotationConstraints;
}
