/*
 * Describes each sound as a recipe: a key, a volume and a function that mixes layers onto a Tape.
 * Often, Tuned, Fanfare and Once wrap a recipe in a SoundClip and differ in pitch spread, rest and
 * the fanfare mark, so choosing one decides how a sound behaves when repeated. The groups only
 * build clips, and All joins them into one list. No samples are made until a clip calls its
 * function.
 */
using static Grimhold.Content.Instrument;

namespace Grimhold.Content;

/// <summary>
/// The short sounds of the game. What is heard many times a second is low, soft and never twice at the same pitch;
/// rare sounds may be melodic. All notes are of C major, so that they go together.
/// </summary>
public static partial class Sounds
{
    /// <summary>
    /// A new group must be added here, or its sounds never reach the callers of All. The spread
    /// builds new clips at each call.
    /// </summary>
    public static IEnumerable<SoundClip> All() =>
        [.. Shots(), .. Fights(), .. Hazards(), .. Objects(), .. Rewards(), .. Interface()];

    /// <summary>
    /// A glide or hiss lasts for its attack and six decays, so decay sets both the punch and the
    /// length. The pistol's tone lasts 0.002 + 6 × 0.03 = 0.182 s and its noise 0.212 s, which is
    /// the length of the clip. The tone nears its target without a sharp end: after 0.032 s it has
    /// fallen from 900 to about 333 on its way to 170.
    /// </summary>
    private static SoundClip[] Shots() =>
    [
        Often(SoundKeys.ShotPistol, 0.34f, tape => tape
            .Glide(900, 170, 0.03f).Hiss(3200, 500, 0.035f, volume: 0.7f)),
        Often(SoundKeys.ShotSmg, 0.27f, tape => tape
            .Glide(1100, 260, 0.016f).Hiss(3600, 900, 0.018f, volume: 0.6f)),
        Often(SoundKeys.ShotRifle, 0.34f, tape => tape.Glide(620, 120, 0.028f).Hiss(2600, 600, 0.03f)),
        Often(SoundKeys.ShotShotgun, 0.36f, tape => tape
            .Glide(320, 60, 0.06f).Hiss(2400, 300, 0.075f, volume: 1.3f).Hiss(1800, 1200, 0.012f, at: 0.27f, 0.35f)),
        Often(SoundKeys.ShotMinigun, 0.27f, tape => tape.Glide(480, 130, 0.016f).Hiss(2000, 700, 0.015f)),
        Often(SoundKeys.ShotFlame, 0.18f, tape => tape.Hiss(800, 260, 0.08f, attack: 0.04f)),
        Often(SoundKeys.ShotMagic, 0.2f, tape => tape
            .Glide(380, 980, 0.06f, attack: 0.01f).Note(Bell, 88, volume: 0.15f)),
        Often(SoundKeys.ShotLaser, 0.18f, tape => tape.Glide(1700, 330, 0.045f, wave: Wave.Triangle)),
        Often(SoundKeys.ShotRocket, 0.26f, tape => tape
            .Glide(240, 70, 0.05f).Hiss(400, 1500, 0.11f, attack: 0.03f), rest: 0.2f),
        Often(SoundKeys.ShotBow, 0.36f, tape => tape
            .Glide(300, 190, 0.045f, wave: Wave.Rasp).Hiss(1500, 3500, 0.03f, volume: 0.4f)),
        Often(SoundKeys.ShotToy, 0.24f, tape => tape.Glide(170, 620, 0.035f).Hiss(900, 500, 0.02f, volume: 0.4f)),
        Often(SoundKeys.Slash, 0.2f, tape => tape.Hiss(600, 3800, 0.035f, attack: 0.06f)),
    ];

    /// <summary>
    /// Volumes inside a recipe only balance its layers, because Finish scales the whole tape to the
    /// same peak. The rocket hit's noise at 1.2 is therefore louder than its thump but cannot
    /// overload the clip, and the number after the key sets the loudness of the whole. The boss
    /// roars with two close glides, from 150 and 171, which rub against each other. In the warning
    /// the bass steps by 0.44 s, so it falls on every second horn note.
    /// </summary>
    private static SoundClip[] Fights() =>
    [
        Often(SoundKeys.Hit, 0.17f, tape => tape
            .Glide(330, 130, 0.018f).Hiss(1300, 500, 0.012f, volume: 0.6f), rest: 0.11f),
        Often(SoundKeys.RocketHit, 0.36f, tape => tape
            .Glide(190, 55, 0.08f).Hiss(1600, 160, 0.09f, volume: 1.2f), rest: 0.15f),
        Often(SoundKeys.Kill, 0.26f, tape => tape
            .Glide(190, 760, 0.028f).Glide(200, 80, 0.04f, volume: 0.6f).Hiss(1400, 400, 0.04f, volume: 0.35f),
            rest: 0.09f),
        Often(SoundKeys.Explosion, 0.5f, tape => tape.Glide(170, 42, 0.16f).Hiss(1600, 110, 0.2f, volume: 1.2f)),
        Often(SoundKeys.PlayerHurt, 0.5f, tape => tape
            .Glide(660, 280, 0.08f, wave: Wave.Rasp).Hiss(1800, 700, 0.03f, volume: 0.5f)),
        Fanfare(SoundKeys.Death, 0.5f, tape => tape
            .Glide(160, 45, 0.15f).Run(Horn, [64, 60, 57, 52], 0.19f, volume: 0.6f)),
        Once(SoundKeys.Respawn, 0.4f, tape => tape
            .Glide(200, 800, 0.12f, volume: 0.5f, attack: 0.15f).Run(Bell, [72, 79, 84], 0.09f, at: 0.15f)),
        Once(SoundKeys.Fever, 0.45f, tape => tape
            .Hiss(300, 3000, 0.12f, attack: 0.25f).Run(Twang, [57, 60, 64, 69, 72, 76, 81], 0.05f, volume: 0.7f)),
        Once(SoundKeys.BossRoar, 0.55f, tape => tape
            .Glide(150, 62, 0.3f, attack: 0.14f, wave: Wave.Rasp)
            .Glide(171, 75, 0.3f, attack: 0.14f, wave: Wave.Rasp)
            .Hiss(900, 260, 0.28f, attack: 0.12f)),
        Once(SoundKeys.BossSlam, 0.75f, tape => tape
            .Glide(140, 36, 0.18f).Glide(480, 170, 0.12f, volume: 1.3f, wave: Wave.Rasp)
            .Hiss(1300, 300, 0.12f, volume: 1.2f)),
        Once(SoundKeys.BossWarning, 0.38f, tape => tape
            .Run(Horn, [57, 63, 57, 63], 0.22f).Run(Bass, [45, 45], 0.44f)),
    ];

    /// <summary>
    /// Mind the order of unnamed numbers: Note takes start and then volume, while Run takes the
    /// step before both. The pickup's 0.02 and 0.3 are thus a start and a volume. Bells often enter
    /// on the next beat of a run, as in Upgrade, where three steps of 0.055 lead to 0.165. Echo
    /// stands last because it repeats only what is already on the tape. In WorldWon the chords at
    /// 0.65, 0.91 and 1.17 fall on steps 5, 7 and 9 of 0.13, and the echo keeps that beat.
    /// </summary>
    private static SoundClip[] Rewards() =>
    [
        Tuned(SoundKeys.Pickup, 0.16f, tape => tape.Glide(520, 1150, 0.025f).Note(Marimba, 84, 0.02f, 0.3f)),
        Tuned(SoundKeys.Coin, 0.13f, tape => tape.Run(Chime, [72, 79], 0.06f)),
        Tuned(SoundKeys.DepositTick, 0.22f, tape => tape
            .Glide(760, 620, 0.018f).Hiss(2400, 1500, 0.004f, volume: 0.3f)),
        Fanfare(SoundKeys.RoomOpens, 0.45f, tape => tape
            .Run(Marimba, [67, 72, 76, 79], 0.075f).Run(Bell, [84, 88], 0, at: 0.3f, volume: 0.6f).Echo(0.16f, 0.25f)),
        Often(SoundKeys.BuildUp, 0.4f, tape => tape
            .Glide(260, 130, 0.03f).Hiss(1100, 400, 0.015f, volume: 0.5f)),
        Once(SoundKeys.Door, 0.32f, tape => tape
            .Hiss(220, 700, 0.07f, attack: 0.25f).Glide(150, 70, 0.05f, at: 0.36f, volume: 1.4f)),
        Once(SoundKeys.Upgrade, 0.25f, tape => tape
            .Run(Chime, [72, 76, 79], 0.055f).Note(Bell, 84, at: 0.165f, volume: 0.8f)),
        Once(SoundKeys.Reward, 0.38f, tape => tape.Run(Bell, [72, 76, 79, 84, 88], 0.06f)),
        Tuned(SoundKeys.CardDealt, 0.3f, tape => tape
            .Hiss(900, 3200, 0.025f, volume: 0.35f, attack: 0.04f).Run(Bell, [72, 79], 0.04f, at: 0.05f)),
        Fanfare(SoundKeys.WorldWon, 0.55f, tape => tape
            .Run(Horn, [60, 64, 67, 72], 0.13f)
            .Run(Horn, [65, 69, 72], 0, at: 0.65f, volume: 0.6f)
            .Run(Horn, [67, 71, 74], 0, at: 0.91f, volume: 0.6f)
            .Run(Horn, [48, 67, 72, 76], 0, at: 1.17f, volume: 0.6f)
            .Run(Bell, [84, 88, 91, 96], 0.08f, at: 1.17f, volume: 0.4f)
            .Echo(0.13f, 0.25f)),
    ];

    /// <summary>
    /// Direction tells the two popup sounds apart: opening runs up from 72 to 79, closing down from
    /// 76 to 67. Denied sounds two falling rasps, the second lower.
    /// </summary>
    private static SoundClip[] Interface() =>
    [
        Often(SoundKeys.Click, 0.28f, tape => tape
            .Glide(420, 820, 0.014f).Hiss(2500, 1500, 0.003f, volume: 0.3f)),
        Once(SoundKeys.Denied, 0.3f, tape => tape
            .Glide(230, 200, 0.035f, wave: Wave.Rasp).Glide(180, 150, 0.05f, at: 0.11f, wave: Wave.Rasp)),
        Once(SoundKeys.PopupOpen, 0.25f, tape => tape
            .Run(Marimba, [72, 79], 0.055f).Hiss(600, 2400, 0.03f, volume: 0.2f, attack: 0.05f)),
        Once(SoundKeys.PopupClose, 0.2f, tape => tape.Run(Marimba, [76, 67], 0.05f)),
    ];

    /// <summary>
    /// For sounds heard in quick succession: the pitch spread of 0.05 varies them, and a recipe can
    /// lengthen the rest, as Hit does with 0.11. Each call of the clip's function starts a new
    /// Tape, so no layers are left over from an earlier one. The tape's noise has a fixed seed, so
    /// the samples come out the same and the variety is left to the spread.
    /// </summary>
    private static SoundClip Often(
        string key, float volume, Func<Tape, Tape> play, float rest = 0.05f) =>
        new(key, () => play(new Tape()).Finish()) { Volume = volume, PitchSpread = 0.05f, Rest = rest };

    /// <summary>Played up a scale, so its pitch must not stray.</summary>
    private static SoundClip Tuned(string key, float volume, Func<Tape, Tape> play) =>
        new(key, () => play(new Tape()).Finish()) { Volume = volume, Rest = 0.05f };

    /// <summary>So long and melodic that the music makes room for it.</summary>
    private static SoundClip Fanfare(string key, float volume, Func<Tape, Tape> play) =>
        new(key, () => play(new Tape()).Finish()) { Volume = volume, Rest = 0.12f, IsFanfare = true };

    /// <summary>
    /// For single events: it sets no pitch spread, so melodies stay in tune with each other, and it
    /// rests longer than Often does by default. Use Fanfare instead if the music should make room.
    /// </summary>
    private static SoundClip Once(string key, float volume, Func<Tape, Tape> play) =>
        new(key, () => play(new Tape()).Finish()) { Volume = volume, Rest = 0.12f };
}
