namespace Grimhold.Store;

/// <summary>Tickets that give the reward of a video without the video.</summary>
public sealed class SkipItsConfiguration
{
    public bool IsEnabled;

    /// <summary>Gems paid for each ticket that is left when they go out of use.</summary>
    public int SkipItsPriceAsGem = 50;

    /// <summary>A VIP watches no videos, and so needs no tickets.</summary>
    public bool IsActive => IsEnabled && DataManager.Instance?.Get<AdDataContainer>().IsVip != true;
}
