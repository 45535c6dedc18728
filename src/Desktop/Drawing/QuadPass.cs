using Raylib_cs;

namespace Grimhold.Desktop;

/// <summary>Draws everything flat, from the marks on the floor up to the interface.</summary>
internal sealed class QuadPass
{
    private readonly Shader _shader = new("quad.vert", "quad.frag");
    private readonly QuadBuffer _ground = new();
    private readonly QuadBuffer _world = new();
    private readonly QuadBuffer _overlay = new();
    private readonly QuadBuffer _canvas = new();

    private GpuTexture? _atlas;

    public void Upload(Frame frame)
    {
        if (_atlas?.Width != frame.Atlas.Size)
        {
            _atlas?.Dispose();
            _atlas = GpuTexture.Blank(frame.Atlas.Size);
        }

        foreach (var patch in frame.Atlas.Patches)
        {
            _atlas.Fill(patch);
        }

        frame.Atlas.Patches.Clear();
        _ground.Upload(frame.GroundQuads);
        _world.Upload(frame.WorldQuads);
        _overlay.Upload(frame.OverlayQuads);
        _canvas.Upload(frame.CanvasQuads);
    }

    public void DrawGround(Frame frame)
    {
        Begin(frame, frame.View.ViewProjection);
        _ground.Draw(frame.GroundQuads);
    }

    public void DrawWorld(Frame frame)
    {
        Begin(frame, frame.View.ViewProjection);
        _world.Draw(frame.WorldQuads);

        Rlgl.DisableDepthTest();
        _overlay.Draw(frame.OverlayQuads);
    }

    public void DrawCanvas(Frame frame)
    {
        Begin(frame, Projection.Canvas(frame.Width, frame.Height));
        Rlgl.DisableDepthTest();
        _canvas.Draw(frame.CanvasQuads);
    }

    /// <summary>Draws the interface as if it were world quads, so that the driver compiles that variant.</summary>
    public void Rehearse(Frame frame)
    {
        Begin(frame, Projection.Canvas(frame.Width, frame.Height));
        _canvas.Draw(frame.CanvasQuads);
    }

    /// <summary>Flat things are hidden by models but do not hide each other, so the depth is only read.</summary>
    private void Begin(Frame frame, Matrix4x4 viewProjection)
    {
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableDepthMask();

        _shader.Use();
        _shader.Set("viewProjection", viewProjection);
        _shader.Set("placeSize", 1f / (QuadVertex.StepsPerPixel * frame.Atlas.Size));
        _atlas?.Use();
    }
}
