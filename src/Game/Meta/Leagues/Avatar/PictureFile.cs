using SkiaSharp;

namespace Grimhold.Meta;

/// <summary>Reads pictures from files that may hold anything. It can be used from any thread.</summary>
internal static class PictureFile
{
    public static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private const int LongestSide = 512;
    private const long MostBytes = 32 << 20;

    /// <summary>Checked before decoding, since a small file can declare a picture that fills the memory.</summary>
    private const long MostPixels = 50_000_000;

    /// <summary>
    /// The picture, upright and scaled down to fit; null if the file is missing, too large or not a complete image.
    /// </summary>
    public static SKImage? Read(string path)
    {
        try
        {
            if (new FileInfo(path) is not { Exists: true, Length: > 0 and <= MostBytes }) return null;

            using var data = SKData.CreateCopy(File.ReadAllBytes(path));
            using var picture = IsWholePicture(data) ? SKImage.FromEncodedData(data) : null;
            return picture is null ? null : ScaleToFit(picture);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return null;
        }
    }

    public static byte[] Encode(SKImage picture)
    {
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    private static bool IsWholePicture(SKData data)
    {
        using var codec = SKCodec.Create(data);
        if (codec is null || (long)codec.Info.Width * codec.Info.Height is <= 0 or > MostPixels) return false;

        using var pixels = new SKBitmap(codec.Info.Width, codec.Info.Height);
        return codec.GetPixels(pixels.Info, pixels.GetPixels()) == SKCodecResult.Success;
    }

    private static SKImage ScaleToFit(SKImage picture)
    {
        var scale = MathF.Min(1, (float)LongestSide / Math.Max(picture.Width, picture.Height));
        var size = new SKImageInfo(
            Math.Max(1, (int)MathF.Round(picture.Width * scale)),
                Math.Max(1, (int)MathF.Round(picture.Height * scale)));

        using var surface = SKSurface.Create(size);
        surface.Canvas.DrawImage(picture, size.Rect, Smooth);
        return surface.Snapshot();
    }
}
