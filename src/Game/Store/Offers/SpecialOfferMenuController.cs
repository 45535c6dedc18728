/*
 * Opens and closes the menu, and redraws its skin and items whenever the offer raises its update
 * event.
 */
namespace Grimhold.Store;

/// <summary>The menu of the special offer.</summary>
public sealed class SpecialOfferMenuController : SceneService<SpecialOfferMenuController>
{
    [Authored] public UIMenu Menu = null!;

    /// <summary>Null, like the items, until the menu is built.</summary>
    [Authored] public SkinPortrait? Skin;

    [Authored] public SpecialOfferDescriptionsController? Items;

    private static SpecialOfferController Offer => SpecialOfferController.instance;

    public void OpenMenu(bool over = false)
    {
        Menu.Open(over);
        // Raises onUpdate, which leads back to Refresh, so the menu opens with the present offer
        // and the button with its price.
        Offer.UpdateMenu();
    }

    public void CloseMenu() => Menu.Close();

    protected override void OnStarted() => Offer.onUpdate += Refresh;

    private void Refresh()
    {
        Skin?.Show(Offer.targetShopSkin);
        Items?.UpdateDescriptions(Offer.targetData.offerDatas);
    }
}
