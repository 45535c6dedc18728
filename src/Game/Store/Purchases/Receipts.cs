using Newtonsoft.Json;

namespace Grimhold.Store;

// A receipt holds the purchase token and a signature, so the log names its parts and leaves out what they say.

/// <summary>A receipt of the Android store. Both texts are empty if it cannot be read.</summary>
public sealed class GooglePurchaseData
{
    public GooglePurchaseData(string receipt)
    {
        if (!Json.TryRead<Receipt>(receipt, out var outer) || !Json.TryRead<Payload>(outer.Payload, out var payload)
            || !Json.TryRead<Details>(payload.json, out var details))
        {
            Log.Warning("Could not parse receipt: " + Receipt.Withheld(receipt));
            return;
        }

        (inAppPurchaseData, inAppDataSignature, json) = (payload.json!, payload.signature ?? "", details);
        Log.Info("RECEIPT: \n" + Receipt.Withheld(receipt));
        Log.Info("inAppPurchaseData = " + Receipt.Withheld(inAppPurchaseData));
        Log.Info("inAppDataSignature = " + Receipt.Withheld(inAppDataSignature));
    }

    public string inAppPurchaseData { get; } = "";

    public string inAppDataSignature { get; } = "";

    public Details? json { get; }

    /// <summary>The store's data of the purchase.</summary>
    public sealed record Details(
        string? orderId, string? packageName, string? productId, string? purchaseTime, string? purchaseState,
        string? developerPayload, string? purchaseToken);

    private sealed record Payload(string? json, string? signature);
}

/// <summary>A receipt of the iOS store. Its payload is empty if it cannot be read.</summary>
public sealed class ApplePurchaseData
{
    public ApplePurchaseData(string receipt)
    {
        inAppPurchasePayload = Json.TryRead<Receipt>(receipt, out var outer) ? outer.Payload ?? "" : "";
        if (inAppPurchasePayload == "") Log.Warning("Could not parse receipt: " + Receipt.Withheld(receipt));
        else Log.Info("RECEIPT(Payload): \n" + Receipt.Withheld(inAppPurchasePayload));
    }

    public string inAppPurchasePayload { get; }
}

/// <summary>What both stores wrap their receipts in.</summary>
file sealed record Receipt([property: JsonProperty] string? Payload)
{
    public static string Withheld(string text) => $"({text.Length} characters)";
}
