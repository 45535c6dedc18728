namespace ZentarKitIntegration.Load;

/// <summary>The later look of the missions' rewards.</summary>
public sealed class MissionsRewardUIUpdateConfig
{
    public bool IsEnabled;
}
