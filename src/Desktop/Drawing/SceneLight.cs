using Color = Grimhold.Engine.Color;

namespace Grimhold.Desktop;

/// <summary>Gives the shaders of the world what they have in common: the view, the light and the shadows.</summary>
/// <param name="hasGpu">Whether the best quality can afford a fine shadow map.</param>
internal sealed class SceneLight(bool hasGpu)
{
    private readonly Lazy<ShadowPass> _shadows = new(() => new(mapSize: 768));

    /// <summary>In a large window the coarser map would draw saw teeth on bodies.</summary>
    private readonly Lazy<ShadowPass> _fineShadows = new(() => new(mapSize: 1536));

    /// <summary>Where the world lies in the target, in pixels.</summary>
    public Box2 Picture { get; set; }

    public void DrawShadows(Frame frame, ModelBuffer models)
    {
        if (IsShaded(frame)) ShadowsOf(frame).Draw(frame, models);
    }

    public void Use(Shader shader, Frame frame)
    {
        var (view, lighting) = (frame.View, frame.Lighting);
        var toSun = lighting.ToSun.Normalized();
        var focus = view.Focus;
        var clearRadius = lighting.FogStart * Vector3.Distance(view.Position, focus);

        shader.Use();
        shader.Set("viewProjection", view.ViewProjection);
        shader.Set("toSun", toSun);
        shader.Set("toEye", -view.Forward);
        shader.Set("betweenSunAndEye", (toSun - view.Forward).Normalized());
        shader.Set("sunLight", AsLight(lighting.Sun) * lighting.SunStrength);
        shader.Set("skyLight", AsLight(lighting.Sky) * lighting.SkyStrength);
        shader.Set("bounceLight", AsLight(lighting.Bounce));
        shader.Set("fogLight", AsLight(lighting.Fog));
        shader.Set("clearing", new Vector4(focus.X, focus.Z, clearRadius, lighting.FogStrength));
        shader.Set("picture", new Vector4(Picture.Center, 1 / Picture.Size.X, 1 / Picture.Size.Y));

        if (IsShaded(frame)) ShadowsOf(frame).Provide(shader);
    }

    private ShadowPass ShadowsOf(Frame frame) =>
        (hasGpu && frame.Quality == QualityLevel.High ? _fineShadows : _shadows).Value;

    private static bool IsShaded(Frame frame) =>
        frame.Quality != QualityLevel.Low && frame.Models.Count + frame.Floors.Count > 0;

    /// <summary>Lighting is computed in linear space, approximated by squaring the sRGB colour.</summary>
    private static Vector3 AsLight(Color color) => (color.ToVector() * color.ToVector()).AsVector3();
}
