using R3;

namespace Grimhold.Economy;

/// <summary>Shows a price in one kind of loot, follows whether the player can pay it, and takes it.</summary>
public sealed class LootPurchaseButton : SceneComponent
{
    [Authored] public Label? priceText;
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

    [Authored] public AnalyticsPlacement placement = new(Placement.shop);

    [Inject] private readonly LootSpendRequestHandler _spendHandler = null!;

    private readonly ReactiveProperty<bool> _canPurchase = new();
    private LootDataContainer? _wallets;
    private bool _isPurchasing;

    /// <summary>Called when the price has been taken.</summary>
    public Action? OnPurchaseComplete;

    public BigInteger Price { get; private set; }

    public ReadOnlyReactiveProperty<bool> IsPurchasableReactive => _canPurchase;

    public PurchaseOption PurchaseOption => new(PurchaseType.Loot, lootType.ToString(), uint.CreateSaturating(Price));

    /// <summary>Takes its price from a configured option. One that names no kind of loot changes nothing.</summary>
    public void Initialize(PurchaseOption option)
    {
        if (Enum.TryParse<LootType>(option.Identifier, out var type) && Enum.IsDefined(type))
            SetPrice(option.Cost, type);
    }

    public void SetPrice(BigInteger price, LootType type)
    {
        (Price, lootType) = (price, type);
        if (_wallets is null)
        {
            _wallets = DataManager.Instance.Get<LootDataContainer>();
            _wallets.OnLootValueChanged += OnLootValueChanged;
        }

        currencyImage?.Sprite = type.Icon();
        currencyImage?.Object.SetActive(!price.IsZero);
        UpdateState();
    }

    /// <summary>What a press is wired to.</summary>
    public void Purchase() => TryPurchase(LifeToken).Forget();

    /// <summary>Cancelled before the price is taken it takes nothing; once it is taken, it always delivers.</summary>
    public async Task<bool> TryPurchase(CancellationToken token)
    {
        if (_isPurchasing) return false;

        _isPurchasing = true;
        try
        {
            var request = LootUtility.GetSpendRequest(lootType, Price, placement);
            var answer = await _spendHandler.RequestSpend(request, token);
            if (answer.Result) OnPurchaseComplete?.Invoke();
            return answer.Result;
        }
        finally
        {
            _isPurchasing = false;
        }
    }

    protected override void OnGone() => _wallets?.OnLootValueChanged -= OnLootValueChanged;

    private void OnLootValueChanged(string dataId, LootType type, BigInteger balance)
    {
        if (type == lootType && dataId == LootUtility.GetCurrentModeSaveId(type)) UpdateState();
    }

    private void UpdateState()
    {
        var balance = _wallets!.GetLoot(lootType);
        var isAffordable = Price <= balance;

        priceText?.Text = PriceText(balance);
        priceText?.Color = isAffordable ? activeColor : deactiveColor;
        if (hasButtonSwap) buttonBg?.Sprite = isAffordable ? activeSprite : deactivatedSprite;
        _canPurchase.Value = isAffordable;
    }

    private string PriceText(BigInteger balance)
    {
        if (Price.IsZero) return LocaHelper.GetText("game_FREE");

        var symbol = TmpSpriteHelper.GetSprite(lootType);
        if (showBalance) return $"{symbol}{balance} / {Price:N0}";
        return useCurrencySymbol ? $"{symbol}{Price:N0}" : $"{Price:N0}";
    }
}
