/*
 * Shows a battle pass line with its price or as bought, and starts its purchase on a press.
 * Ownership is read from BattlePassManager at each UpdateVisual. OnClick does not redraw, so
 * UpdateVisual must be called again after the purchase.
 */
namespace Grimhold.Meta;

/// <summary>Sells a line of the battle pass, or says that it is owned. The manager unlocks it.</summary>
public sealed class UIBattlePassIAPButton : SceneComponent
{
    [Authored] public BattlePassIAP _iap = null!;
    [Authored] public BattlePassIAPTypes _type;
    [Authored] public Label _labelAvailable = null!, _labelBought = null!;
    [Authored] public SceneObject _availableVisual = null!, _boughtVisual = null!;

    [Inject] private readonly IapPurchaseManager _iapPurchaseManager = null!;

    public enum BattlePassIAPTypes
    {
        Premium = 0,
        PremiumVIP = 1,
    }

    public void UpdateVisual()
    {
        var pass = BattlePassManager.instance;
        // Any type other than Premium is treated as the VIP line.
        var (nameKey, isBought) =
            _type == BattlePassIAPTypes.Premium ? ("l_premium", pass.IsPremium) : ("l_vip", pass.IsPremiumVIP);
        _labelBought.Text = LocaHelper.GetText(nameKey);
        // Reuses the name just put into the other label, so that label must be set first.
        _labelAvailable.Text = $"{_labelBought.Text}\n{_iapPurchaseManager.GetProductPriceText(_iap.productId)}";
        _availableVisual.SetActive(!isBought);
        _boughtVisual.SetActive(isBought);
    }

    public void OnClick()
    {
        // A press is dropped, not queued, while another purchase is pending.
        if (!_iapPurchaseManager.WaitingForPurchase) _iapPurchaseManager.Purchase(_iap.productId);
    }
}
