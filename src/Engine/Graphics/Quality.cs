namespace Grimhold.Engine;

/// <summary>What a machine can afford. Each step down gives up what is missed least.</summary>
public enum QualityLevel
{
    /// <summary>Shadows and smooth edges.</summary>
    High,

    /// <summary>Shadows, but hard edges.</summary>
    Medium,

    /// <summary>No shadows, plainer meshes, and light worked out per corner instead of per pixel.</summary>
    Low,
}

/// <summary>The quality that the player has chosen. A change shows in the next picture.</summary>
public static class Quality
{
    public static QualityLevel Level { get; set; }
}
