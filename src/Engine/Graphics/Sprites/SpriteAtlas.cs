using SkiaSharp;

namespace Grimhold.Engine;

/// <summary>A freshly painted piece of the atlas on its way to the GPU.</summary>
public readonly record struct AtlasPatch(int X, int Y, int Width, int Height, byte[] Pixels);

/// <summary>
/// One texture for everything flat. Pictures are painted at their size in pixels when they are first asked for.
/// When it runs full it is emptied, and what is still in use comes back as it is asked for.
/// </summary>
public sealed class SpriteAtlas
{
    private const int FirstSize = 2048;

    /// <summary>As far as the two bytes of a <see cref="QuadVertex"/> reach.</summary>
    private const int LargestSize = 4096;

    /// <summary>Longest side of one sprite. Larger ones are backdrops, which bear being stretched.</summary>
    private const int LargestSprite = 1024;

    private const int LargestBlurrySprite = 192;

    /// <summary>Each picture keeps a clear border, or its neighbours would shine through at its edges.</summary>
    private const int Border = 1;

    private readonly Dictionary<(Sprite Sprite, int Width), AtlasRegion> _regions = [];
    private Shelves _shelves = new(FirstSize);

    /// <summary>Pixels along each side.</summary>
    public int Size { get; private set; } = FirstSize;

    /// <summary>Changes whenever the atlas is emptied: a region kept from another generation is worthless.</summary>
    public int Generation { get; private set; }

    /// <summary>Whether a picture has found no space since the atlas was last emptied.</summary>
    public bool IsFull { get; private set; }

    /// <summary>What has been painted and not yet taken. The window clears the list.</summary>
    public List<AtlasPatch> Patches { get; } = [];

    /// <summary>A spot of pure white, for plain areas of colour with hard edges.</summary>
    public PixelArea White => Get(Sprite.White, Sprite.White.Width).Area.Inset(1, 1);

    /// <summary>Finds a sprite in the atlas, and paints it when it is new in this size.</summary>
    /// <param name="width">Pixels. Every width is painted anew, so leave out scales that are animated.</param>
    public AtlasRegion Get(Sprite sprite, float width)
    {
        var largest = sprite.IsBlurry ? LargestBlurrySprite : LargestSprite;
        var widest = largest * MathF.Min(1, sprite.Width / sprite.Height);
        var key = (sprite, Width: Math.Max(1, (int)MathF.Round(MathF.Min(width, widest))));
        if (_regions.TryGetValue(key, out var region)) return region;

        return _regions[key] = Paint(sprite, key.Width);
    }

    /// <summary>The same for sizes that keep changing, as in the world: only powers of two are painted.</summary>
    public AtlasRegion GetAbout(Sprite sprite, float width) =>
        Get(sprite, BitOperations.RoundUpToPowerOf2((uint)Math.Clamp(width, 16, LargestSprite / 2)));

    /// <summary>
    /// Paints a picture that the caller keeps track of. The sizes are pixels, as are the canvas's units.
    /// </summary>
    public AtlasRegion Add(int width, int height, Action<SKCanvas> paint)
    {
        var (outerWidth, outerHeight) = (width + 2 * Border, height + 2 * Border);

        if (!_shelves.TryPlace(outerWidth, outerHeight, out var x, out var y))
        {
            IsFull = true;
            return default;
        }

        using var picture = new SKBitmap(outerWidth, outerHeight, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(Border, Border);
        canvas.ClipRect(SKRect.Create(width, height));
        paint(canvas);

        Patches.Add(new AtlasPatch(x, y, outerWidth, outerHeight, picture.Bytes));
        return new((ushort)(x + Border), (ushort)(y + Border), (ushort)width, (ushort)height);
    }

    /// <summary>Forgets all pictures.</summary>
    /// <param name="grow">For when the pictures of a single frame did not fit.</param>
    public void Empty(bool grow = false)
    {
        if (grow) Size = LargestSize;

        _shelves = new Shelves(Size);
        _regions.Clear();
        Patches.Clear();
        IsFull = false;
        Generation++;
    }

    // A lambda that holds on to parameters is allocated wherever its method begins, even if it is never reached.
    // So it has a method of its own, which runs only for new pictures.
    private AtlasRegion Paint(Sprite sprite, int width)
    {
        var height = Math.Max(1, (int)MathF.Round(width * sprite.Height / sprite.Width));

        return Add(width, height, canvas =>
        {
            canvas.Scale(width / sprite.Width, height / sprite.Height);
            sprite.Paint(canvas);
        });
    }
}
