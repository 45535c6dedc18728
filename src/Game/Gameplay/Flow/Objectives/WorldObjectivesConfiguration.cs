namespace ZentarKitIntegration.Load;

/// <summary>Switches the objectives of the worlds on or off.</summary>
public sealed class WorldObjectivesConfiguration
{
    public bool IsEnabled = true;
}
