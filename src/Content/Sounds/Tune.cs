namespace Grimhold.Content;

/// <summary>
/// A piece of music that loops. Its bars are played three times: without the melody, with it, and with a second
/// voice an octave higher; so a few bars carry for a minute. Time is counted in half beats, eight to a bar.
/// </summary>
internal sealed class Tune
{
    private const int StepsPerBar = 8;
    private const int Rounds = 3;
    private const string NoteLetters = "C D EF G A B";

    public required float BeatsPerMinute { get; init; }

    /// <summary>One for each bar, such as "Am" or "Bb".</summary>
    public required string Chords { get; init; }

    /// <summary>
    /// A note such as "F#5" for each step, or a dot for a rest. Bar lines are only for readability.
    /// </summary>
    public required string Melody { get; init; }

    public required Instrument Lead { get; init; }

    public required Instrument Backing { get; init; }

    /// <summary>
    /// For each step of a bar: 1, 3, 5 or 8 is that note of the chord, x the whole chord, a dot a rest.
    /// </summary>
    public required string BackingPattern { get; init; }

    public required string BassPattern { get; init; }

    /// <summary>For each step of a bar: k is the kick, s the snare, h the hi-hat.</summary>
    public required string Drums { get; init; }

    /// <summary>Share of a step by which every second one comes late.</summary>
    public float Swing { get; init; }

    /// <summary>The strength of the echo, 0 to 1.</summary>
    public float Echo { get; init; } = 0.15f;

    public float[] Record()
    {
        var chords = Chords.Split(' ');
        var melody = Melody.Split([' ', '|', '\n'], StringSplitOptions.RemoveEmptyEntries);
        var steps = chords.Length * StepsPerBar;
        if (melody.Length != steps) throw new FormatException($"{melody.Length} steps of melody for {Chords}.");

        var stepSeconds = 30 / BeatsPerMinute;
        var tape = new Tape(loopSeconds: Rounds * steps * stepSeconds);

        for (var step = 0; step < Rounds * steps; step++)
        {
            var at = (step + step % 2 * Swing) * stepSeconds;
            var (round, inBar) = (step / steps, step % StepsPerBar);
            var chord = chords[step % steps / StepsPerBar];

            PlayChord(tape, Instrument.Bass, chord, BassPattern[inBar], lowest: 40, at, volume: 0.55f);
            PlayChord(tape, Backing, chord, BackingPattern[inBar], lowest: 55, at, volume: 0.2f);
            if (inBar == 0) PlayChord(tape, Instrument.Pad, chord, 'x', lowest: 52, at, volume: 0.12f);
            PlayDrum(tape, Drums[inBar], at);

            if (round == 0 || melody[step % steps] is ".") continue;

            var name = melody[step % steps];
            var note = Semitone(name) + 12 * (name[^1] - '0' + 1);
            tape.Note(Lead, note, at, volume: 0.36f);
            if (round == 2) tape.Note(Instrument.Chime, note + 12, at, volume: 0.1f);
        }

        return tape.Echo(stepSeconds * 3, Echo).Finish();
    }

    private static void PlayChord(
        Tape tape, Instrument instrument, string chord, char sign, int lowest, float at, float volume)
    {
        var root = lowest + (Semitone(chord) - lowest % 12 + 12) % 12;
        var third = root + (chord.EndsWith('m') ? 3 : 4);

        int[] notes = sign switch
        {
            '1' => [root],
            '3' => [third],
            '5' => [root + 7],
            '8' => [root + 12],
            'x' => [root, third, root + 7],
            _ => [],
        };

        foreach (var note in notes) tape.Note(instrument, note, at, volume / MathF.Sqrt(notes.Length));
    }

    private static void PlayDrum(Tape tape, char sign, float at)
    {
        if (sign == 'k') tape.Glide(150, 48, 0.06f, at, volume: 0.6f);
        if (sign == 's') tape.Glide(240, 170, 0.025f, at, volume: 0.16f).Hiss(2400, 1500, 0.04f, at, volume: 0.26f);
        if (sign == 'h') tape.Hiss(6000, 6000, 0.012f, at, volume: 0.09f);
    }

    /// <summary>Semitones above C of the note with which a name begins.</summary>
    private static int Semitone(string name) =>
        NoteLetters.IndexOf(name[0]) + name switch { [_, '#', ..] => 1, [_, 'b', ..] => -1, _ => 0 };
}
