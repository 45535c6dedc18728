using System.Diagnostics;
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

    /// <summary>Longest side of one sprite. Larger ones are backdrops, which can be stretched.</summary>
    private const int LargestSprite = 1024;

    private const int LargestBlurrySprite = 192;

    /// <summary>Each picture keeps a transparent border, or its neighbours would bleed in at its edges.</summary>
    private const int Border = 1;

    private readonly Dictionary<(Sprite Sprite, int Width), AtlasRegion> _regions = [];
    private readonly Dictionary<Sprite, AtlasRegion> _lastPainted = [];

    /// <summary>The sprites' pixels are kept, so that emptying it does not mean painting all that is shown.</summary>
    private Dictionary<(Sprite Sprite, int Width), AtlasPatch> _pictures = [], _formerPictures = [];

    private Shelves _shelves = new(FirstSize);
    private TimeSpan _timeLeft = TimeSpan.MaxValue;

    /// <summary>Pixels along each side.</summary>
    public int Size { get; private set; } = FirstSize;

    /// <summary>Changes whenever the atlas is emptied: a region kept from another generation is invalid.</summary>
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
        var key = (sprite, Width: PixelsFor(sprite, width));
        if (_regions.TryGetValue(key, out var region)) return region;

        return _lastPainted[sprite] = _regions[key] = Paint(sprite, key.Width);
    }

    /// <summary>
    /// The same for a picture that can wait. Once the frame's time for painting is spent, it returns the sprite in
    /// another size, or an empty region if there is none yet.
    /// </summary>
    public AtlasRegion GetSoon(Sprite sprite, float width) =>
        _timeLeft > TimeSpan.Zero || _regions.ContainsKey((sprite, PixelsFor(sprite, width)))
            ? Get(sprite, width)
            : _lastPainted.GetValueOrDefault(sprite);

    /// <param name="paintingTime">How long it may paint before <see cref="GetSoon"/> puts pictures off.</param>
    public void BeginFrame(TimeSpan paintingTime)
    {
        _timeLeft = paintingTime;
        _formerPictures.Clear();
    }

    /// <summary>The same for sizes that keep changing, as in the world: only powers of two are painted.</summary>
    public AtlasRegion GetAbout(Sprite sprite, float width) =>
        Get(sprite, BitOperations.RoundUpToPowerOf2((uint)Math.Clamp(width, 16, LargestSprite / 2)));

    /// <summary>
    /// Paints a picture that the caller keeps track of. The sizes are pixels, as are the canvas's units.
    /// </summary>
    public AtlasRegion Add(int width, int height, Action<SKCanvas> paint) => Place(Render(width, height, paint));

    /// <summary>Forgets all pictures. Those still shown come back in the same frame, or they would flicker.</summary>
    /// <param name="grow">For when the pictures of a single frame did not fit.</param>
    public void Empty(bool grow = false)
    {
        if (grow) Size = LargestSize;

        _shelves = new Shelves(Size);
        _timeLeft = TimeSpan.MaxValue;
        (_formerPictures, _pictures) = (_pictures, []);
        _regions.Clear();
        _lastPainted.Clear();
        Patches.Clear();
        IsFull = false;
        Generation++;
    }

    private static int PixelsFor(Sprite sprite, float width)
    {
        var largest = sprite.IsBlurry ? LargestBlurrySprite : LargestSprite;
        var widest = largest * MathF.Min(1, sprite.Width / sprite.Height);
        return Math.Max(1, (int)MathF.Round(MathF.Min(width, widest)));
    }

    // A closure over parameters is allocated at the start of its method, even if the lambda is never reached. So the
    // lambda has a method of its own, which runs only for new pictures.
    private AtlasRegion Paint(Sprite sprite, int width)
    {
        var height = Math.Max(1, (int)MathF.Round(width * sprite.Height / sprite.Width));
        if (!_formerPictures.TryGetValue((sprite, width), out var picture))
        {
            picture = Render(width, height, canvas =>
            {
                canvas.Scale(width / sprite.Width, height / sprite.Height);
                sprite.Paint(canvas);
            });
        }

        return Place(_pictures[(sprite, width)] = picture);
    }

    /// <summary>Paints a picture with its border into a patch that has no place yet.</summary>
    private AtlasPatch Render(int width, int height, Action<SKCanvas> paint)
    {
        var began = Stopwatch.GetTimestamp();
        using var picture =
            new SKBitmap(width + 2 * Border, height + 2 * Border, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(Border, Border);
        canvas.ClipRect(SKRect.Create(width, height));
        paint(canvas);

        _timeLeft -= Stopwatch.GetElapsedTime(began);
        return new(0, 0, picture.Width, picture.Height, picture.Bytes);
    }

    private AtlasRegion Place(AtlasPatch picture)
    {
        if (!_shelves.TryPlace(picture.Width, picture.Height, out var x, out var y))
        {
            IsFull = true;
            return default;
        }

        Patches.Add(picture with { X = x, Y = y });
        var (width, height) = (picture.Width - 2 * Border, picture.Height - 2 * Border);
        return new((ushort)(x + Border), (ushort)(y + Border), (ushort)width, (ushort)height);
    }
}
