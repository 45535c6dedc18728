using R3;

namespace Grimhold.Economy;

/// <summary>
/// A price that is taken from a wallet: shows it, and follows whether the balance covers it. Until it has been given
/// a valid price it sells nothing.
/// </summary>
public abstract class WalletPurchaseButton : PurchaseButton
{
    /// <summary>Shows what is paid with. Hidden while the price is free.</summary>
    [Authored] public Image? currencyImage;

    /// <summary>Puts the icon of what is paid with into the text.</summary>
    [Authored] public bool useCurrencySymbol;

    /// <summary>The colour of a price that can be paid.</summary>
    [Authored] public Color activeColor = Color.White;

    [Authored] public Color deactiveColor = new(1, 0.62f, 0.62f, 1);

    /// <summary>Whether <see cref="buttonBg"/> changes between the two sprites.</summary>
    [Authored] public bool hasButtonSwap;

    [Authored] public Image? buttonBg;
    [Authored] public Sprite? activeSprite;
    [Authored] public Sprite? deactivatedSprite;

    private readonly ReactiveProperty<bool> _canPurchase = new();
    private bool _hasPrice;

    public sealed override ReadOnlyReactiveProperty<bool> IsPurchasableReactive => _canPurchase;

    public BigInteger Price { get; private set; }

    protected abstract BigInteger Balance { get; }

    /// <summary>The tag of the icon of what is paid with.</summary>
    protected abstract string Symbol { get; }

    /// <summary>Whether the balance stands before the price.</summary>
    protected abstract bool ShowsBalance { get; }

    private bool IsAffordable => _hasPrice && (Price.IsZero || Price <= Balance);

    protected abstract Task<bool> Spend(CancellationToken token);

    protected sealed override Task<bool> TryPurchase(CancellationToken token) =>
        _hasPrice ? Spend(token) : Task.FromResult(false);

    protected sealed override void RefreshButtonText()
    {
        if (_hasPrice) SetButtonTextInternal(PriceText(), IsAffordable ? activeColor : deactiveColor);
        else SetButtonTextInternal("-", deactiveColor);
    }

    protected void ShowPrice(BigInteger price, Sprite? icon)
    {
        (Price, _hasPrice) = (price, price >= 0);
        currencyImage?.Sprite = icon;
        currencyImage?.Object.SetActive(price > 0);
        UpdateState();
    }

    /// <summary>Drops any earlier price too, since that belonged to another offer.</summary>
    protected void RefusePrice(PurchaseOption option)
    {
        Log.Error($"The price {option.Cost} names nothing to pay with: \"{option.Identifier}\"", this);
        (Price, _hasPrice) = (0, false);
        currencyImage?.Object.SetActive(false);
        UpdateState();
    }

    protected void UpdateState()
    {
        RefreshButtonText();
        if (hasButtonSwap) buttonBg?.Sprite = IsAffordable ? activeSprite : deactivatedSprite;
        _canPurchase.Value = IsAffordable;
    }

    /// <summary>Unlike <see cref="Enum.TryParse{TEnum}(string, out TEnum)"/> it takes no numbers or lists.</summary>
    protected static bool TryParseName<T>(string? name, out T value) where T : struct, Enum =>
        Enum.TryParse(name, out value) && Enum.GetName(value) == name;

    private string PriceText()
    {
        if (Price.IsZero) return LocaHelper.GetText("game_FREE");
        if (ShowsBalance) return $"{Symbol}{Balance} / {Price.OnScreen("N0")}";
        return (useCurrencySymbol ? Symbol : "") + Price.OnScreen("N0");
    }
}
