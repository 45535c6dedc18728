namespace Grimhold.Store;

/// <summary>Stand-in for the starter offer: it is never made.</summary>
public sealed class SpecialOfferController : StandIn<SpecialOfferController>
{
    /// <summary>The labels that count down its time.</summary>
    public readonly List<Label> timerTexts = [];

    public SpecialOfferButton? specialOfferButton;

    public void OpenMenu() { }
}

/// <summary>Stand-in for the menu of the starter offer: it is never open.</summary>
public sealed class SpecialOfferMenuController : StandIn<SpecialOfferMenuController>
{
    public void CloseMenu() { }
}

/// <summary>Stand-in for the offers that come with levels: there is none.</summary>
public sealed class SpecialOfferLevelPackController : StandIn<SpecialOfferLevelPackController>
{
    public object? currentOffer;
    public SpecialOfferButton? specialOfferButton;
}

/// <summary>Stand-in for the menu of those offers: it does not open.</summary>
public sealed class SpecialOfferLevelPackMenuController : StandIn<SpecialOfferLevelPackMenuController>
{
    public void OpenMenu() { }
}

/// <summary>Stand-in for the button that buys an offer: it buys nothing.</summary>
public sealed class SpecialOfferButton : SceneComponent
{
    public void OnPurchase() { }
}

/// <summary>Stand-in for the card of a level's offer: it shows nothing.</summary>
public sealed class ShopSpecialOfferLevelPack : SceneComponent
{
    public void SetData(object? offer) { }
}
