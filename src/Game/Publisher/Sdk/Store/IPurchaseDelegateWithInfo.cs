namespace Grimhold.Publisher;

/// <summary>Why the store could not start.</summary>
public enum ZentarInitializationFailureReason
{
    PurchasingUnavailable,
}

/// <summary>Why a purchase was not made.</summary>
public enum ZentarPurchaseFailureReason
{
    ProductUnavailable,
    ExistingPurchasePending,
    UserCancelled,
    PaymentDeclined,
}

/// <summary>How a restore ended.</summary>
public enum RestorePurchasesResult
{
    SuccessRestorationProcess,
    FailedRestorationProcess,
}

/// <summary>A product of the store. It has a transaction id only when it stands for one purchase.</summary>
public sealed record ProductReceivedInfo(
    string ProductId, PurchaseProductType ProductType, double Price, string? TransactionId = null)
{
    public string Currency => "USD";

    public string PriceText => $"${Price:0.00}";
}

/// <summary>What the store has found out about a completed purchase.</summary>
public sealed record PurchaseValidation(bool? IsRestoration);

/// <summary>Is notified of the outcome of the store's initialisation.</summary>
public interface IPurchaseDelegateBase
{
    void OnInitializeSuccess() { }

    void OnInitializeFailure(ZentarInitializationFailureReason reason) { }
}

/// <summary>Receives the outcome of every purchase, whoever began it.</summary>
public interface IPurchaseDelegateWithInfo : IPurchaseDelegateBase
{
    /// <summary>Returns false to have the completion delivered again, to all delegates.</summary>
    bool OnPurchaseComplete(ProductReceivedInfo? productInfo, PurchaseValidation? validation);

    void OnPurchaseFailure(ZentarPurchaseFailureReason reason, ProductReceivedInfo? productInfo) { }
}
