namespace Grimhold.Engine;

/// <summary>A movement of a fixed length. A plain clip moves nothing and only lets its time pass.</summary>
/// <param name="length">Seconds at speed 1.</param>
public class Clip(float length, bool loops = false)
{
    public static readonly Clip Still = new(1);

    public float Length { get; } = length > 0 ? length : throw new ArgumentOutOfRangeException(nameof(length));

    public bool Loops { get; } = loops;

    /// <summary>The position in the clip, 0 to 1, for a time that runs on beyond the end.</summary>
    internal float PlaceAt(float time) => Loops ? time - MathF.Floor(time) : Mathf.Clamp01(time);
}
