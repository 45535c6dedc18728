namespace Grimhold.Engine;

/// <summary>The one track that loops in the background. Changes fade.</summary>
public static class Music
{
    public static SoundClip? Track { get; private set; }

    /// <summary>The player's music switch. Switched off, the track waits where it is.</summary>
    public static bool Enabled
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    } = true;

    /// <summary>0 to 1.</summary>
    public static float Volume
    {
        get;
        set
        {
            field = Mathf.Clamp01(value);
            Apply();
        }
    } = 1;

    public static void Play(string key) => Play(Sound.Find(key));

    /// <summary>Asking for the track that is playing changes nothing.</summary>
    public static void Play(SoundClip? track)
    {
        Track = track;
        Apply();
    }

    public static void Stop() => Play(track: null);

    internal static void Apply() => Sound.Mixer?.SetMusic(Track, Enabled ? Volume : 0);

    internal static void Reset()
    {
        Stop();
        Enabled = true;
        Volume = 1;
    }
}
