using R3;

namespace Grimhold.Economy;

/// <summary>A price in keys or tickets. A player who is short is offered packs of them.</summary>
public sealed class PurchaseButtonCurrency : WalletPurchaseButton
{
    [Authored] public CurrencyType currencyType;

    [Inject] private readonly DataManager _dataManager = null!;
    [Inject] private readonly SignalBus _signalBus = null!;
    [Inject] private readonly RewardableContainer _rewardableContainer = null!;

    private IDisposable? _amountChanges;

    public override PurchaseOption PurchaseOption =>
        new(PurchaseType.Currency, currencyType.ToString(), uint.CreateSaturating(Price));

    public bool IsFree => Price.IsZero;

    protected override BigInteger Balance => Wallet.GetAmount(currencyType);

    protected override string Symbol => TextHelper.GetSprite(currencyType);

    protected override bool ShowsBalance => currencyType.IsKey();

    private CurrencyData Wallet => _dataManager.Get<CurrencyData>();

    /// <summary>A price in <see cref="CurrencyType.None"/> is free.</summary>
    public void Initialize(int price, CurrencyType type)
    {
        _amountChanges?.Dispose();
        currencyType = type;
        var icon = _rewardableContainer.GetSharedSprite(new(RewardType.Currency, type.ToString()));
        ShowPrice(type == CurrencyType.None ? 0 : price, icon);
        if (!IsFree) _amountChanges = Wallet.GetReactiveAmount(type).TakeUntil(LifeToken).Subscribe(_ => UpdateState());
    }

    protected override void OnInitialized(PurchaseButtonData data)
    {
        // A mistyped currency in a configuration file is read as None, which must not make its price free.
        var (_, name, cost) = data.Option;
        if (TryParseName(name, out CurrencyType type) && (type != CurrencyType.None || cost == 0))
            Initialize(int.CreateSaturating(cost), type);
        else
            RefusePrice(data.Option);
    }

    protected override Task<bool> Spend(CancellationToken token)
    {
        var result = new TaskCompletionSource<bool>();
        _signalBus.Fire(new CurrencySpendRequestSignal(
            currencyType, (int)Price, analyticsPlacement, result.SetResult, EventContext)
        { Cancellation = token });
        return result.Task;
    }
}
