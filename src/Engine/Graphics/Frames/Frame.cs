namespace Grimhold.Engine;

/// <summary>
/// Everything the next picture shows, as plain data. It is gathered anew each time and drawn as a whole.
/// </summary>
public sealed class Frame
{
    /// <summary>How many draw calls the last picture took; 0 without a window.</summary>
    public static int DrawCalls { get; set; }

    /// <summary>
    /// Whether another frame follows at once. A new screen then gets its pictures over its first few frames, instead
    /// of holding up the game until all are painted.
    /// </summary>
    public bool IsLive { get; set; }

    /// <summary>Size of the picture in pixels.</summary>
    public int Width { get; set; }

    public int Height { get; set; }

    public View View { get; set; }

    public QualityLevel Quality { get; set; }

    public RenderPipeline Pipeline { get; private set; } = RenderPipeline.Current;

    public bool HasShadows => Quality != QualityLevel.Low && Pipeline.Shadows.IsActive;

    public bool HasSmoothEdges => Quality == QualityLevel.High && Pipeline.SmoothEdges.IsActive;

    public Lighting Lighting { get; set; } = Lighting.Default;

    /// <summary>The texture of all quads.</summary>
    public SpriteAtlas Atlas { get; } = new();

    public ModelList Models { get; } = new();

    /// <summary>From the highest to the lowest, so that the depth test discards what is covered.</summary>
    public List<Floor> Floors { get; } = [];

    /// <summary>Shades and marks on the floor, in metres. They are drawn before all other quads.</summary>
    public QuadList GroundQuads { get; } = new();

    /// <summary>Particles, trails and signs, in metres. Models hide them.</summary>
    public QuadList WorldQuads { get; } = new();

    /// <summary>Bars and numbers in the world, in metres. Nothing but the interface hides them.</summary>
    public QuadList OverlayQuads { get; } = new();

    /// <summary>The interface, over everything else, in pixels from the upper left.</summary>
    public QuadList CanvasQuads { get; } = new();

    /// <summary>Fills it with what the main camera and the canvases show now.</summary>
    public void Gather(QualityLevel quality)
    {
        (Width, Height, Quality, Lighting) = (Screen.Width, Screen.Height, quality, SceneLighting.Current);
        Pipeline = RenderPipeline.Current;
        Atlas.BeginFrame(IsLive);
        Collect();
        if (Atlas.WaitForNewPictures()) Collect();

        // A full atlas mostly holds sprites that are no longer shown. It grows only if clearing it was not enough.
        for (var attempt = 0; attempt < 2 && Atlas.IsFull; attempt++)
        {
            Atlas.Empty(grow: attempt > 0);
            Collect();
        }
    }

    private void Collect()
    {
        Clear();

        if (Camera.Main is { } camera)
        {
            View = camera.View;
            Renderers.Draw(this);
        }

        Canvases.Draw(this);
    }

    public void Clear()
    {
        Models.Clear();
        Floors.Clear();
        GroundQuads.Clear();
        WorldQuads.Clear();
        OverlayQuads.Clear();
        CanvasQuads.Clear();
    }
}
