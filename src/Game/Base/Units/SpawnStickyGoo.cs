namespace Grimhold.Base;

/// <summary>The look of a trap's goo.</summary>
public sealed class SpawnStickyGoo : SceneComponent
{
    [Authored] public Renderer? _lineRenderer;
    [Authored] public Material? _gooMat;
}
