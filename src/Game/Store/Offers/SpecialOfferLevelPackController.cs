namespace Grimhold.Store;

/// <summary>Stand-in for the offers that come with levels: there is none.</summary>
public sealed class SpecialOfferLevelPackController : StandIn<SpecialOfferLevelPackController>
{
    public object? currentOffer;
    public SpecialOfferButton? specialOfferButton;
    public bool isLevelOfferAvailable;
    public Action? OnLevelPackPurchased;

    public void UpdateMenu() { }
}
