namespace Grimhold.Store;

/// <summary>The screen of the skins offer.</summary>
public interface ISkinsOfferScreen : IScreen;

/// <summary>What the bundle holds, and the product that buys it.</summary>
public sealed class SkinsOfferScreenProperties(OfferData[] items, List<string> skinKeys, string productId)
    : ScreenPropertiesBase
{
    public OfferData[] Items => items;

    public List<string> SkinKeys => skinKeys;

    public string ProductId => productId;
}

/// <summary>Shows the bundle of skins and sells it.</summary>
public sealed class SkinsOfferScreen : UIScreen<SkinsOfferScreenProperties>, ISkinsOfferScreen
{
    [Authored] public SpecialOfferDescriptionsController _items = null!;

    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<SkinPortrait> _skinDescriptions = [];

    [Authored] public Label _discountLabel = null!;
    [Authored] public IapPurchaseButton _purchaseButton = null!;

    public override ScreenType ScreenType => ScreenType.Popup;

    protected override void OnOpening()
    {
        _discountLabel.Text = $"-{SkinsOfferHandler.Config.DiscountToShow.Percent()}";
        _purchaseButton.Initialize(new(new PurchaseOption(PurchaseType.IAP, Properties.ProductId), default));
        _items.UpdateDescriptions(Properties.Items);
        _skinDescriptions.Fill(
            Properties.SkinKeys, (portrait, key) => portrait.Show(ShopSkinsController.instance.GetShopSkinByKey(key)));
    }
}
