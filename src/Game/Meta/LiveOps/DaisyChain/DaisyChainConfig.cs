namespace ZentarKitIntegration.Load;

/// <summary>Turns the shop's free gems into a chain that is claimed link by link.</summary>
public sealed class DaisyChainConfig
{
    private const int DefaultResetMinutes = 720;

    public bool IsEnabled;

    /// <summary>Gems of each link.</summary>
    public int[] GemAmounts = [5, 10, 15, 20, 25, 30, 35, 40, 45, 50];

    /// <summary>Minutes until the chain begins again. A value below 1 counts as the default.</summary>
    public int ResetMinutes = DefaultResetMinutes;

    internal TimeSpan Period => TimeSpan.FromMinutes(ResetMinutes >= 1 ? ResetMinutes : DefaultResetMinutes);
}
