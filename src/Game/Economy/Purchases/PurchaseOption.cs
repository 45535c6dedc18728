namespace Grimhold.Economy;

/// <summary>A way to pay and its price. Two options that differ only in price are equal.</summary>
public readonly record struct PurchaseOption(PurchaseType PurchaseType, string? Identifier = null, uint Cost = 0)
{
    /// <summary>Whether it names what is paid with. Free and video options never do.</summary>
    public bool IsValid => Identifier is not null;

    public bool Equals(PurchaseOption other) => PurchaseType == other.PurchaseType && Identifier == other.Identifier;

    public override int GetHashCode() => HashCode.Combine(PurchaseType, Identifier);
}
