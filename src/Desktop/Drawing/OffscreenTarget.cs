using Raylib_cs;

namespace Grimhold.Desktop;

/// <summary>
/// A framebuffer, with a size and a number of samples of its own. A window could only ask for samples when it
/// opens; this way the player can switch anti-aliasing on and off.
/// </summary>
/// <param name="samples">For each pixel; 0 for a plain picture, the only kind that can be stretched.</param>
internal sealed unsafe class OffscreenTarget(int samples)
{
    private const int Renderbuffer = 0x8D41;
    private const int Rgba8 = 0x8058;
    private const int Depth24 = 0x81A6;
    private const int ReadFramebuffer = 0x8CA8;
    private const int ColourBit = 0x4000;
    private const int Nearest = 0x2600;

    private readonly delegate* unmanaged<int, uint, void> _bind =
        (delegate* unmanaged<int, uint, void>)NativeGl.Find("glBindRenderbuffer");

    private readonly delegate* unmanaged<int, int, int, int, int, void> _reserve =
        (delegate* unmanaged<int, int, int, int, int, void>)NativeGl.Find("glRenderbufferStorageMultisample");

    private readonly delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void> _copy =
        (delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void>)NativeGl.Find("glBlitFramebuffer");

    private readonly uint _framebuffer = Rlgl.LoadFramebuffer();
    private readonly uint _colours = Rlgl.LoadTextureDepth(1, 1, useRenderBuffer: true);
    private readonly uint _depths = Rlgl.LoadTextureDepth(1, 1, useRenderBuffer: true);

    private (int Width, int Height) _size;

    public uint Framebuffer => _framebuffer;

    public void Begin(int width, int height)
    {
        if (_size != (width, height))
        {
            _size = (width, height);
            Reserve(_colours, Rgba8, FramebufferAttachType.ColorChannel0);
            Reserve(_depths, Depth24, FramebufferAttachType.Depth);
        }

        Rlgl.EnableFramebuffer(_framebuffer);
    }

    /// <summary>Fills another framebuffer of that size with the picture, and goes on there.</summary>
    public void CopyInto(uint target, int width, int height)
    {
        var filter = _size == (width, height) ? Nearest : NativeGl.Linear;

        Rlgl.EnableFramebuffer(target);
        Rlgl.BindFramebuffer(ReadFramebuffer, _framebuffer);
        _copy(0, 0, _size.Width, _size.Height, 0, 0, width, height, ColourBit, filter);
        Rlgl.EnableFramebuffer(target);
    }

    private void Reserve(uint buffer, int format, FramebufferAttachType place)
    {
        _bind(Renderbuffer, buffer);
        _reserve(Renderbuffer, samples, format, _size.Width, _size.Height);
        Rlgl.FramebufferAttach(_framebuffer, buffer, place, FramebufferAttachTextureType.Renderbuffer, 0);
    }
}
