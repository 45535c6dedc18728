namespace Grimhold.Economy;

/// <summary>A price in one kind of loot. A player who is short is offered ways to get more.</summary>
public sealed class LootPurchaseButton : WalletPurchaseButton
{
    [Authored] public LootType lootType;

    /// <summary>Shows the balance before the price.</summary>
    [Authored] public bool showBalance;

    [Inject] private readonly LootSpendRequestHandler _spendHandler = null!;

    private LootDataContainer? _wallets;

    public override PurchaseOption PurchaseOption =>
        new(PurchaseType.Loot, lootType.ToString(), uint.CreateSaturating(Price));

    protected override BigInteger Balance => _wallets!.GetLoot(lootType);

    protected override string Symbol => TextHelper.GetSprite(lootType);

    protected override bool ShowsBalance => showBalance;

    public void SetPrice(BigInteger price, LootType type)
    {
        if (_wallets is null)
        {
            _wallets = DataManager.Instance.Get<LootDataContainer>();
            _wallets.OnLootValueChanged += OnLootValueChanged;

            // Not in OnGone, which is not called for a button that was never shown.
            LifeToken.Register(() => _wallets.OnLootValueChanged -= OnLootValueChanged);
        }

        lootType = type;
        ShowPrice(price, type.Icon());
    }

    protected override void OnInitialized(PurchaseButtonData data)
    {
        if (TryParseName(data.Option.Identifier, out LootType type)) SetPrice(data.Option.Cost, type);
        else RefusePrice(data.Option);
    }

    /// <summary>
    /// While the player gets more, a wait that he wants to cut short may end by itself, which hides the button.
    /// </summary>
    protected override Task<bool> Spend(CancellationToken token) => _spendHandler.SpendIfStillWanted(
        LootUtility.GetSpendRequest(lootType, Price, analyticsPlacement, EventContext), () => IsActiveAndEnabled);

    private void OnLootValueChanged(string dataId, LootType type, BigInteger balance)
    {
        if (type == lootType && dataId == LootUtility.GetCurrentModeSaveId(type)) UpdateState();
    }
}
