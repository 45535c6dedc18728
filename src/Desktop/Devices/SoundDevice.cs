using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Grimhold.Desktop;

/// <summary>The audio output: one stream that the engine's mixer fills.</summary>
internal sealed unsafe class SoundDevice : ISoundDevice
{
    private const int BitsPerSample = 32;

    /// <summary>The device calls a static callback, which has no instance.</summary>
    private static Mixer? _mixer;

    private AudioStream? _stream;

    public bool Start(Mixer mixer)
    {
        if (OperatingSystem.IsLinux()) AlsaLog.Silence();

        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady()) return false;

        _mixer = mixer;
        var stream = Raylib.LoadAudioStream(SoundClip.SamplesPerSecond, BitsPerSample, channels: 1);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
        _stream = stream;
        return true;
    }

    public void Dispose()
    {
        if (_stream is not { } stream) return;

        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* samples, uint count) => _mixer?.Fill(new Span<float>(samples, (int)count));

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
