using System.Runtime.InteropServices;
using Raylib_cs;
using Color = Grimhold.Engine.Color;

namespace Grimhold.Desktop;

/// <summary>Draws frames through Raylib's thin layer over OpenGL 3.3.</summary>
internal sealed class Painter
{
    private const int Rehearsals = 5;

    /// <summary>What stands beside the picture in a wide window.</summary>
    private static readonly Color Margin = 0x16142B;

    private readonly Display _display;
    private readonly ModelBuffer _meshes = new();
    private readonly SceneLight _light;
    private readonly FloorPass _floors = new();
    private readonly QuadPass _quads = new();
    private readonly Lazy<OffscreenTarget> _smooth = new(() => new(samples: 4));
    private readonly Lazy<OffscreenTarget> _scaled = new(() => new(samples: 0));
    private readonly ModelPass _models;
    private QualityLevel? _rehearsed;

    public Painter(Display display)
    {
        _display = display;
        var gpu = Marshal.PtrToStringUTF8(NativeGl.GetText(NativeGl.RendererName)) ?? "";
        _light = new SceneLight(hasGpu: !gpu.Contains("llvmpipe") && !gpu.Contains("Software"));
        _models = new ModelPass(_meshes, _light);
    }

    public void Draw(Frame frame)
    {
        if (_rehearsed != frame.Quality && frame.Models.Count > 0) Rehearse(frame);
        Paint(frame);
    }

    /// <summary>
    /// A driver compiles a shader anew for each blend mode, and again when a mesh has been drawn from several
    /// buffers. Pictures that are never shown make it do so while the world is still covered.
    /// </summary>
    private void Rehearse(Frame frame)
    {
        _rehearsed = frame.Quality;
        for (var i = 0; i < Rehearsals; i++) Paint(frame);

        Rlgl.EnableDepthTest();
        _quads.Rehearse(frame);
        _models.Rehearse(frame);
    }

    private void Paint(Frame frame)
    {
        Frame.DrawCalls = 0;

        // Whatever is uploaded after the first draw call has to wait for the GPU.
        _meshes.Upload(frame);
        _floors.Upload(frame);
        _quads.Upload(frame);

        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        _light.DrawShadows(frame, _meshes);

        PaintWorld(frame);
        Rlgl.Viewport(_display.PictureLeft, 0, frame.Width, frame.Height);
        _quads.DrawCanvas(frame);
    }

    private void PaintWorld(Frame frame)
    {
        var (width, height) = (Scaled(_display.Width, frame), Scaled(_display.Height, frame));
        var scaled = frame.Pipeline.RenderScale == 1 ? null : _scaled.Value;
        var smooth = frame.HasSmoothEdges ? _smooth.Value : null;

        Rlgl.EnableFramebuffer(_display.Target);
        scaled?.Begin(width, height);
        smooth?.Begin(width, height);

        Clear(frame);
        _models.DrawSolid(frame, half: 0);
        _floors.Draw(frame, _light);
        _models.DrawSolid(frame, half: 1);
        _quads.DrawGround(frame);
        _models.DrawSeeThrough(frame);
        _quads.DrawWorld(frame);

        smooth?.CopyInto(scaled?.Framebuffer ?? _display.Target, width, height);
        scaled?.CopyInto(_display.Target, _display.Width, _display.Height);
        ClearMargins(frame);
    }

    private static int Scaled(int pixels, Frame frame) => (int)MathF.Ceiling(pixels * frame.Pipeline.RenderScale);

    private void Clear(Frame frame)
    {
        var left = Scaled(_display.PictureLeft, frame);
        var (width, height) = (Scaled(frame.Width, frame), Scaled(frame.Height, frame));
        _light.Picture = new Box2(new(left, 0), new(left + width, height));
        Rlgl.Viewport(left, 0, width, height);

        Clear(frame.Lighting.Background ?? frame.Lighting.Fog);
    }

    /// <summary>Comes after the world: one that is drawn smaller does not end at a whole pixel of the window.</summary>
    private void ClearMargins(Frame frame)
    {
        if (frame.Width == _display.Width) return;

        var (left, right) = (_display.PictureLeft, _display.PictureLeft + frame.Width);
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(0, 0, left, _display.Height);
        Clear(Margin);
        Rlgl.Scissor(right, 0, _display.Width - right, _display.Height);
        Clear(Margin);
        Rlgl.DisableScissorTest();
    }

    private static void Clear(Color color)
    {
        var bytes = color.ToVector() * byte.MaxValue;
        Rlgl.ClearColor((byte)bytes.X, (byte)bytes.Y, (byte)bytes.Z, byte.MaxValue);
        Rlgl.ClearScreenBuffers();
    }
}
