/*
 * Decides which spin buttons show, from the manager's free, VIP and video spins, the configured
 * gem prices and the player's balance. UpdateButtons does this at the start, when the free spin
 * changes, when its countdown runs out and after the last running flow. The flow signals act on
 * the whole group instead, through a counter, so a refresh in the middle of a flow does not bring
 * the buttons back.
 */
using R3;
using static Grimhold.Meta.LuckyWheelSignals;

namespace Grimhold.Meta;

/// <summary>Offers the ways to spin that are open to the player, and hides them all during a flow.</summary>
public sealed class LuckyWheelSpinButtons : SceneComponent
{
    [Authored] public Group interactibleGroup = null!;
    [Authored] public LuckyWheelSpinButton spinFreeButton = null!, spinRvButton = null!;
    [Authored] public LuckyWheelSpinButton spinIapButton = null!, spinCurrencyButton = null!;

    /// <summary>The purchase button of <see cref="spinCurrencyButton"/>.</summary>
    [Authored] public LootPurchaseButton spinPurchaseButton = null!;

    [Authored] public ProgressTimerView freeTimer = null!;

    [Inject] private readonly SignalBus _signalBus = null!;
    [Inject] private readonly LuckyWheelManager _manager = null!;
    [Inject] private readonly ILuckyWheelPremiumPriceHandler _priceHandler = null!;
    [Inject] private readonly ITimeProvider _timeProvider = null!;

    /// <summary>
    /// Flows begun and not yet ended; the group returns only when this is back at 0.
    /// </summary>
    private int _flows;
    private IDisposable? _signals;

    public void UpdateButtons()
    {
        var isCooling = !_manager.IsFreeSpinAvailable;
        var isForGems = isCooling && CanUsePricedOption();
        if (isForGems)
        {
            var prices = LuckyWheelManager.Config.PremiumSpinCurrencyPrices!;
            // The price goes by the premium spins made so far, and the last one holds from then
            // on: with 3 prices, counts of 0, 1, 2 and 7 take the indices 0, 1, 2 and 2.
            var price = prices[Math.Min(_manager.Data.PremiumSpinsCount, prices.Length - 1)];
            spinPurchaseButton.SetPrice(price, LootType.Gem_1);
        }

        freeTimer.Object.SetActive(isCooling);
        if (isCooling) freeTimer.SetCountdown(_timeProvider.Instant, _manager.FreeSpinRestoreTime, UpdateButtons);
        spinFreeButton.Object.SetActive(!isCooling || _manager.IsVipSpinAvailable);
        spinRvButton.Object.SetActive(_manager.IsRvSpinAvailable);
        spinCurrencyButton.Object.SetActive(isForGems);
        spinIapButton.Object.SetActive(isCooling && !isForGems);
    }

    /// <summary>
    /// A threshold below 1 means no balance check, which also keeps a negative one from being cast
    /// to uint. The length test guards the index in UpdateButtons, which would be -1 for an empty
    /// array.
    /// </summary>
    public bool CanUsePricedOption() => LuckyWheelManager.Config is { PremiumSpinCurrencyPrices.Length: > 0 } config
        && (config.PremiumSpinCurrencyBalanceThreshold < 1
            || _priceHandler.CanSpendPremium((uint)config.PremiumSpinCurrencyBalanceThreshold));

    protected override void OnStarted()
    {
        freeTimer.SetCustomLabelFormat(LocaHelper.GetText("lucky_wheel_timer"));
        spinIapButton.button.Initialize(new(
            new(PurchaseType.IAP, LuckyWheelManager.SpinProductId), new(Placement.spinning_wheel),
            ShouldShowRewardCards: false));
        _signals = Disposable.Combine(
            _signalBus.Subscribe<LuckyWheelStartFlowSignal>(OnFlowStarted),
            _signalBus.Subscribe<LuckyWheelEndFlowSignal>(OnFlowEnded),
            _signalBus.Subscribe<LuckyWheelFreeSpinUpdatedSignal>(UpdateButtons));
        UpdateButtons();
    }

    protected override void OnGone() => _signals?.Dispose();

    private void OnFlowStarted()
    {
        _flows++;
        // A fade-in still running from the previous flow would raise the alpha again.
        Tween.Stop(interactibleGroup);
        (interactibleGroup.Interactable, interactibleGroup.Alpha) = (false, 0);
    }

    private void OnFlowEnded()
    {
        _flows = Math.Max(_flows - 1, 0);
        if (_flows > 0) return;

        UpdateButtons();
        interactibleGroup.Interactable = true;
        interactibleGroup.TweenAlpha(1, 0.2f).InRealTime();
    }
}
