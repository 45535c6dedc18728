/*
 * Drives an event's button from its saved state. Initialize must run once before anything else has
 * an effect: it draws the button, subscribes Refresh to data and language changes, and queues the
 * intro if the event was never introduced. Refresh then redraws the countdown and badge from
 * EventData, while Introduce shows the intro and leads on to the offer. OnGone undoes the
 * subscriptions and closes the offer.
 */
using UI;

namespace Grimhold.Meta;

/// <summary>The button of a running event. It counts down, opens the offer, and introduces the event once.</summary>
public sealed class InfiniteOfferScreenWidget : SceneComponent
{
    private const int IntroPriority = 500;
    private const double IntroDelaySeconds = 1.25;

    [Authored] public Button button = null!;
    [Authored] public CountdownView countdownView = null!;
    [Authored] public Label timerPreText = null!;

    /// <summary>Lit while the next step costs nothing.</summary>
    [Authored] public UINotific badge = null!;

    [Inject] private readonly UIManager _uiManager = null!;
    [Inject] private readonly ActionQueue _actionQueue = null!;

    private InfiniteOfferScreenProperties? _offer;

    private InfiniteOfferEventData EventData => _offer!.EventData;

    public void Initialize(InfiniteOfferScreenProperties offer)
    {
        _offer = offer;
        Refresh();
        EventData.OnDataUpdated += Refresh;
        Localization.languageChanged += Refresh;
        button.OnClick.Add(() => offer.OpenScreen(_uiManager));
        if (EventData.IsIntroduced) return;

        // An event without an intro is marked at once, so later widgets return above.
        if (offer.AssetBundle.GetIntroType() is not { } intro) EventData.OnIntroduced();
        else _actionQueue.AddAction(new ActionPair(token => Introduce(intro, token), IntroPriority));
    }

    // The date may be put right while the game runs.
    protected override void OnUpdate() => _offer?.EventData.PutDatesRight();

    protected override void OnGone()
    {
        if (_offer is null) return;

        EventData.OnDataUpdated -= Refresh;
        Localization.languageChanged -= Refresh;
        // Events may share a screen type, so the screen is closed only if it shows this widget's
        // EventData.
        if (_uiManager.TryGetScreen(_offer.AssetBundle.GetScreenType(), out var screen)
            && screen is InfiniteOfferScreen { IsStaying: true } shown && shown.EventData == EventData)
            shown.CloseWhenIdle();
    }

    private void Refresh()
    {
        var left = EventData.HasActiveOffer() ? EventData.RemainingOfferDuration : EventData.RemainingCooldownDuration;

        // Without a countdown, a new offer begins as soon as the screen is opened.
        var isCounting = left > TimeSpan.Zero;
        timerPreText.Text = isCounting ? InfiniteOfferScreen.CaptionOf(EventData) : "";
        if (isCounting) countdownView.StartCountdown(left, Refresh, InfiniteOfferScreen.CountdownFormat);
        else countdownView.Object.SetActive(false);

        // A cooldown keeps the badge dark, even if the first step is free.
        badge.SetActiveNotific(!EventData.IsInCooldown() && _offer!.QueueData.Any(IsNextStepFree));
    }

    private bool IsNextStepFree(InfiniteOfferQueueData queue)
    {
        // Without an active offer the next one starts at step 0. In a queue of three steps, index
        // 3 means all are done: ElementAtOrDefault gives null, which counts as not free.
        var next = EventData.HasActiveOffer() ? (int)EventData.GetQueueStepIndex(queue.Identifier) : 0;
        return queue.Steps.ElementAtOrDefault(next)?.IsFree == true;
    }

    private async Task Introduce(Type intro, CancellationToken queueToken)
    {
        // The widget may be gone by the time the queue reaches this action.
        if (IsGone) return;

        using var linked = CancellationTokenSource.CreateLinkedTokenSource(queueToken, LifeToken);
        await Wait.Seconds(IntroDelaySeconds, linked.Token);
        await ScreenOwner.Turn(linked.Token);
        if (!_uiManager.TryOpen(intro, out _)) return;

        // Marked only once the intro is open, so a refused opening leaves it for a later widget.
        EventData.OnIntroduced();
        TimeManager.Pause(this);
        // Cancellation is part of the condition and no token is passed, so the wait ends normally
        // and Unpause below still runs.
        await Wait.Until(() => linked.IsCancellationRequested || !_uiManager.IsOpen(intro));
        TimeManager.Unpause(this);

        if (linked.IsCancellationRequested)
        {
            _uiManager.TryClose(intro);
            return;
        }

        // The queue stays held, or its next flow would open on top of the offer.
        _offer!.OpenScreen(_uiManager);
        // Waits on queueToken alone: if the widget goes first, the queue stays held until the
        // offer has closed.
        await Wait.While(() => _uiManager.IsOpen(_offer.AssetBundle.GetScreenType()), queueToken);
    }
}
