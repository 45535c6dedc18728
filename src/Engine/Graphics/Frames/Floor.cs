namespace Grimhold.Engine;

/// <summary>A painted rectangle of ground in a frame, centred on its pose.</summary>
/// <param name="Pattern">Repeats along the world's axes, so that floors side by side continue each other.</param>
/// <param name="PatternSize">Metres that one copy of the pattern covers.</param>
/// <param name="Size">Metres along the pose's x and z.</param>
/// <param name="EdgeShade">Strength of the dark that gathers along the edges, from 0 to 1.</param>
public readonly record struct Floor(
    Sprite Pattern, Vector2 PatternSize, Matrix4x4 Pose, Vector2 Size, float EdgeShade, Color Tint);
