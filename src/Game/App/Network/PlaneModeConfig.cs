namespace Grimhold.Publisher;

/// <summary>The notice for players without a connection. Premium players never see it.</summary>
public sealed class PlaneModeConfig
{
    public bool PlaneModeEnabled = true;

    /// <summary>Games that may be played without a connection.</summary>
    public int AllowedGames = 1;

    /// <summary>Seconds between two checks of the connection.</summary>
    public float CheckConnectionInterval = 3;

    /// <summary>Seconds between two attempts to connect again.</summary>
    public float AutoReconnectInterval = 1;

    /// <summary>The notice offers the purchase that removes ads.</summary>
    public bool ShowNoAdsButton = true;
}
