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

    /// <summary>
    /// How long a frame waits for other cores to paint what it was the first to ask for. Icons are ready by then; large
    /// pictures take several frames anyway.
    /// </summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMilliseconds(4);

    private readonly Dictionary<(Sprite Sprite, int Width), AtlasRegion> _regions = [];
    private readonly Dictionary<Sprite, AtlasRegion> _lastPainted = [];

    /// <summary>The sprites' pixels are kept, so that emptying it does not mean painting all that is shown.</summary>
    private Dictionary<(Sprite Sprite, int Width), AtlasPatch> _pictures = [], _formerPictures = [];

    /// <summary>What other cores are painting.</summary>
    private readonly Dictionary<(Sprite Sprite, int Width), Task<AtlasPatch>> _underWay = [];

    private Skyline _skyline = new(FirstSize);
    private bool _isLive;
    private bool _hasBegunPictures;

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
    /// The same for a picture that can wait: other cores paint it for a live frame. Until it is ready, it returns the
    /// sprite in another size, or an empty region if there is none yet.
    /// </summary>
    public AtlasRegion GetSoon(Sprite sprite, float width)
    {
        var key = (sprite, Width: PixelsFor(sprite, width));
        if (!_isLive || _regions.ContainsKey(key) || _formerPictures.ContainsKey(key)) return Get(sprite, width);

        if (!_underWay.ContainsKey(key)) Begin(key);
        return _lastPainted.GetValueOrDefault(sprite);
    }

    /// <param name="isLive">Whether another frame follows at once, so that pictures can wait.</param>
    public void BeginFrame(bool isLive)
    {
        _isLive = isLive;
        _formerPictures.Clear();
        AddFinished();
    }

    /// <summary>Waits a moment for pictures that this frame has asked for. Returns whether there were any.</summary>
    public bool WaitForNewPictures()
    {
        if (!_hasBegunPictures) return false;

        _hasBegunPictures = false;
        Task.WaitAll([.. _underWay.Values], Patience);
        AddFinished();
        return true;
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

        _skyline = new Skyline(Size);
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

    private void AddFinished()
    {
        foreach (var (key, painting) in _underWay)
        {
            if (!painting.IsCompleted) continue;

            Get(key.Sprite, key.Width);
            _underWay.Remove(key);
        }
    }

    private AtlasRegion Paint(Sprite sprite, int width)
    {
        var key = (sprite, width);
        if (!_formerPictures.TryGetValue(key, out var picture))
            picture = _underWay.Remove(key, out var painting) ? painting.Result : Render(sprite, width);

        return Place(_pictures[key] = picture);
    }

    // A closure over parameters is allocated at the start of its method, even if the lambda is never reached. So each
    // lambda has a method of its own, which runs only for new pictures.
    private void Begin((Sprite Sprite, int Width) key)
    {
        _hasBegunPictures = true;
        _underWay[key] = Task.Run(() => Render(key.Sprite, key.Width));
    }

    private static AtlasPatch Render(Sprite sprite, int width)
    {
        var height = Math.Max(1, (int)MathF.Round(width * sprite.Height / sprite.Width));
        return Render(width, height, canvas =>
        {
            canvas.Scale(width / sprite.Width, height / sprite.Height);
            Log.Guard(sprite.Paint, canvas, sprite.Name);
        });
    }

    /// <summary>Paints a picture with its border into a patch that has no place yet.</summary>
    private static AtlasPatch Render(int width, int height, Action<SKCanvas> paint)
    {
        using var picture =
            new SKBitmap(width + 2 * Border, height + 2 * Border, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(Border, Border);
        canvas.ClipRect(SKRect.Create(width, height));
        paint(canvas);
        return new(0, 0, picture.Width, picture.Height, picture.Bytes);
    }

    private AtlasRegion Place(AtlasPatch picture)
    {
        if (!_skyline.TryPlace(picture.Width, picture.Height, out var x, out var y))
        {
            IsFull = true;
            return default;
        }

        Patches.Add(picture with { X = x, Y = y });
        var (width, height) = (picture.Width - 2 * Border, picture.Height - 2 * Border);
        return new((ushort)(x + Border), (ushort)(y + Border), (ushort)width, (ushort)height);
    }
}
