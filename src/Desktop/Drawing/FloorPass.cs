using Raylib_cs;

namespace Grimhold.Desktop;

/// <summary>
/// Draws the painted floors. They come between the models: what the first half hides costs nothing any more, and a
/// software renderer fills the rest on other cores while this one still hands it the second half.
/// </summary>
internal sealed class FloorPass
{
    private const int CornersOfTwoTriangles = 6;
    private const int LargestPattern = 1024;

    private readonly ShaderByQuality _shaders = new(quality => quality switch
    {
        QualityLevel.High => new("floor.vert", "floor.frag", "SOFT_SHADOWS"),
        QualityLevel.Medium => new("floor.vert", "floor.frag", "SHADOWS"),
        _ => new("floor.vert", "floor.frag"),
    });

    private readonly GpuCache<Sprite, GpuTexture> _patterns = new();

    /// <summary>The shader generates the vertices, but OpenGL still requires a vertex array to be bound.</summary>
    private readonly uint _emptyLayout = Rlgl.LoadVertexArray();

    public void Upload(Frame frame)
    {
        foreach (var floor in frame.Floors)
        {
            PatternOf(floor, frame);
        }

        _patterns.EndFrame();
    }

    public void Draw(Frame frame, SceneLight light)
    {
        if (frame.Floors.Count == 0) return;

        var shader = _shaders[frame.Quality];
        light.Use(shader, frame);

        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableVertexArray(_emptyLayout);

        foreach (var floor in frame.Floors)
        {
            PatternOf(floor, frame).Use();
            shader.Set("pose", floor.Pose);
            shader.Set("size", floor.Size);

            // The picture's y runs down, the world's z runs away from the viewer.
            shader.Set("patternsPerMetre", new Vector2(1, -1) / floor.PatternSize);
            shader.Set("tintAndEdgeShade", floor.Tint.ToVector() with { W = floor.EdgeShade });
            Rlgl.DrawVertexArray(0, CornersOfTwoTriangles);
            Frame.DrawCalls++;
        }

        Rlgl.DisableVertexArray();
        NativeGl.Flush();
    }

    private GpuTexture PatternOf(Floor floor, Frame frame) =>
        _patterns.Get(floor.Pattern, (floor, frame), static source => Paint(source.floor, source.frame));

    private static GpuTexture Paint(Floor floor, Frame frame)
    {
        var pixelsPerMetre = frame.Height > 1200 ? 128 : 64;
        var size = Vector2.Clamp(floor.PatternSize * pixelsPerMetre, Vector2.One, new Vector2(LargestPattern));
        return GpuTexture.Repeating(floor.Pattern, PowerOfTwo(size.X), PowerOfTwo(size.Y));
    }

    /// <summary>For any other size a software driver compiles a second, slower shader in the middle of play.</summary>
    private static int PowerOfTwo(float pixels) => (int)BitOperations.RoundUpToPowerOf2((uint)pixels);
}
