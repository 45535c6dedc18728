namespace ZentarKitIntegration.Load;

/// <summary>Zones ask for their alternate price, if <see cref="RoomOpenRequirementConfig"/> is on too.</summary>
public sealed class RoomRequirementAlternateConfig
{
    public bool IsEnabled;
}
