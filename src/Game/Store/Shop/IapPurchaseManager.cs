namespace Grimhold.Store;

/// <summary>Stand-in for purchases with money: no product has a price.</summary>
public sealed class IapPurchaseManager : StandIn<IapPurchaseManager>
{
    public readonly Dictionary<string, string> PriceTexts = [];

    public string GetProductPriceText(string productId) => PriceTexts.GetValueOrDefault(productId, "");
}
