namespace ZentarKitIntegration.Load;

/// <summary>The later form of the side missions: more gems, and a reminder when one can be played again.</summary>
public sealed class MissionsRewardUIUpdateConfig
{
    public bool IsEnabled;

    /// <summary>Factor on the gems that side missions pay.</summary>
    public float GemMultiplicationFactor = 2;
}
