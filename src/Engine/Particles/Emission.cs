namespace Grimhold.Engine;

/// <summary>
/// One kind of particle and how it is emitted. Lengths are metres in the world and units on the canvas; they grow
/// with the effect's object. Vary one with <c>emission with { Burst = 20 }</c>.
/// </summary>
public sealed record Emission
{
    public Sprite Sprite { get; init; } = Sprite.White;

    /// <summary>Particles at the moment of playing.</summary>
    public int Burst { get; init; }

    /// <summary>Particles a second after that.</summary>
    public float Rate { get; init; }

    /// <summary>Seconds for which the rate holds; by default until the effect is stopped.</summary>
    public float Duration { get; init; } = float.PositiveInfinity;

    /// <summary>The most that live at one time.</summary>
    public int Limit { get; init; } = 200;

    /// <summary>Seconds.</summary>
    public Between Life { get; init; } = 0.5f;

    /// <summary>Initial speed, in lengths per second.</summary>
    public Between Speed { get; init; }

    /// <summary>Width at birth.</summary>
    public Between Size { get; init; } = 0.3f;

    /// <summary>Width at the end, as a multiple of that at birth.</summary>
    public float Growth { get; init; } = 1;

    /// <summary>Each particle picks one of these at random.</summary>
    public Color[] Colors { get; init; } = [Color.White];

    /// <summary>The colour that it takes on as it ages, if it changes.</summary>
    public Color? EndColor { get; init; }

    /// <summary>The first share of its life, in which it comes into sight.</summary>
    public float FadeIn { get; init; }

    /// <summary>The last share of its life, in which it fades away.</summary>
    public float Fade { get; init; } = 0.4f;

    /// <summary>Draws with additive blending, which is hard to see on pale floors.</summary>
    public bool IsLight { get; init; }

    /// <summary>Where particles fly, as the object sees it.</summary>
    public Vector3 Direction { get; init; } = Vector3.UnitY;

    /// <summary>Degrees by which they stray from the direction; 180 is everywhere.</summary>
    public float Spread { get; init; } = 180;

    /// <summary>They are born within this distance of the object, across the direction.</summary>
    public float Radius { get; init; }

    /// <summary>They are born on the rim of the radius and fly outwards, across the direction.</summary>
    public bool IsRing { get; init; }

    /// <summary>Length a second that is added to their speed at birth, along the world's axes.</summary>
    public Vector3 Wind { get; init; }

    /// <summary>Pull downwards in length a second squared; smoke has a negative one.</summary>
    public float Gravity { get; init; }

    /// <summary>How fast they lose speed, per second.</summary>
    public float Drag { get; init; }

    /// <summary>Degrees a second at which they circle the object, around the direction.</summary>
    public float Swirl { get; init; }

    /// <summary>The most degrees a second at which a picture turns. With none it stays upright.</summary>
    public float Spin { get; init; }

    /// <summary>They bounce off the floor.</summary>
    public bool Bounces { get; init; }

    /// <summary>They move along with the object instead of staying behind.</summary>
    public bool Follows { get; init; }

    public Facing Facing { get; init; }
}

/// <summary>How the picture of a particle in the world is turned.</summary>
public enum Facing
{
    Camera,
    Floor,

    /// <summary>Towards the camera, and stretched along its velocity.</summary>
    Motion,
}

/// <summary>
/// A range from which each particle takes a random number. Written as <c>(1, 2)</c>, or as one number.
/// </summary>
public readonly record struct Between(float Min, float Max)
{
    public static implicit operator Between(float value) => new(value, value);

    public static implicit operator Between((float Min, float Max) ends) => new(ends.Min, ends.Max);

    internal float Draw() => Rng.Looks.Float(Min, Max);
}
