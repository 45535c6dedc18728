namespace Grimhold.Engine.Collision;

/// <summary>
/// How a box of mass 1 moves and reacts to a push. An arm leads from its middle to one of its points.
/// </summary>
internal struct BoxMotion(PlacedShape box, Vector3 velocity, Vector3 spin)
{
    private readonly Vector3 _inverseInertia = InverseInertia(2 * box.HalfCore);

    public Vector3 Velocity { get; private set; } = velocity;

    public Vector3 Spin { get; private set; } = spin;

    public readonly Vector3 VelocityAt(Vector3 arm) => Velocity + Vector3.Cross(Spin, arm);

    /// <summary>The impulse that changes the speed of a point by 1.</summary>
    public readonly float MassAt(Vector3 arm, Vector3 direction)
    {
        var turn = Vector3.Cross(SpinBy(arm, direction), arm);
        return 1 / (1 + Vector3.Dot(turn, direction));
    }

    public void Push(Vector3 arm, Vector3 impulse)
    {
        Velocity += impulse;
        Spin += SpinBy(arm, impulse);
    }

    private readonly Vector3 SpinBy(Vector3 arm, Vector3 impulse) =>
        box.DirectionToWorld(box.DirectionToLocal(Vector3.Cross(arm, impulse)) * _inverseInertia);

    private static Vector3 InverseInertia(Vector3 size)
    {
        var squares = size * size;
        return new Vector3(12 / (squares.Y + squares.Z), 12 / (squares.X + squares.Z), 12 / (squares.X + squares.Y));
    }
}
