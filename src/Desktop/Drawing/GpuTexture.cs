using Raylib_cs;
using SkiaSharp;

namespace Grimhold.Desktop;

/// <summary>A picture in the memory of the GPU.</summary>
internal sealed unsafe class GpuTexture : IDisposable
{
    private const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;

    private readonly Texture2D _texture;

    private GpuTexture(byte* pixels, int width, int height, int levels, TextureWrap wrap)
    {
        var id = Rlgl.LoadTexture(pixels, width, height, Format, levels);
        _texture = new Texture2D { Id = id, Width = width, Height = height, Mipmaps = levels, Format = Format };

        Raylib.SetTextureFilter(_texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(_texture, wrap);
    }

    public int Width => _texture.Width;

    /// <summary>A square that is filled piece by piece.</summary>
    public static GpuTexture Blank(int size) => new(null, size, size, levels: 1, TextureWrap.Clamp);

    /// <summary>
    /// A repeating sprite with all its mipmaps. They are made here,
    /// because the driver takes far longer for them when it draws in software.
    /// </summary>
    public static GpuTexture Repeating(Sprite sprite, int width, int height)
    {
        var levels = 1 + BitOperations.Log2((uint)Math.Max(width, height));
        var pixels = new List<byte>();
        var picture = sprite.ToBitmap(width, height);

        for (var level = 1; level <= levels; level++)
        {
            using var larger = picture;
            pixels.AddRange(larger.GetPixelSpan());
            if (level == levels) break;

            var half = new SKSizeI(Math.Max(1, width >> level), Math.Max(1, height >> level));
            picture = larger.Resize(half, new SKSamplingOptions(SKFilterMode.Linear));
        }

        fixed (byte* first = pixels.ToArray())
        {
            return new GpuTexture(first, width, height, levels, TextureWrap.Repeat);
        }
    }

    public void Use() => Rlgl.EnableTexture(_texture.Id);

    public void Fill(AtlasPatch patch)
    {
        fixed (byte* first = patch.Pixels)
        {
            Rlgl.UpdateTexture(_texture.Id, patch.X, patch.Y, patch.Width, patch.Height, Format, first);
        }
    }

    public void Dispose() => Rlgl.UnloadTexture(_texture.Id);
}
