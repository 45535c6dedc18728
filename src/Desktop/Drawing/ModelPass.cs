using Raylib_cs;

namespace Grimhold.Desktop;

/// <summary>Draws the models with their light.</summary>
internal sealed class ModelPass(ModelBuffer models, RoomLight light)
{
    private readonly Lazy<Shader> _solid = new(() => new("model.vert", "model.frag", "SHADOWS"));
    private readonly Lazy<Shader> _seeThrough = new(() => new("model.vert", "model.frag", "SHADOWS", "SEE_THROUGH"));
    private readonly Lazy<Shader> _fast = new(() => new("model-fast.vert", "model-fast.frag"));

    public void DrawSolid(Frame frame)
    {
        if (frame.Models.Count == 0) return;

        light.Use(frame.HasShadows ? _solid.Value : _fast.Value, frame);
        models.DrawShapes(seeThrough: false);
    }

    /// <summary>Their depth comes first, so that a fading body shows its outside alone and not its insides.</summary>
    public void DrawSeeThrough(Frame frame)
    {
        if (!models.HasSeeThrough) return;

        light.Use(frame.HasShadows ? _seeThrough.Value : _fast.Value, frame);
        Rlgl.EnableBackfaceCulling();

        Rlgl.EnableDepthMask();
        Rlgl.ColorMask(false, false, false, false);
        models.DrawShapes(seeThrough: true);

        Rlgl.DisableDepthMask();
        Rlgl.ColorMask(true, true, true, true);
        models.DrawShapes(seeThrough: true);
    }
}
