namespace ZentarKitIntegration.Load;

/// <summary>Turns the shop's free gems into a chain that is claimed link by link.</summary>
public sealed class DaisyChainConfig
{
    public bool IsEnabled;

    /// <summary>Gems of each link; the last entry serves all further ones.</summary>
    public int[] GemAmounts = [5, 10, 15, 20, 25, 30, 35, 40, 45, 50];

    /// <summary>Minutes until the chain begins again.</summary>
    public int ResetMinutes = 720;
}
