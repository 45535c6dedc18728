namespace Grimhold.Publisher;

/// <summary>The daily and weekly missions and the achievements.</summary>
public sealed class MissionsAchivementsConfig
{
    public bool enabled = true;

    /// <summary>The level from which their button shows.</summary>
    public int visibleAtLevel = 2;

    /// <summary>Factor on the gems of achievements.</summary>
    public float GemMultiplier = 1;
}
