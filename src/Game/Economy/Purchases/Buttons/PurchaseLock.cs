namespace Grimhold.Economy;

/// <summary>Locks all controls below it while one of them takes a payment, so that only one choice is made.</summary>
public sealed class PurchaseLock : SceneComponent
{
    protected override void OnWake()
    {
        var group = Require<Group>();
        foreach (var button in FindAllBelow<PurchaseButton>(includeInactive: true))
        {
            button.OnPurchaseStarted += () => group.Interactable = false;
            button.OnPurchaseComplete += () => group.Interactable = true;
            button.OnPurchaseFailed += () => group.Interactable = true;
        }
    }
}
