using HelperSystems.DooberSystem;

namespace Grimhold.Economy;

/// <summary>
/// Shows what <see cref="RewardManager"/> has saved: cards, flying icons and loot boxes, each in turn.
/// </summary>
internal sealed class RewardPresenter : IDisposable
{
    [Inject] private readonly SignalBus _bus = null!;
    [Inject] private readonly RewardableContainer _rewardableContainer = null!;
    [Inject] private readonly UIManager _uiManager = null!;

    private bool _isDisposed;
    private int _waitingBoxes;

    public bool HasWaitingBoxes => _waitingBoxes > 0;

    public async Task Celebrate(
        IEnumerable<RewardData> rewards, AnalyticsPlacement placement, bool showDimmer, bool sendDoobers,
        bool showCards)
    {
        // Resolved now: the world may have changed by the time they are shown.
        var shown = Resolved(rewards);
        await WaitWhileOpen<IRewardCardsView>();

        if (showCards && shown.Exists(HasCard)) await ShowCards(shown, showDimmer);
        else if (placement.PlacementType == Placement.iap) await ShowPurchaseSuccess();

        if (!sendDoobers || _isDisposed) return;

        // Once more, for the counters that have appeared since the save or were released by an earlier flight.
        WillSendDoobers(shown);
        SendDoobers(shown);
    }

    public Task ShowCards(IEnumerable<RewardData> rewards, bool showDimmer)
    {
        var cards = Resolved(rewards).Where(HasCard).Select(reward => (reward, (RewardData[]?)null)).ToList();
        return cards.Count == 0
            ? Task.CompletedTask
            : ShowInTurn<IRewardCardsView>(new RewardCardsViewProperties(cards, showDimmer));
    }

    public void WillSendDoobers(IEnumerable<RewardData> rewards)
    {
        foreach (var reward in Resolved(rewards).Where(HasDoobers)) _bus.Fire(new WillSendDoobersSignal(reward));
    }

    public void SendDoobers(IEnumerable<RewardData> rewards)
    {
        foreach (var reward in Resolved(rewards).Where(HasDoobers)) _bus.Fire(new SendRewardDoobersSignal(reward));
    }

    /// <summary>Opens each box once the one before it and its cards are gone.</summary>
    public async Task OpenLootBox(LootBoxReward box, AnalyticsPlacement placement)
    {
        var count = Math.Max(1, box.Amount);
        UnopenedLootBox.Remember(box.Identifier, count);
        _waitingBoxes += count;
        for (var opened = 0; opened < count; opened++)
        {
            while (!_isDisposed && (IsTaken<ILootBoxView>() || IsTaken<IRewardCardsView>())) await Wait.NextFrame();
            if (_isDisposed) return;

            // From here on the screen remembers the unopened box.
            UnopenedLootBox.Forget(box.Identifier);
            _waitingBoxes--;
            await ShowInTurn<ILootBoxView>(new LootBoxViewProperties(box, placement));
        }
    }

    public void Dispose() => _isDisposed = true;

    private static List<RewardData> Resolved(IEnumerable<RewardData> rewards) =>
        [.. rewards.Select(reward => reward.Resolved()).OfType<RewardData>()];

    private bool HasCard(RewardData reward) =>
        _rewardableContainer.GetByIdentifier(reward.RewardIdentifier) is { ShowRewardCard: true };

    private bool HasDoobers(RewardData reward) =>
        _rewardableContainer.GetByIdentifier(reward.RewardIdentifier) is { ShowDoober: true };

    private Task ShowPurchaseSuccess()
    {
        var (title, body) = LocaHelper.GetPurchaseSuccessTexts();
        return ShowInTurn<IOneButtonPopup>(new OneButtonPopupProperties(title, body));
    }

    /// <summary>Opens a screen once it is free, and ends when this opening is over or has failed.</summary>
    private async Task ShowInTurn<T>(ScreenPropertiesBase properties) where T : class, IScreen
    {
        await WaitWhileOpen<T>();
        if (_isDisposed || _uiManager.TryOpen<T>(properties) is not { } screen) return;

        await Wait.Until(() => _isDisposed || !_uiManager.IsOpen<T>() || screen.PropertiesBase != properties);
    }

    private async Task WaitWhileOpen<T>() where T : class, IScreen
    {
        while (!_isDisposed && IsTaken<T>()) await Wait.NextFrame();
    }

    /// <summary>
    /// By that screen, or by the question which save to keep: whoever tapped on after his cards would answer that.
    /// </summary>
    private bool IsTaken<T>() where T : class, IScreen =>
        _uiManager.IsOpen<T>() || _uiManager.IsOpen<IDataConflictScreen>();
}
