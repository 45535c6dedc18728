namespace Grimhold.Engine.Wayfinding;

/// <summary>An agent while a step moves it among the others.</summary>
internal struct Walker(Agent agent, int square)
{
    /// <summary>Nearer than this, walkers give way to each other, in metres.</summary>
    public const float PersonalSpace = 1.3f;

    public readonly Agent Agent = agent;
    public readonly int Square = square;
    public readonly float Speed = agent.Speed;
    public readonly float Radius = agent.Radius;
    public readonly bool Avoids = agent.AvoidsOthers;
    public Vector2 Place = agent.Position.ToGround();
    public Vector2 Velocity = agent.Velocity.ToGround();

    /// <summary>The velocity that it would take alone.</summary>
    private readonly Vector2 _wish = agent.WishedVelocity();

    /// <summary>Steers towards the desired velocity, as far as its neighbours allow.</summary>
    public void ChooseVelocity(Vector2 push, float seconds)
    {
        const float shyness = 1.1f;
        const float agility = 10;

        var wanted = _wish + push * (shyness * Speed);
        var size = wanted.Length();
        if (size > Speed) wanted *= Speed / size;
        Velocity += (wanted - Velocity) * MathF.Min(1, agility * seconds);
    }

    /// <summary>How another one pushes it: away, and past on the side where its way leads anyway.</summary>
    public readonly Vector2 PushFrom(in Walker other)
    {
        const float sidestep = 0.35f;

        var gap = Place - other.Place;
        var square = gap.LengthSquared();
        if (square >= PersonalSpace * PersonalSpace || !Avoids || !other.Avoids) return Vector2.Zero;

        var distance = MathF.Sqrt(square);
        var push = DirectionOf(gap, distance);
        if (Vector2.Dot(_wish, push) < 0)
        {
            var left = new Vector2(-push.Y, push.X);
            push += left * MathF.CopySign(sidestep, Vector2.Dot(_wish, left));
        }

        return push * (1 - distance / PersonalSpace);
    }

    /// <summary>Two in the same place have to part somehow.</summary>
    public static Vector2 DirectionOf(Vector2 gap, float distance) => distance > 1e-4f ? gap / distance : Vector2.UnitX;
}
