namespace Grimhold.Foundation;

/// <summary>The pitches for a sound that climbs as it repeats: a pentatonic scale, which goes with any music.</summary>
public static class SoundScale
{
    private static readonly int[] Semitones = [0, 2, 4, 7, 9, 12];

    /// <summary>After the octave it begins at the bottom again: staying at the top would be shrill.</summary>
    public static float PitchOf(int index) => MathF.Pow(2, Semitones[index % Semitones.Length] / 12f);
}
