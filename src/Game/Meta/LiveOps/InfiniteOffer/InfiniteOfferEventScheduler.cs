/*
 * Supplies the general event scheduler with the rules of infinite offers: which events are
 * candidates, when they end or start next, and what activation does to the saved state. When an
 * offer finishes, its record reports through the data container to OnEventFinished, which rebuilds
 * the lists and, for a yearly event, refreshes activation so that IsUsedUp can rule it out. While
 * the configuration is enabled but not active, a change of world triggers another look.
 */
using Meta.InfiniteOffer.Data;
using Meta.InfiniteOffer.Data.Save;

namespace Grimhold.Meta;

/// <summary>Decides which infinite offers run, by the player's level and the local calendar, and starts them.</summary>
public sealed class InfiniteOfferEventScheduler(ITimeProvider clock, DataManager dataManager)
    : EventScheduler<InfiniteOfferEventConfiguration>(clock), IRequireInit
{
    private readonly ConfigFetcher<InfiniteOfferConfiguration> _config = new();

    protected override IEnumerable<InfiniteOfferEventConfiguration> Events => Config.GetDeserialized().EventData;

    protected override DateTime Now => Clock.Now;

    private InfiniteOfferConfiguration Config => _config.Configuration;

    private InfiniteOfferEventDataContainer Data => dataManager.Get<InfiniteOfferEventDataContainer>();

    public override void OnInitFinishedFor(DataManager source)
    {
        Data.OnEventFinished += OnEventFinished;
        InitFinished = true;
    }

    public override void RefreshEventActivationStates(bool isInit)
    {
        if (!Config.IsEnabled) return;

        // Removed before it is added, so repeated refreshes never stack up handlers, and none
        // remains once the configuration is active.
        WorldsController.OnActiveWorldChanged -= OnActiveWorldChanged;
        if (!Config.IsActive) WorldsController.OnActiveWorldChanged += OnActiveWorldChanged;
        base.RefreshEventActivationStates(isInit);
    }

    public override void Dispose()
    {
        base.Dispose();
        WorldsController.OnActiveWorldChanged -= OnActiveWorldChanged;
        Data.OnEventFinished -= OnEventFinished;
    }

    protected override bool IsCandidate(InfiniteOfferEventConfiguration data) =>
        Config.IsActive && data.CanBeActivated(Clock) && !IsUsedUp(data);

    protected override DateTime? EndOf(InfiniteOfferEventConfiguration data) =>
        data.IsTimeLimited ? data.End(Clock) : null;

    protected override DateTime? NextStartOf(InfiniteOfferEventConfiguration data) =>
        data.IsTimeLimited ? data.Window.NextStart(Now) : null;

    protected override void ActivateEvent(InfiniteOfferEventConfiguration data)
    {
        base.ActivateEvent(data);
        var offer = Data.GetEventData(data.Identifier);
        // An event may be active during its cooldown. Starting an offer regardless would end that
        // wait, or wipe the step counts of an offer still running.
        if (!offer.HasActiveOffer() && !offer.IsInCooldown()) offer.StartNewOffer(data.OfferDurationInSeconds);
    }

    private bool IsUsedUp(InfiniteOfferEventConfiguration data)
    {
        // Without a cooldown on record there is no finish to judge by, so the event is still
        // available.
        if (!data.OncePerYear || Data.GetEventData(data.Identifier).CooldownDurationData is not { } cooldown)
            return false;

        var finished = cooldown.LocalStart();
        // Finished in 2024, the event is blocked until 2025 begins. The comparison also blocks it
        // if the finish lies in a later year than the clock now shows.
        if (!data.IsTimeLimited) return finished.Year >= Now.Year;

        // Equal dates make a window of a whole year, which the calendar knows only by its end.
        var end = data.End(Clock);
        // With equal dates and an end of 1 March 2025, a finish counts from 1 March 2024 on. With
        // different dates, it must lie between the start and end of the window.
        return finished >= (data.EventStart == data.EventEnd ? end.AddYears(-1) : data.Start(Clock)) && finished <= end;
    }

    private void OnEventFinished(string eventId)
    {
        InitializeLists();
        if (Config.TryGetEventData(eventId, out var data) && data.OncePerYear)
            RefreshEventActivationStates(isInit: false);
    }

    private void OnActiveWorldChanged()
    {
        if (Config.IsActive) RefreshEventActivationStates(isInit: false);
    }
}
