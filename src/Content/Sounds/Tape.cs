namespace Grimhold.Content;

/// <summary>A sample buffer into which notes, glides and noise are mixed. It lasts until all of them have faded.</summary>
/// <param name="loopSeconds">
/// The length of a loop, if it is one. Whatever rings past its end goes on at the beginning, so nobody hears the seam.
/// </param>
internal sealed class Tape(float? loopSeconds = null)
{
    private const int Rate = SoundClip.SamplesPerSecond;

    /// <summary>After this many decay times a sound is too faint to hear.</summary>
    private const float Tail = 6;

    private const float Peak = 0.9f;
    private const float FadeOutSeconds = 0.02f;

    private readonly Dictionary<(Instrument, int), float[]> _notes = [];
    private readonly Random _noise = new(1);
    private float[] _samples = new float[(int)((loopSeconds ?? 0) * Rate)];

    private bool IsLoop => loopSeconds is not null;

    public Tape Note(Instrument instrument, int note, float at = 0, float volume = 1)
    {
        if (!_notes.TryGetValue((instrument, note), out var sound))
        {
            var frequency = Wave.Frequency(note);
            sound = Shape(instrument.Attack, instrument.Decay, age => instrument.Voice(frequency * age, age));
            _notes[(instrument, note)] = sound;
        }

        return Add(sound, at, volume);
    }

    /// <summary>Notes one after the other, <paramref name="step"/> seconds apart.</summary>
    public Tape Run(Instrument instrument, int[] notes, float step, float at = 0, float volume = 1)
    {
        for (var i = 0; i < notes.Length; i++) Note(instrument, notes[i], at + i * step, volume);
        return this;
    }

    /// <summary>A tone that slides from one frequency to another while it fades: thumps, zaps and growls.</summary>
    public Tape Glide(
        float from, float to, float decay, float at = 0, float volume = 1, float attack = 0.002f,
        Func<float, float>? wave = null)
    {
        wave ??= Wave.Sine;
        var phase = 0f;
        var sound = Shape(attack, decay, age => wave(phase += Slide(from, to, age / (attack + decay)) / Rate));

        return Add(sound, at, volume);
    }

    /// <summary>Noise whose brightness slides from one frequency to another: bangs, puffs and swishes.</summary>
    public Tape Hiss(float from, float to, float decay, float at = 0, float volume = 1, float attack = 0.002f)
    {
        var (low, band) = (0f, 0f);

        return Add(Shape(attack, decay, Filtered), at, volume);

        float Filtered(float age)
        {
            var opening = MathF.Min(MathF.Tau * Slide(from, to, age / (attack + decay)) / Rate, 0.9f);
            low += opening * band;
            band += opening * (_noise.NextSingle() * 2 - 1 - low - band);

            // A low filter cutoff lets little through; this keeps deep rumble as loud as bright hiss.
            return band / MathF.Sqrt(opening);
        }
    }

    /// <summary>Repeats everything so far, later and softer, twice.</summary>
    public Tape Echo(float delay, float volume)
    {
        float[] dry = [.. _samples];
        return Add(dry, delay, volume).Add(dry, delay * 2, volume * volume);
    }

    /// <summary>The samples, normalised and faded out so that they end without a click.</summary>
    public float[] Finish()
    {
        var gain = Peak / _samples.Max(MathF.Abs);

        for (var i = 0; i < _samples.Length; i++)
        {
            _samples[i] *= IsLoop ? gain : gain * MathF.Min(1, (_samples.Length - 1 - i) / (FadeOutSeconds * Rate));
        }

        return _samples;
    }

    private Tape Add(float[] sound, float at, float volume)
    {
        var start = (int)(at * Rate);
        if (!IsLoop) Array.Resize(ref _samples, Math.Max(_samples.Length, start + sound.Length));

        for (var i = 0; i < sound.Length; i++) _samples[(start + i) % _samples.Length] += sound[i] * volume;
        return this;
    }

    private static float[] Shape(float attack, float decay, Func<float, float> voice)
    {
        var sound = new float[(int)((attack + decay * Tail) * Rate)];

        for (var i = 0; i < sound.Length; i++)
        {
            var age = (float)i / Rate;
            sound[i] = voice(age) * Wave.Envelope(age, attack, decay);
        }

        return sound;
    }

    private static float Slide(float from, float to, float progress) => to + (from - to) * MathF.Exp(-progress * 1.5f);
}
