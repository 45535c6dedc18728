using static Grimhold.Content.Wave;

namespace Grimhold.Content;

/// <summary>How a note sounds.</summary>
/// <param name="Attack">Seconds until it is loudest.</param>
/// <param name="Decay">Seconds in which it then falls to about a third.</param>
/// <param name="Voice">The wave, from its phase and its age in seconds.</param>
internal sealed record Instrument(float Attack, float Decay, Func<float, float, float> Voice)
{
    public static readonly Instrument Marimba = new(0.002f, 0.11f, (phase, age) =>
        Sine(phase) + Sine(phase * 4) * MathF.Exp(-age * 45) * 0.35f);

    public static readonly Instrument Bell = new(0.002f, 0.3f, (phase, age) =>
        Sine(phase + Sine(phase * 3.5f) * MathF.Exp(-age * 9) * 0.12f));

    public static readonly Instrument Chime = new(0.002f, 0.07f, (phase, _) =>
        Triangle(phase) * 0.7f + Sine(phase * 2) * 0.25f);

    /// <summary>A plucked string, bright at first and soon mellow.</summary>
    public static readonly Instrument Twang = new(0.003f, 0.2f, (phase, age) =>
        Sine(phase + Sine(phase) * (0.06f + 0.3f * MathF.Exp(-age * 12))));

    public static readonly Instrument Horn = new(0.025f, 0.2f, (phase, age) => Rasp(phase + Sine(age * 5.5f) * 0.08f));

    /// <summary>Has overtones, since small loudspeakers cannot play its root.</summary>
    public static readonly Instrument Bass = new(0.005f, 0.17f, (phase, age) =>
        Triangle(phase) * 0.8f + Sine(phase * 2) * MathF.Exp(-age * 6) * 0.4f);

    /// <summary>Two slightly detuned voices, which give a chorus effect.</summary>
    public static readonly Instrument Pad = new(0.4f, 0.8f, (phase, _) =>
        (Triangle(phase * 1.003f) + Sine(phase * 0.997f)) / 2);
}
