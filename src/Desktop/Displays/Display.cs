using Raylib_cs;
using SkiaSharp;

namespace Grimhold.Desktop;

/// <summary>Where frames appear: a window, or mere memory on a machine without a screen.</summary>
internal abstract class Display : IDisposable
{
    /// <summary>The game is laid out upright. In a window wider than this it stands in the middle.</summary>
    private const float WidestAspect = 3f / 4;

    /// <summary>The framebuffer into which a frame is drawn; 0 is the window.</summary>
    public abstract uint Target { get; }

    public abstract int Width { get; }

    public abstract int Height { get; }

    /// <summary>How much the system enlarges things on this screen.</summary>
    public virtual float Scale => 1;

    public int PictureWidth => Math.Clamp((int)(Height * WidestAspect), 1, Width);

    public int PictureLeft => (Width - PictureWidth) / 2;

    /// <summary>Turns pixels from the display's upper left into the engine's, from the picture's lower left.</summary>
    public Vector2 ToPicture(Vector2 pixel) => new(pixel.X - PictureLeft, Height - pixel.Y);

    /// <summary>Presents the finished frame.</summary>
    public abstract void Show();

    public abstract void Dispose();

    /// <summary>Saves the finished frame. It has to be asked for before the frame is shown.</summary>
    public unsafe void Save(string file)
    {
        using var stream = Create(file);

        Rlgl.EnableFramebuffer(Target);
        var pixels = Rlgl.ReadScreenPixels(Width, Height);
        var layout = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque);

        using var picture = new SKPixmap(layout, (nint)pixels);
        picture.Encode(stream, SKEncodedImageFormat.Png, quality: 100);
        Raylib.MemFree(pixels);
    }

    private static FileStream Create(string file)
    {
        try
        {
            new FileInfo(file).Directory?.Create();
            return File.Create(file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            throw new CannotGoOnException($"The picture cannot be saved: {error.Message}");
        }
    }
}
