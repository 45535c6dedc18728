using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Grimhold.Desktop;

/// <summary>
/// The audio output: one stream that is filled ahead. The queue is not in managed memory, so the device goes on
/// playing while a garbage collection stops the thread that mixes.
/// </summary>
internal sealed unsafe partial class SoundDevice : ISoundDevice
{
    private const int BitsPerSample = 32;

    /// <summary>Two chunks are queued. One lasts 46 ms, the longest collection in play 28 ms.</summary>
    private const int ChunkSamples = 2048;

    private const int NapInMs = 5;

    /// <summary>
    /// What the sound server holds. Left to itself the device asks for 30 ms, too little beside a game that draws on
    /// all cores.
    /// </summary>
    private const string LinuxLatencyInMs = "60";

    private Thread? _feeder;
    private volatile bool _isEnding;

    public bool Start(Mixer mixer)
    {
        if (OperatingSystem.IsLinux())
        {
            AlsaLog.Silence();
            _ = SetVariable("PULSE_LATENCY_MSEC", LinuxLatencyInMs, overwrite: 0);
        }

        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady()) return false;

        Raylib.SetAudioStreamBufferSizeDefault(ChunkSamples);
        var stream = Raylib.LoadAudioStream(SoundClip.SamplesPerSecond, BitsPerSample, channels: 1);
        Raylib.PlayAudioStream(stream);

        _feeder = new Thread(() => Feed(stream, mixer))
        {
            Name = "Sound",
            Priority = ThreadPriority.Highest,
            IsBackground = true,
        };
        _feeder.Start();
        return true;
    }

    public void Dispose()
    {
        if (_feeder is null) return;

        _isEnding = true;
        _feeder.Join();
        Raylib.CloseAudioDevice();
    }

    private void Feed(AudioStream stream, Mixer mixer)
    {
        var samples = new float[ChunkSamples];

        while (!_isEnding)
        {
            while (Raylib.IsAudioStreamProcessed(stream))
            {
                mixer.Fill(samples);
                fixed (float* first = samples) Raylib.UpdateAudioStream(stream, first, ChunkSamples);
            }

            Thread.Sleep(NapInMs);
        }

        Raylib.UnloadAudioStream(stream);
    }

    // Environment.SetEnvironmentVariable changes a copy that native libraries do not see.
    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int overwrite);

    /// <summary>
    /// Without a sound card Linux's sound library prints a page of complaints; one sentence is enough.
    /// </summary>
    private static class AlsaLog
    {
        public static void Silence()
        {
            if (!NativeLibrary.TryLoad("libasound.so.2", out var library)) return;
            if (!NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var setHandler)) return;

            ((delegate* unmanaged<delegate* unmanaged<void>, int>)setHandler)(&Ignore);
        }

        [UnmanagedCallersOnly]
        private static void Ignore()
        {
        }
    }
}
