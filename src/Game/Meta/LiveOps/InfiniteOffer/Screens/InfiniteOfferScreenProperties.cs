/*
 * Gathers what an event's screens and widget need into one object. For looks up the configuration,
 * saved state, queues and asset bundle by event id, and OpenScreen passes the object itself to the
 * screen as its properties. Widget and screen thus share one EventData instance, which the widget
 * relies on to recognise its own screen.
 */
using Meta.InfiniteOffer.Data;
using Meta.InfiniteOffer.Data.Save;

namespace Grimhold.Meta;

/// <summary>Everything about one event: its rules, its saved state, its queues and its look.</summary>
public sealed class InfiniteOfferScreenProperties(
    InfiniteOfferEventConfiguration configuration, InfiniteOfferEventData eventData,
    IReadOnlyList<InfiniteOfferQueueData> queueData, IInfiniteOfferAssetBundle assetBundle) : ScreenPropertiesBase
{
    public InfiniteOfferEventConfiguration Configuration => configuration;

    public InfiniteOfferEventData EventData => eventData;

    public IReadOnlyList<InfiniteOfferQueueData> QueueData => queueData;

    public IInfiniteOfferAssetBundle AssetBundle => assetBundle;

    public InfiniteOfferQueueView QueueViewPrefab => assetBundle.QueueViewPrefab!;

    public InfiniteOfferStepView StepViewPrefab => assetBundle.StepViewPrefab!;

    /// <summary>Null for an event that is not configured.</summary>
    public static InfiniteOfferScreenProperties? For(string eventId, InfiniteOfferAssetContainer assets)
    {
        var config = ConfigManager.Instance.Get<InfiniteOfferConfiguration>();
        // An unknown id stops here, before any saved state is asked for.
        if (!config.TryGetEventData(eventId, out var configuration)) return null;

        var saved = DataManager.Instance.Get<InfiniteOfferEventDataContainer>().GetEventData(eventId);
        return new(configuration, saved, config.GetQueueDataFor(eventId), assets.GetAssetBundle(eventId));
    }

    /// <summary>
    /// The asset bundle chooses the screen type, and so the look. A refused opening passes
    /// silently.
    /// </summary>
    public void OpenScreen(UIManager uiManager) => uiManager.TryOpen(assetBundle.GetScreenType(), this, out _);
}
