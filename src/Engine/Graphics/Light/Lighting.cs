namespace Grimhold.Engine;

/// <summary>The light of a world. The defaults suggest an afternoon indoors.</summary>
public sealed record Lighting
{
    public static readonly Lighting Default = new();

    /// <summary>Direction from the ground to the sun, of any length.</summary>
    public Vector3 ToSun { get; init; } = new(-0.62f, 1, 0.12f);

    public Color Sun { get; init; } = 0xFFF3DE;

    /// <summary>Factor for the sun's colour; with the sky's it should add up to about 1.7.</summary>
    public float SunStrength { get; init; } = 1.14f;

    /// <summary>The light from above, which is all that shadows get.</summary>
    public Color Sky { get; init; } = 0xD5DBFF;

    /// <summary>Factor for the sky's colour; more makes shadows paler.</summary>
    public float SkyStrength { get; init; } = 0.6f;

    /// <summary>The light that the floor throws back on undersides.</summary>
    public Color Bounce { get; init; } = 0x91787D;

    /// <summary>The colour that the scene fades to, away from the middle of the picture.</summary>
    public Color Fog { get; init; } = 0x333353;

    /// <summary>Radius of the clear middle as a share of the camera's distance, so that it suits every zoom.</summary>
    public float FogStart { get; init; } = 0.32f;

    /// <summary>How much the fog covers at its thickest, from 0 to 1.</summary>
    public float FogStrength { get; init; } = 0.88f;

    /// <summary>What shows where nothing is drawn; the fog's colour unless set.</summary>
    public Color? Background { get; init; }
}
