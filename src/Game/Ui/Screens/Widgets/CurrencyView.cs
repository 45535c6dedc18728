namespace UI;

/// <summary>
/// The balance of a currency. It counts to a new amount in real time, since the shop pauses the game, but waits for
/// icons that are flying to it.
/// </summary>
public sealed class CurrencyView : SceneComponent
{
    [Authored] internal Label _pointsAllText = null!;
    [Authored] internal CurrencyType _currencyType;
    [Authored] internal RewardReceiver? _rewardReceiver;
    [Authored] internal Image _icon = null!;

    [Inject] private readonly SignalBus _signalBus = null!;
    [Inject] private readonly DataManager _dataManager = null!;
    [Inject] private readonly RewardableContainer _rewardableContainer = null!;

    private IDisposable? _changes;
    private Routine? _counting;

    /// <summary>What is shown, or being counted towards.</summary>
    private long _currentAmount;

    private long SavedAmount => _dataManager.Get<CurrencyData>().GetAmount(_currencyType);

    private RewardIdentifier Identifier => new(RewardType.Currency, _currencyType.ToString());

    public void Initialize()
    {
        Leave();
        ShowAtOnce(SavedAmount);
        _changes = _signalBus.Subscribe<CurrencyChangedSignal>(OnCurrencyChanged);
        _rewardReceiver?.SetIdentifier(Identifier);
        _rewardReceiver?.OnReceivedReward += OnIconsArrived;
    }

    public void SetCurrencyType(CurrencyType type)
    {
        _currencyType = type;
        _icon.Sprite = _rewardableContainer.GetSharedSprite(Identifier);
        if (_changes is not null) Initialize();
    }

    protected override void OnWake() => Initialize();

    // Icons that were on their way when it was hidden have landed elsewhere.
    protected override void OnEnabled() => ShowAtOnce(SavedAmount);

    // Hiding ends the count, which must not leave a number from half way.
    protected override void OnDisabled() => ShowAtOnce(_currentAmount);

    protected override void OnGone() => Leave();

    private void OnCurrencyChanged(CurrencyChangedSignal change)
    {
        if (change.CurrencyType == _currencyType && _rewardReceiver is not { WillReceive: true })
            Count(change.PrevValue, change.Diff);
    }

    private void OnIconsArrived()
    {
        if (SavedAmount != _currentAmount) Count(_currentAmount, SavedAmount - _currentAmount);
    }

    private void Count(long start, long diff)
    {
        ShowAtOnce(start + diff);
        if (Object.IsActive) _counting = Run(_pointsAllText.AddPointsSlowly(start, diff, inRealTime: true));
    }

    private void ShowAtOnce(long amount)
    {
        _counting?.Stop();
        _currentAmount = amount;
        _pointsAllText.Text = amount.ReturnWithUnit();
    }

    private void Leave()
    {
        _changes?.Dispose();
        _rewardReceiver?.OnReceivedReward -= OnIconsArrived;
    }
}
