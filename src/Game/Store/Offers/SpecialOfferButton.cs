namespace Grimhold.Store;

/// <summary>Stand-in for the button that buys an offer: it buys nothing.</summary>
public sealed class SpecialOfferButton : SceneComponent
{
    public void OnPurchase() { }
}
