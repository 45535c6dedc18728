/*
 * Recipes for traps, weather and helpers, which All in the same class joins to the other groups.
 * Each one layers glides, noise or notes on a Tape, with starting times in seconds.
 */
using static Grimhold.Content.Instrument;

namespace Grimhold.Content;

public static partial class Sounds
{
    /// <summary>
    /// Slow attacks make a sound swell instead of strike: the fire breath needs 0.2 s to reach its
    /// loudest. The crackle's snaps fall at 0, 0.19 and 0.31 s, unevenly so that they form no beat.
    /// The toll's step of 0 strikes its three bells together as a chord.
    /// </summary>
    private static SoundClip[] Hazards() =>
    [
        Often(SoundKeys.TurretBeam, 0.13f, tape => tape
            .Glide(210, 190, 0.12f, attack: 0.08f, wave: Wave.Rasp).Glide(840, 760, 0.1f, volume: 0.3f, attack: 0.08f),
            rest: 0.25f),
        Often(SoundKeys.Zap, 0.34f, tape => tape
            .Glide(1400, 120, 0.05f, wave: Wave.Rasp).Hiss(5000, 1500, 0.05f)),
        Often(SoundKeys.FireBreath, 0.3f, tape => tape.Hiss(300, 1100, 0.2f, attack: 0.2f), rest: 0.4f),
        Often(SoundKeys.Whirl, 0.24f, tape => tape.Hiss(350, 1700, 0.06f, attack: 0.16f), rest: 0.2f),
        Often(SoundKeys.Crackle, 0.12f, tape => tape
            .Hiss(3000, 1800, 0.006f).Hiss(2200, 1500, 0.005f, at: 0.19f, 0.6f).Hiss(3600, 2000, 0.004f, at: 0.31f)
            .Hiss(300, 200, 0.12f, volume: 0.3f, attack: 0.1f)),
        Once(SoundKeys.Frost, 0.11f, tape => tape
            .Hiss(900, 2200, 0.2f, volume: 0.5f, attack: 0.35f).Run(Chime, [91, 88, 84], 0.16f, at: 0.1f, 0.5f)),
        Often(SoundKeys.Breath, 0.13f, tape => tape.Hiss(1900, 900, 0.07f, attack: 0.12f)),
        Once(SoundKeys.Alarm, 0.3f, tape => tape
            .Glide(520, 880, 0.09f, attack: 0.12f, wave: Wave.Triangle)
            .Glide(520, 880, 0.09f, at: 0.36f, attack: 0.12f, wave: Wave.Triangle)),
        Once(SoundKeys.Toll, 0.45f, tape => tape.Run(Bell, [48, 55, 60], 0)),
        Often(SoundKeys.HelperPop, 0.3f, tape => tape
            .Glide(300, 900, 0.04f).Run(Marimba, [79, 84], 0.07f, 0.05f)),
    ];
}
