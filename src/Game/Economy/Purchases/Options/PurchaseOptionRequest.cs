/*
 * Carries one option and its callbacks to the handler, which builds the button from the rest.
 */
namespace Grimhold.Economy;

/// <summary>Asks a <see cref="PurchaseOptionsHandler"/> for the button of one option.</summary>
public readonly record struct PurchaseOptionRequest(
    PurchaseOption Option, AnalyticsPlacement AnalyticsPlacement, Action? OnPurchaseComplete = null,
    Action? OnPurchaseFailed = null, AdsPlacementType AdsPlacementType = AdsPlacementType.None,
    EventContext? EventContext = null, bool DisableWhenNotEnough = false, bool ShouldShowRewardCards = true)
{
    /// <summary>
    /// Leaves both callbacks out: the handler keeps the request and calls them itself when the
    /// button reports its outcome.
    /// </summary>
    public PurchaseButtonData ToButtonData() =>
        new(Option, AnalyticsPlacement, AdsPlacementType, EventContext, DisableWhenNotEnough, ShouldShowRewardCards);
}
