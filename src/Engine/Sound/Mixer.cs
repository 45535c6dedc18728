namespace Grimhold.Engine;

/// <summary>
/// Adds all sounds and the music up to one stream: mono, at <see cref="SoundClip.SamplesPerSecond"/>.
/// </summary>
public sealed class Mixer
{
    private const int VoiceCount = 24;
    private const float MusicFadeSeconds = 0.6f;

    /// <summary>The music makes room for a fanfare at once, and comes back at leisure.</summary>
    private const float StepBackSeconds = 0.1f;

    private const float MusicUnderFanfare = 0.4f;

    /// <summary>Long enough that going silent and coming back make no click.</summary>
    private const float SilenceFadeSeconds = 0.01f;

    private readonly Lock _gate = new();
    private readonly Voice[] _voices = new Voice[VoiceCount];

    private SoundClip? _wantedTrack;
    private float _wantedMusicVolume;
    private SoundClip? _track;
    private int _trackPosition;
    private float _musicVolume;
    private float _gain = 1;

    /// <summary>While set, nothing is heard, sounds are dropped and the music keeps its place.</summary>
    internal bool IsSilent { get; set; }

    public void Fill(Span<float> output)
    {
        output.Clear();
        var goal = IsSilent ? 0 : 1;

        lock (_gate)
        {
            if (_gain == 0 && goal == 0)
            {
                Array.Clear(_voices);
                return;
            }

            AddMusic(output);
            foreach (ref var voice in _voices.AsSpan()) voice.AddTo(output);
        }

        foreach (ref var sample in output)
        {
            _gain = Mathf.MoveTowards(_gain, goal, FadeStep(SilenceFadeSeconds));

            // Soft clipping, so that loud peaks do not crackle.
            sample = MathF.Tanh(sample) * _gain;
        }
    }

    /// <summary>Starts a sound. With all voices in use it takes over the one that has played longest.</summary>
    internal void Play(SoundClip clip, float volume, float pitch)
    {
        clip.Record();

        lock (_gate)
        {
            var chosen = 0;

            for (var i = 0; i < _voices.Length; i++)
            {
                if (_voices[i].Clip == clip && _voices[i].Seconds < clip.Rest) return;
                if (_voices[i].Seconds > _voices[chosen].Seconds) chosen = i;
            }

            _voices[chosen] = new Voice(clip, volume * clip.Volume, pitch);
        }
    }

    /// <summary>Fades over to a track. At volume 0 it waits where it is.</summary>
    internal void SetMusic(SoundClip? track, float volume)
    {
        lock (_gate)
        {
            // Replaced before it could begin, as happens while the sound is off.
            if (_wantedTrack != track && _wantedTrack != _track) _wantedTrack?.Release();

            if (volume > 0) track?.Record();
            _wantedTrack = track;
            _wantedMusicVolume = volume;
        }
    }

    private static float FadeStep(float seconds) => 1 / (seconds * SoundClip.SamplesPerSecond);

    private void AddMusic(Span<float> output)
    {
        if (_track != _wantedTrack && _musicVolume == 0)
        {
            _track?.Release();
            (_track, _trackPosition) = (_wantedTrack, 0);
        }

        if (_track?.Samples is not { Length: > 0 } samples) return;

        var goal = _track == _wantedTrack ? _wantedMusicVolume : 0;
        var hasFanfare = Array.Exists(_voices, static voice => voice.Clip is { IsFanfare: true });
        if (hasFanfare) goal *= MusicUnderFanfare;
        var fadeStep = FadeStep(hasFanfare ? StepBackSeconds : MusicFadeSeconds);

        foreach (ref var sample in output)
        {
            _musicVolume = Mathf.MoveTowards(_musicVolume, goal, fadeStep);
            if (_musicVolume == 0) return;

            sample += samples[_trackPosition] * _musicVolume * _track.Volume;
            _trackPosition = (_trackPosition + 1) % samples.Length;
        }
    }

    private struct Voice(SoundClip clip, float volume, float pitch)
    {
        private double _position;

        public SoundClip? Clip { get; private set; } = clip;

        /// <summary>How long it has played; a free voice counts as the oldest.</summary>
        public readonly double Seconds =>
            Clip is null ? double.MaxValue : _position / pitch / SoundClip.SamplesPerSecond;

        public void AddTo(Span<float> output)
        {
            if (Clip?.Samples is not { } samples) return;

            foreach (ref var sample in output)
            {
                var index = (int)_position;

                if (index + 1 >= samples.Length)
                {
                    Clip = null;
                    return;
                }

                sample += float.Lerp(samples[index], samples[index + 1], (float)(_position - index)) * volume;
                _position += pitch;
            }
        }
    }
}
