using Raylib_cs;

namespace Grimhold.Desktop;

/// <summary>Draws the models with their light.</summary>
internal sealed class ModelPass(ModelBuffer models, SceneLight light)
{
    private readonly ShaderByQuality _shaders = new(quality => quality switch
    {
        QualityLevel.High => new("model.vert", "model.frag"),
        QualityLevel.Medium => new("model-fast.vert", "model-fast.frag", "SHADOWS"),
        _ => new("model-fast.vert", "model-fast.frag"),
    });

    /// <param name="half">0 or 1: each draws one half of the meshes.</param>
    public void DrawSolid(Frame frame, int half)
    {
        if (frame.Models.Count == 0) return;

        light.Use(_shaders[frame.Quality], frame);
        Rlgl.EnableBackfaceCulling();
        models.DrawShapes(seeThrough: false, half);
    }

    public void DrawSeeThrough(Frame frame)
    {
        if (models.HasSeeThrough) DrawOutsides(frame, seeThrough: true);
    }

    /// <summary>
    /// Draws the opaque models as if they were transparent, so that the driver compiles that variant.
    /// </summary>
    public void Rehearse(Frame frame) => DrawOutsides(frame, seeThrough: false);

    /// <summary>A depth pass comes first, so that a fading body shows its outside alone and not its insides.</summary>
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
