/*
 * Maps the authored choice to the interface of a screen and asks the UI manager to open it by that
 * type. A new screen needs both an enum value and a case in the switch.
 */
namespace Grimhold.Base;

/// <summary>Opens the screen of a building of the hub.</summary>
public sealed class GenericUIInstance : SceneComponent
{
    [Authored] public PopupList upgradeUIType;

    [Inject] private readonly UIManager _uiManager = null!;

    public enum PopupList
    {
        None = 0,
        IAP = 1,
        GearsView = 2,
        GearsMergeView = 3,
        GearsPurchase = 4,
        RandomUpgrade = 5,
    }

    /// <summary>It opens the screen whatever the value.</summary>
    public void SetActiveUI(bool value)
    {
        var screen = upgradeUIType switch
        {
            PopupList.IAP => typeof(IShopSpecialOfferBasePack),
            PopupList.GearsView => typeof(IGearsGlobalView),
            PopupList.GearsMergeView => typeof(IGearsMergeView),
            PopupList.GearsPurchase => typeof(IGearsShopScreen),
            PopupList.RandomUpgrade => typeof(IFarmNewUpgradePopup),
            _ => null,
        };
        // None, or a number without a case, gives null and opens nothing.
        if (screen is not null) _uiManager.TryOpen(screen, out _);
    }
}
