namespace Grimhold.Engine;

/// <summary>The surface on which the game is shown. Lengths are pixels, counted from the lower left.</summary>
public static class Screen
{
    private const int DefaultWidth = 540;
    private const int DefaultHeight = 960;
    private const float PlainDpi = 96;

    public static int Width { get; private set; } = DefaultWidth;

    public static int Height { get; private set; } = DefaultHeight;

    public static Vector2 Size => new(Width, Height);

    /// <summary>Pixels per inch, never 0.</summary>
    public static float Dpi { get; private set; } = PlainDpi;

    /// <summary>What notches and round corners hide at each edge. A window has none.</summary>
    public static Padding Insets { get; set; }

    /// <summary>The part of the screen in which everything can be seen and touched.</summary>
    public static Box2 SafeArea => new Box2(Vector2.Zero, Size).Inset(Insets);

    /// <summary>Takes the size of the window. A minimised one has none, and leaves the last size in force.</summary>
    public static void Resize(int width, int height, float windowScale = 1)
    {
        if (width <= 0 || height <= 0) return;

        (Width, Height) = (width, height);
        Dpi = PlainDpi * (windowScale > 0 ? windowScale : 1);
    }

    internal static void Reset()
    {
        Resize(DefaultWidth, DefaultHeight);
        Insets = default;
    }
}
