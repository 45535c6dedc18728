namespace Meta.SkinsOffer;

/// <summary>Which offer has its turn.</summary>
public sealed class OffersDataContainer : DataContainer;
