using R3;

namespace Grimhold.Economy;

/// <summary>Shows a price in one kind of loot, follows whether the player can pay it, and takes it.</summary>
public sealed class LootPurchaseButton : SceneComponent
{
    [Authored] public Label priceText = null!;
    [Authored] public Image? currencyImage;

    /// <summary>The colour of a price that can be paid.</summary>
    [Authored] public Color activeColor = Color.White;

    [Authored] public Color deactiveColor = new(1, 0.62f, 0.62f, 1);

    /// <summary>Whether <see cref="buttonBg"/> changes between the two sprites.</summary>
    [Authored] public bool hasButtonSwap;

    [Authored] public Image? buttonBg;
    [Authored] public Sprite? activeSprite;
    [Authored] public Sprite? deactivatedSprite;
    [Authored] public LootType lootType;

    /// <summary>Puts the loot's icon into the text.</summary>
    [Authored] public bool useCurrencySymbol;

    /// <summary>Shows the balance before the price.</summary>
    [Authored] public bool showBalance;

    [Inject] private readonly LootSpendRequestHandler _spendHandler = null!;

    private readonly ReactiveProperty<bool> _canPurchase = new();
    private LootDataContainer? _wallets;
    private BigInteger _price;

    public ReadOnlyReactiveProperty<bool> IsPurchasableReactive => _canPurchase;

    public void SetPrice(BigInteger price, LootType type)
    {
        (_price, lootType) = (price, type);
        if (_wallets is null)
        {
            _wallets = DataManager.Instance.Get<LootDataContainer>();
            _wallets.OnLootValueChanged += OnLootValueChanged;
        }

        currencyImage?.Sprite = type.Icon();
        currencyImage?.Object.SetActive(!price.IsZero);
        UpdateState();
    }

    /// <summary>True when the price was taken: the caller then owes the goods, even if the button has gone.</summary>
    public async Task<bool> TryPurchase(AnalyticsPlacement placement, EventContext? context = null) =>
        (await _spendHandler.RequestSpend(LootUtility.GetSpendRequest(lootType, _price, placement, context), LifeToken))
        .Result;

    protected override void OnGone() => _wallets?.OnLootValueChanged -= OnLootValueChanged;

    private void OnLootValueChanged(string dataId, LootType type, BigInteger balance)
    {
        if (type == lootType && dataId == LootUtility.GetCurrentModeSaveId(type)) UpdateState();
    }

    private void UpdateState()
    {
        var balance = _wallets!.GetLoot(lootType);
        var isAffordable = _price <= balance;

        priceText.Text = PriceText(balance);
        priceText.Color = isAffordable ? activeColor : deactiveColor;
        if (hasButtonSwap) buttonBg?.Sprite = isAffordable ? activeSprite : deactivatedSprite;
        _canPurchase.Value = isAffordable;
    }

    private string PriceText(BigInteger balance)
    {
        if (_price.IsZero) return LocaHelper.GetText("game_FREE");

        var symbol = TmpSpriteHelper.GetSprite(lootType);
        if (showBalance) return $"{symbol}{balance} / {_price:N0}";
        return useCurrencySymbol ? $"{symbol}{_price:N0}" : $"{_price:N0}";
    }
}
