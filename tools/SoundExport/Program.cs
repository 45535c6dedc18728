/*
 * Records every sound and tune of the game into a wave file in the given folder, and lists its
 * length and the level of its loudest tenth of a second. The samples are scaled by the clip's
 * volume first, so file and figure both show the level with that volume applied.
 */
using System.Runtime.InteropServices;
using Grimhold.Content;
using Grimhold.Engine;

// A leading dash is refused, so that a mistyped option does not become a folder.
if (args is not [var folder] || folder.StartsWith('-'))
{
    Console.Error.WriteLine("The only argument is the folder for the files.");
    return 2;
}

Directory.CreateDirectory(folder);
Console.WriteLine("seconds  loudest 0.1 s");

foreach (var clip in Sounds.All().Concat(Tunes.All()))
{
    float[] samples = [.. (await clip.Record()).Select(sample => sample * clip.Volume)];
    WriteWave(Path.Combine(folder, clip.Name + ".wav"), samples);
    // A loudest part with a mean square of 0.25 shows as -6.0 dB.
    Console.WriteLine($"{(float)samples.Length / SoundClip.SamplesPerSecond,7:0.00}{Loudness(samples),12:0.0} dB  {clip.Name}");
}

return 0;

// Of full scale, as the root of the mean square.
static double Loudness(float[] samples) =>
    10 * Math.Log10(samples.Chunk(SoundClip.SamplesPerSecond / 10).Max(part => part.Average(sample => sample * sample)));

static void WriteWave(string path, float[] samples)
{
    const int sampleBytes = sizeof(float);
    const short floatingPoint = 3;
    const short channels = 1;
    var data = MemoryMarshal.AsBytes(samples.AsSpan());

    using var file = new BinaryWriter(File.Create(path));
    file.Write("RIFF"u8);
    // The size of all that follows this field: 4 bytes for WAVE, 24 for the format chunk, 8 for
    // the data header, and the samples.
    file.Write(36 + data.Length);
    file.Write("WAVEfmt "u8);
    file.Write(16);
    file.Write(floatingPoint);
    file.Write(channels);
    file.Write(SoundClip.SamplesPerSecond);
    file.Write(SoundClip.SamplesPerSecond * sampleBytes);
    file.Write((short)sampleBytes);
    file.Write((short)(sampleBytes * 8));
    file.Write("data"u8);
    file.Write(data.Length);
    file.Write(data);
}
