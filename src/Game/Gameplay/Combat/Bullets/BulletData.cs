namespace Grimhold.Gameplay;

/// <summary>One row of the bullet table. All bullets of a type share it.</summary>
[Shared]
public sealed record BulletData
{
    public static readonly BulletData Empty = new();

    public BulletType bulletType { get; init; }

    /// <summary>The template that is copied for this type.</summary>
    public Bullet? bullet { get; init; }

    /// <summary>Key of the effect at the point of a hit.</summary>
    public string? impactParticle { get; init; }

    /// <summary>Key of the effect attached to it while the fire drink is active.</summary>
    public string? firePowerUpParticle { get; init; }

    /// <summary>Metres a second.</summary>
    public float speed { get; init; }

    /// <summary>Seconds of game time after which a bullet that has hit nothing ends.</summary>
    public float lifeTime { get; init; }

    public BulletSound? shootAudioSource { get; init; }

    public BulletSound? impactAudioSource { get; init; }
}

/// <summary>A sound of a bullet. Its pitch varies, so that a stream of shots doesn't drone.</summary>
/// <param name="Key">The clip.</param>
/// <param name="Volume">From 0 to 1.</param>
public sealed record BulletSound(string Key, float Volume)
{
    private const float LowestPitch = 0.65f;
    private const float HighestPitch = 0.75f;

    /// <summary>The pitch value that plays a clip at its normal pitch.</summary>
    private const float NaturalPitch = 0.7f;

    public void Play() => Sound.Play(Key, Volume, Rng.Looks.Float(LowestPitch, HighestPitch) / NaturalPitch);
}
