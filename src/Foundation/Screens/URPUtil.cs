namespace Util;

/// <summary>Gives access to the render scale, and to the features of the render pipeline by their type.</summary>
public static class URPUtil
{
    public static float RenderScale
    {
        get => GetPipelineAsset().RenderScale;
        set => GetPipelineAsset().RenderScale = value;
    }

    public static RenderPipeline GetPipelineAsset() => RenderPipeline.Current;

    /// <summary>The first feature of that type; null when the pipeline has none.</summary>
    public static T? GetRendererFeature<T>() where T : RendererFeature =>
        GetPipelineAsset().Features.OfType<T>().FirstOrDefault();

    public static bool IsRendererFeatureActive<T>(bool defaultValue = false) where T : RendererFeature =>
        GetRendererFeature<T>()?.IsActive ?? defaultValue;

    public static void SetRendererFeatureActive<T>(bool isActive) where T : RendererFeature =>
        GetRendererFeature<T>()?.IsActive = isActive;
}
