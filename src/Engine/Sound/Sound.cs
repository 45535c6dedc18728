namespace Grimhold.Engine;

/// <summary>Plays short sounds, in real time. Without a device it stays silent, so callers need not check.</summary>
public static class Sound
{
    private const float LowestPitch = 0.1f;

    // Not the gameplay generator: the presence of a sound device must change no outcome.
    private static readonly Random Stray = new();

    private static bool _isSuspended;

    /// <summary>Raised for every sound that is not muted, also without a device.</summary>
    public static event Action<SoundClip>? Played;

    /// <summary>Silences sounds and music. The music keeps its place.</summary>
    public static bool Muted
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    }

    /// <summary>Loudness of all sounds but the music, 0 to 1.</summary>
    public static float Volume { get; set; } = 1;

    internal static Mixer? Mixer { get; private set; }

    /// <summary>Lets a device play from now on. The caller disposes of it at the end.</summary>
    /// <returns>False when the device does not work; the game then runs on in silence.</returns>
    public static bool Open(ISoundDevice device)
    {
        var mixer = new Mixer();
        if (!device.Start(mixer)) return false;

        Mixer = mixer;
        Apply();
        return true;
    }

    /// <summary>Plays an asset. Where there is none, as in tests of the rules alone, nothing is heard.</summary>
    public static void Play(string key, float volume = 1, float pitch = 1) => Play(Find(key), volume, pitch);

    /// <param name="pitch">2 is an octave higher and half as long.</param>
    public static void Play(SoundClip? clip, float volume = 1, float pitch = 1)
    {
        if (clip is null || Muted || _isSuspended) return;

        pitch *= 1 + clip.PitchSpread * (Stray.NextSingle() * 2 - 1);
        Mixer?.Play(clip, volume * Volume, MathF.Max(pitch, LowestPitch));
        Played?.Invoke(clip);
    }

    /// <summary>Hands the switches and the music to the device again, which stays open.</summary>
    public static void Apply()
    {
        Mixer?.IsSilent = Muted || _isSuspended;
        Music.Apply();
    }

    internal static SoundClip? Find(string key) => Assets.TryGet<SoundClip>(key, out var clip) ? clip : null;

    internal static void Close() => Mixer = null;

    internal static void SetSuspended(bool isSuspended)
    {
        _isSuspended = isSuspended;
        Apply();
    }

    internal static void Reset()
    {
        Played = null;
        Volume = 1;
        Muted = false;
        SetSuspended(false);
        Music.Reset();
        Haptics.Enabled = true;
    }
}
