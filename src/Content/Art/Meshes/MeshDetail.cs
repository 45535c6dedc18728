namespace Grimhold.Content.Art;

/// <summary>How finely shapes are built. The same code makes the meshes for every level.</summary>
public enum MeshDetail
{
    /// <summary>For pictures from close by.</summary>
    Full,

    /// <summary>For play: seen from above, undersides and the smallest roundings are left out.</summary>
    Standard,

    /// <summary>For slow machines: edges are sharp, and the smallest ornaments are missing.</summary>
    Plain,
}
