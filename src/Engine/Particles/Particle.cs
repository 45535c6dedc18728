namespace Grimhold.Engine;

/// <summary>One living particle, in the space of the world.</summary>
internal struct Particle
{
    private const float Bounciness = 0.4f;

    public Vector3 Position;
    public Vector3 Velocity;
    public Color Color;
    public float Size;

    /// <summary>The scale of the effect at its birth.</summary>
    public float Scale;

    /// <summary>Radians, and radians a second.</summary>
    public float Roll;
    public float Spin;

    public float Age;
    public float Life;

    /// <summary>Carried by the last particle of a flight.</summary>
    public Action? OnEnded;

    /// <summary>0 at birth, 1 at the end.</summary>
    public readonly float Progress => MathF.Min(Age / Life, 1);

    public static Particle Born(Emission emission, Transform emitter, Color tint)
    {
        var rng = Rng.Looks;
        var scale = MathF.Abs(emitter.WorldScale.X);
        var axis = emitter.Rotation.Rotate(emission.Direction).Normalized();
        var across = Quaternion.LookAlong(axis).Rotate(new Vector3(rng.OnCircle(), 0));

        // Equal steps of the cosine cover equal parts of a sphere.
        var along = emission.IsRing ? 0 : rng.Float(MathF.Cos(emission.Spread * Mathf.Deg2Rad), 1);
        var heading = axis * along + across * MathF.Sqrt(MathF.Max(0, 1 - along * along));
        var distance = emission.Radius * (emission.IsRing ? 1 : MathF.Sqrt(rng.Float()));

        return new Particle
        {
            Position = emitter.Position + across * (distance * scale),
            Velocity = heading * (emission.Speed.Draw() * scale) + emission.Wind,
            Color = rng.Pick(emission.Colors) * tint,
            Size = emission.Size.Draw() * scale,
            Scale = scale,
            Roll = emission.Spin == 0 ? 0 : rng.Float(0, MathF.Tau),
            Spin = rng.Spread(2 * emission.Spin) * Mathf.Deg2Rad,
            Life = MathF.Max(emission.Life.Draw(), Time.FrameLength),
        };
    }

    public void Fly(Emission emission, float delta)
    {
        Age += delta;
        Roll += Spin * delta;
        Velocity.Y -= emission.Gravity * Scale * delta;
        Velocity /= 1 + emission.Drag * delta;
        Position += Velocity * delta;

        if (!emission.Bounces || Position.Y >= Size / 2 || Velocity.Y >= 0) return;

        Position.Y = Size / 2;
        Velocity.Y *= -Bounciness;
    }

    /// <summary>What grows does so at once, what shrinks does so late: both read as a snap.</summary>
    public readonly float SizeNow(Emission emission) =>
        Size * float.Lerp(1, emission.Growth, (emission.Growth > 1 ? Ease.OutCubic : Ease.InQuad).At(Progress));

    public readonly Color ColorNow(Emission emission)
    {
        var color = emission.EndColor is { } end ? Color.Towards(end, Progress) : Color;
        if (Progress < emission.FadeIn) return color.Faded(Progress / emission.FadeIn);

        return emission.Fade > 0 ? color.Faded(MathF.Min(1, (1 - Progress) / emission.Fade)) : color;
    }
}
