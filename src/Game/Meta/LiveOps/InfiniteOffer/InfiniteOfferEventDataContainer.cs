namespace Meta.InfiniteOffer.Data.Save;

/// <summary>The progress in each infinite offer.</summary>
public sealed class InfiniteOfferEventDataContainer : DataContainer;
