namespace Grimhold.Store;

/// <summary>The screen that sells the base's pack.</summary>
public interface IShopSpecialOfferBasePack : IScreen;

/// <summary>Shows what the base's pack holds. <see cref="BaseController"/> sells and pays it.</summary>
public sealed class ShopSpecialOfferBasePack : UIScreen, IShopSpecialOfferBasePack
{
    [Authored] public Label priceText = null!, Text = null!;
    [Authored] public Button PurchaseButton = null!;

    /// <summary>Shown in the variant with an inventory, whose pack holds a chest.</summary>
    [Authored] public Image chestImage = null!;

    /// <summary>Shown in the other variant.</summary>
    [Authored] public SceneObject NoInventoryDock = null!;

    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<SpecialOfferLootDescription> specialOfferLevelPackMenuLootDatas = [];

    [Inject] private readonly IapPurchaseManager _iapPurchaseManager = null!;

    private static BaseController Seller => BaseController.instance;

    public void Refresh()
    {
        var hasChest = RemoteConfigLoader.BaseSystemConfig.UseInventory;
        PurchaseButton.Interactable = Seller.IsAvailable();
        priceText.Text = _iapPurchaseManager.GetProductPriceText(Seller.IAP_ID);
        specialOfferLevelPackMenuLootDatas.Fill(
            Seller.GetCurrentLoots(), (row, loot) => row.SetData(loot.lootType, loot.amount.Value));
        NoInventoryDock.SetActive(!hasChest);
        chestImage.Object.SetActive(hasChest);
        Text.Text = LocaHelper.GetText(hasChest ? "base_iap_legendaryChest" : "base_iap_upgradeaccess");
    }

    public void OnBuyClicked()
    {
        if (!_iapPurchaseManager.WaitingForPurchase) Seller.PurchaseIAP();
    }

    public void Hide() => UI_Close();

    protected override void OnOpening()
    {
        InterstitialController.instance?.RegisteredPopup = true;
        Refresh();
    }

    protected override void OnOpened()
    {
        if (!Seller.IsAvailable()) Hide();
    }

    protected override void OnClosing() => InterstitialController.instance?.RegisteredPopup = false;
}
