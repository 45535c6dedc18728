namespace ZentarKitIntegration.Load;

/// <summary>The loot that the hero leaves at his grave.</summary>
public sealed class ReviveLootConfig
{
    public bool IsEnabled;

    /// <summary>Gems to pay for taking it back.</summary>
    public int RecoverAmount = 50;
}
