namespace Grimhold.Economy;

/// <summary>A price to take from a wallet. <see cref="LootUtility.GetSpendRequest"/> builds the usual one.</summary>
/// <param name="UseResupply">Whether a player who is short may first be offered a way to get more.</param>
public readonly record struct LootSpendRequest(
    string DataID, LootType LootType, BigInteger Amount, bool UseResupply, AnalyticsPlacement Placement,
    EventContext? EventContext);

/// <summary>The result of a request.</summary>
/// <param name="Result">True when the amount was taken.</param>
public readonly record struct LootSpendResult(
    string DataID, LootType LootType, BigInteger Amount, bool Result, AnalyticsPlacement Placement,
    EventContext? EventContext);
