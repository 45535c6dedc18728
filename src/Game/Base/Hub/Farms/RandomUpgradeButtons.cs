/*
 * Holds the two kinds of button of the random upgrade screen: one reports which farm was picked,
 * the other how many draws are wanted and at what price. Init stores the fixed values and the
 * callback, and Refresh then sets what changes. Init has to come first, because Refresh works with
 * the index or quantity that it stored.
 */
namespace Grimhold.Base;

/// <summary>Chooses the farm whose upgrades are drawn.</summary>
public sealed class RandomUpgradeCurrencyButton : SceneComponent
{
    [Authored] public Image CurrencyIcon = null!;
    [Authored] public Button Button = null!;
    [Authored] public SceneObject Notification = null!;

    private int _index;
    private Action<int>? _callback;

    public void Init(int index, Sprite icon, Action<int> callback) =>
        (_index, CurrencyIcon.Sprite, _callback) = (index, icon, callback);

    public void Refresh(int currentIndex, bool hasNotif)
    {
        // The button of the farm that is already selected can't be pressed.
        Button.Interactable = currentIndex != _index;
        Notification.SetActive(hasNotif);
    }

    public void OnClicked() => _callback?.Invoke(_index);
}

/// <summary>Buys a number of draws, all at the price of the first.</summary>
public sealed class RandomUpgradePurchaseButton : SceneComponent
{
    [Authored] public Image? ResultIcon;
    [Authored] public Label QuantityPurchased = null!;
    [Authored] public Label PriceText = null!;
    [Authored] public Image PriceCurrency = null!;
    [Authored] public Button Button = null!;
    [Authored] public SceneObject Notif = null!;

    private int _quantity;
    private BigInteger _price;
    private Action<int, BigInteger>? _purchaseCallback;

    public void Init(int quantityPurchased, Action<int, BigInteger> purchaseCallback) =>
        (_quantity, _purchaseCallback) = (quantityPurchased, purchaseCallback);

    public void Refresh(FarmGroupConfig farm)
    {
        // Kept in a field so that a click hands over the sum worked out here. If the next draw
        // costs 100, five cost 500.
        _price = farm.CurrentRandomPrice() * _quantity;
        ResultIcon?.Sprite = farm.ResultIcon;
        QuantityPurchased.SetNumber(_quantity);

        var isForSale = farm.LevelsLeft > 1;
        PriceText.Text = isForSale ? StringFormats.FormatBigInt(_price) : LocaHelper.GetText("shop_upgrade_max");
        (PriceCurrency.Sprite, PriceCurrency.Enabled) = (farm.Currency.Icon(), isForSale);
        // The inner assignment passes its value on, so the mark shows exactly when the button can
        // be pressed.
        Notif.SetActive(Button.Interactable = farm.CanRandomUpgrade(_quantity));
    }

    public void OnClick() => _purchaseCallback?.Invoke(_quantity, _price);
}
