namespace Grimhold.Publisher;

/// <summary>A gain or a spend with the context of its moment. The level is that of the moment it is sent.</summary>
internal readonly record struct TransactionEventData(
    Enum Item, TransactionType TransactionType, AnalyticsPlacement Placement, BigInteger NbUnits, BigInteger Balance,
    ItemType ItemType, EventContext Context)
{
    public void Send() => ZentarKit.OnItemTransaction(new ItemTransactionParameters(
        Item.ToString(), ItemType, TransactionType, (int)BigInteger.Min(BigInteger.Abs(NbUnits), int.MaxValue),
        MathF.Min((float)BigInteger.Abs(Balance), float.MaxValue), ZKAnalytics.GetLevelForCurrentMode(),
        Placement.PlacementType.ToString(), Placement.SubPlacement, Context));
}
