using Raylib_cs;

namespace Grimhold.Desktop;

/// <summary>
/// Real frames without any screen: on a server, or in a test that compares pictures. Linux only.
/// Raylib itself stays closed here, so its windows, input and timing must not be touched.
/// </summary>
internal sealed unsafe class MemoryDisplay : Display
{
    private readonly nint _display;

    public MemoryDisplay(int width, int height)
    {
        (Width, Height) = (width, height);

        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        _display = Egl.OpenWithoutSurface();
        Rlgl.LoadExtensions((void*)Egl.FunctionFinder);
        Rlgl.GlInit(width, height);

        Target = Rlgl.LoadFramebuffer();
        Attach(
            Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1),
            FramebufferAttachType.ColorChannel0,
            FramebufferAttachTextureType.Texture2D);
        Attach(
            Rlgl.LoadTextureDepth(width, height, useRenderBuffer: true),
            FramebufferAttachType.Depth,
            FramebufferAttachTextureType.Renderbuffer);
    }

    public override uint Target { get; }

    public override int Width { get; }

    public override int Height { get; }

    public override void Show() => NativeGl.Finish();

    public override void Dispose() => Egl.Close(_display);

    private void Attach(uint picture, FramebufferAttachType place, FramebufferAttachTextureType kind) =>
        Rlgl.FramebufferAttach(Target, picture, place, kind, mipLevel: 0);
}
