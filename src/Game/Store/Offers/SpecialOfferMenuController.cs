namespace Grimhold.Store;

/// <summary>Stand-in for the menu of the starter offer: it is never open.</summary>
public sealed class SpecialOfferMenuController : StandIn<SpecialOfferMenuController>
{
    public void CloseMenu() { }
}
