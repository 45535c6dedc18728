namespace Grimhold.Store;

/// <summary>Stand-in for the shop's carousel of level packs: it never makes its list.</summary>
public sealed class ShopSpecialOfferLevelController : StandIn<ShopSpecialOfferLevelController>
{
    public bool OfferListGenerated;
}
