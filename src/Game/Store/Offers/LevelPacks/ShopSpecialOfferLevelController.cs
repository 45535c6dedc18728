namespace Grimhold.Store;

/// <summary>The level packs in the shop. Without the upgrade system the player can page back to earlier ones.</summary>
public sealed class ShopSpecialOfferLevelController : SceneService<ShopSpecialOfferLevelController>
{
    // The views are null until the shop is built.
    [Authored] public SceneObject? shopSectionContent, previousButton, nextButton;
    [Authored] public ShopSpecialOfferLevelPack? shopSpecialOfferLevelPack;

    private readonly SortedList<int, IAPOfferLevelPackData> dataPerLevel = [];

    /// <summary>Whether the list has ever held a pack in this scene.</summary>
    public bool OfferListGenerated { get; private set; }

    public int CurrentLevelShown { get; private set; }

    private int PlaceShown => dataPerLevel.IndexOfKey(CurrentLevelShown);

    public void GenerateOfferList()
    {
        var world = LevelController.instance.worldNum;
        dataPerLevel.Clear();
        foreach (var pack in SpecialOfferLevelPackController.instance.validOffers)
        {
            if (!pack.HasBeenPurchased && (!HeroStats.UsesUpgrades || pack.level >= world))
                dataPerLevel[pack.level] = pack;
        }

        shopSectionContent?.SetActive(dataPerLevel.Count > 0);
        if (dataPerLevel.Count == 0) return;

        if (!TryShow(world)) TryShow(dataPerLevel.Keys[^1]);
        OfferListGenerated = true;
    }

    public bool TryShow(int level)
    {
        if (!dataPerLevel.TryGetValue(level, out var pack)) return false;

        CurrentLevelShown = level;
        previousButton?.SetActive(!HeroStats.UsesUpgrades && PlaceShown > 0);
        nextButton?.SetActive(!HeroStats.UsesUpgrades && PlaceShown < dataPerLevel.Count - 1);
        shopSpecialOfferLevelPack?.SetData(pack);
        return true;
    }

    public void ShowPrevious() => Page(-1);

    public void ShowNext() => Page(1);

    /// <summary>Only a pack of the list is sold.</summary>
    public void Buy(IAPOfferLevelPackData pack)
    {
        if (dataPerLevel.ContainsValue(pack)) SpecialOfferLevelPackController.instance.PurchaseProduct(pack);
    }

    public void OfferBought(IAPOfferLevelPackData pack) => GenerateOfferList();

    // The weapon on offer follows the bench, so each opening shows the pack anew.
    protected override void OnEnabled() => ShopUICanvas.OnOpen += GenerateOfferList;

    protected override void OnDisabled() => ShopUICanvas.OnOpen -= GenerateOfferList;

    private void Page(int step) => TryShow(dataPerLevel.Keys.ElementAtOrDefault(PlaceShown + step));
}
