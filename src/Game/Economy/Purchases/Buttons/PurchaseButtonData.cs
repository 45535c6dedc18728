namespace Grimhold.Economy;

/// <summary>How to set up a <see cref="PurchaseButton"/>.</summary>
/// <param name="DisableWhenNotEnough">Hides the button while the player cannot pay.</param>
public readonly record struct PurchaseButtonData(
    PurchaseOption Option, AnalyticsPlacement AnalyticsPlacement,
    AdsPlacementType AdsPlacementType = AdsPlacementType.None, EventContext? EventContext = null,
    bool DisableWhenNotEnough = false, bool ShouldShowRewardCards = true);
