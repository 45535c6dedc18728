namespace Grimhold.Store;

/// <summary>Stand-in for the menu of those offers: it does not open.</summary>
public sealed class SpecialOfferLevelPackMenuController : StandIn<SpecialOfferLevelPackMenuController>
{
    public void OpenMenu() { }

    public void CloseMenu() { }
}
