/*
 * Keeps the scores as text, which Tune.Record reads and renders into samples when its delegate is
 * called. The verse and the bridge of each tune have eight chords, so each melody must hold 64
 * notes and dots, or reading it throws a FormatException. Record plays the verse, the bridge and
 * the verse again, 192 steps in all, which makes 60 seconds for Laboratory at 96 beats per minute.
 * The patterns for backing, bass and drums repeat in each bar and need a sign for each of its
 * eight steps.
 */
namespace Grimhold.Content;

/// <summary>The music: a tune for each world and one for bosses.</summary>
public static class Tunes
{
    /// <summary>
    /// Set on the clips of the world tunes, apart from the volumes that Record gives to single
    /// notes, so a change here leaves the balance between instruments alone.
    /// </summary>
    private const float Volume = 0.42f;

    /// <summary>Its dense drums make it louder than the others at the same peak.</summary>
    private const float BossVolume = 0.34f;

    /// <summary>On tiptoe through empty classrooms.</summary>
    private static readonly Tune School = new()
    {
        BeatsPerMinute = 112,
        Swing = 0.22f,
        Chords = "Am Am Dm E Am F E Am",
        Melody = """
            A4 . C5 . E5 . D#5 E5 | . . C5 . A4 . . . | D5 . F5 . A5 . G#5 A5 | . G#5 . E5 B4 . . .
            A4 . C5 . E5 . A5 G5  | F5 . . C5 F5 E5 D5 . | E5 . B4 . G#4 B4 D5 . | C5 . A4 . . . . .
            """,
        BridgeChords = "F C G Am F Dm E E",
        Bridge = """
            C5 . F5 . A5 . G5 F5  | E5 . C5 . G4 . . .    | B4 . D5 . G5 . F5 D5  | E5 . C5 . A4 . . .
            A4 C5 . F5 . E5 D5 C5 | D5 . F5 . A5 . . .    | G#5 . E5 . B4 . D5 .  | E5 . . . G#4 . B4 .
            """,
        Lead = Instrument.Marimba,
        Backing = Instrument.Chime,
        BackingPattern = "..x...x.",
        BassPattern = "1...5..5",
        Drums = "k.shk.sh",
    };

    /// <summary>A lone guitar between wrecks.</summary>
    private static readonly Tune ScrapYard = new()
    {
        BeatsPerMinute = 104,
        Chords = "Dm Dm C Dm F C Bb A",
        Melody = """
            D4 . . A4 D5 . . . | C5 A4 . F4 A4 . . . | G4 . . E4 G4 . C5 . | A4 . . . . . F4 G4
            A4 . . C5 F5 . . . | E5 D5 . C5 G4 . . . | Bb4 . D5 . F5 . D5 . | C#5 . . A4 E4 . . .
            """,
        BridgeChords = "Gm Dm Gm Dm Bb F Gm A",
        Bridge = """
            Bb4 . . G4 D5 . . .   | A4 . . F4 D4 . . .    | G4 . A4 . Bb4 . D5 .  | F5 . . E5 D5 . . .
            D5 . . Bb4 F5 . . .   | C5 . . A4 F4 . G4 A4  | Bb4 . A4 . G4 . . .   | E5 . C#5 . A4 . . .
            """,
        Lead = Instrument.Twang,
        Backing = Instrument.Twang,
        BackingFrom = 50,
        BackingPattern = ".xx..x.x",
        BassPattern = "1..15.1.",
        Drums = "khskkhsh",
        Echo = 0.24f,
    };

    /// <summary>Ice on glass, and machines that still tick.</summary>
    private static readonly Tune Laboratory = new()
    {
        BeatsPerMinute = 96,
        Chords = "Em C G D Em C Am B",
        Melody = """
            B5 . . . G5 . F#5 G5 | E5 . . . . . G5 . | D5 . . G5 B5 . A5 . | F#5 . . . . . . .
            B5 . . . E6 . D6 B5  | G5 . . . E5 . G5 . | A5 . . C6 B5 . A5 . | F#5 . . . D#5 . . .
            """,
        BridgeChords = "C D G Em C D B B",
        Bridge = """
            E5 . G5 . C6 . B5 .   | A5 . . . F#5 . D5 .   | B5 . . . G5 . D5 .    | E5 . . . . . . .
            G5 . E5 . C6 . . B5   | A5 . F#5 . D6 . . C6  | B5 . . . F#5 . D#5 .  | D#5 . F#5 . A5 . . .
            """,
        Lead = Instrument.Bell,
        Backing = Instrument.Marimba,
        BackingPattern = "15835853",
        BassPattern = "1..1..5.",
        Drums = "k.hk.hs.",
        Echo = 0.33f,
    };

    /// <summary>
    /// The backing strikes on steps 0, 3 and 6, and the bass jumps up an octave on steps 2 and 5,
    /// just before the later strikes. The D#5 in the second bar lies outside Am and passes the
    /// check in Tune.Read because the next note, D5, is one semitone away; four or more would
    /// throw.
    /// </summary>
    private static readonly Tune Boss = new()
    {
        BeatsPerMinute = 148,
        Chords = "Am Am F E Am Am Bb E",
        Melody = """
            A4 . A4 C5 . A4 E5 . | D#5 . D5 . C5 . A4 . | F4 . F4 A4 . F4 C5 . | B4 . G#4 . E4 . . .
            A4 . A4 C5 . E5 A5 . | G5 . E5 . C5 D5 E5 . | F5 . D5 . Bb4 . D5 F5 | E5 . B4 . G#4 . B4 .
            """,
        BridgeChords = "Dm Dm Am Am F G E E",
        Bridge = """
            D5 . D5 F5 . D5 A5 .  | F5 . E5 . D5 . A4 .   | C5 . C5 E5 . C5 A5 .  | G#5 . A5 . E5 . . .
            A4 . C5 . F5 . A5 .   | B4 . D5 . G5 . B5 .   | G#5 . . E5 . . B4 .   | E5 . D5 . B4 . G#4 .
            """,
        Lead = Instrument.Horn,
        Backing = Instrument.Twang,
        BackingPattern = "x..x..x.",
        BassPattern = "11811815",
        Drums = "khskkhsh",
        Echo = 0.1f,
    };

    /// <summary>
    /// Record is handed over as a method and not called here, so a mistake in a score shows up only
    /// when that delegate runs. The tunes are private, so a new one also needs a key and an entry
    /// in this list.
    /// </summary>
    public static IEnumerable<SoundClip> All() =>
    [
        new(SoundKeys.MusicSchool, School.Record) { Volume = Volume },
        new(SoundKeys.MusicScrapYard, ScrapYard.Record) { Volume = Volume },
        new(SoundKeys.MusicLaboratory, Laboratory.Record) { Volume = Volume },
        new(SoundKeys.MusicBoss, Boss.Record) { Volume = BossVolume },
    ];
}
