using Raylib_cs;

namespace Grimhold.Desktop;

/// <summary>Renders the shadow map: the scene's depth as seen from the sun, which later passes sample.</summary>
internal sealed class ShadowPass
{
    /// <summary>The distance between the samples of the map, in pixels of the map.</summary>
    private const float Blur = 0.6f;

    private const int MapSlot = 1;

    private readonly Shader _shader = new("shadow.vert", "shadow.frag");
    private readonly uint _target = Rlgl.LoadFramebuffer();
    private readonly uint _map;
    private readonly int _mapSize;

    private Matrix4x4 _projection;

    /// <param name="mapSize">Pixels along each side. A smaller map gives softer shadows.</param>
    public ShadowPass(int mapSize)
    {
        _mapSize = mapSize;
        _map = Rlgl.LoadTextureDepth(mapSize, mapSize, false);
        Rlgl.FramebufferAttach(_target, _map, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);

        // A framebuffer without a colour attachment is incomplete until its colour buffers are turned off.
        Rlgl.EnableFramebuffer(_target);
        NativeGl.SetDrawBuffer(NativeGl.None);
        NativeGl.SetReadBuffer(NativeGl.None);
        if (!Rlgl.FramebufferComplete(_target))
        {
            throw new CannotGoOnException("The graphics driver refuses the shadow map.");
        }

        Rlgl.DisableFramebuffer();

        // Reading it compares depths, and the linear filter then gives the mean of four results at no cost.
        Rlgl.EnableTexture(_map);
        NativeGl.SetTextureParameter(NativeGl.Texture2D, NativeGl.CompareMode, NativeGl.CompareToReference);
        NativeGl.SetTextureParameter(NativeGl.Texture2D, NativeGl.CompareFunction, NativeGl.LessOrEqual);
        NativeGl.SetTextureParameter(NativeGl.Texture2D, NativeGl.MagnifyFilter, NativeGl.Linear);
        NativeGl.SetTextureParameter(NativeGl.Texture2D, NativeGl.MinifyFilter, NativeGl.Linear);
        NativeGl.SetTextureParameter(NativeGl.Texture2D, NativeGl.WrapAcross, NativeGl.ClampToEdge);
        NativeGl.SetTextureParameter(NativeGl.Texture2D, NativeGl.WrapDown, NativeGl.ClampToEdge);
        Rlgl.DisableTexture();
    }

    public void Draw(Frame frame, ModelBuffer models)
    {
        _projection = ShadowBox.Around(frame.View, frame.Lighting.ToSun.Normalized(), _mapSize);

        Rlgl.EnableFramebuffer(_target);
        Rlgl.Viewport(0, 0, _mapSize, _mapSize);
        Rlgl.ClearScreenBuffers();

        // The shaders of this quality read the map in any case; an empty one shades nothing.
        if (!frame.HasShadows) return;

        _shader.Use();
        _shader.Set("sunProjection", _projection);

        // A depth bias; without it surfaces would shadow themselves in stripes.
        NativeGl.Enable(NativeGl.PolygonOffsetFill);
        NativeGl.PolygonOffset(bySlope: 2.2f, constant: 4);
        models.DrawShadows();
        NativeGl.Disable(NativeGl.PolygonOffsetFill);
    }

    /// <summary>Hands the map to a shader that includes light.glsl.</summary>
    public void Provide(Shader shader)
    {
        Rlgl.ActiveTextureSlot(MapSlot);
        Rlgl.EnableTexture(_map);
        Rlgl.ActiveTextureSlot(0);

        shader.Set("sunProjection", _projection);
        shader.Set("shadowMap", MapSlot);
        shader.Set("shadowBlur", Blur / _mapSize);
    }
}
