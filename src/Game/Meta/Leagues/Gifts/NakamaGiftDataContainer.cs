namespace Meta.NakamaUserGifting;

/// <summary>The gifts that are still to be claimed.</summary>
public sealed class NakamaGiftDataContainer : DataContainer;
