namespace Grimhold.Engine;

/// <summary>How the world is drawn, on top of the <see cref="Quality"/>. A change shows in the next picture.</summary>
public sealed class RenderPipeline
{
    public static RenderPipeline Current { get; internal set; } = new();

    /// <summary>The world's resolution as a share of the window's. The interface always has the window's.</summary>
    public float RenderScale { get; set => field = Math.Clamp(value, 0.1f, 2); } = 1;

    public ShadowsFeature Shadows { get; } = new();

    public SmoothEdgesFeature SmoothEdges { get; } = new();

    public IReadOnlyList<RendererFeature> Features => [Shadows, SmoothEdges];
}

/// <summary>A step of drawing that can be left out. It runs only at a quality that includes it.</summary>
public abstract class RendererFeature
{
    public bool IsActive { get; set; } = true;
}

/// <summary>The shadows that the sun casts.</summary>
public sealed class ShadowsFeature : RendererFeature;

/// <summary>Multisample anti-aliasing of the world.</summary>
public sealed class SmoothEdgesFeature : RendererFeature;
