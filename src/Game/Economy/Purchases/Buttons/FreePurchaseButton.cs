/*
 * Lets the player claim the button's rewards without paying: the payment step succeeds at once, so
 * the click flow of the base class goes straight on to the grant.
 */
using R3;

namespace Grimhold.Economy;

/// <summary>Grants its rewards for free.</summary>
public sealed class FreePurchaseButton : PurchaseButton
{
    public override ReadOnlyReactiveProperty<bool> IsPurchasableReactive { get; } = AlwaysPurchasable;

    public override PurchaseOption PurchaseOption => new(PurchaseType.Free);

    protected override Task<bool> TryPurchase(CancellationToken token) => Task.FromResult(true);

    protected override void RefreshButtonText() => SetButtonTextInternal(LocaHelper.GetText("l_free"));

    protected override void OnInitialized(PurchaseButtonData data) { }
}
