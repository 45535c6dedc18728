namespace Grimhold.Publisher;

/// <summary>Switches the gear on.</summary>
public sealed class GearsRemoteConfig
{
    public bool IsEnable;
}
