/*
 * Listens to the mixer's output sample by sample. The constructor opens Sound on a Loudspeaker,
 * which keeps the Mixer it is given; each Listen(n) then has the mixer fill n samples. Sound time
 * thus advances only as far as a test listens, and no real time is needed. Clips of a constant
 * level show loudness, and a rising ramp shows the position in the track.
 */
namespace Grimhold.Tests;

public sealed class SoundTests : IDisposable
{
    private const int Second = SoundClip.SamplesPerSecond;

    private readonly Stage _stage = Stage.Start();
    private readonly Loudspeaker _speaker = new();

    public SoundTests() => Sound.Open(_speaker);

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData(1, 1000)]
    [InlineData(2, 500)]
    [InlineData(0.5f, 2000)]
    public void Pitch_decides_how_long_a_sound_lasts(float pitch, int samples)
    {
        Sound.Play(Hum(1000), pitch: pitch);

        // 1000 samples at pitch 0.5 last 1000 / 0.5 = 2000, and the 3000 listened to include the
        // end. Up to two samples may be lost there.
        Assert.InRange(_speaker.Listen(3000).Count(sample => sample > 0), samples - 2, samples);
    }

    [Fact]
    public void Twenty_hits_in_one_frame_are_heard_as_one_but_a_later_hit_adds_to_it()
    {
        var hit = Hum(Second);

        for (var i = 0; i < 20; i++) Sound.Play(hit);
        // Twenty hits added together would give 20 * 0.1 = 2. The hit after a tenth of a second is
        // a new one: the first still sounds, so the level becomes 0.1 + 0.1 = 0.2.
        Assert.Equal(0.1, _speaker.Listen(Second / 10)[0], 2);

        Sound.Play(hit);
        Assert.Equal(0.2, _speaker.Listen(1)[0], 2);
    }

    [Fact]
    public void Muting_drops_sounds_and_keeps_the_music_in_its_place_without_a_click()
    {
        Music.Play(Ramp());
        var before = _speaker.Listen(Second)[^1];
        Sound.Play(Hum(Second));
        var last = _speaker.Listen(1);

        Sound.Muted = true;
        var fading = _speaker.Listen(Second / 50);
        Assert.All(_speaker.Listen(Second / 2), sample => Assert.Equal(0, sample));

        Sound.Muted = false;
        var returning = _speaker.Listen(Second / 50);
        // The ramp gains 0.125 in half a second, so a match within 0.01 shows that the music stood
        // still while muted. The sound played before muting would add 0.1 if it had survived.
        Assert.Equal(before, returning[^1], 0.01);
        // The muted half second is left out; it is all zeros, so the end of the fade and the start
        // of the return may be joined directly.
        float[] heard = [.. last, .. fading, .. returning];
        Assert.True(heard.Zip(heard.Skip(1), (a, b) => MathF.Abs(a - b)).Max() < 0.01f);
    }

    [Fact]
    public void A_suspended_game_is_silent_and_coming_back_does_not_undo_muting()
    {
        Music.Play(Ramp());
        App.SetFocus(false);
        Assert.Equal(0, _speaker.Listen(Second)[^1]);

        // Muted while the focus is away, so that regaining it has one reason for silence to lift
        // and another to leave in force.
        Sound.Muted = true;
        App.SetFocus(true);
        Assert.Equal(0, _speaker.Listen(Second)[^1]);
    }

    [Fact]
    public void The_music_switch_leaves_sounds_alone()
    {
        Music.Play(Ramp());
        Music.Enabled = false;
        Sound.Play(Hum(Second));

        Assert.Equal(0.1, _speaker.Listen(Second / 2)[^1], 2);
    }

    [Fact]
    public void A_new_track_takes_over_without_a_jump_and_loops()
    {
        Music.Play(Hum(100, 0.3f));
        _speaker.Listen(Second);
        Music.Play(Hum(100, -0.3f));

        float[] heard = [.. _speaker.Listen(Second), .. _speaker.Listen(Second)];

        // A hard cut from 0.3 to -0.3 would be a step of 0.6. The clips hold only 100 samples, so
        // steady sound over two seconds also proves that they loop.
        Assert.True(heard.Zip(heard.Skip(1), (a, b) => MathF.Abs(a - b)).Max() < 0.001f);
        Assert.True(heard[0] > 0.25f && heard[^1] < -0.25f);
    }

    [Fact]
    public void The_music_steps_back_for_a_fanfare_and_returns_after_it()
    {
        Music.Play(Hum(100, level: 0.2f));
        var before = _speaker.Listen(Second)[^1];

        // The fanfare's samples are zeros, so what is heard is the music alone: between 0.06 and
        // 0.1 instead of 0.2.
        Sound.Play(Recorded(new float[Second], isFanfare: true));
        Assert.InRange(_speaker.Listen(Second / 5)[^1], 0.3f * before, 0.5f * before);

        _speaker.Listen(Second);
        Assert.Equal(before, _speaker.Listen(Second)[^1], 0.001f);
    }

    [Fact]
    public void A_replaced_track_gives_back_its_memory_and_can_return()
    {
        var first = Hum(100, level: 0.2f);
        Music.Play(first);
        _speaker.Listen(Second);
        Music.Play(Hum(100, level: 0.1f));
        _speaker.Listen(Second);
        _speaker.Listen(Second);
        // The samples are released once the change of tracks has been played out, which is why the
        // test listens on for two seconds first.
        Assert.Null(first.Samples);

        Music.Play(first);
        // The samples were given up, so they must be recorded again before the track can be heard.
        first.Record().Wait();
        _speaker.Listen(Second);
        Assert.Equal(0.2, _speaker.Listen(Second)[^1], 2);
    }

    [Fact]
    public void A_track_that_never_began_gives_back_its_memory_too()
    {
        var (first, second) = (Hum(100), Hum(100));
        Music.Play(first);
        _speaker.Listen(Second);

        Sound.Muted = true;
        Music.Play(second);
        Music.Play(Hum(100));

        Assert.Null(second.Samples);
        // Nothing was listened to since the mute, so the mixer has not yet finished with the first
        // track and it must keep its samples.
        Assert.NotNull(first.Samples);
    }

    private static SoundClip Hum(int samples, float level = 0.1f) => Recorded([.. Enumerable.Repeat(level, samples)]);

    private static SoundClip Ramp() => Recorded([.. Enumerable.Range(0, 4 * Second).Select(i => i / (4f * Second))]);

    /// <summary>
    /// Waits for the recording, so a clip is ready to sound as soon as a test plays it.
    /// </summary>
    private static SoundClip Recorded(float[] samples, bool isFanfare = false)
    {
        var clip = new SoundClip("test", () => samples) { IsFanfare = isFanfare };
        clip.Record().Wait();
        return clip;
    }

    private sealed class Loudspeaker : ISoundDevice
    {
        private Mixer _mixer = null!;

        public bool Start(Mixer mixer)
        {
            _mixer = mixer;
            return true;
        }

        public float[] Listen(int samples)
        {
            var heard = new float[samples];
            _mixer.Fill(heard);
            return heard;
        }

        public void Dispose() { }
    }
}
