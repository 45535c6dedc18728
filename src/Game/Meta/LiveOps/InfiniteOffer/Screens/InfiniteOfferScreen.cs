using UI;

namespace Grimhold.Meta;

/// <summary>
/// The queues of a running offer, or the wait for the next one. While a step is being paid, nothing else can be pressed
/// and the offer does not end.
/// </summary>
public abstract class InfiniteOfferScreen : UIScreen<InfiniteOfferScreenProperties>
{
    internal const string CountdownFormat = @"d\d\ h\h";

    [Authored] public SceneObject queueParent = null!;
    [Authored] public CountdownView countdownView = null!;

    /// <summary>Says whether the countdown is that of the offer or of the wait.</summary>
    [Authored] public Label timerPreText = null!;

    [Authored] public SceneObject allClaimedMessagePopup = null!;
    [Authored] public Button closeButton = null!;
    [Authored] public Button claimPopupContinueButton = null!;

    [Inject] private readonly Container _container = null!;

    private readonly List<InfiniteOfferQueueView> _queueViews = [];

    private bool _isInitializing;
    private bool _isPaying;

    /// <summary>What came due during a payment.</summary>
    private Action? _afterPayment;

    public InfiniteOfferEventConfiguration Configuration => Properties.Configuration;

    public InfiniteOfferEventData EventData => Properties.EventData;

    /// <summary>Closes the screen now, or when the payment under way has ended.</summary>
    public void CloseWhenIdle() => WhenIdle(Hide);

    internal static string CaptionOf(InfiniteOfferEventData offer) =>
        LocaHelper.GetText(offer.HasActiveOffer() ? "l_ends_in" : "l_starts_in");

    protected override void OnCreated()
    {
        allClaimedMessagePopup.SetActive(false);
        closeButton.OnClick.Add(Hide);
        claimPopupContinueButton.OnClick.Add(Hide);
    }

    protected override void OnOpening()
    {
        ZKAnalytics.TrackFunnel(ZKAnalytics.InfiniteOfferFunnel, "Offer_Impression", 0);
        TimeManager.Pause(this);

        if (EventData.HasActiveOffer()) BuildQueues();
        else if (EventData.IsInCooldown()) ShowCooldown(showMessage: true);
        else StartOffer();
    }

    // Here and not after closing: an offer must not end or begin unseen, while the screen is on its way out.
    protected override void OnClosing() => countdownView.StopCountdown();

    protected override void OnClosed()
    {
        TimeManager.Unpause(this);
        DestroyQueues();
        allClaimedMessagePopup.SetActive(false);
        _afterPayment = null;
        SetPaying(false);
    }

    private void StartOffer()
    {
        EventData.StartNewOffer(Configuration.OfferDurationInSeconds);
        BuildQueues();
    }

    private void BuildQueues()
    {
        allClaimedMessagePopup.SetActive(false);
        _isInitializing = true;
        foreach (var queue in Properties.QueueData)
        {
            var view = _container.Copy(Properties.QueueViewPrefab, queueParent);
            _queueViews.Add(view);
            view.OnPayingChanged += SetPaying;
            view.Initialize(Properties, queue, OnQueueComplete);
        }

        _isInitializing = false;
        StartCountdown(EventData.RemainingOfferDuration, () => WhenIdle(OnTimeUp));
        if (IsBoughtOut()) FinishOffer(showMessage: false);
    }

    // The clock may have been set back since the countdown ended.
    private void OnTimeUp()
    {
        if (EventData.HasActiveOffer()) StartCountdown(EventData.RemainingOfferDuration, () => WhenIdle(OnTimeUp));
        else FinishOffer(showMessage: false);
    }

    private bool IsBoughtOut() => _queueViews.TrueForAll(view => view.IsComplete);

    private void OnQueueComplete()
    {
        if (!_isInitializing && IsBoughtOut()) FinishOffer(showMessage: true);
    }

    private void FinishOffer(bool showMessage)
    {
        countdownView.StopCountdown();
        EventData.FinishOffer(Configuration.OfferCooldownInSeconds);
        DestroyQueues();

        if (Configuration.OncePerYear) Hide();
        else ShowCooldown(showMessage);
    }

    private void ShowCooldown(bool showMessage)
    {
        StartCountdown(EventData.RemainingCooldownDuration, StartOffer);
        allClaimedMessagePopup.SetActive(showMessage);
    }

    private void StartCountdown(TimeSpan left, Action onEnd)
    {
        timerPreText.Text = CaptionOf(EventData);
        countdownView.StartCountdown(left, onEnd, CountdownFormat);
    }

    private void DestroyQueues()
    {
        foreach (var view in _queueViews) view.Object.Destroy();
        _queueViews.Clear();
    }

    private void SetPaying(bool isPaying)
    {
        _isPaying = isPaying;
        Object.GetOrAdd<Group>().Interactable = !isPaying;
        if (isPaying) return;

        var due = _afterPayment;
        _afterPayment = null;
        due?.Invoke();
    }

    private void WhenIdle(Action action)
    {
        if (_isPaying) _afterPayment += action;
        else action();
    }

    private void Hide()
    {
        if (IsStaying) UI_Close();
    }
}
