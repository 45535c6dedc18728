namespace Grimhold.Meta;

/// <summary>Shows the next few steps of a queue. Only the first can be bought, and the others then move up.</summary>
public sealed class InfiniteOfferQueueView : SceneComponent
{
    [Authored] public SceneObject stepParent = null!;

    [Inject] private readonly Container _container = null!;
    [Inject] private readonly UIManager _uiManager = null!;
    [Inject] private readonly RewardManager _rewardManager = null!;
    [Inject] private readonly InfiniteOfferCashier _cashier = null!;

    private readonly Queue<InfiniteOfferStepView> _shownSteps = [];

    private InfiniteOfferScreenProperties _offer = null!;
    private InfiniteOfferQueueData _queue = null!;
    private Action _onQueueComplete = null!;

    /// <summary>The step that can be bought. Its rewards are drawn once, for shelf, grant and cards.</summary>
    private InfiniteOfferOrder _order = null!;

    private uint _firstShownStep;

    /// <summary>Those that were open when the payment began. The offer covers them, so they cannot be closed.</summary>
    private int _popupsBelow;

    /// <summary>True when a payment begins; false when it has failed, or its rewards have been shown.</summary>
    public event Action<bool>? OnPayingChanged;

    public bool IsComplete => _firstShownStep >= _queue.Steps.Count;

    public IReadOnlyCollection<InfiniteOfferStepView> ShownSteps => _shownSteps;

    public void Initialize(InfiniteOfferScreenProperties offer, InfiniteOfferQueueData queue, Action onQueueComplete)
    {
        (_offer, _queue, _onQueueComplete) = (offer, queue, onQueueComplete);
        _firstShownStep = offer.EventData.GetQueueStepIndex(queue.Identifier);
        OfferNextStep(isInstant: true);
    }

    private void OfferNextStep(bool isInstant)
    {
        if (IsComplete)
        {
            _onQueueComplete();
            return;
        }

        var stepsToShow = Math.Clamp(_offer.Configuration.StepsToReveal, 1, _queue.Steps.Count - _firstShownStep);
        while (_shownSteps.Count < stepsToShow) ShowStep(_queue.Steps[(int)_firstShownStep + _shownSteps.Count]);

        var step = _queue.Steps[(int)_firstShownStep];
        var rewards = _rewardManager.GetFinalRewards(step.Rewards);
        _order = new(
            _offer.Configuration.Identifier, _offer.EventData.OfferStart, _queue.Identifier, _firstShownStep, rewards);

        var first = _shownSteps.Peek();
        first.rewardsShelfView.DisplayRewards(rewards);
        first.PlayRevealAnimation(isInstant);
        if (isInstant || step.IsFree) first.SetActivationState(true);
        else Run(ActivateOnceRead(first));
    }

    /// <summary>A price moves up to where the player may still be tapping for the free step before it.</summary>
    private static IEnumerator<Wait> ActivateOnceRead(InfiniteOfferStepView step)
    {
        yield return Wait.For(UIScreenBase.Reading());
        step.SetActivationState(true);
    }

    private void ShowStep(InfiniteOfferStepData step)
    {
        var view = _container.Copy(_offer.StepViewPrefab, stepParent);
        view.Initialize(step, option => OnStepBought(option).Forget());
        view.SetActivationState(false);
        view.purchaseOptionsHandler.OnPurchaseStart += OnPurchaseStart;
        view.purchaseOptionsHandler.OnPurchaseConcluded += OnPurchaseConcluded;
        _shownSteps.Enqueue(view);
    }

    private void OnPurchaseStart(PurchaseOption option)
    {
        _popupsBelow = _uiManager.PopUpQueueCount;
        OnPayingChanged?.Invoke(true);

        // The dates of the offer may have been put right since the step was shown.
        _order = _order with { OfferStart = _offer.EventData.OfferStart };
        _cashier.OnPurchaseStarted(_order, option);
    }

    private void OnPurchaseConcluded(PurchaseOption option, bool isPaid)
    {
        if (!isPaid) OnPayingChanged?.Invoke(false);
    }

    private async Task OnStepBought(PurchaseOption option)
    {
        var token = LifeToken;
        try
        {
            _cashier.OnPurchaseComplete(_order, option);
            await Wait.Until(() => _uiManager.PopUpQueueCount <= _popupsBelow, token);
            if (_order.Rewards.Exists(reward => reward.IsExclusive)) await _rewardManager.ShowCardsView(_order.Rewards);
        }
        finally
        {
            if (!IsGone) OnPayingChanged?.Invoke(false);
        }

        if (IsGone) return;

        await _shownSteps.Peek().PlayClaimAnimation(token);
        if (IsGone) return;

        _shownSteps.Dequeue().Object.Destroy();
        _firstShownStep++;
        OfferNextStep(isInstant: false);
    }
}
