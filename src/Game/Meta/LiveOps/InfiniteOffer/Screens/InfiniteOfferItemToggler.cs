/*
 * Sets the visibility of its scene object from two facts: whether the reward is owned, and whether
 * the scheduler has one of the item's events active. Event changes and granted rewards both lead
 * to Refresh, which works everything out anew and so needs no details from the handlers. A tap can
 * open the offer of the first active event while the item is not yet owned.
 */
namespace Grimhold.Meta;

/// <summary>
/// An item elsewhere in the game that can be won in an infinite offer. It shows while one of its events runs, and
/// permanently once it is owned.
/// </summary>
public sealed class InfiniteOfferItemToggler : SceneComponent
{
    [Authored] public RewardData? rewardData;

    /// <summary>The event whose offer holds the item.</summary>
    [Authored] public string eventID = "";

    /// <summary>Further such events, tried in order.</summary>
    [Authored] public List<string> eventIDs = [];

    [Authored] public bool openScreenOnTap;
    [Authored] public Button? button;
    [Authored] public List<SceneObject> nonPurchasedStateItems = [];
    [Authored] public List<SceneObject> purchasedStateItems = [];

    [Inject] private readonly InfiniteOfferEventScheduler _scheduler = null!;
    [Inject] private readonly InfiniteOfferAssetContainer _assetContainer = null!;
    [Inject] private readonly UIManager _uiManager = null!;
    [Inject] private readonly RewardManager _rewardManager = null!;

    /// <summary>
    /// Relies on OnStarted, which removes the component before any use if no reward is set.
    /// </summary>
    private bool IsOwned => rewardData!.IsAlreadyRewarded();

    /// <summary>
    /// The single event goes before the list: if it is idle and both entries of the list run, the
    /// first entry wins. Null if none runs.
    /// </summary>
    private string? ActiveEventId => eventIDs.Prepend(eventID).FirstOrDefault(_scheduler.IsEventActive);

    protected override void OnStarted()
    {
        if (rewardData is null)
        {
            // Leaves before subscribing. Should OnGone still run, removing handlers that were
            // never added does nothing.
            Object.Remove(this);
            return;
        }

        if (openScreenOnTap) button?.OnClick.Add(OpenOffer);
        _scheduler.OnEventActivated += OnEventChanged;
        _scheduler.OnEventDeActivated += OnEventChanged;
        _rewardManager.OnUserRewarded += OnUserRewarded;
        // The events report only later changes, so the state at the start has to be read here.
        Refresh();
    }

    protected override void OnGone()
    {
        _scheduler.OnEventActivated -= OnEventChanged;
        _scheduler.OnEventDeActivated -= OnEventChanged;
        _rewardManager.OnUserRewarded -= OnUserRewarded;
    }

    private void OnEventChanged(string eventId) => Refresh();

    private void OnUserRewarded(IReadOnlyList<RewardData> rewards) => Refresh();

    private void Refresh()
    {
        foreach (var item in nonPurchasedStateItems) item.SetActive(!IsOwned);
        foreach (var item in purchasedStateItems) item.SetActive(IsOwned);
        Object.SetActive(IsOwned || ActiveEventId is not null);
    }

    private void OpenOffer()
    {
        // Checked again at the tap, since the button can outlast the offer on an owned item, which
        // stays visible.
        if (!IsOwned && ActiveEventId is { } eventId)
            InfiniteOfferScreenProperties.For(eventId, _assetContainer)?.OpenScreen(_uiManager);
    }
}
