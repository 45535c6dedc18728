namespace Grimhold.Store;

/// <summary>Creates a shelf for each kind of loot that the current world sells.</summary>
public sealed class ShopResourcesPage : SceneComponent
{
    /// <summary>The hidden shelf that is copied.</summary>
    [Authored] public ShopResourcesShelf shelfObject = null!;

    private readonly List<ShopResourcesShelf> shopResourcesShelves = [];

    // Not on enabling: the shop may be opened before the world has loaded.
    protected override void OnUpdate()
    {
        if (shopResourcesShelves.Count > 0) return;

        foreach (var packs in ShopResourcesController.Stock)
        {
            var shelf = shelfObject.Copy(Object);
            shelf.Init(packs);
            shelf.Object.SetActive(true);
            shopResourcesShelves.Add(shelf);
        }
    }
}
