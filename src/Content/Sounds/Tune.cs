namespace Grimhold.Content;

/// <summary>
/// A piece of music that loops: a verse, a bridge, and the verse again with a second voice.
/// Time is counted in half beats, eight to a bar.
/// </summary>
internal sealed class Tune
{
    private const int StepsPerBar = 8;

    /// <summary>In semitones. A note outside its chord sounds wrong unless the next one is nearer than this.</summary>
    private const int Leap = 4;

    private const string NoteLetters = "C D EF G A B";

    public required float BeatsPerMinute { get; init; }

    /// <summary>One for each bar, such as "Am" or "Bb".</summary>
    public required string Chords { get; init; }

    /// <summary>
    /// A note such as "F#5" for each step, or a dot for a rest. Bar lines are only for readability.
    /// </summary>
    public required string Melody { get; init; }

    /// <summary>The bars between the first round and the last, so that eight bars do not go on for ever.</summary>
    public required string BridgeChords { get; init; }

    /// <summary>Its melody, written in the same way.</summary>
    public required string Bridge { get; init; }

    /// <summary>The lowest note of the backing. It must stay below the melody.</summary>
    public int BackingFrom { get; init; } = 55;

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
        var stepSeconds = 30 / BeatsPerMinute;
        var verse = Read(Chords, Melody);
        var bridge = Read(BridgeChords, Bridge);
        Step[] steps = [.. verse, .. bridge, .. verse.Select(step => step with { IsDoubled = true })];
        var tape = new Tape(loopSeconds: steps.Length * stepSeconds);

        for (var step = 0; step < steps.Length; step++)
        {
            if (steps[step] is not { Note: { } note } sung) continue;

            tape.Note(Lead, note, At(step), volume: 0.36f * Accent(step));
            if (sung is { IsDoubled: true, FitsChord: true })
                tape.Note(Instrument.Chime, SecondVoice(sung.Chord, note), At(step), volume: 0.16f);
        }

        // Only the melody echoes: an echoing bass would play the last chord's root under the next chord.
        // With swing, only a whole beat keeps the echo in step.
        tape.Echo(stepSeconds * (Swing > 0 ? 4 : 3), Echo);

        for (var step = 0; step < steps.Length; step++)
        {
            var (chord, inBar) = (steps[step].Chord, step % StepsPerBar);
            PlayChord(tape, Instrument.Bass, chord, BassPattern[inBar], lowest: 40, At(step), volume: 0.42f);
            PlayChord(tape, Backing, chord, BackingPattern[inBar], BackingFrom, At(step), volume: 0.2f * Accent(step));
            if (inBar == 0) PlayChord(tape, Instrument.Pad, chord, 'x', lowest: 52, At(step), volume: 0.12f);
            PlayDrum(tape, Drums[inBar], At(step));
        }

        return tape.Finish();

        float At(int step) => (step + step % 2 * Swing) * stepSeconds;
    }

    /// <summary>The first beat is strongest, and what falls between the beats is light.</summary>
    private static float Accent(int step) => step % StepsPerBar == 0 ? 1.12f : step % 2 == 0 ? 1 : 0.8f;

    private static Step[] Read(string chords, string melody)
    {
        var bars = chords.Split(' ');
        var names = melody.Split([' ', '|', '\n'], StringSplitOptions.RemoveEmptyEntries);
        if (names.Length != bars.Length * StepsPerBar)
            throw new FormatException($"{names.Length} steps of melody for {chords}.");

        Step[] steps = [.. names.Select((name, step) => new Step(bars[step / StepsPerBar], Pitch(name)))];
        var sung = steps.Where(step => step.Note is not null).ToList();
        foreach (var (step, next) in sung.Zip(sung.Skip(1)))
        {
            if (!step.FitsChord && next.Note - step.Note is <= -Leap or >= Leap)
                throw new FormatException($"Note {step.Note} leaps away from {step.Chord} in {melody}.");
        }

        return steps;
    }

    private static int? Pitch(string name) => name is "." ? null : Semitone(name) + 12 * (name[^1] - '0' + 1);

    private static int[] Tones(string chord) =>
        [Semitone(chord), Semitone(chord) + (chord.EndsWith('m') ? 3 : 4), Semitone(chord) + 7];

    private static bool Fits(string chord, int note) => Tones(chord).Any(tone => (note - tone) % 12 == 0);

    /// <summary>The next lower note of the chord, which is at least a third away.</summary>
    private static int SecondVoice(string chord, int note) =>
        Enumerable.Range(1, 12).Select(gap => note - gap).First(lower => Fits(chord, lower));

    private static void PlayChord(
        Tape tape, Instrument instrument, string chord, char sign, int lowest, float at, float volume)
    {
        var root = Fold(Semitone(chord));

        // A whole chord stays within one octave, so that its voices move by steps and hold what two chords share.
        int[] notes = sign switch
        {
            '1' => [root],
            '3' => [root + (chord.EndsWith('m') ? 3 : 4)],
            '5' => [root + 7],
            '8' => [root + 12],
            'x' => [.. Tones(chord).Select(Fold)],
            _ => [],
        };

        foreach (var note in notes) tape.Note(instrument, note, at, volume / MathF.Sqrt(notes.Length));

        int Fold(int tone) => lowest + ((tone - lowest) % 12 + 12) % 12;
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

    /// <param name="Note">The melody's MIDI note, or null for a rest.</param>
    /// <param name="IsDoubled">A second voice sings along.</param>
    private readonly record struct Step(string Chord, int? Note, bool IsDoubled = false)
    {
        public bool FitsChord => Note is { } note && Fits(Chord, note);
    }
}
