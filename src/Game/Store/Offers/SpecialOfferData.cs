namespace Grimhold.Store;

/// <summary>What an offer can hold beside skins.</summary>
public enum SpecialOfferItemType
{
    NoAds = 0,
    Gems = 1,
    Coins = 2,
}

/// <summary>One item of an offer.</summary>
[Shared]
public sealed record OfferData(SpecialOfferItemType specialOfferItemType, BigInteger amount)
{
    /// <summary>Null for ad removal.</summary>
    public LootType? Loot => specialOfferItemType switch
    {
        SpecialOfferItemType.Gems => LootType.Gem_1,
        SpecialOfferItemType.Coins => LootType.Coin_1,
        _ => null,
    };
}

/// <summary>A variant of the special offer: its product, and its items in the order in which they are shown.</summary>
[Shared]
public sealed record SpecialOfferData(string productID, params OfferData[] offerDatas);
