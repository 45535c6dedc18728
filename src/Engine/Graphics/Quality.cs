namespace Grimhold.Engine;

/// <summary>What a machine can afford. Each step down gives up what is missed least.</summary>
public enum QualityLevel
{
    /// <summary>Soft shadows, anti-aliasing and per-pixel lighting.</summary>
    High,

    /// <summary>Shadows and per-vertex lighting, without anti-aliasing.</summary>
    Medium,

    /// <summary>No shadows, and plainer meshes.</summary>
    Low,
}

/// <summary>The quality that the player has chosen. A change shows in the next picture.</summary>
public static class Quality
{
    public static QualityLevel Level { get; set; }
}
