using Meta.LuckyWheel;
using R3;
using static Grimhold.Meta.LuckyWheelSignals;

namespace Grimhold.Meta;

/// <summary>
/// Draws and pays the spins of the lucky wheel, and times the free one. A spin is saved as unpaid until its prize is
/// granted, so that quitting while the wheel turns loses nothing.
/// </summary>
public sealed class LuckyWheelManager : IInitializableAfterAll, IDisposable
{
    /// <summary>The store's product for one premium spin.</summary>
    public const string SpinProductId = "com.zentar.grimhold.wheel_spin";

    internal const int QueuePriority = 2;

    [Inject] private readonly SignalBus _signalBus = null!;
    [Inject] private readonly UIManager _uiManager = null!;
    [Inject] private readonly ITimeProvider _timeProvider = null!;
    [Inject] private readonly RewardManager _rewardManager = null!;
    [Inject] private readonly ActionQueue _actionQueue = null!;
    [Inject] private readonly ILuckyWheelRewardProcessor _rewardProcessor = null!;
    [Inject] private readonly DataManager _dataManager = null!;
    [Inject] private readonly ZKAdsManager _adsManager = null!;
    [Inject] private readonly PurchasePayer _payer = null!;

    private readonly Queue<LuckyWheelSpinType> _spinsQueue = [];
    private readonly CancellationTokenSource _lifetime = new();
    private IDisposable? _subscriptions;
    private CancellationTokenSource? _ctsTimer;
    private bool _flowInProgress;
    private bool _isSpinning;
    private LuckyWheelType _flowWheel;

    public bool IsFreeSpinAvailable => _timeProvider.Instant >= FreeSpinRestoreTime;

    public DateTimeOffset FreeSpinRestoreTime => Data.FreeSpinRestoreTime;

    public bool IsVipSpinAvailable => _adsManager.IsVip && Data.VipSpinsUsed < Config.VipFreeSpins;

    public bool IsRvSpinAvailable => !IsFreeSpinAvailable && !_adsManager.IsVip
        && (Config.RvSpinsPerPeriod < 0 || Data.RvSpinsInPeriod < Config.RvSpinsPerPeriod);

    internal static LuckyWheelConfig Config => ConfigManager.Instance.Get<LuckyWheelConfig>();

    internal LuckyWheelDataContainer Data => _dataManager.Get<LuckyWheelDataContainer>();

    private static LuckyWheelConfigDeserialized Wheels => Config.GetDeserialized();

    private ActionPair Opening => field ??= new(OpenSpinScreenAndWaitForClosing, QueuePriority);

    public static LuckyWheelType GetWheelTypeForSpin(LuckyWheelSpinType spinType) =>
        spinType is LuckyWheelSpinType.IAP or LuckyWheelSpinType.Currency
            ? LuckyWheelType.Premium
            : LuckyWheelType.Regular;

    /// <summary>Draws a segment by weight.</summary>
    public static int GetSegmentIndex(LuckyWheelType wheelType)
    {
        var segments = Wheels.GetSegmentConfigs(wheelType);
        var (drawn, sum) = (Rng.Shared.Float(0, segments.Sum(segment => segment.Weight)), 0f);
        var index = segments.FindIndex(segment => (sum += segment.Weight) >= drawn);
        return index >= 0 ? index : Rng.Shared.Int(0, segments.Count);
    }

    /// <summary>The reward as it would be granted now. Null for an unknown id.</summary>
    public RewardData? GetSegmentReward(string rewardId) =>
        Wheels.GetReward(rewardId) is { } reward ? _rewardProcessor.ProcessReward(reward) : null;

    public void OnAllInitFinished()
    {
        _subscriptions = Disposable.Combine(
            _signalBus.Subscribe<LuckyWheelOpenRequestSignal>(OpenSpinScreen),
            _signalBus.Subscribe<LuckyWheelSpinPurchasedSignal>(signal => HandleSpinPurchased(signal).Forget()),
            _signalBus.Subscribe<LuckyWheelStartFlowSignal>(HandleFlowStarted),
            _signalBus.Subscribe<LuckyWheelEndFlowSignal>(HandleFlowFinished),
            _signalBus.Subscribe<LuckyWheelUnlockLevelUpdatedSignal>(PayUnpaidSpins),
            _payer.Register(SpinProductId, _ => HandleStorePayment()));
        AwaitFreeTimer();
    }

    public void Dispose()
    {
        _subscriptions?.Dispose();
        _ctsTimer?.Cancel();
        _lifetime.Cancel();
    }

    /// <summary>Waits anew for the end of the period. Call it after the restore time has moved.</summary>
    public void AwaitFreeTimer()
    {
        _ctsTimer?.Cancel();
        _ctsTimer = new();
        EndPeriodWhenDue(_ctsTimer.Token).Forget();
    }

    private async Task EndPeriodWhenDue(CancellationToken token)
    {
        await Wait.Until(() => IsFreeSpinAvailable, token);
        Data.ResetSpinsCount();
        if (!_flowInProgress) _signalBus.Fire<LuckyWheelFreeSpinUpdatedSignal>();
    }

    private void OpenSpinScreen()
    {
        if (!_uiManager.IsOpen<ILuckyWheelSpinScreen>() && !_actionQueue.Holds(Opening)) _actionQueue.AddAction(Opening);
    }

    private async Task OpenSpinScreenAndWaitForClosing(CancellationToken token)
    {
        await ScreenOwner.Vacancy(token);
        ZKAnalytics.TrackCustomEvent("spinning_wheel_panel_opened");
        await _uiManager.OpenAndWaitTillClosed<ILuckyWheelSpinScreen>(
            token, new LuckyWheelSpinScreenProperties(Wheels.Segments, Wheels.SegmentsPremium));

        // A restart can take the screen away during a purchase, and with it the button that would end the flow.
        if (!_isSpinning) _flowInProgress = false;
    }

    private void HandleFlowStarted(LuckyWheelStartFlowSignal signal) =>
        (_flowInProgress, _flowWheel) = (true, GetWheelTypeForSpin(signal.SpinType));

    private void HandleFlowFinished() => _flowInProgress = false;

    private void HandleStorePayment()
    {
        Data.AddUnpaidSpin(LuckyWheelType.Premium);
        PayUnpaidSpins();
    }

    private async Task HandleSpinPurchased(LuckyWheelSpinPurchasedSignal signal)
    {
        RecordPurchase(signal.SpinType);

        // A spin from the store is on record since its payment, and was paid at once if the screen had gone by then.
        var isFromStore = signal.SpinType == LuckyWheelSpinType.IAP;
        if (isFromStore && !Data.UnpaidSpins.Contains(LuckyWheelType.Premium)) return;

        for (var i = 0; i < signal.Amount; i++)
        {
            _spinsQueue.Enqueue(signal.SpinType);
            if (!isFromStore) Data.AddUnpaidSpin(_flowWheel);
        }

        _dataManager.SaveNextFrame(localOnly: true);

        // The flow that is under way plays and pays these spins too.
        if (!_isSpinning) await PlaySpins(signal.SpinType == LuckyWheelSpinType.Free);
        _signalBus.Fire<LuckyWheelEndFlowSignal>();
    }

    private void RecordPurchase(LuckyWheelSpinType spinType)
    {
        if (spinType == LuckyWheelSpinType.Free)
        {
            if (IsFreeSpinAvailable) Data.SetFreeSpinRestoreTime(_timeProvider.Instant + Config.FreeSpinPeriod);
            else Data.AddVipSpinUsed();
            _signalBus.Fire<LuckyWheelFreeSpinUpdatedSignal>();
            AwaitFreeTimer();
        }
        else if (spinType == LuckyWheelSpinType.RV)
        {
            Data.AddRvSpinUsed();
        }
        else
        {
            Data.AddPremiumSpinUsed();
        }

        ZKAnalytics.TrackCustomEvent("spinning_wheel_spinned", new()
        {
            ["spin_index"] = Data.PremiumSpinsCount,
            ["premium"] = spinType != LuckyWheelSpinType.Free,
        });
    }

    private async Task PlaySpins(bool isFree)
    {
        var spins = new List<LuckyWheelType>();
        _isSpinning = true;
        while (_spinsQueue.TryDequeue(out _))
        {
            var (wheel, segment) = (_flowWheel, GetSegmentIndex(_flowWheel));
            spins.Add(wheel);
            Data.AddDrawnReward(wheel, RewardIdAt(wheel, segment));
            _dataManager.SaveNextFrame(localOnly: true);

            var hasEnded = false;
            using var ending = _signalBus.Subscribe<LuckyWheelSpinEndedSignal>(() => hasEnded = true);
            _signalBus.Fire(new LuckyWheelSpinStartSignal(wheel, segment));
            await Wait.Until(() => hasEnded || !_uiManager.IsOpen<ILuckyWheelSpinScreen>(), _lifetime.Token);
            await Wait.NextFrame(_lifetime.Token);
        }

        // A restart takes the screen away, and many a prize depends on the world. A closing window has sent its save
        // already, and the next start pays.
        await Wait.Until(static () => !GameController.isOnLoading && !App.IsClosing, _lifetime.Token);
        _isSpinning = false;
        await Pay(spins, isFree);
    }

    /// <summary>Pays, without a wheel, the spins that an interrupted run has left.</summary>
    private void PayUnpaidSpins()
    {
        if (_flowInProgress || _isSpinning || Data.UnpaidSpins.Count == 0) return;

        var isFree = !Data.UnpaidSpins.Contains(LuckyWheelType.Premium);
        Pay([.. Data.UnpaidSpins], isFree).Forget();
    }

    private Task Pay(List<LuckyWheelType> spins, bool isFree)
    {
        var rewards = new List<RewardData>();
        foreach (var wheel in spins)
        {
            // A spin that was cut short may not have been drawn, and what it drew may have been withdrawn since.
            var reward = GetSegmentReward(Data.RemoveUnpaidSpin(wheel) ?? "")
                ?? GetSegmentReward(RewardIdAt(wheel, GetSegmentIndex(wheel)));
            if (reward is not null) AddReward(rewards, reward);
            else Log.Error($"The {wheel} wheel has drawn a segment without a reward.");
        }

        _dataManager.SaveNextFrame(localOnly: false);
        return _rewardManager.SaveRewardsWithCardView(
            rewards, new(Placement.spinning_wheel, isFree ? "free_wheel" : "premium_wheel"));
    }

    private static string RewardIdAt(LuckyWheelType wheel, int segment) =>
        Wheels.GetSegmentConfigs(wheel).ElementAtOrDefault(segment)?.RewardId ?? "";

    // The list holds copies, since the configured rewards are shared.
    private static void AddReward(List<RewardData> list, RewardData reward)
    {
        if (list.Find(entry => entry.MergeKey == reward.MergeKey) is { } same) same.Merge(reward);
        else list.Add(reward.Copy());
    }
}
