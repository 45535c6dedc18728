namespace Grimhold.Content;

/// <summary>Waves from -1 to 1. One cycle is a phase of 1, so frequency times seconds is a phase.</summary>
internal static class Wave
{
    public static float Sine(float phase) => MathF.Sin(phase * MathF.Tau);

    public static float Triangle(float phase) => 4 * MathF.Abs(Mathf.Repeat(phase - 0.25f, 1) - 0.5f) - 1;

    /// <summary>The first harmonics of a sawtooth: its rasp without the harsh top.</summary>
    public static float Rasp(float phase) =>
        (Sine(phase) + Sine(phase * 2) / 2 + Sine(phase * 3) / 3 + Sine(phase * 4) / 5) * 0.65f;

    /// <summary>Swells within the attack and then fades. Times are seconds.</summary>
    public static float Envelope(float time, float attack, float decay) =>
        time < attack ? time / attack : MathF.Exp(-(time - attack) / decay);

    /// <summary>The frequency of a MIDI note number: 69 is A at 440 Hz.</summary>
    public static float Frequency(int note) => 440 * MathF.Pow(2, (note - 69) / 12f);
}
