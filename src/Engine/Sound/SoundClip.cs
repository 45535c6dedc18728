namespace Grimhold.Engine;

/// <summary>
/// A sound as plain mono samples from -1 to 1, synthesised on a worker thread when it is first wanted.
/// </summary>
public sealed class SoundClip(string name, Func<float[]> record)
{
    public const int SamplesPerSecond = 44100;

    private Task<float[]>? _recording;

    public string Name => name;

    /// <summary>The clip's own place in the mix, 0 to 1.</summary>
    public float Volume { get; init; } = 1;

    /// <summary>Share by which the pitch varies each time, so that a sound heard often does not tire.</summary>
    public float PitchSpread { get; init; }

    /// <summary>Seconds before the clip can start again: twenty hits in one frame are heard as one.</summary>
    public float Rest { get; init; } = 0.03f;

    /// <summary>The music steps back while it plays, since its notes clash with most of the music's chords.</summary>
    public bool IsFanfare { get; init; }

    /// <summary>Null until the samples have been generated.</summary>
    internal float[]? Samples => _recording is { IsCompletedSuccessfully: true } done ? done.Result : null;

    public Task<float[]> Record()
    {
        if (_recording is null) (_recording = Task.Run(record)).Forget(name);
        return _recording;
    }

    /// <summary>Gives the samples back. They are generated anew when the clip is wanted again.</summary>
    internal void Release() => _recording = null;
}
