namespace Zentar;

/// <summary>Switches for diagnostics, read straight from the SDK.</summary>
public sealed class KillSwitches
{
    /// <summary>Builds in test mode show their debug information.</summary>
    public bool DebugInfoEnabled;
}
