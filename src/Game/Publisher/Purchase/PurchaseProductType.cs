namespace Grimhold.Publisher;

/// <summary>Whether a product, or a reward, can be had more than once.</summary>
public enum PurchaseProductType
{
    Consumable,
    NonConsumable,
    Subscription,
    Unknown,
}
