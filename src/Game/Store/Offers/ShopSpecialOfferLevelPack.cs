namespace Grimhold.Store;

/// <summary>Stand-in for the card of a level's offer: it shows nothing.</summary>
public sealed class ShopSpecialOfferLevelPack : SceneComponent
{
    public void SetData(object? offer) { }
}
