/*
 * Recipes for the things a player works with, from switches and doors of chests to quests. Most
 * pair a falling tone for the body with a short noise for the surface, and the rarer ones add a
 * run of notes.
 */
using static Grimhold.Content.Instrument;

namespace Grimhold.Content;

// The things in a world: buttons, machines, wood, water and quests.
public static partial class Sounds
{
    /// <summary>
    /// Later layers are timed against earlier ones. The gulp swallows at 0.16 and 0.32 s and its
    /// chimes follow at 0.48, one more step of 0.16. The quest's horns sound at 0.15, 0.27 and 0.39
    /// s, and the bells enter at 0.42, right after the last. The ferry bell strikes the same note
    /// twice, so the tape shapes it once and mixes it in again.
    /// </summary>
    private static SoundClip[] Objects() =>
    [
        Once(SoundKeys.Switch, 0.36f, tape => tape
            .Glide(320, 110, 0.03f).Hiss(2600, 900, 0.008f, volume: 0.6f).Note(Marimba, 72, at: 0.06f, volume: 0.5f)),
        Often(SoundKeys.Machine, 0.18f, tape => tape
            .Glide(130, 80, 0.04f, wave: Wave.Rasp).Hiss(1800, 900, 0.02f, at: 0.15f, volume: 0.5f)),
        Often(SoundKeys.Knock, 0.18f, tape => tape
            .Glide(430, 260, 0.016f).Hiss(1500, 900, 0.008f, volume: 0.5f), rest: 0.11f),
        Often(SoundKeys.Splinter, 0.4f, tape => tape
            .Glide(220, 80, 0.05f).Hiss(2800, 700, 0.04f).Hiss(2000, 900, 0.02f, at: 0.09f, volume: 0.6f)),
        Often(SoundKeys.Rubble, 0.36f, tape => tape
            .Glide(150, 55, 0.07f).Hiss(900, 220, 0.1f).Hiss(1300, 500, 0.03f, at: 0.16f, volume: 0.5f)),
        Often(SoundKeys.Splash, 0.14f, tape => tape
            .Hiss(500, 1700, 0.08f, attack: 0.07f).Glide(300, 640, 0.025f, at: 0.1f, volume: 0.35f)),
        Once(SoundKeys.FerryBell, 0.2f, tape => tape.Run(Bell, [79, 79], 0.18f)),
        Once(SoundKeys.ChestOpens, 0.4f, tape => tape
            .Glide(170, 330, 0.05f, wave: Wave.Rasp, volume: 0.4f)
            .Run(Chime, [72, 76, 79, 84, 88, 91], 0.05f, at: 0.12f)),
        Once(SoundKeys.Gulp, 0.38f, tape => tape
            .Hiss(5000, 2500, 0.05f, volume: 0.6f).Glide(180, 420, 0.04f, at: 0.16f).Glide(200, 480, 0.04f, at: 0.32f)
            .Run(Chime, [79, 84, 91], 0.06f, at: 0.48f, volume: 0.5f)),
        Once(SoundKeys.QuestStep, 0.34f, tape => tape.Run(Bell, [76, 84], 0.09f)),
        Fanfare(SoundKeys.QuestDone, 0.45f, tape => tape
            .Run(Horn, [60, 67, 72], 0.12f, at: 0.15f).Run(Bell, [84, 88, 91], 0.07f, at: 0.42f, volume: 0.5f)),
    ];
}
