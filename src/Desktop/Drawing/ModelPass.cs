using Raylib_cs;

namespace Grimhold.Desktop;

/// <summary>Draws the models with their light.</summary>
internal sealed class ModelPass(ModelBuffer models, RoomLight light)
{
    private readonly ShaderByQuality _shaders = new(quality => quality switch
    {
        QualityLevel.High => new("model.vert", "model.frag"),
        QualityLevel.Medium => new("model-fast.vert", "model-fast.frag", "SHADOWS"),
        _ => new("model-fast.vert", "model-fast.frag"),
    });

    private QualityLevel? _rehearsed;

    public void DrawSolid(Frame frame)
    {
        if (frame.Models.Count == 0) return;

        light.Use(_shaders[frame.Quality], frame);
        models.DrawShapes(seeThrough: false);
    }

    public void DrawSeeThrough(Frame frame)
    {
        if (_rehearsed != frame.Quality && frame.Models.Count > 0) Rehearse(frame);
        if (models.HasSeeThrough) DrawOutsides(frame, seeThrough: true);
    }

    /// <summary>
    /// A driver compiles a shader anew for each way of blending. Drawing into no pixel at all makes it do so while
    /// the world is still covered, and not when the first body fades.
    /// </summary>
    private void Rehearse(Frame frame)
    {
        _rehearsed = frame.Quality;
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(0, 0, 0, 0);
        DrawOutsides(frame, seeThrough: false);
        Rlgl.DisableScissorTest();
    }

    /// <summary>Their depth comes first, so that a fading body shows its outside alone and not its insides.</summary>
    private void DrawOutsides(Frame frame, bool seeThrough)
    {
        light.Use(_shaders[frame.Quality], frame);
        Rlgl.EnableBackfaceCulling();

        Rlgl.EnableDepthMask();
        Rlgl.ColorMask(false, false, false, false);
        models.DrawShapes(seeThrough);

        Rlgl.DisableDepthMask();
        Rlgl.ColorMask(true, true, true, true);
        models.DrawShapes(seeThrough);
    }
}
